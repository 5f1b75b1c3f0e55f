import { act, screen, userEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, pull } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const everything = { permissions: ['*'] };
const sent = (path: string) => requests(path).flatMap(({ method, body }) => (method === 'POST' ? [body] : []));
const field = (name: string) => screen.getByRole('button', { name: new RegExp(`^${name}`) });

beforeEach(() => {
  respond('/warehouse/warehouses', [
    { id: 1, name: 'Harbour' },
    { id: 2, name: 'North', isDefault: 1 },
  ]);
  respond('/purchase/suppliers', [
    { id: 11, name: 'Quince Farm' },
    { id: 12, name: 'Thistle Fisheries', purchaseBuyerIds: ['x', 90, 22] },
  ]);
  respond('/purchase/buyers', [
    { id: 21, name: 'Ada' },
    { id: 22, name: 'Bo' },
  ]);
  respond('/purchase/products', [
    // A record in place of a text would take the whole form down.
    { skuId: 7, productName: 'Beans', supplierSummary: {}, supplierItems: [{ supplierId: 12, supplierPrice: 2.5 }] },
  ]);
});

it('plans a purchase for nobody in particular, due today by the calendar of this place', async () => {
  respond('POST /purchase/tasks/manual', null);
  await openApp('/business/purchase/action/task', everything);
  jest.setSystemTime(new Date('2026-03-10T00:10'));
  expect(field('Default Supplier')).toHaveTextContent(/Quince Farm/);
  expect(field('Inbound Warehouse')).toHaveTextContent(/North/);
  // What opened by itself is nothing to lose.
  await press('Add');
  await press('Increase Quantity');
  for (const [name, none] of [
    ['Default Supplier', 'No Supplier'],
    ['Inbound Warehouse', 'No Warehouse'],
  ] as const) {
    await press(new RegExp(`^${name}`));
    await press(none);
    expect(field(name)).toHaveTextContent(/^Choose/);
  }
  await press('Submit Purchase Task');
  await answer('Submit');
  expect(sent('/purchase/tasks/manual')).toEqual([
    {
      buyerId: 21,
      expectedDate: '2026-03-10',
      items: [{ skuId: 7, plannedQuantity: 2, purchaseQuantity: 2, purchasePrice: 2.5, supplierId: 11, buyerId: 21 }],
    },
  ]);
  expect(alerts()).toEqual([['Submitted', expect.stringMatching(/^Manual purchase task created/)]]);
});

it('orders at the prices of the supplier that was chosen last, and says why it was refused', async () => {
  respond('POST /purchase/orders', refusal(1400, 'Thistle Fisheries is closed.'));
  await openApp('/business/purchase/action/order', everything);
  await press('Add');
  // What is chosen already, chosen again, changes nothing.
  await press(/^Supplier/);
  await press(/^Quince/);
  await userEvent.press(screen.getByRole('tab', { name: 'Standard Purchase' }));
  expect(screen.getByLabelText('Purchase Quantity')).toHaveDisplayValue('1');
  await press(/^Supplier/);
  await press(/^Thistle/);
  expect(field('Buyer')).toHaveTextContent(/Bo/);
  expect(screen.getByText('Select items above before submitting.')).toBeVisible();
  expect(requests('/purchase/products').at(-1)?.query).toMatch(/supplierId=12.*buyerId=22/);

  // A temporary purchase is open to the products of all suppliers.
  await press('Temporary Purchase', { role: 'tab' });
  expect(requests('/purchase/products').at(-1)?.query).not.toContain('supplierId');
  await press('Add');
  await userEvent.clear(screen.getByLabelText('Purchase Unit Price'));
  await press('Submit Purchase Order');
  expect(alerts()).toEqual([['Cannot Submit', 'Invalid purchase unit price for Beans.']]);
  await answer('OK');
  await userEvent.type(screen.getByLabelText('Purchase Unit Price'), '3');
  await press('Submit Purchase Order');
  await answer('Submit');
  expect(sent('/purchase/orders')).toEqual([
    {
      supplierId: 12,
      buyerId: 22,
      warehouseId: 2,
      warehouseName: 'North',
      sourceType: 'temp',
      items: [{ skuId: 7, actualQuantity: 1, unitPrice: 3 }],
    },
  ]);
  expect(screen.getByRole('alert')).toHaveTextContent('Thistle Fisheries is closed.');
  expect(screen.getByLabelText('Purchase Unit Price')).toHaveDisplayValue('3');
});

it('draws what follows the list of orders once that has loaded or failed, and never takes it away again', async () => {
  let fail = () => {};
  const waiting = () => new Promise((resolve) => (fail = () => resolve(refusal(1400, 'Busy')())));
  respond('/purchase/orders', waiting);
  await openApp('/business/purchase/action/return', everything);
  const search = screen.getByLabelText('Search purchase order/supplier');
  const texts = ['Return Warehouse', 'Select items above before submitting.', 'Estimated Amount'];
  for (const text of texts) expect(screen.queryByText(text)).toBeNull();
  fail();
  await pass(2000);
  fail();
  await pass(100);
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  await userEvent.type(search, 'Q');
  await pass(100);
  expect(screen.getByText('Loading business data')).toBeVisible();
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
});

