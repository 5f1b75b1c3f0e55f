/*
 * Drives the received-confirm detail page through the whole app against a faked server. The tests
 * cover confirming a difference, who is offered that action and in which state, and a reply
 * without a record. Each test starts from the pending record set up beforehand and replaces single
 * replies as it needs.
 */
import { screen, userEvent } from '@testing-library/react-native';
import type { ReceivedConfirmRecord } from '@/frame/api/orders/receivedConfirms';
import '@/testing/android';
import { alerts } from '@/testing/alerts';
import { expectOffers } from '@/testing/offers';
import { openApp, press } from '@/testing/openApp';
import { requests, respond } from '@/testing/server';

const address = '/order-received-confirm/7';
const everything = { permissions: ['*'] };
const record: ReceivedConfirmRecord = {
  orderNo: 'SO-7',
  receiveConfirmStatus: 'pending',
  items: [
    { productName: 'Tea', shippedQuantity: 3, customerReceivedQuantity: 1.5, differenceQuantity: -1.5 },
    { productName: 'Salt', receiveConfirmedAt: '2026-03-09 08:00:00' },
  ],
};
/**
 * A query rather than a get, because several tests expect the button to be absent, and then it
 * returns null instead of throwing.
 */
const confirmDifference = () => screen.queryByRole('button', { name: 'Confirm Difference' });

beforeEach(() => {
  for (const list of ['/order/list', '/order/received-confirms']) respond(list, []);
  respond('/order/options', {});
  respond('/order/received-confirms/7', record);
});

it('is confirmed once, and shows how it stands then', async () => {
  // The record turns confirmed only once the confirm call arrives, so the button can vanish at the
  // end only if the page reads the record again after writing.
  respond('/order/received-confirms/7/confirm', () => {
    respond('/order/received-confirms/7', { ...record, receiveConfirmStatus: 'confirmed' });
    return null;
  });
  await openApp(address, everything);
  // The difference of -1.5 is shown with two decimals.
  expect(screen.getByText('-1.50')).toBeVisible();
  // The first press only opens the sheet; its Confirm button sends the request.
  await userEvent.press(confirmDifference()!);
  await press('Confirm');
  expect(requests('/order/received-confirms/7/confirm').map(({ body }) => body)).toEqual([{}]);
  expect(alerts()).toEqual([['Done', 'Receipt difference confirmed']]);
  expect(confirmDifference()).toBeNull();
});

it('offers what its state and the rights allow', async () => {
  // The upper-case state is there to pin down that the comparison is exact: only 'pending' offers
  // the action.
  const states = Object.fromEntries(
    ['pending', 'confirmed', 'PENDING'].map((status) => [status, { ...record, receiveConfirmStatus: status }]),
  );
  await expectOffers(
    { address, view: 'erp:order-received-confirm:view', call: '/order/received-confirms/7', states },
    { 'Confirm Difference': ['erp:order-received-confirm:confirm', 'pending'] },
  );
});

it('leaves nothing to confirm of an empty reply', async () => {
  // Replaces the reply from the common setup before the app opens, so the page never sees the full
  // record.
  respond('/order/received-confirms/7', null);
  await openApp(address, everything);
  expect(screen.getByText('Modified Receipt Items')).toBeVisible();
  expect(confirmDifference()).toBeNull();
});
