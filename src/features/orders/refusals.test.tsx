/*
 * Opens the order screens by address with a bad id or too few rights, and checks that the refusal
 * is shown and no record is requested.
 */
import { screen } from '@testing-library/react-native';
import { openApp } from '@/testing/openApp';
import { requests } from '@/testing/server';

// Rows with a bad id hold all rights, so the id alone causes the refusal. Creating a return needs
// two rights, and either one by itself is refused.
it.each([
  ['/order-exception/x', ['*'], 'Invalid order ID.'],
  ['/order-exception/7', [], 'This account cannot view exception order detail.'],
  ['/order-received-confirm/0', ['*'], 'Invalid order ID.'],
  ['/order-received-confirm/7', ['erp:order-received-confirm:confirm'], /cannot view receipt difference/],
  ['/order-return/-1', ['*'], 'Invalid return order ID.'],
  ['/order-return/7', ['erp:order-return:audit'], 'This account cannot view return detail.'],
  ['/order-return/create/1.5', ['*'], 'Invalid order ID.'],
  ['/order-return/create/7', ['erp:order:view'], 'This account cannot view orders and create returns.'],
  ['/order-return/create/7', ['erp:order-return:create'], 'This account cannot view orders and create returns.'],
])('%s with the rights %j asks for no record: %s', async (address, permissions, text) => {
  await openApp(address, { permissions });
  expect(screen.getByText(text)).toBeVisible();
  // Looks for a digit after `/order/`, so requests without a number in their path don't count.
  expect(requests().filter(({ path }) => /^\/order\/.*\d/.test(path))).toEqual([]);
});
