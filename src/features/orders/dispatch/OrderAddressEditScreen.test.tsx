import { onlineManager } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { OrderRecord } from '@/frame/api/orders/orders';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, pull, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const order: OrderRecord = {
  id: 7,
  orderNo: 'SO-7',
  status: 'confirmed',
  contactName: 'Ida',
  deliveryAddress: 'Quay 4',
  deliveryDistance: 2,
  items: [],
};
const rights = { permissions: ['erp:order:view', 'erp:order:update-address'] };

beforeEach(() => {
  respond('/order/list', []);
  respond('/order/options', {});
  respond('/order/7', order);
  respond('/order/7/price-change-logs', []);
  respond('/order/7/address', null);
});

it.each([
  ['/order/7/address', ['erp:order:view'], 'This account cannot edit order delivery details.'],
  ['/order/x/address', ['erp:order:update-address'], 'This account cannot edit order delivery details.'],
  ['/order/x/address', rights.permissions, 'Invalid order ID.'],
])('%s with the rights %j asks for nothing: %s', async (address, permissions, text) => {
  await openApp(address, { permissions });
  expect(screen.getByText(text)).toBeVisible();
  expect(requests('/order/7')).toEqual([]);
});

it('corrects where an order goes, and leads back to the order', async () => {
  const app = await openApp('/settings', rights);
  await act(() => router.push('/order/7'));
  await pass(100);
  await press('Update Address');
  type('Address', 'Quay 5');
  type('Contact', ' ');

  await press('Save Delivery Details');
  await answer('Review');
  expect(requests('/order/7/address')).toEqual([]);

  await press('Save Delivery Details');
  // A colleague has corrected the distance meanwhile, which stays.
  respond('/order/7', { ...order, deliveryAddress: 'Quay 5', deliveryDistance: 3 });
  await answer('Save');
  expect(requests('/order/7/address').map(({ body }) => body)).toEqual([
    { deliveryAddress: 'Quay 5', deliveryDistance: 3 },
  ]);
  expect(alerts()).toEqual([['Saved', 'Order delivery details updated.']]);

  await answer('Back to Order');
  expect(app.getPathname()).toBe('/order/7');
  expect(screen.getByText('Quay 5')).toBeVisible();
  await press('Back');
  expect(app.getPathname()).toBe('/settings');
});

it('is filled from the order as it stands now, and then left to the person', async () => {
  await openApp('/order/7', rights);
  await pass(30_000);
  let reply = (_: unknown) => {};
  respond('/order/7', () => new Promise((resolve) => (reply = resolve)));
  await press('Update Address');
  expect(screen.queryByLabelText('Contact')).toBeNull();
  expect(screen.queryByText('Save Delivery Details')).toBeNull();

  await act(async () => reply({ ...order, contactName: 'Olga' }));
  await pass(100);
  expect(screen.getByLabelText('Contact')).toHaveDisplayValue('Olga');
  type('Address', 'Quay 6');

  respond('/order/7', { ...order, contactName: 'Piet', deliveryAddress: 'Quay 9' });
  await pull();
  expect(screen.getByLabelText('Contact')).toHaveDisplayValue('Olga');
  expect(screen.getByLabelText('Address')).toHaveDisplayValue('Quay 6');

  // The goods have left meanwhile.
  respond('/order/7', { ...order, status: 'shipped' });
  await pull();
  expect(screen.getByText('Delivery details cannot be edited in the current order state.')).toBeVisible();
  expect(screen.queryByText('Save Delivery Details')).toBeNull();
  await press('Back');
  expect(alerts()).toEqual([]);
});

it('keeps what was typed when it can’t be sent or is refused', async () => {
  respond('/order/7/address', refusal(500, 'Quay 5 is closed.'));
  await openApp('/order/7/address', rights);
  type('Distance/km', '2,5');
  await press('Save Delivery Details');
  expect(alerts()).toEqual([['“Distance/km” must be a valid number, such as 12.5', undefined]]);
  await answer('OK');

  type('Distance/km', '2.5');
  await press('Save Delivery Details');
  await answer('Save');
  expect(screen.getByRole('alert')).toHaveTextContent('Quay 5 is closed.');
  expect(screen.getByLabelText('Distance/km')).toHaveDisplayValue('2.5');

  await press('Back');
  expect(alerts()).toEqual([['Discard unsaved changes?', expect.any(String)]]);
});

it('opened again while a save waits for the network, starts from what that save leaves', async () => {
  let stored = order;
  respond('/order/7', () => stored);
  respond('/order/7/address', ({ body }: { body: object }) => {
    stored = { ...stored, ...body };
  });
  await openApp('/order/7', rights);
  await press('Update Address');
  act(() => onlineManager.setOnline(false));
  type('Address', 'Quay 5');
  await press('Save Delivery Details');
  await answer('Save');
  await press('Back');
  await press('Update Address');
  expect(screen.getByText('Loading business data')).toBeVisible();

  act(() => onlineManager.setOnline(true));
  await pass(100);
  expect(screen.getByLabelText('Address')).toHaveDisplayValue('Quay 5');
});

it('says that it loads while the network is away', async () => {
  await openApp('/settings', rights);
  act(() => onlineManager.setOnline(false));
  await act(() => router.push('/order/7/address'));
  await pass(100);
  expect(screen.getByText('Loading business data')).toBeVisible();
  act(() => onlineManager.setOnline(true));
});
