/*
 * Opens the app by address against prepared server answers and judges it by the requests it sends
 * and the texts it shows. The lists get the same one-row answer, so the queues are told apart by
 * path and query. The helper asked picks the latest list request and lays its path and query out
 * flat for comparison.
 */
import { screen } from '@testing-library/react-native';
import { expectOffers } from '@/testing/offers';
import { openApp, pass, press, type } from '@/testing/openApp';
import { requests, respond } from '@/testing/server';

/**
 * The tests refer to these by index, so their order matters: lists[1] is pricing, lists[2] the
 * summary, lists[5] the returns.
 */
const lists = [
  '/order/list',
  '/order/operation/price-adjustments',
  '/order/summary/products',
  '/order/received-confirms',
  '/order/exceptions',
  '/order/returns',
];

/** What the queue asked for last; the workbench counts by smaller pages. */
const asked = () => {
  const last = requests().findLast(({ path, query }) => lists.includes(path) && query.includes('pageSize=20'));
  // Keeps the whole query, so toEqual also fails on a parameter too many.
  return last && { path: last.path, ...Object.fromEntries(new URLSearchParams(last.query)) };
};
const open = (address: string, permissions = ['*']) => openApp(address, { permissions });

beforeEach(() => {
  // A total of 45 makes three pages of 20, enough for the tests that start on page 2 or 3 or go to
  // the next.
  for (const list of lists) respond(list, { items: [{ id: 5, orderNo: 'SO-5' }], total: 45 });
  // Of the four warehouses North and South can be offered; one has the id 0 and one an empty name.
  // Barter has no code, so it can't be offered either.
  respond('/order/options', {
    warehouses: [
      { id: 2, name: 'North', isDefault: 1 },
      { warehouseId: '3', label: 'South' },
      { id: 0, name: 'Nowhere' },
      { id: 4, name: '' },
    ],
    paymentMethods: { list: [{ value: 'cash' }, { code: 'cod', name: 'On delivery' }, { name: 'Barter' }] },
  });
});
afterEach(() => jest.restoreAllMocks());

it('the orders offer a new one to those with the right', async () => {
  await expectOffers(
    { address: '/order-queue/orders', view: 'erp:order:view', call: '/order/list', states: { empty: [] } },
    { New: ['erp:order:create'] },
  );
});

const page = { page: '1', pageSize: '20' };
const days = (deliveryDateFrom: string, deliveryDateTo = deliveryDateFrom) => ({ deliveryDateFrom, deliveryDateTo });

// Values the app doesn't know fall back to the default, so the row with status open, warehouse 0
// and page 1.5 asks like a bare address. A week of deliveries includes today: from 28 December it
// ends on 3 January, seven days in all.
test.each([
  ['/orders', '2026-03-04', '/order/list', page],
  [
    '/orders?status=shipped&warehouseId=7&payment=barter&print=unprinted&delivery=week&keyword=%20tea%20&page=2',
    '2026-12-28',
    '/order/list',
    {
      ...days('2026-12-28', '2027-01-03'),
      ...{ page: '2', pageSize: '20', status: 'shipped', warehouseId: '7', settlementMethod: 'barter' },
      ...{ isPrinted: '0', keyword: 'tea' },
    },
  ],
  ['/orders?status=open&warehouseId=0&print=2&delivery=never&page=1.5', '2026-03-04', '/order/list', page],
  ['/orders?delivery=tomorrow', '2026-01-31', '/order/list', { ...page, ...days('2026-02-01') }],
  ['/orders?queue=pricing', '2026-12-31', lists[1], { ...page, deliveryDate: '2027-01-01' }],
  ['/orders?queue=pricing&pricingDate=all', '2026-12-31', lists[1], page],
  [
    '/orders?queue=summary&keyword=tea',
    '2026-03-04',
    lists[2],
    { ...page, ...days('2026-03-04'), productKeyword: 'tea' },
  ],
  ['/orders?queue=summary&summaryRange=yesterday', '2026-03-01', lists[2], { ...page, ...days('2026-02-28') }],
  // A Sunday ends its week.
  ['/orders?queue=summary&summaryRange=week', '2026-03-01', lists[2], { ...page, ...days('2026-02-23', '2026-03-01') }],
  [
    '/orders?queue=summary&summaryRange=month',
    '2028-02-10',
    lists[2],
    { ...page, ...days('2028-02-01', '2028-02-29') },
  ],
  ['/orders?queue=received', '2026-03-04', lists[3], { ...page, receiveConfirmStatus: 'pending' }],
  ['/orders?queue=exception&status=pending', '2026-03-04', lists[4], page],
  ['/orders?queue=returns&delivery=today', '2026-03-04', lists[5], { ...page, status: 'pending' }],
])('%s, refreshed on %s, asks %s for its rows', async (address, today, path, query) => {
  await open(address);
  // The clock moves after the screen is open, so the dates must be worked out anew when it asks
  // again. Ten past midnight is local time, where a date taken from UTC could be off by a day.
  jest.setSystemTime(new Date(`${today}T00:10`));
  await press('Refresh');
  expect(asked()).toEqual({ path, ...query });
});

