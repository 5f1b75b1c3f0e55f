import { screen } from '@testing-library/react-native';
import { expectOffers } from '@/testing/offers';
import { openApp, pass, press, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const lists = {
  cod: '/finance/cod-receipts/orders',
  driver: '/finance/driver-receipts/orders',
  balanceDebt: '/finance/balance-debts',
  periodDebts: '/finance/account-period/debts',
  periodBills: '/finance/account-period/bills',
  supplierPending: '/finance/supplier-settlements/pending',
  supplierBills: '/finance/supplier-settlements/bills',
  capital: '/finance/customer-capitals',
  customerBills: '/finance/customer-bills',
  trades: '/finance/trade-records',
  receipts: '/finance/receipt-vouchers',
  payments: '/finance/payment-vouchers',
  driverSalaries: '/finance/driver-salaries/statistics',
  driverWallets: '/finance/driver-salaries/wallets',
  salesSalaries: '/finance/sales-salaries/statistics',
  salesMoves: '/finance/sales-salaries/transactions',
  invoices: '/invoice/requests',
};

const open = (address: string, permissions = ['*']) => openApp(address, { permissions });
/** What a list asked for last; the workbench counts by smaller pages. */
const asked = () => {
  const last = requests().findLast(
    ({ path, query }) => /^.(finance|invoice)/.test(path) && /pageSize=[23]0/.test(query),
  );
  return last && { path: last.path, ...Object.fromEntries(new URLSearchParams(last.query)) };
};

beforeEach(() => {
  for (const list of Object.values(lists)) respond(list, { items: [{ id: 5, customerName: 'Anna' }], total: 90 });
});
afterEach(() => jest.restoreAllMocks());

const page = { page: '1', pageSize: '20' };
const longPage = { page: '1', pageSize: '30' };
const days = (from: string, to = from) => ({ dateFrom: `${from} 00:00:00`, dateTo: `${to} 23:59:59` });
const written = { dateType: 'order_created_at' };
// The first of March 2026 is a Sunday, which ends its week.
test.each([
  ['/finance?keyword=%20tea%20&range=week', lists.cod, { ...page, customerName: 'tea' }],
  ['/finance?mode=driver&page=3', lists.driver, { ...page, page: '3' }],
  ['/finance?mode=balanceDebt&keyword=tea', lists.balanceDebt, { ...page, customerName: 'tea' }],
  ['/finance?mode=accountPeriod&keyword=tea', lists.periodDebts, { ...page, customerName: 'tea' }],
  [
    '/finance/account-period?view=bills&keyword=tea',
    lists.periodBills,
    { ...page, customerName: 'tea', status: 'pending' },
  ],
  ['/finance?mode=supplier&view=debts&keyword=tea', lists.supplierPending, { ...page, keyword: 'tea' }],
  ['/finance/supplier?view=bills&keyword=tea', lists.supplierBills, { ...page, keyword: 'tea', status: 'pending' }],
  ['/finance/customer-capital', lists.capital, page],
  ['/finance?mode=customerCapital&keyword=tea', lists.capital, { ...page, customerName: 'tea' }],
  ['/finance/customer-bill', lists.customerBills, { ...page, ...written, ...days('2026-03-01') }],
  ['/finance?mode=customerBill&range=all&keyword=tea', lists.customerBills, { ...page, ...written, keyword: 'tea' }],
  [
    '/finance?mode=tradeRecord&range=week&keyword=tea',
    lists.trades,
    { ...longPage, ...days('2026-02-23', '2026-03-01'), customerName: 'tea' },
  ],
  ['/finance?mode=receiptVoucher&range=year', lists.receipts, { ...longPage, ...days('2026-03-01') }],
  ['/finance/payment-voucher?keyword=tea&range=all', lists.payments, { ...longPage, keyword: 'tea' }],
  [
    '/finance?mode=driverSalary&view=bills&keyword=tea',
    lists.driverSalaries,
    { ...page, ...days('2026-03-01'), driverName: 'tea' },
  ],
  ['/finance/driver-salary?view=wallets&range=today', lists.driverWallets, page],
  ['/finance?mode=salesSalary&range=all', lists.salesSalaries, { ...page, ...written }],
  [
    '/finance/sales-salary?view=transactions&range=today&keyword=tea',
    lists.salesMoves,
    { ...page, ...days('2026-03-01'), salesUserName: 'tea' },
  ],
  ['/finance?mode=invoice&keyword=tea', lists.invoices, { ...page, customerName: 'tea', status: 'processing' }],
  ['/finance/invoice', lists.invoices, { ...page, status: 'processing' }],
  ['/finance/invoices?status=all', lists.invoices, page],
])('%s, refreshed after midnight, asks %s for that day', async (address, path, query) => {
  await open(address);
  jest.setSystemTime(new Date('2026-03-01T00:10'));
  await press('Refresh');
  expect(asked()).toEqual({ path, ...query });
});

test.each([
  ['/finance?mode=cod', ['erp:finance-balance-debt:view', 'erp:finance-driver-receipt:view'], lists.driver],
  ['/finance?mode=salary', ['*'], lists.cod],
  ['/finance?mode=supplier&mode=cod', ['*'], lists.supplierPending],
])('%s shows a list that %j may see', async (address, permissions, path) => {
  await open(address, permissions);
  expect(asked()?.path).toBe(path);
});

test.each([
  ['/finance', ['erp:order:view'], 'This account cannot access finance tasks, customer bills, or trade records.'],
  ['/finance?mode=cod', ['erp:invoice:create'], 'This account cannot view invoice requests.'],
  ['/finance/cod', ['erp:order:view'], 'This account cannot access this finance page.'],
  [
    '/finance/customer-capitals',
    ['erp:finance-customer-capital:recharge'],
    'This account cannot view customer capital.',
  ],
  ['/finance/customer-capitals/7', ['erp:order:view'], 'This account cannot view customer capital.'],
  ['/finance/customer-bill/7', ['erp:order:view'], 'This account cannot view customer bills.'],
  ['/finance/customer-bill/0', ['*'], 'Invalid customer ID.'],
  ['/finance/task/driver/7', ['erp:order:view'], 'This account cannot view this finance detail.'],
  ['/finance/task/cod/2.5', ['*'], 'Invalid finance business ID.'],
  ['/finance/task/invoice/7', ['*'], 'Cannot open page'],
])('%s tells %j: %s', async (address, permissions, reason) => {
  await open(address, permissions);
  expect(screen.getByText(reason)).toBeVisible();
  expect(asked()).toBeUndefined();
});

test('what was chosen goes along from mode to mode, and each starts at its own days and first page', async () => {
  await open('/finance?page=3');
  jest.setSystemTime(new Date('2026-03-11T10:00'));
  await press('Sales Salary', { role: 'tab' });
  expect(asked()).toMatchObject({ page: '1', ...days('2026-03-01', '2026-03-11') });
  await press('Bills', { role: 'tab' });
  expect(asked()).toMatchObject({ path: lists.customerBills, ...days('2026-03-11') });

  // Today is what this list shows anyway, but now somebody has asked for it.
  await press('Today', { role: 'tab' });
  type('Search customer/code/mobile', 'tea');
  await pass(100);
  await press('Next');
  await press('Driver Salary', { role: 'tab' });
  expect(asked()).toEqual({ path: lists.driverSalaries, ...page, ...days('2026-03-11'), driverName: 'tea' });

  await press('Statement', { role: 'tab' });
  await press('Bills', { role: 'tab' });
  expect(screen.getByRole('tab', { name: 'Statement', selected: true })).toBeVisible();
});

test('open amounts are ranked, and each leads to its order', async () => {
  respond(lists.cod, (request: { query: string }) =>
    request.query.includes('orderIds')
      ? { items: [{ id: 71, orderId: 8, orderNo: 'SO-8', unpaidAmount: 20, driverName: 'Budi', orders: [] }] }
      : {
          items: [
            { id: 70, orderId: 7, customerName: 'Anna', orderNo: '', billNo: 'B', deliveryDate: '2026-03-01 08:00' },
            { id: 71, orderId: 8, customerName: 'Bert', orderNo: 'SO-8', unpaidAmount: null, amount: '20.1' },
            { id: 72, orderId: 0, customerName: 'Carl', unpaidAmount: 'much', amount: 99 },
            { id: 73, orderId: 9, customerName: 'Dora', unpaidAmount: 0.2, amount: 99 },
          ],
        },
  );
  await open('/finance/cod');
  expect(screen.getAllByText(/^(Anna|Bert|Carl|Dora)$/).map((name) => name.props.children)).toEqual([
    'Bert',
    'Dora',
    'Anna',
    'Carl',
  ]);
  expect(screen.getAllByText('¥ 20.30')).toHaveLength(2);
  expect(screen.getByText('2026-03-01')).toBeVisible();
  // Carl's order has no id that opens it.
  expect(screen.getAllByRole('button', { name: 'View Detail' })).toHaveLength(3);

  await press('View Detail', { index: 0 });
  expect(screen.getByRole('heading', { name: 'COD Collection Detail' })).toBeVisible();
  expect(requests(lists.cod).at(-1)?.query).toBe('page=1&pageSize=1&orderIds%5B%5D=8');
  expect(screen.getByText('Budi')).toBeVisible();
});

test('a sum of one page says so, and one of all pages has no page beside it', async () => {
  respond(lists.cod, { items: [{ orderId: 5, unpaidAmount: 40 }], total: 41 });
  await open('/finance');
  expect(screen.getByText('Funding Account · Page 1/3')).toBeVisible();
  respond(lists.driver, { items: [{ orderId: 5, unpaidAmount: 40 }], total: 1 });
  await press('Driver', { role: 'tab' });
  expect(screen.getByText('Funding Account')).toBeVisible();
});

test('the short ways lead to other pages, where the account may see them', async () => {
  await open('/finance/cod', ['erp:finance-cod:view', 'erp:finance-driver-receipt:view']);
  await press('Collections');
  expect(screen.getByRole('button', { name: 'Flow' })).toBeDisabled();
  await press('Payments');
  expect(screen.getByRole('heading', { name: 'Driver Receipts' })).toBeVisible();
  await press('Back');
  expect(screen.getByRole('heading', { name: 'COD' })).toBeVisible();
});

test("a supplier's bill shows its own facts, the figures of its summary and its first rows", async () => {
  const payments = [1, 2, 3, 4, 5, 6].map((id) => ({ id, payAmount: id }));
  respond('/finance/supplier-settlements/bills/7', {
    bill: { billNo: 'SB-7', supplierName: 'Moosbirkel', amount: 1, status: 'partial' },
    summary: { summary: { payableAmount: 90, paidAmount: 30, unsettledAmount: 60 } },
    items: [{ id: 3, purchaseNo: 'PO-3', payableAmount: 90, status: 'received' }],
    payments,
  });
  await open('/finance/task/supplier/7');
  for (const text of ['SB-7', 'Moosbirkel', 'Purchase Details', '¥ 30.00', '¥ 60.00', 'PO-3', '¥ 5.00']) {
    expect(screen.getByText(text)).toBeVisible();
  }
  expect(screen.queryByText('¥ 6.00')).toBeNull();
});

test.each([
  ['cod', 'cod', lists.cod, 'Enter Collection'],
  ['driver', 'driver-receipt', lists.driver, 'Enter Collection'],
  ['balanceDebt', 'balance-debt', lists.balanceDebt, 'Enter Collection'],
  ['accountPeriod', 'account-period', `${lists.periodBills}/7`, 'Enter Collection'],
  ['supplier', 'supplier-settlement', `${lists.supplierBills}/7`, 'Enter Payment'],
])('an item of %s asks for the rights to finance-%s', async (mode, resource, call, label) => {
  await expectOffers(
    { address: `/finance/task/${mode}/7`, view: `erp:finance-${resource}:view`, call, states: { open: {} } },
    { [label]: [`erp:finance-${resource}:pay`] },
  );
});

test('an item that nobody owes any more says so, and can be asked for again', async () => {
  respond(lists.balanceDebt, { items: [] });
  await open('/finance/task/balanceDebt/7');
  await pass(2000);
  expect(screen.getByText('The matching finance business record was not found.')).toBeVisible();
  respond(lists.balanceDebt, { items: [{ id: 1, customerId: 7, customerCode: 'C7', balanceDebt: '12.5' }] });
  await press('Retry');
  expect(screen.getByText('C7')).toBeVisible();
  expect(screen.getByText('¥ 12.50')).toBeVisible();
});

test('money that went out is red and has its sign from its kind', async () => {
  respond(lists.trades, {
    items: [
      { id: 1, tradeType: 'expense', orderNo: 'SO-1', amount: 20 },
      { id: 2, tradeType: 'EXPENSE', billNo: 'B-2', amount: -7 },
    ],
    summary: { incomeAmount: 7 },
  });
  await open('/finance/trade-record');
  expect(screen.getByText('-¥ 20.00')).toHaveStyle({ color: '#BA1A1A' });
  expect(screen.getByText('+¥ -7.00')).toHaveStyle({ color: '#006C27' });
  expect(screen.getByText('¥ 7.00')).toBeVisible();
});

test("a customer's bill opens on the days that the list showed", async () => {
  respond(lists.customerBills, { items: [{ customerId: 7, customerName: 'Anna', debtAmount: 5 }] });
  respond('/finance/customer-bills/7', {
    summary: { debtAmount: 5 },
    orders: { items: [1, 2, 3, 4, 5, 6].map((id) => ({ id, orderNo: `SO-${id}` })) },
  });
  await open('/finance/customer-bill');
  jest.setSystemTime(new Date('2026-03-11T10:00'));
  await press('Month', { role: 'tab' });
  await press('View Detail');
  expect(asked()).toEqual({
    path: '/finance/customer-bills/7',
    ...page,
    ...written,
    ...days('2026-03-01', '2026-03-11'),
  });
  expect(screen.getByText('SO-5')).toBeVisible();
  expect(screen.queryByText('SO-6')).toBeNull();
  expect(screen.getByText('No return records')).toBeVisible();
});

test("a customer's capital offers what the rights allow", async () => {
  await expectOffers(
    {
      address: '/finance/customer-capitals/7',
      view: 'erp:finance-customer-capital:view',
      call: '/finance/customer-capitals/7/wallet',
      states: { open: {} },
    },
    {
      Deduct: ['erp:finance-customer-capital:deduct'],
      Recharge: ['erp:finance-customer-capital:recharge'],
    },
  );
});

test("a customer's wallet goes before its record, and its movements have pages of their own", async () => {
  respond('/finance/customer-capitals/7/wallet', {
    customer: { customerName: 'Anna', balance: 1 },
    wallet: { balance: 80, debtAmount: 3, customerName: null },
  });
  const trades = '/finance/customer-capitals/7/trade-records';
  respond(trades, { items: [{ id: 1, typeName: 'Refund', amount: -4, remark: 'Tea' }], total: 21 });
  await open('/finance/customer-capitals/7');
  for (const text of ['Anna', '¥ 80.00', '¥ 3.00', 'Refund', '¥ -4.00', 'Tea'])
    expect(screen.getByText(text)).toBeVisible();
  respond(trades, refusal(1400, 'Closed for today'));
  await press('Next');
  await pass(2000);
  expect(screen.getByText('Closed for today')).toBeVisible();
  // A balance without what led to it would be half of the account.
  expect(screen.queryByText('¥ 80.00')).toBeNull();
  respond(trades, []);
  await press('Retry');
  expect(screen.getByText('¥ 80.00')).toBeVisible();
  expect(screen.getByText('No capital transactions')).toBeVisible();
});

test('invoices are searched once the word is applied', async () => {
  await open('/finance/invoices?page=2&keyword=tea');
  type('Search customer name', ' tofu ');
  await press('Issued', { role: 'tab' });
  expect(asked()).toEqual({ path: lists.invoices, ...page, status: 'issued', customerName: 'tea' });
  await press('Apply Search');
  expect(asked()).toEqual({ path: lists.invoices, ...page, status: 'issued', customerName: 'tofu' });
});
