import { screen } from '@testing-library/react-native';
import { openApp, pass, press, reportNetwork, type } from '@/testing/openApp';
import { requests, respond } from '@/testing/server';
import { rate } from './reportFields';
import { transportRowFeeTotal } from './transportation';

const everything = { permissions: ['*'] };
const asked = (path: string) => requests(path).map(({ query }) => Object.fromEntries(new URLSearchParams(query)));

it('tells what the orders came to, how the last days went, and each day', async () => {
  respond('/finance/report-order-statistics', {
    items: [
      { date: '2026-12-31', orderCount: 12, customerCount: 5, receivableAmount: 300, paidAmount: 120.5 },
      { rank: 9, orderCount: '3', orderAmount: 'many' },
    ],
    summary: { orderAmount: 0, orderCount: null, customerCount: 17 },
    trendItems: [100, 50, 0, 'none', 3, 0, 0, 77].map((orderAmount, day) => ({ date: `Day ${day}`, orderAmount })),
  });
  await openApp('/reports/orders?range=all&keyword=%20Quince%20', everything);
  expect(asked('/finance/report-order-statistics')).toEqual([
    { page: '1', pageSize: '10', customerName: 'Quince', dateType: 'order_created_at', timeUnit: 'day' },
  ]);
  // The server's own 0 stays; what it leaves out comes from the rows.
  for (const text of ['Order Sales', '15', '17', 'Orders 12 · Customers 5', 'AR ¥ 300.00 · Paid ¥ 120.50', '9']) {
    expect(screen.getByText(text)).toBeVisible();
  }
  expect(screen.getByText('Day 6')).toBeVisible();
  expect(screen.queryByText('Day 7')).toBeNull();
  expect(screen.queryByText(/NaN/)).toBeNull();
});

it('brings together what transport costs on the way in and out', async () => {
  const rows = (count: number, row: object) => Array.from({ length: count }, () => row);
  respond('/finance/transportation/purchase-fees', {
    items: rows(8, { purchaseNo: 'PO-1', totalFee: 0, purchaseFreightFee: 3, purchaseLaborFee: '2' }),
    total: 40,
    summary: { totalFee: '100.5', purchaseOrderCount: 8 },
  });
  respond('/finance/transportation/order-fees', {
    items: rows(3, { orderNo: 'SO-1', freightAmount: '0.1', packageAmount: 0.2 }),
    freightAmount: '20',
    additionalFee: 'none',
    packageAmount: 5,
  });
  await openApp('/reports/transportation?keyword=tea&range=all', everything);
  expect(screen.getByText('¥ 125.50')).toBeVisible();
  expect(screen.getAllByText('¥ 5.00')).toHaveLength(5);
  expect(screen.getAllByText('¥ 0.30')).toHaveLength(3);
  expect(screen.getByText('Page 1/1 · 8 items')).toBeVisible();
  expect(asked('/finance/transportation/purchase-fees')).toEqual([{ page: '1', pageSize: '10', supplierName: 'tea' }]);
  expect(asked('/finance/transportation/order-fees')).toEqual([{ page: '1', pageSize: '10' }]);
});

it('leads from one permitted report to the next, and keeps the word that was searched', async () => {
  respond('/finance/product-sales', { total: 12, items: [{ productName: 'Tea' }] });
  respond('/finance/staff-sales/details', null);
  const { getPathnameWithParams } = await openApp('/reports?report=inventory&range=all&page=2', {
    permissions: ['erp:report-staff-sales:view', 'erp:report-product-sales:view'],
  });
  expect(screen.getAllByRole('tab').map(({ props }) => props['aria-selected'])).toHaveLength(6);
  expect(getPathnameWithParams()).toContain('report=inventory');
  type('Search product/code/SKU', 'tea');
  await pass(100);
  await press('Staff Sales', { role: 'tab' });
  expect(screen.queryByLabelText('Search product/code/SKU')).toBeNull();
  expect(screen.getByText('No report data')).toBeVisible();
  await press('Product Sales', { role: 'tab' });
  expect(screen.getByLabelText('Search product/code/SKU')).toHaveDisplayValue('tea');
  expect(asked('/finance/staff-sales/details')).toEqual([{ page: '1', pageSize: '10' }]);
  expect(asked('/finance/product-sales').map(({ page, keyword }) => [page, keyword])).toEqual([
    ['2', undefined],
    ['1', 'tea'],
  ]);
});

it('loads while it waits for the network', async () => {
  respond('/finance/product-sales', null);
  respond('/finance/customer-statistics', null);
  await openApp('/reports?report=products', everything);
  await reportNetwork({ isConnected: false });
  await press('Customer Statistics', { role: 'tab' });
  expect(screen.getByText('Loading business data')).toBeVisible();
  expect(screen.queryByText('No Data')).toBeNull();
});

it.each([
  ['/reports/Orders', ['*'], ['Business Reports', 'Cannot open page']],
  ['/reports/orders', [], ['Order Statistics', 'This account cannot view this business report.']],
  ['/reports', ['erp:order:view'], ['Business Summary', 'This account cannot view business reports.']],
])('%s with the rights %j shows %j and asks for nothing', async (address, permissions, texts) => {
  await openApp(address, { permissions });
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  expect(requests('/finance/report-order-statistics')).toEqual([]);
});

it.each([
  [0.256, '25.60%'],
  [0.25, '25%'],
  [1, '100%'],
  [-0.5, '-50%'],
  ['25.6', '25.60%'],
  [1.5, '1.50%'],
  [null, '0%'],
  ['much', '0%'],
])('the rate %s is %s', (grossProfitRate, text) => {
  expect(rate('grossProfitRate')({ grossProfitRate })).toBe(text);
});

it('takes the fee of a purchase as the server sums it up, if it does', () => {
  const parts = { purchaseFreightFee: 3, purchaseLaborFee: 2 };
  expect([12, '0', null, 'none'].map((totalFee) => transportRowFeeTotal({ ...parts, totalFee }))).toEqual([
    12, 5, 5, 5,
  ]);
});
