import { onlineManager } from '@tanstack/react-query';
import { act, screen, userEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, pull, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const rights = { permissions: ['erp:order:view', 'erp:order:create', 'erp:order:update'] };
const options = {
  customers: [
    { id: 8, name: 'Quince', code: 'C8', address: 'Quay 8', contactName: 'Ida', defaultWarehouseId: 2 },
    { id: 9, name: 'Turnip', code: 'C9', address: 'Quay 9' },
  ],
  warehouses: [
    { id: 1, name: 'North' },
    { id: 2, name: 'South' },
  ],
  paymentMethods: [{ code: 'cash', name: 'Cash' }],
};
const tea = { skuId: 1, productName: 'Tea', skuName: 'Box', effectivePrice: 4 };
const rice = {
  skuId: 2,
  productName: 'Rice',
  skuName: 'Bag',
  effectivePrice: 10,
  minOrderQuantity: 5,
  stepQuantity: 5,
};
const order = {
  id: 7,
  status: 'pending',
  customerId: 8,
  settlementMethod: 'cash',
  deliveryAddress: 'Quay 8',
  items: [
    { ...tea, quantity: 1, unitPrice: 3, remark: 'green' },
    { ...tea, quantity: 2, unitPrice: 3, remark: 'black' },
    { ...rice, quantity: 5, unitPrice: 10 },
  ],
};

const choose = async (field: string, option: string) => {
  await press(field);
  // The chosen one stands in the field as well.
  await userEvent.press(screen.getAllByText(option).at(-1)!);
  await pass(100);
};
const sent = (path: string) => requests(path).map(({ body }) => body);

beforeEach(() => {
  respond('/order/list', []);
  respond('/order/options', options);
  respond('/order/select-products', ({ query }: { query: string }) =>
    query.includes('keyword') ? [rice] : [tea, rice],
  );
  respond('/order/7', order);
  respond('/order/7/price-change-logs', []);
});

it('writes an order for a customer and leads to the list', async () => {
  respond('/order/create', null);
  const app = await openApp('/orders', rights);
  await press('New');
  expect(screen.getByText('Select a customer first to load customer pricing.')).toBeVisible();
  expect(requests('/order/select-products')).toEqual([]);

  await choose('Customer', 'Quince');
  await press('Add Product', { index: 0 });
  await press('Increase Quantity');
  type('Search product/code/SKU/barcode', 'rice');
  await pass(100);
  expect(screen.getByText('Selected Outside Filter')).toBeVisible();
  await press('Add Product', { index: 0 });
  expect(screen.getByText(/Items 2 · Subtotal ¥ 58.00/)).toBeVisible();
  type('Discount', '8');

  await press('Create Order');
  await answer('Review');
  expect(sent('/order/create')).toEqual([]);
  await press('Create Order');
  await answer('Save');
  expect(sent('/order/create')).toEqual([
    expect.objectContaining({
      customerId: 8,
      warehouseId: 2,
      settlementMethod: 'cash',
      deliveryAddress: 'Quay 8',
      discountAmount: 8,
      items: [
        { skuId: 1, quantity: 2 },
        { skuId: 2, quantity: 5 },
      ],
    }),
  ]);
  // The server has nothing to say of it; it is stored all the same.
  expect(alerts()).toEqual([['Saved', expect.stringMatching(/^Order\s+has been saved$/)]]);
  await answer('View List');
  expect(app.getPathname()).toBe('/orders');
  expect(alerts()).toEqual([]);
});

it('changes one line of two that hold the same product', async () => {
  respond('/order/7/update', { orderNo: 'SO-7' });
  await openApp('/order/edit/7', rights);
  type('Quantity', '6', 1);
  await press('Remove Product', { index: 0 });
  await press('Save Changes');
  await answer('Save');
  expect(sent('/order/7/update')).toEqual([
    expect.objectContaining({
      items: [
        { skuId: 1, quantity: 6, remark: 'black' },
        { skuId: 2, quantity: 5 },
      ],
    }),
  ]);
});

const asOpened = { freightAmount: 0, items: order.items.map(({ quantity }) => ({ quantity })) };
// The form doesn't offer this warehouse.
const changed = { warehouseId: 3, freightAmount: 50, items: [{ quantity: 60 }] };
it.each([
  ['leaves what a colleague has changed since', {}, changed],
  ['goes as a whole where it has another customer by then', { customerId: 9 }, asOpened],
  ['goes as a whole where it couldn’t be saved with what it has by then', { settlementMethod: null }, asOpened],
])('an order %s', async (_, change, expected) => {
  respond('/order/7/update', { orderNo: 'SO-7' });
  await openApp('/order/edit/7', rights);
  type('Remark', 'Back door');
  respond('/order/7', { ...order, ...changed, items: [{ ...rice, quantity: 60 }], ...change });
  await press('Save Changes');
  await answer('Save');
  expect(sent('/order/7/update')).toMatchObject([{ customerId: 8, remark: 'Back door', ...expected }]);
});

it('keeps everything when the save is refused, and says why', async () => {
  respond('/order/7/update', refusal(500, 'The order is being picked.'));
  await openApp('/order/edit/7', rights);
  type('Freight', '2,5');
  await press('Save Changes');
  expect(alerts()).toEqual([[expect.stringContaining('“Freight” must be a valid amount'), undefined]]);
  await answer('OK');

  type('Freight', '2.5');
  await press('Save Changes');
  await answer('Save');
  expect(alerts()).toEqual([['Operation failed', 'The order is being picked.']]);
  await answer('OK');
  expect(screen.getByLabelText('Freight')).toHaveDisplayValue('2.5');

  await press('Back');
  expect(alerts()).toEqual([['Discard unsaved changes?', expect.any(String)]]);
});

it('sends one order once, however long it takes', async () => {
  let reply = (_: unknown) => {};
  respond('/order/7/update', () => new Promise((resolve) => (reply = resolve)));
  await openApp('/order/edit/7', rights);
  await press('Save Changes');
  await answer('Save');
  type('Remark', 'Too late');
  await press('Save Changes');
  expect(alerts()).toEqual([]);
  expect(screen.getByLabelText('Remark')).toHaveDisplayValue('');

  await act(async () => reply(null));
  await pass(100);
  await press('Save Changes');
  expect(alerts()).toEqual([['Saved', expect.any(String)]]);
  expect(sent('/order/7/update')).toHaveLength(1);
});

it('asks once and sends one order once for two fast taps', async () => {
  respond('/order/7/update', null);
  await openApp('/order/edit/7', rights);
  await press('Save Changes');
  await press('Save Changes');
  expect(alerts()).toHaveLength(1);
  await answer('Save');
  expect(alerts()).toEqual([['Saved', expect.any(String)]]);
  expect(sent('/order/7/update')).toHaveLength(1);
});

it('offers to add what it finds, but for a product that can’t be ordered', async () => {
  respond('/order/select-products', [{ productName: 'Tea without a SKU' }, { skuId: 77, productName: 'Figs' }]);
  await openApp('/order/edit/7', rights);
  expect(screen.getByText('Tea without a SKU')).toBeVisible();
  expect(screen.getAllByRole('button', { name: 'Add Product' })).toHaveLength(1);
});

it('sends what waits for the network once, and another order besides', async () => {
  respond('/order/create', null);
  const write = async () => {
    await press('New');
    await choose('Customer', 'Quince');
    await press('Add Product', { index: 0 });
  };
  await openApp('/orders', rights);
  await write();
  act(() => onlineManager.setOnline(false));
  await press('Create Order');
  await answer('Save');
  // Beside both buttons.
  expect(screen.getAllByText(/^Will be sent once the connection is back/)).toHaveLength(2);
  await press('Back');

  await write();
  await press('Create Order');
  expect(alerts()).toEqual([]);
  await press('Increase Quantity');
  await press('Create Order');
  await answer('Save');
  expect(sent('/order/create')).toEqual([]);

  act(() => onlineManager.setOnline(true));
  await pass(100);
  expect(sent('/order/create')).toMatchObject([{ items: [{ quantity: 1 }] }, { items: [{ quantity: 2 }] }]);
});

it('opens an order as colleagues have left it, and then leaves it to the person', async () => {
  await openApp('/order/7', rights);
  await pass(30_000);
  respond('/order/7', { ...order, contactName: 'Olga' });
  act(() => router.push('/order/edit/7'));
  await pass(100);
  expect(screen.getByLabelText('Contact')).toHaveDisplayValue('Olga');

  type('Contact', 'Piet');
  respond('/order/7', { ...order, contactName: 'Ida' });
  respond('/order/options', refusal(500, 'Out of order'));
  await pull();
  expect(requests('/order/7').length).toBeGreaterThan(2);
  expect(screen.getByLabelText('Contact')).toHaveDisplayValue('Piet');
});

it('asks before another customer empties the order', async () => {
  await openApp('/order/edit/7', rights);
  type('Contact', 'Piet');
  await choose('Customer', 'Turnip');
  await answer('Cancel');
  expect(screen.getAllByLabelText('Quantity')).toHaveLength(3);
  // The same one again brings their own data back.
  await choose('Customer', 'Quince');
  expect(screen.getByLabelText('Contact')).toHaveDisplayValue('Ida');

  await choose('Customer', 'Turnip');
  await answer('Switch');
  expect(screen.queryAllByLabelText('Quantity')).toEqual([]);
  expect(screen.getByLabelText('Address')).toHaveDisplayValue('Quay 9');
});

it('lets the lines of an order be changed without the right to find products', async () => {
  await openApp('/order/edit/7', { permissions: ['erp:order:view', 'erp:order:update'] });
  expect(screen.getByText(/cannot select new products/)).toBeVisible();
  expect(screen.getByText('Selected Products')).toBeVisible();
  expect(screen.getAllByLabelText('Quantity')).toHaveLength(3);
  expect(requests('/order/select-products')).toEqual([]);
});

it.each([
  ['/order/create', ['erp:order:create'], 'This account cannot create orders.'],
  ['/order/edit/abc', ['erp:order:view', 'erp:order:update'], 'This account cannot create orders.'],
  ['/order/edit/7', ['erp:order:view', 'erp:order:create'], 'This account cannot edit orders.'],
])('%s with the rights %j shows no form: %s', async (address, permissions, text) => {
  await openApp(address, { permissions });
  expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('Customer & Delivery')).toBeNull();
  expect(requests('/order/7')).toEqual([]);
});

