import { translateApp } from '@/i18n/i18n';
import { newOrder, orderFormOf, type OrderForm } from './orderFormDraft';
import { itemsOf, updateItem } from './orderFormItems';
import { orderProblem, orderTotals, saveBodyOf } from './orderFormSave';

const tea = { skuId: 1, productName: 'Tea', skuName: 'Box', quantity: 3, unitPrice: '1.20' };

function orderOf(change: Partial<OrderForm>): OrderForm {
  const order = { customerId: 7, settlementMethod: 'cash', deliveryAddress: 'Quay 4', items: itemsOf([tea]) } as const;
  return { ...newOrder(null, new Date(2027, 0, 5)), ...order, ...change };
}

it.each<[Partial<OrderForm>, number]>([
  [{}, 3.6],
  [
    { discountAmount: '0.6', freightAmount: '5', packageAmount: '1', additionalFee: '.5', purchaseServiceFee: '2' },
    11.5,
  ],
  [{ discountAmount: '', freightAmount: '12,5' }, 3.6],
  // Binary fractions leave a hair below 0 here.
  [{ discountAmount: '3.60' }, 0],
  [{ discountAmount: '3.61' }, -0.01],
  [{ items: itemsOf([{ ...tea, quantity: 'many' }]) }, 0],
])('with %j an order comes to %d', (change, total) => {
  expect(orderTotals(orderOf(change)).total).toBe(total);
});

const quantity = (quantityDraft: string, minOrderQuantity?: number) => ({
  items: updateItem(itemsOf([tea, { ...tea, productName: 'Rice', minOrderQuantity }]), 1, { quantityDraft }),
});

it.each<[string, Partial<OrderForm>, string?]>([
  ['Customer Required', { customerId: undefined, settlementMethod: undefined }],
  ['Settlement Required', { settlementMethod: undefined, items: [] }],
  ['Delivery Date Required', { deliveryDate: ' ', deliveryAddress: '' }],
  ['Address Required', { items: [], deliveryAddress: ' ' }],
  ['Products Required', { items: [] }],
  ['Quantity Too Low', quantity(''), 'Rice / Box does not meet minimum quantity.'],
  ['Quantity Too Low', quantity('0.5', 1), 'Rice / Box does not meet minimum quantity.'],
  ['“Quantity” must be a valid number, such as 12.5', quantity('2,5'), 'Rice / Box'],
  ['“Distance/km” must be a valid number, such as 12.5', { deliveryDistance: '2 km', discountAmount: 'x' }],
  [
    '“Freight” must be a valid amount without thousands separators, such as 1500.50',
    { freightAmount: '12,5', discountAmount: '99' },
  ],
  ['Invalid Amount', { discountAmount: '3.61' }, 'Total payable amount cannot be below 0.'],
])('is not saved: %s', (title, change, message = undefined) => {
  expect(orderProblem(orderOf(change), translateApp)).toEqual({ title, message });
});

it.each<[string, Partial<OrderForm>]>([
  ['a total of exactly 0', { discountAmount: '3.60' }],
  ['a part of a piece of what has no least quantity', quantity('0.5')],
  ['blank fees', { freightAmount: '', deliveryDistance: ' ' }],
])('is saved with %s', (_, change) => {
  expect(orderProblem(orderOf(change), translateApp)).toBeUndefined();
});

it('asks again for a fee of 1.500 where people write 1,5, but not for one that the server has given', () => {
  jest.spyOn(Number.prototype, 'toLocaleString').mockReturnValue('1,5');
  const isRefused = (freightAmount: string) => Boolean(orderProblem(orderOf({ freightAmount }), translateApp));
  const given = orderFormOf({ freightAmount: 1.125 }, new Date()).freightAmount;
  expect(['1.500', '1.255', given, '1,5', '150'].map(isRefused)).toEqual([true, true, false, false, false]);
  jest.restoreAllMocks();
});

it('sends the whole order without prices, and leaves out what is blank', () => {
  const items = itemsOf([
    { ...tea, remark: ' ripe ' },
    { ...tea, quantity: 0.5 },
  ]);
  const body = saveBodyOf(orderOf({ items, contactName: ' Ida ', remark: ' ', freightAmount: '2.50' }));
  expect(JSON.parse(JSON.stringify(body))).toEqual({
    customerId: 7,
    settlementMethod: 'cash',
    deliveryDate: '2027-01-05',
    deliveryAddress: 'Quay 4',
    contactName: 'Ida',
    deliveryDistance: 0,
    discountAmount: 0,
    freightAmount: 2.5,
    packageAmount: 0,
    additionalFee: 0,
    purchaseServiceFee: 0,
    items: [
      { skuId: 1, quantity: 3, remark: 'ripe' },
      { skuId: 1, quantity: 0.5 },
    ],
  });
});