it('sends goods back from where their order brought them, however late that is read', async () => {
  const order = (id: number, warehouseId: number) => ({
    id,
    purchaseNo: `PO-${id}`,
    warehouseId,
    items: [{ id: id * 10, skuId: 7, productName: 'Beans', receivedQuantity: 10, returnedQuantity: 9.9 }],
  });
  respond('/purchase/orders', [order(61, 1), order(62, 2)]);
  respond('/purchase/orders/61', order(61, 1));
  respond('/purchase/orders/62', () => new Promise((resolve) => setTimeout(() => resolve(order(62, 2)), 50)));
  respond('POST /purchase/returns', { id: 0 });
  await openApp('/business/purchase/action/return?purchaseOrderId=62', everything);
  expect(field('Return Warehouse')).toHaveTextContent(/North/);
  await press('Return');
  await userEvent.press(screen.getByRole('radio', { name: /PO-62/ }));
  expect(screen.getByLabelText('Return Quantity')).toHaveDisplayValue('0.1');
  await press(/PO-61/, { role: 'radio' });
  expect(field('Return Warehouse')).toHaveTextContent(/Harbour/);
  expect(screen.getByText('Select items above before submitting.')).toBeVisible();

  await press('Return');
  await press('Increase Quantity');
  await press('Decrease Quantity');
  await userEvent.press(screen.getByRole('tab', { name: 'Quality' }));
  await press('Submit Purchase Return');
  await answer('Submit');
  expect(sent('/purchase/returns')).toEqual([
    {
      purchaseOrderId: 61,
      warehouseId: 1,
      warehouseName: 'Harbour',
      returnType: 'quality',
      items: [{ purchaseOrderItemId: 610, quantity: 0.1 }],
    },
  ]);
  await answer('View Result');
  expect(screen.queryByText('New Purchase Return')).toBeNull();
});

it('sends nothing back from a warehouse that the account can’t choose', async () => {
  respond('/purchase/orders', []);
  respond('/purchase/orders/61', {
    id: 61,
    warehouseId: 1,
    items: [{ id: 610, skuId: 7, productName: 'Beans', receivedQuantity: 10 }],
  });
  await openApp('/business/purchase/action/return?purchaseOrderId=61', {
    permissions: ['erp:purchase-return:create', 'erp:purchase-order:view'],
  });
  await press('Return');
  await press('Submit Purchase Return');
  expect(alerts()).toEqual([['Cannot Submit', 'Choose return warehouse.']]);
});

it('asks for a supplier where the one that it proposed before has ended since', async () => {
  const path = '/business/purchase/action/order';
  await openApp(path, everything);
  await pass(30_000);
  respond('/purchase/suppliers', [{ id: 12, name: 'Thistle Fisheries' }]);
  act(() => router.replace(path));
  await pass(100);
  expect(field('Supplier')).toHaveTextContent(/^Choose/);
});

it('orders at one supplier’s prices from no other one, also where it ends meanwhile', async () => {
  await openApp('/business/purchase/action/order', everything);
  await press('Add');
  respond('/purchase/suppliers', [{ id: 12, name: 'Thistle Fisheries' }]);
  await pull();
  await press('Submit Purchase Order');
  expect(alerts()).toEqual([['Cannot Submit', 'Choose supplier.']]);
});

it('orders nothing into a warehouse that has closed, nor into another one in its place', async () => {
  respond('POST /purchase/orders', null);
  await openApp('/business/purchase/action/order', everything);
  await press('Add');
  respond('/warehouse/warehouses', [{ id: 1, name: 'Harbour' }]);
  await pull();
  expect(field('Inbound Warehouse')).toHaveTextContent(/^Choose/);
  await press('Submit Purchase Order');
  await answer('Submit');
  expect(sent('/purchase/orders')).toEqual([
    { supplierId: 11, buyerId: 21, sourceType: 'manual', items: [{ skuId: 7, actualQuantity: 1, unitPrice: 2.5 }] },
  ]);
});

it('reads only what the account may see, also when the page is pulled', async () => {
  await openApp('/business/purchase/action/order', { permissions: ['erp:purchase-order:create', 'erp:supplier:view'] });
  expect(screen.getByText('Buyer view permission is required to choose a buyer.')).toBeVisible();
  await pull();
  expect(requests('/purchase/suppliers')).toHaveLength(2);
  for (const path of ['/purchase/buyers', '/warehouse/warehouses', '/purchase/products']) {
    expect(requests(path)).toEqual([]);
  }
});
