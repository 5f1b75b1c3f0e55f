import { screen, userEvent } from '@testing-library/react-native';
import type { ReceivedConfirmRecord } from '@/frame/api/orders/receivedConfirms';
import '@/testing/android';
import { alerts } from '@/testing/alerts';
import { openApp, pass } from '@/testing/openApp';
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
const confirmDifference = () => screen.queryByRole('button', { name: 'Confirm Difference' });

beforeEach(() => {
  for (const list of ['/order/list', '/order/received-confirms']) respond(list, []);
  respond('/order/options', {});
  respond('/order/received-confirms/7', record);
});

it('is confirmed once, and shows how it stands then', async () => {
  respond('/order/received-confirms/7/confirm', () => {
    respond('/order/received-confirms/7', { ...record, receiveConfirmStatus: 'confirmed' });
    return null;
  });
  await openApp(address, everything);
  expect(screen.getByText('-1.50')).toBeVisible();
  await userEvent.press(confirmDifference()!);
  await userEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  await pass(100);
  expect(requests('/order/received-confirms/7/confirm').map(({ body }) => body)).toEqual([{}]);
  expect(alerts()).toEqual([['Done', 'Receipt difference confirmed']]);
  expect(confirmDifference()).toBeNull();
});

it.each([
  ['an account that may only look', record, ['erp:order-received-confirm:view']],
  ['a state that only resembles the open one', { ...record, receiveConfirmStatus: 'PENDING' }, ['*']],
  ['an empty reply', null, ['*']],
])('leaves nothing to confirm for %s', async (_, reply, permissions) => {
  respond('/order/received-confirms/7', reply);
  await openApp(address, { permissions });
  expect(screen.getByText('Modified Receipt Items')).toBeVisible();
  expect(confirmDifference()).toBeNull();
});
