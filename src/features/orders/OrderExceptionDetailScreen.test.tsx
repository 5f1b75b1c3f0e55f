import { screen, userEvent } from '@testing-library/react-native';
import type { OrderExceptionRecord } from '@/frame/api/orders/exceptions';
import { openApp, pass, press } from '@/testing/openApp';
import { respond } from '@/testing/server';

const everything = { permissions: ['*'] };

beforeEach(() => {
  for (const list of ['/order/list', '/order/exceptions', '/order/7/price-change-logs']) respond(list, []);
  respond('/order/options', {});
});

it.each<[shown: string[], record: OrderExceptionRecord | null]>([
  [['No phone', 'Late'], { exceptionReasons: ['No phone', 'Late'], exceptionReason: 'Other' }],
  [['Other'], { exceptionReasons: ['', {} as never], exceptionReason: 'Other' }],
  [['Order exception'], { exceptionReason: '' }],
  [['Order exception'], null],
])('gives the reasons %j', async (shown, record) => {
  respond('/order/exceptions/7', record);
  await openApp('/order-exception/7', everything);
  const all = ['No phone', 'Late', 'Other', 'Order exception'];
  expect(all.filter((reason) => screen.queryByText(reason))).toEqual(shown);
});

it('leads to the order, where it is put right', async () => {
  respond('/order/exceptions/7', { orderNo: 'SO-7' });
  respond('/order/7', { orderNo: 'SO-7' });
  const app = await openApp('/order-exception/7.0', everything);
  await press('View Source Order');
  expect(app.getPathname()).toBe('/order/7');
});

it('shows how the order stands once it was put right there', async () => {
  const order = { orderNo: 'SO-7', status: 'pending' };
  respond('/order/exceptions/7', { ...order, statusText: 'Above the limit' });
  respond('/order/7', order);
  respond('/order/7/cancel', () => {
    respond('/order/exceptions/7', { ...order, statusText: 'Given up' });
    return null;
  });
  await openApp('/order-exception/7', {
    permissions: ['erp:order-exception:view', 'erp:order:view', 'erp:order:cancel'],
  });
  for (const name of ['View Source Order', 'Cancel Order', 'Cancel Order']) {
    await userEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
    await pass(100);
  }
  expect(screen.getByText('Given up')).toBeVisible();
});
