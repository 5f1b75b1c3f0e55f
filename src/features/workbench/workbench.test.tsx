import { screen, userEvent } from '@testing-library/react-native';
import { openApp, pass, reportNetwork } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const counts = ['/alarm/sale/count', '/alarm/warehouse/count', '/alarm/supply/count'];
const lists = ['/order/list', '/finance/cod-receipts/orders', '/order/received-confirms', '/purchase/price-audits'];
const records = ['/dashboard/workspace', '/purchase/tasks/summary', '/warehouse/picking/progress'];
beforeEach(() => {
  for (const path of [...counts, ...lists]) respond(path, []);
  for (const path of records) respond(path, null);
});

const button = (name: string) => screen.getByRole('button', { name });
const open = (...permissions: string[]) => openApp('/workbench', { permissions });

it('tells the figures of the day, whatever is missing in them', async () => {
  respond('/dashboard/workspace', {
    realtime: { salesAmount: '1200.5', orderCount: 'many' },
    delivery: 'none',
    todos: {
      customerFinance: [{ count: 5 }, { count: -2 }, { count: 'some' }, {}, null],
      orders: [{ count: 2.5 }, { count: 1 }],
    },
  });
  respond('/order/list', { items: [{}], total: 12 });
  respond('/warehouse/picking/progress', { totalItemCount: 0, totalTaskCount: 12 });
  await open('*');
  expect(screen.getByText('¥ 1200.50')).toBeVisible();
  expect(button('Sales View')).toHaveTextContent(/Pending12Customers3Returns3.50$/);
  expect(screen.queryByText('NaN')).toBeNull();
});

it.each([
  [{ name: 'Hansen Foods' }, 'Hansen Foods'],
  [{}, 'Tenant 42'],
])('says for which company one works: %j', async (tenant, line) => {
  await openApp('/workbench', { permissions: [], account: { tenantId: 42 }, tenant });
  expect(screen.getByText(line)).toBeVisible();
});

it('loads until everything is there', async () => {
  let answer = (_: unknown) => {};
  respond('/order/received-confirms', () => new Promise((resolve) => (answer = resolve)));
  await open('*');
  expect(screen.getByText('Loading business data')).toBeVisible();
  expect(screen.queryByText('Today overview')).toBeNull();
  answer([]);
  await pass(100);
  expect(screen.getByText('Today overview')).toBeVisible();
});

it('loads while it waits for the network', async () => {
  respond('/dashboard/workspace', () => Promise.reject(new TypeError('Network request failed')));
  await open('*');
  await reportNetwork({ isConnected: false });
  expect(screen.getByText('Loading business data')).toBeVisible();
});

it('shows no half of a day: one figure that fails takes the others along, until all are read again', async () => {
  respond('/alarm/supply/count', refusal(500, 'No alarms today'));
  await open('*');
  await pass(2000);
  expect(screen.getByText('No alarms today')).toBeVisible();
  expect(screen.queryByText('Today overview')).toBeNull();
  respond('/alarm/supply/count', []);
  await userEvent.press(button('Retry'));
  await pass(100);
  expect(screen.getByText('Today overview')).toBeVisible();
  expect(requests('/dashboard/workspace')).toHaveLength(2);
});

describe('what an account may do', () => {
  it.each([[[]], [['erp:order:view']], [['erp:dashboard:view']]])('is nothing with %j', async (permissions) => {
    await open(...permissions);
    expect(screen.getByText(/^This account has no business permissions/)).toBeVisible();
  });

  it('leads on, and the rest stays in sight', async () => {
    respond('/alarm/sale/count', [{ count: 3 }]);
    const { getPathnameWithParams } = await open('erp:dashboard:view', 'erp:alarm-sale:view');
    // The alarms are what brings the sales card here; it has no orders to open.
    expect(screen.getByText('Sales View')).toBeVisible();
    expect(screen.queryByRole('button', { name: 'Sales View' })).toBeNull();
    expect(button('Orders')).toBeDisabled();
    expect(button('Pending')).toBeDisabled();
    expect(screen.queryByText('Pending approval orders')).toBeNull();
    expect(screen.getByText('No pending items right now')).toBeVisible();
    expect(screen.getAllByRole('link', { name: 'View all' })).toHaveLength(1);

    respond('/alarm/sale/list', []);
    expect(button('Alerts')).toHaveTextContent('3Alerts');
    await userEvent.press(button('Alerts'));
    await pass(100);
    expect(getPathnameWithParams()).toBe('/alarms/sale');
  });

  it('includes orders for those who only write them', async () => {
    const { getPathnameWithParams } = await open('erp:dashboard:view', 'erp:order:create');
    expect(screen.getAllByText('No pending items right now')).toHaveLength(2);
    await userEvent.press(button('Orders'));
    await pass(100);
    expect(getPathnameWithParams()).toBe('/orders?queue=orders');
  });
});
