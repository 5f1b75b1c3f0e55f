/*
 * Pins down how a queue row turns into the words, the id and the figures of its card. Many rows
 * are ragged on purpose, with missing, empty or mistyped fields, because the card must still read
 * sensibly. Expected texts are the English ones that translateApp gives.
 */
import type { OrderQueueRow } from '@/frame/api/orders/orders';
import { translateApp } from '@/i18n/i18n';
import {
  orderCardQueues,
  orderCardTexts,
  previewLineTexts,
  statusLabelOf,
  type OrderCardQueue,
} from './orderCardTexts';

// The same status may read differently by queue: pending is Pending among the orders and Pending
// Review among the returns. The word constructor guards the lookup against names that plain
// JavaScript objects inherit; it has to come back as text.
test.each<[OrderCardQueue, OrderQueueRow, string]>([
  ['orders', { status: 'pending' }, 'Pending'],
  ['returns', { status: 'pending' }, 'Pending Review'],
  ['received', { receiveConfirmStatus: 'pending' }, 'Pending'],
  ['exception', { status: 'confirmed' }, 'To Ship'],
  ['received', { status: 'confirmed', receiveConfirmStatus: 'pending' }, 'Confirmed'],
  ['returns', { status: 'closed' }, 'Closed'],
  ['orders', { status: ' Completed ', statusText: 'Erledigt' }, 'Completed'],
  ['orders', { status: 'picking', statusText: 'Being picked' }, 'Being picked'],
  ['orders', { status: 'picking', statusText: '' }, 'picking'],
  ['orders', { status: 'constructor' }, 'constructor'],
  ['orders', { status: {} as never, statusText: {} as never }, '-'],
  ['orders', {}, '-'],
])('in the queue "%s" %j reads "%s"', (queue, record, label) => {
  expect(statusLabelOf(queue, record, translateApp)).toBe(label);
});

// An id that isn't a positive whole number is passed over: 0 and 1.5 both give way to orderId 57,
// and -5 leaves nothing to open.
test.each<[OrderCardQueue, OrderQueueRow, number | undefined]>([
  ['orders', { id: '12', orderId: 57 }, 12],
  ['exception', { id: 0, orderId: '57' }, 57],
  ['received', { id: 1.5, orderId: 57 }, 57],
  ['orders', { orderId: -5 }, undefined],
  ['orders', {}, undefined],
  ['returns', { id: 12, orderId: 57 }, 12],
  // Return 57 would be somebody else's.
  ['returns', { orderId: 57 }, undefined],
])('in the queue "%s" %j opens %s', (queue, record, id) => {
  expect(orderCardQueues[queue].idOf(record)).toBe(id);
});

// In the row about the sum, 0.7 + 0.1 + 0.2 falls just short of 1 in floating point, yet the card
// must say 1. Its species count of 0 gives way to the 3 lines.
test.each<[string, OrderQueueRow, Partial<ReturnType<typeof orderCardTexts>>]>([
  ['the order number before that of the return', { orderNo: 'SO-1', returnNo: 'RT-1' }, { number: 'SO-1' }],
  ['an empty text as a present one', { orderNo: '', id: 4, warehouseName: '' }, { number: '-', warehouse: '-' }],
  [
    "the customer's own name and phone first",
    { customer: { name: 'Hansen', phone: '0100' }, customerName: 'H.', phone: '0200' },
    { party: 'Hansen', phone: '0100' },
  ],
  ['the contact where there is no other phone', { contactPhone: '0300' }, { party: '-', phone: '0300' }],
  ['what is refunded', { refundAmount: '12.5', amount: 90 }, { amount: '¥\u00A012.50' }],
  [
    'the time of the last change',
    { createdAt: '2026-03-09 08:30:59', orderDate: '2026-03-01' },
    { updated: 'Updated: 2026-03-09 08:30' },
  ],
  [
    'the sum of the lines, without binary noise',
    { skuSpeciesCount: 0, items: { list: [{ quantity: 0.7 }, { quantity: '0.1' }, { quantity: 0.2 }] } },
    { count: 'Total 3 SKUs · 1 items' },
  ],
  ['the totals of the record', { itemCount: '4', quantity: 2.5 }, { count: 'Total 4 SKUs · 2.50 items' }],
  [
    'nothing of the lines after an empty preview',
    { itemPreview: [], items: [{ quantity: 3 }] },
    { count: 'Total 0 SKUs · 0 items' },
  ],
  ['zeros for a record that says nothing', {}, { count: 'Total 0 SKUs · 0 items', amount: '¥\u00A00.00' }],
])('a card shows %s', (_, record, texts) => {
  // Looks at the named fields alone, so a row needn't spell out the whole card.
  expect(orderCardTexts(record, translateApp)).toMatchObject(texts);
});

test('a line without a name is a product', () => {
  expect(previewLineTexts({ returnQuantity: 2.5 }, translateApp)).toEqual({ name: 'Product', quantity: '×2.50' });
  // An empty name is present and so reads as a dash; Product stands in where the line has no name
  // field.
  expect(previewLineTexts({ productName: '', quantity: 3 }, translateApp)).toEqual({ name: '-', quantity: '×3' });
});