it('takes the goods of a new order out of no warehouse that has closed meanwhile, and shows none of its stock', async () => {
  respond('/order/create', null);
  await openApp('/orders', rights);
  await press('New');
  await choose('Customer', 'Quince');
  await press('Add Product', { index: 0 });
  respond('/order/options', { ...options, warehouses: [{ id: 1, name: 'North' }] });
  await pull();
  expect(screen.getByText('Choose warehouse')).toBeVisible();
  expect(requests('/order/select-products').at(-1)?.query).not.toContain('warehouseId');
  await press('Create Order');
  await answer('Save');
  expect(sent('/order/create')).toEqual([expect.not.objectContaining({ warehouseId: expect.anything() })]);
});

it.each([
  ['keeps its own warehouse', 'Quince', 6, 5],
  ['takes over none for another customer', 'Turnip', 6, undefined],
  ['leaves its own for a customer without a usual one', 'Turnip', undefined, undefined],
])('an order that is changed %s where that has closed', async (_, customer, defaultWarehouseId, warehouseId) => {
  const customers = options.customers.map((one) => ({ ...one, defaultWarehouseId }));
  respond('/order/options', { ...options, customers });
  respond('/order/7', { ...order, warehouseId: 5 });
  respond('/order/7/update', null);
  await openApp('/order/edit/7', rights);
  if (customer !== 'Quince') {
    await choose('Customer', customer);
    await answer('Switch');
    await press('Add Product', { index: 0 });
  }
  await press('Save Changes');
  await answer('Save');
  const bodies = sent('/order/7/update') as { warehouseId?: number }[];
  expect(bodies.map((body) => body.warehouseId)).toEqual([warehouseId]);
});

it.each([
  ['the customer’s warehouse', ['Quince'], 2],
  ['no warehouse of the customer that was chosen before', ['Quince', 'Turnip'], undefined],
])('takes the goods out of %s where the account is offered none', async (_, customers, warehouseId) => {
  respond('/order/create', null);
  respond('/order/options', { ...options, warehouses: [] });
  await openApp('/orders', rights);
  await press('New');
  for (const customer of customers) await choose('Customer', customer);
  await press('Add Product', { index: 0 });
  await press('Create Order');
  await answer('Save');
  const bodies = sent('/order/create') as { warehouseId?: number }[];
  expect(bodies.map((body) => body.warehouseId)).toEqual([warehouseId]);
});
