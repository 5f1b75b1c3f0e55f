import type { OrderOptions } from '@/frame/api/orders/options';
import { newOrder, orderFormOf, setDraftFromCustomer } from './orderFormDraft';

const today = new Date(2027, 0, 5);
const quince = { id: '8', receiverName: 'Ida', contactName: 'Olga', phone: '555', defaultWarehouseId: 3 };

it.each<[string, OrderOptions | null, object]>([
  ['nothing', null, {}],
  [
    'the usual warehouse, not the customer’s, and the usual method',
    {
      currentCustomer: quince,
      warehouses: { list: [{ id: 1 }, { id: 2, isDefault: '1' }] },
      paymentMethods: [{ code: 'cod' }, { code: 'cash' }],
      orderConfig: { defaultSettlementMethod: 'cash' },
    },
    { customerId: 8, warehouseId: 2, settlementMethod: 'cash' },
  ],
  [
    'the first warehouse where none is the usual one, and no method that the form doesn’t know',
    {
      warehouses: [{ id: 1 }, { id: 2 }],
      paymentMethods: [{ code: 'cash', status: 0 }, { code: 'barter' }, { code: 'cod' }],
      orderConfig: { defaultSettlementMethod: 'cash' },
    },
    { warehouseId: 1 },
  ],
])('a new order starts with %s', (_, options, start) => {
  const { customerId, warehouseId, settlementMethod, ...order } = newOrder(options, today);
  expect(JSON.parse(JSON.stringify({ customerId, warehouseId, settlementMethod }))).toEqual(start);
  expect(order).toMatchObject({ deliveryDate: '2027-01-05', discountAmount: '0', remark: '', items: [] });
  expect(order.contactName).toBe(options?.currentCustomer ? 'Ida' : '');
});

it('opens an order as it stands', () => {
  const order = { customerId: 99, settlementMethod: 'barter', discountAmount: '12.50', freightAmount: 'free' };
  const form = orderFormOf({ ...order, deliveryDate: '2027-01-04 08:00', remark: null }, today);
  expect(form).toMatchObject({
    customerId: 99,
    warehouseId: undefined,
    settlementMethod: undefined,
    deliveryDate: '2027-01-04 08:00',
    discountAmount: '12.5',
    freightAmount: '0',
    packageAmount: '0',
    remark: '',
  });
  expect(orderFormOf({ deliveryDate: '' }, today).deliveryDate).toBe('2027-01-05');
});

it('a chosen customer brings where their orders go, and from where', () => {
  const form = setDraftFromCustomer(newOrder({ warehouses: [{ id: 1 }] }, today), quince);
  expect(form).toMatchObject({ customerId: 8, warehouseId: 3, contactName: 'Ida', contactPhone: '555' });
  const next = setDraftFromCustomer(form, { id: 9, expectedReceiveTime: '07:30' });
  expect(next).toMatchObject({ customerId: 9, warehouseId: 3, contactName: '', deliveryTimeSlot: '07:30' });
});
