import { act, screen, userEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { OrderRecord } from '@/frame/api/orders/orders';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, pull } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const order: OrderRecord = { id: 7, orderNo: 'SO-7', status: 'confirmed', warehouseId: '2', items: [] };
const north = { id: 1, name: 'North Store' };
const harbour = { id: 2, name: 'Harbour Store' };
const core = ['erp:order:view', 'erp:stock-outbound:create'];
const rights = { permissions: [...core, 'erp:warehouse:view', 'erp:delivery-resource:view'] };
const send = 'Outbound & Create Delivery';
const outbounds = () => requests('/warehouse/outbound/from-order').map(({ body }) => body);

beforeEach(() => {
  respond('/order/list', []);
  respond('/order/options', {});
  respond('/order/7', order);
  respond('/order/7/price-change-logs', []);
  respond('/warehouse/warehouses', { items: [north, harbour] });
  respond('/warehouse/delivery/drivers', [{ id: 11, name: 'Budi' }]);
  respond('/warehouse/delivery/vehicles', [{ id: 21, plateNo: 'DEMO 101' }]);
  respond('/warehouse/delivery/routes', []);
  respond('/warehouse/outbound/from-order', () => {
    respond('/order/7', { ...order, status: 'shipped', outboundStatus: 'completed' });
    return null;
  });
});

it.each([
  ['/order/7/outbound', ['erp:order:view', 'erp:warehouse:view'], 'This account cannot outbound orders.'],
  ['/order/0/outbound', rights.permissions, 'Invalid order ID.'],
])('%s with the rights %j asks for nothing: %s', async (address, permissions, text) => {
  await openApp(address, { permissions });
  expect(screen.getByText(text)).toBeVisible();
  expect(requests().filter(({ path }) => /^\/(order\/7|warehouse)/.test(path))).toEqual([]);
});

it('sends an order from its own warehouse, and leads back to it', async () => {
  const app = await openApp('/settings', rights);
  await act(() => router.push('/order/7'));
  await pass(100);
  await press('Order Outbound');
  expect(requests('/warehouse/warehouses').map(({ query }) => query)).toEqual(['page=1&pageSize=50&status=active']);
  await press(send);
  await answer('Outbound');

  expect(outbounds()).toEqual([{ orderId: 7, warehouseId: 2 }]);
  expect(alerts()).toEqual([['Outbound Created', 'Outbound document created and delivery task generated.']]);
  // What was sent stays in sight under the report.
  expect(screen.getByText('Harbour Store')).toBeVisible();
  await answer('Back to Order');
  expect(app.getPathname()).toBe('/order/7');
  expect(screen.getByText('Shipped')).toBeVisible();
  await press('Back');
  expect(app.getPathname()).toBe('/settings');
});

it('sends what was chosen, and keeps it when the server refuses', async () => {
  respond('/warehouse/outbound/from-order', refusal(500, 'North Store has no prawns.'));
  await openApp('/order/7/outbound', rights);
  await press('Outbound Warehouse');
  await press('North Store');
  await press('Driver');
  await press(/Budi/);
  await press('Vehicle');
  await press(/DEMO 101/);
  await press('Vehicle');
  await press('Unassigned');
  await userEvent.type(screen.getByLabelText('Outbound Remark'), ' Gate 3 ');
  await press(send);
  await answer('Outbound');
  expect(outbounds()).toEqual([{ orderId: 7, warehouseId: 1, driverId: 11, remark: 'Gate 3' }]);
  expect(screen.getByRole('alert')).toHaveTextContent('North Store has no prawns.');
  expect(screen.getByText('Budi')).toBeVisible();

  await press('Back');
  expect(alerts()).toEqual([['Discard unsaved changes?', expect.any(String)]]);
});

it('waits for a warehouse in the list, and for every list', async () => {
  respond('/warehouse/warehouses', [north]);
  respond('/warehouse/delivery/vehicles', refusal(500, 'No vehicles today'));
  await openApp('/order/7/outbound', rights);
  await pass(2000);
  expect(screen.getByText('Choose outbound warehouse')).toBeVisible();
  expect(screen.getByText('No vehicles today')).toBeVisible();
  await press('Outbound Warehouse');
  await press('North Store');
  expect(screen.getByRole('button', { name: send })).toBeDisabled();

  respond('/warehouse/delivery/vehicles', []);
  await pull();
  expect(screen.getByRole('button', { name: send })).toBeEnabled();
});

it('sends nothing from a warehouse that has closed while one was asked', async () => {
  await openApp('/order/7/outbound', rights);
  await press(send);
  respond('/warehouse/warehouses', [north]);
  await pull();
  await answer('Outbound');
  expect(alerts()).toEqual([['Warehouse Required', 'Choose an active warehouse before outbound.']]);
  expect(outbounds()).toEqual([]);
});

it('does without delivery resources', async () => {
  await openApp('/order/7/outbound', { permissions: [...core, 'erp:warehouse:view'] });
  expect(screen.getByText(/No delivery resource access/)).toBeVisible();
  expect(requests().filter(({ path }) => path.startsWith('/warehouse/delivery'))).toEqual([]);
  expect(screen.getByRole('button', { name: send })).toBeEnabled();
});

it('doesn’t do without a warehouse', async () => {
  await openApp('/order/7/outbound', { permissions: [...core, 'erp:delivery-resource:view'] });
  expect(screen.getByText('This account cannot select warehouses.')).toBeVisible();
  expect(screen.queryByRole('button', { name: send })).toBeNull();
});

it.each([
  ['has left', { ...order, status: 'Shipped' }],
  ['is gone', null],
])('offers nothing for an order that %s', async (_, reply) => {
  respond('/order/7', reply);
  await openApp('/order/7/outbound', rights);
  expect(screen.getByText('This order cannot be outbound in its current state.')).toBeVisible();
  expect(screen.queryByRole('button', { name: send })).toBeNull();
});