// Without the right to the orders, the first address shows pricing, though returns are permitted
// too. The summary, not permitted in the second, gives way to the orders, and of a repeated
// parameter the first counts.
test.each([
  ['/orders', ['erp:order-return:view', 'erp:order-pricing:view'], lists[1]],
  ['/orders?queue=summary', ['erp:order:view', 'erp:order-return:view'], lists[0]],
  ['/orders?queue=returns&queue=pricing', ['*'], lists[5]],
  ['/order-queue/exception', ['*'], lists[4]],
])('%s shows a queue that %j may see', async (address, permissions, path) => {
  await open(address, permissions);
  expect(asked()?.path).toBe(path);
});

test.each(['/orders', '/order-queue/orders'])('%s without the right to a queue asks for nothing', async (address) => {
  await open(address, ['erp:order:create']);
  expect(screen.getByText('This account cannot access this order task.')).toBeVisible();
  expect(screen.getByLabelText('Search order/customer/mobile')).toBeVisible();
  expect(screen.getByRole('radio', { name: 'Pending' })).toBeVisible();
  // The search and the status choices are still shown, but nothing under /order/ is asked, the
  // filter options included.
  expect(requests().filter((request) => request.path.startsWith('/order/'))).toEqual([]);
});

test('an address that names no queue opens none', async () => {
  await open('/order-queue/all');
  expect(screen.getByText('Cannot open page')).toBeVisible();
});

test('a word goes along to the other queues, from their first page on', async () => {
  await open('/orders?page=3');
  type('Search order/customer/mobile', 'tea');
  await pass(100);
  expect(asked()).toEqual({ path: '/order/list', ...page, keyword: 'tea' });

  // Goes to page 2 first, so that page 1 in the next request shows the change of queue resetting
  // it.
  await press('Next');
  await press('Returns', { role: 'tab' });
  expect(asked()).toEqual({ path: '/order/returns', ...page, status: 'pending', keyword: 'tea' });
});

test('what the filters offer is read for the sheet or a chip, and once for the order form as well', async () => {
  const options = () => requests('/order/options').length;
  await open('/orders?print=printed');
  // The chip for printed has its label in the app, so the options aren't needed until the sheet
  // opens.
  expect(options()).toBe(0);
  await press('Filter (1)');
  expect(screen.getByRole('radio', { name: 'South' })).toBeVisible();
  await press('Close Filter');
  await press('New');
  expect(screen.getByRole('heading', { name: 'Create Order' })).toBeVisible();
  expect(options()).toBe(1);
});

test('the filters of the sheet count once they are applied, and go one by one', async () => {
  await open('/orders?status=pending&payment=barter&page=2');
  expect(screen.getByRole('button', { name: 'Payment: barter' })).toBeVisible();

  await press('Filter (1)');
  await press('South', { role: 'radio' });
  await press('Printed', { role: 'radio' });
  // Barter from the address, South and Printed make three; the pending status isn't counted.
  expect(screen.getByText('3 filters selected')).toBeVisible();
  await press('Close Filter');
  // Applying would go back to page 1, so page 2 shows that closing applied nothing.
  expect(asked()).toMatchObject({ page: '2' });

  // The draft is gone. What the company doesn't offer selects no tile and stays.
  await press('Filter (1)');
  expect(screen.getByRole('radio', { name: 'All Warehouses', checked: true })).toBeVisible();
  expect(screen.getByRole('radio', { name: 'All Payments', checked: false })).toBeVisible();
  expect(screen.queryByRole('radio', { name: /Nowhere|Barter/ })).toBeNull();
  await press('North (Default)', { role: 'radio' });
  await press('Show Results');
  const barter = { path: '/order/list', ...page, status: 'pending', settlementMethod: 'barter' };
  expect(asked()).toEqual({ ...barter, warehouseId: '2' });

  await press('Warehouse: North (Default)');
  expect(asked()).toEqual(barter);

  await press('Filter (1)');
  await press('Reset');
  // Reset empties the draft alone; the list keeps its filters until Show Results.
  expect(asked()).toEqual(barter);
  await press('Show Results');
  // The status isn't in the sheet, so it outlives the reset.
  expect(asked()).toEqual({ path: '/order/list', ...page, status: 'pending' });
  expect(screen.getByRole('button', { name: 'Status: Pending' })).toBeVisible();
});
