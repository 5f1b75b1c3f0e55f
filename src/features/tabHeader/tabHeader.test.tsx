import { act, screen, userEvent } from '@testing-library/react-native';
import { useEffect } from 'react';
import { RefreshControl } from 'react-native';
import { useSessionStore } from '@/frame/session';
import { openApp, pass, reportNetwork } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { firstAlarmTarget, sumAlarmRows, totalAlarmCount, type AlarmGroup } from './alarmCounts';
import { useWorkbench } from './useWorkbench';

const reads = {
  '/dashboard/workspace': 'days=7',
  '/order/list': 'page=1&pageSize=5&status=pending',
  '/purchase/tasks/summary': '',
  '/warehouse/picking/progress': '',
  '/finance/cod-receipts/orders': 'page=1&pageSize=5&status=pending',
  '/alarm/sale/count': '',
  '/alarm/warehouse/count': '',
  '/alarm/supply/count': '',
  '/order/received-confirms': 'page=1&pageSize=1&receiveConfirmStatus=pending',
  '/purchase/price-audits': 'page=1&pageSize=1&status=pending',
};
const asked = () => requests().filter(({ path }) => path in reads);

let workbench: ReturnType<typeof useWorkbench>;
function Figures() {
  const figures = useWorkbench();
  useEffect(() => {
    workbench = figures;
  });
  return null;
}
const openFigures = (permissions: string[]) =>
  openApp('/settings', { permissions }, { '(app)/(tabs)/settings': Figures });

beforeEach(() => {
  for (const path of Object.keys(reads)) respond(path, []);
});

describe('the figures of the day', () => {
  it('come from the smallest pages, and from fields of any name', async () => {
    respond('/order/list', { records: [{ id: 1 }], totalCount: '12' });
    respond('/order/received-confirms', { list: [{}] });
    respond('/purchase/price-audits', { items: [{}], total: 37 });
    respond('/alarm/supply/count', [{ count: 2 }]);
    await openFigures(['*']);
    expect(Object.fromEntries(asked().map(({ path, query }) => [path, query]))).toEqual(reads);
    expect(workbench).toMatchObject({
      pendingOrders: [{ id: 1 }],
      pendingOrderTotal: 12,
      receivedConfirmCount: 1,
      supplyAuditCount: 37,
      alarms: { sale: [], warehouse: [], supply: [{ count: 2 }] },
      state: { loading: false, error: undefined },
    });
  });

  it.each([
    [['erp:alarm-sale:view', 'erp:order:view'], []],
    [
      ['erp:dashboard:view', 'erp:alarm-supply:view'],
      ['/dashboard/workspace', '/alarm/supply/count'],
    ],
  ])('with the rights %j come from %j only, also when they are refreshed', async (permissions, paths) => {
    await openFigures(permissions);
    expect(asked().map(({ path }) => path)).toEqual(paths);
    await act(() => workbench.refetch());
    expect(asked().map(({ path }) => path)).toEqual([...paths, ...paths]);
  });

  it('report the first failure, and keep what was there before it', async () => {
    respond('/alarm/sale/count', [{ count: 3 }]);
    await openFigures(['*']);
    respond('/alarm/warehouse/count', refusal(500, 'No alarms today'));
    respond('/order/received-confirms', refusal(500, 'No receipts today'));
    void workbench.refetch();
    await pass(2000);
    expect(workbench.state.error).toEqual(expect.objectContaining({ message: 'No alarms today' }));
    expect(workbench.alarms.sale).toEqual([{ count: 3 }]);
  });

  it('go with the right to them', async () => {
    respond('/dashboard/workspace', { realtime: { salesAmount: 9 } });
    respond('/alarm/sale/count', [{ count: 3 }]);
    respond('/order/list', refusal(403, 'Not for you'));
    await openFigures(['*']);
    await pass(2000);
    expect(workbench).toMatchObject({ workspace: { realtime: {} }, state: { error: { message: 'Not for you' } } });
    await act(() => useSessionStore.getState().setAccountBundle({ account: {}, menus: [], permissions: [] }));
    expect(workbench).toMatchObject({ workspace: undefined, alarms: { sale: [] }, state: { error: undefined } });
  });
});

describe('the alarm button', () => {
  const button = (name: string) => screen.getByRole('button', { name });

  it('counts what the account may see, whatever the server sends, and opens the first kind with alarms', async () => {
    respond('/alarm/warehouse/count', { message: 'Nothing' });
    respond('/alarm/sale/count', [{ count: '3' }, null, 'many']);
    respond('/alarm/supply/count', { list: [{ total: 7 }] });
    respond('/alarm/sale/list', []);
    const { getPathnameWithParams } = await openApp('/settings', { permissions: ['*'] });
    await userEvent.press(button('Alert messages (10)'));
    await pass(100);
    expect(getPathnameWithParams()).toBe('/alarms/sale');
  });

  it.each([
    // It needs no right to the figures.
    ['erp:alarm-supply:view', '/alarms/supply'],
    ['erp:dashboard:view', '/settings'],
  ])('of an account with the right %s alone leads to %s', async (permission, path) => {
    respond('/alarm/supply/list', []);
    const { getPathname } = await openApp('/settings', { permissions: [permission] });
    await userEvent.press(button('Alert messages'));
    await pass(100);
    expect(getPathname()).toBe(path);
  });

  it('is refreshed by a pull on the tab, which ends without a network too', async () => {
    await openApp('/settings', { permissions: ['*'] });
    respond('/alarm/sale/count', [{ count: 120 }]);
    const pull = () => act(async () => void screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    await pull();
    await pass(1000);
    expect(button('Alert messages (99+)')).toBeVisible();

    respond('/alarm/sale/count', () => new Promise(() => undefined));
    await pull();
    await pass(5000);
    expect(screen.UNSAFE_getByType(RefreshControl).props.refreshing).toBe(true);
    await reportNetwork({ isConnected: false });
    await pass(100);
    expect(screen.UNSAFE_getByType(RefreshControl).props.refreshing).toBe(false);
  });
});

it('counts alarms by either name, and nothing that is no number above 0', () => {
  const rows = [{ count: 3 }, { total: 2 }, { count: -1 }, { count: 'many', total: 5 }, { count: '4' }, {}];
  expect(sumAlarmRows(rows)).toBe(9);
  expect(sumAlarmRows()).toBe(0);
});

it.each<[string, number, string | undefined]>([
  // Of warehouse, sale and supply: how many alarms wait; "-" stands for a kind without its right.
  ['0 4 9', 13, 'sale'],
  ['0 0 0', 0, 'warehouse'],
  ['- 0 0', 0, 'sale'],
  ['2 -40 0', 2, 'warehouse'],
  ['- -40 -', 0, undefined],
])('of %s alarms it counts %d and opens %s', (counts, total, target) => {
  const groups = counts.split(' ').map((count, index): AlarmGroup => ({
    type: (['warehouse', 'sale', 'supply'] as const)[index]!,
    enabled: !count.startsWith('-'),
    rows: [{ count: count.replace('-', '') }],
  }));
  expect([totalAlarmCount(groups), firstAlarmTarget(groups)]).toEqual([total, target]);
});
