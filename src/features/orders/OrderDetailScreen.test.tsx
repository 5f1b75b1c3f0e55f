import { act, screen, userEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { OrderRecord } from '@/frame/api/orders/orders';
import '@/testing/android';
import { alerts } from '@/testing/alerts';
import { expectOffers } from '@/testing/offers';
import { openApp, pass, press } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const everything = { permissions: ['*'] };
const order: OrderRecord = { id: 7, orderNo: 'SO-7', customerName: 'Quince Harbour', status: 'pending', items: [] };

const button = (name: string) => screen.getByRole('button', { name });
const cancelOrder = async () => {
  await press('More');
  await press('Cancel Order');
  await press('Cancel Order');
};

beforeEach(() => {
  respond('/order/list', []);
  respond('/order/options', {});
  respond('/order/7', order);
  respond('/order/7/price-change-logs', []);
});

it.each([
  ['/order/7', ['erp:order:audit'], 'This account cannot view order detail.'],
  ['/order/x', ['erp:order:audit'], 'This account cannot view order detail.'],
  ['/order/x', ['erp:order:view'], 'Invalid order ID.'],
  ['/order/2.5', ['erp:order:view'], 'Invalid order ID.'],
])('%s with the rights %j asks for nothing: %s', async (address, permissions, text) => {
  await openApp(address, { permissions });
  expect(screen.getByText(text)).toBeVisible();
  expect(requests().filter(({ path }) => /^\/order\/(?!list|options)/.test(path))).toEqual([]);
});

it('offers what the state of the order and the rights allow', async () => {
  const open = { ...order, payStatus: 'cod_pending', unpaidAmount: 80, items: [{ quantity: 4 }] };
  const states = {
    pending: open,
    shipped: { ...open, status: 'shipped', outboundStatus: 'completed' },
    completed: { ...open, status: 'completed', payStatus: 'settled', outboundStatus: 'completed', unpaidAmount: 0 },
    cancelled: { ...open, status: 'cancelled' },
  };
  await expectOffers(
    { address: '/order/7', view: 'erp:order:view', call: '/order/7', states },
    {
      Approve: ['erp:order:audit', 'pending'],
      'Order Outbound': ['erp:stock-outbound:create', 'pending'],
      'Confirm Settlement': ['erp:order:pay', 'pending', 'shipped'],
      'Edit Order': ['erp:order:update', 'pending'],
      'Create Return': ['erp:order-return:create', 'pending', 'shipped', 'completed'],
      'Update Address': ['erp:order:update-address', 'pending'],
      'Sync Latest Price': ['erp:order:sync-price', 'pending'],
      'Mark Printed': ['erp:order:print'],
      'Cancel Order': ['erp:order:cancel', 'pending', 'shipped'],
    },
  );
});

it('approves an order once the server accepts it, and says so when the page shows it', async () => {
  respond('/order/7/approve', refusal(500, 'Settle SO-9002 first.'));
  await openApp('/order/7', everything);
  await press('Approve');
  await press('Approve');
  expect(screen.getByRole('alert')).toHaveTextContent('Settle SO-9002 first.');
  expect(alerts()).toEqual([]);

  respond('/order/7/approve', null);
  respond('/order/7', { ...order, status: 'confirmed' });
  await press('Approve');
  expect(alerts()).toEqual([['Done', 'Order approved']]);
  expect(screen.getByText('To Ship')).toBeVisible();
  expect(screen.queryByText('Approve')).toBeNull();
  expect(requests('/order/7/approve').map(({ method, body }) => [method, body])).toEqual([
    ['POST', {}],
    ['POST', {}],
  ]);
});

it('sends a write once, and no other beside it', async () => {
  let reply = (_: unknown) => {};
  respond('/order/7/approve', () => new Promise((resolve) => (reply = resolve)));
  await openApp('/order/7', everything);
  await press('Approve');
  const confirmButton = screen.getAllByRole('button', { name: 'Approve' }).at(-1)!;
  await userEvent.press(confirmButton);
  await userEvent.press(confirmButton);
  await press('Close');
  await press('More');
  // Waits for the approval.
  expect(button('Cancel Order')).toBeDisabled();
  await press('Mark Printed');
  expect(button('Mark')).toBeDisabled();

  await act(async () => reply(null));
  await pass(100);
  // What was about to be confirmed belongs to the order as it was.
  expect(screen.queryByRole('button', { name: 'Mark' })).toBeNull();
  expect(requests('/order/7/approve')).toHaveLength(1);
  expect(alerts()).toEqual([['Done', 'Order approved']]);
});

describe('a cancelled order', () => {
  let reply = () => {};
  beforeEach(() => {
    respond('/order/7/cancel', () => {
      respond('/order/7', { ...order, status: 'cancelled' });
      return new Promise<null>((resolve) => (reply = () => resolve(null)));
    });
  });
  const accept = async () => {
    await act(async () => reply());
    await pass(100);
  };

  it('closes, and reads “Cancelled” when it is opened again', async () => {
    const app = await openApp('/settings', everything);
    await act(() => router.push('/order/7'));
    await pass(100);
    await cancelOrder();
    await accept();
    expect(app.getPathname()).toBe('/settings');
    expect(requests('/order/7')).toHaveLength(1);
    expect(alerts()).toEqual([]);

    await act(() => router.push('/order/7'));
    await pass(100);
    expect(screen.getByText('Cancelled')).toBeVisible();
  });

  it('leads to the orders when it was opened by a link', async () => {
    const app = await openApp('/order/7', everything);
    await cancelOrder();
    await accept();
    expect(app.getPathname()).toBe('/orders');
  });

  it('leaves the page alone to which the person has gone on', async () => {
    const app = await openApp('/order/7', everything);
    await cancelOrder();
    await act(() => router.push('/settings/language'));
    await pass(100);
    await accept();
    expect(app.getPathname()).toBe('/settings/language');
    await act(() => router.back());
    await pass(100);
    expect(screen.getByText('Cancelled')).toBeVisible();
  });
});

it('shows the order where its price log fails, and pages the log alone', async () => {
  respond('/order/7/price-change-logs', refusal(500, 'Log out of reach'));
  await openApp('/order/7?logPage=2', everything);
  await pass(2000);
  expect(screen.getByText('Quince Harbour')).toBeVisible();
  expect(screen.getByText('Log out of reach')).toBeVisible();

  const rows = [{ id: 1, productName: 'Tiger prawns', newUnitPrice: 12, remark: {} }];
  respond('/order/7/price-change-logs', { items: rows, total: 23 });
  await press('Retry');
  expect(screen.getByText('Page 2/3 · 23 items')).toBeVisible();
  await press('Next');
  expect(screen.getByText('Page 3/3 · 23 items')).toBeVisible();
  expect(requests('/order/7/price-change-logs').at(-1)?.query).toBe('page=3&pageSize=10');
  expect(requests('/order/7')).toHaveLength(1);
});
