/*
 * Pins down, in tables of cases, how three functions read loosely filled server records: whether a
 * driver may take an action, where a delivery leads, and which id a reply names.
 */
import {
  deliveryNavigationTarget,
  isDeliveryActionEnabled,
  type DeliveryAction,
  type DeliveryTaskRecord,
} from './deliveryTasks';
import { createdDocumentId } from './stockDocuments';

// A boolean flag beats the status, so even a completed task can be signed. A null or absent flag
// leaves it to the status, whose case matters: "Pending" fails.
it.each<[DeliveryTaskRecord, Exclude<DeliveryAction, 'complete'>, boolean]>([
  [{ status: 'completed', actionState: { canSign: true } }, 'sign', true],
  [{ status: 'pending', actionState: { canLoad: false } }, 'load', false],
  [{ status: 'pending', actionState: { canLoad: null } }, 'load', true],
  [{ status: 'pending' }, 'arrive', false],
  [{ status: 'delivering' }, 'exception', true],
  [{ status: 'abnormal' }, 'exception', false],
  [{ status: 'Pending' }, 'load', false],
  [{}, 'load', false],
])('of the task %j the driver may do "%s": %s', (task, action, enabled) => {
  expect(isDeliveryActionEnabled(task, action)).toBe(enabled);
});

// In the last row a 0, a blank (Number(' ') is 0) and "north" (NaN) each rule out their whole
// pair, so the search gets as far as the customer's own 31.4 and 121.4.
it.each<[string, DeliveryTaskRecord, ReturnType<typeof deliveryNavigationTarget>]>([
  ['the first address, whatever it holds', { deliveryAddress: '', receiverAddress: 'Quay 1' }, undefined],
  [
    'an address that is its own name',
    { receiverAddress: ' Quay 1 ', customerName: '' },
    { address: 'Quay 1', label: 'Quay 1' },
  ],
  [
    'the first position that was entered as a whole',
    {
      address: 'Quay 1',
      receiverName: 'Li Na',
      receiverLatitude: 0,
      receiverLongitude: 121.1,
      deliveryLatitude: '31.20',
      deliveryLongitude: ' ',
      customerPoint: { latitude: 'north', longitude: 121.3 },
      customer: { latitude: '31.40', longitude: 121.4 },
    },
    { address: 'Quay 1', label: 'Li Na', point: { latitude: 31.4, longitude: 121.4 } },
  ],
])('a delivery goes to %s', (_, task, target) => {
  // toEqual ignores the undefined point of the second row; toStrictEqual would not.
  expect(deliveryNavigationTarget(task)).toEqual(target);
});

// A null id passes the turn to documentId, but 0 counts as present and ends the search.
it.each([
  [{ id: '31', documentId: 5 }, 31],
  [{ id: null, documentId: 5, stockDocumentId: 6 }, 5],
  [{ stockDocumentId: 6 }, 6],
  [{ id: 0, documentId: 5 }, undefined],
  [{}, undefined],
  [null, undefined],
])('the reply %j names the document %s', (reply, id) => {
  expect(createdDocumentId(reply)).toBe(id);
});
