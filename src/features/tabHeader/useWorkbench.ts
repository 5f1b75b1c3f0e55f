/*
 * Gathers the day's business figures for the workbench in one hook. The queries are declared once,
 * outside the hook, with fixed keys that all begin with 'workbench'; the hook adds to each only
 * whether the account's permissions let it run. Results come back by position and pass through
 * `permittedData` on their way out, so a disabled read yields undefined whatever the cache holds.
 * The shared key prefix is what lets `refetch` reach all of these reads with one call.
 */
import { queryOptions, useQueries, useQueryClient, type UseQueryResult } from '@tanstack/react-query';
import { isPermitted } from '@/frame/access';
import { countAlarms, type AlarmCountRow, type AlarmKind } from '@/frame/api/alarms/alarms';
import { dashboardApi } from '@/frame/api/dashboard/calls';
import { financeApi } from '@/frame/api/finance/calls';
import { orderApi } from '@/frame/api/orders/calls';
import { purchaseApi } from '@/frame/api/purchase/calls';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import { useSessionStore } from '@/frame/session';
import { asArray, totalOf } from '@/frame/values';
import { loadStateOf } from '@/ui/QueryState';
import { settlesOffline } from '@/ui/settlesOffline';
import { alarmKinds } from '../alarms/alarmKinds';

/**
 * A kind added to `alarmKinds` joins this list by itself, but `readAlarmCounts` and `noAlarms`
 * name their kinds one by one and have to be extended by hand.
 */
const alarmViews = Object.values(alarmKinds).map((kind) => kind.view);

/** Asks only for the kinds that the account may see; one failure fails all three. */
async function readAlarmCounts() {
  // The query runs this outside of rendering, where a hook can't be called. It therefore takes the
  // permissions as they are when the fetch starts.
  const { permissions } = useSessionStore.getState();
  const rowsOf = async (kind: AlarmKind) => {
    // A kind without its right counts as empty and sends no request, so that a refusal by the
    // server can't reject the whole `Promise.all` below.
    if (!isPermitted(permissions, [alarmKinds[kind].view])) return [];
    // Both tests are needed, since `typeof null` is also 'object'. Whoever reads a row may then
    // reach for its fields without checking it first.
    return asArray(await countAlarms(kind)).filter((row) => typeof row === 'object' && row !== null);
  };
  const [sale, warehouse, supply] = await Promise.all([rowsOf('sale'), rowsOf('warehouse'), rowsOf('supply')]);
  return { sale, warehouse, supply };
}

// Counts come from the smallest page that carries its total.
const reads = {
  workspace: queryOptions({
    queryKey: ['workbench', 'dashboard', 'workspace'],
    queryFn: () => dashboardApi.workspace({ days: 7 }),
  }),
  pendingOrders: queryOptions({
    queryKey: ['workbench', 'orders', 'pending'],
    // These rows are also handed out as `pendingOrders`, so the page size bounds that list: with
    // 12 orders pending it asks for five, while the total still stands for all 12.
    queryFn: () => orderApi.list({ page: 1, pageSize: 5, status: 'pending' }),
  }),
  purchaseSummary: queryOptions({
    queryKey: ['workbench', 'purchase', 'summary'],
    queryFn: () => purchaseApi.taskSummary(),
  }),
  pickingProgress: queryOptions({
    queryKey: ['workbench', 'warehouse', 'picking-progress'],
    queryFn: () => warehouseApi.pickingProgress(),
  }),
  codPending: queryOptions({
    queryKey: ['workbench', 'finance', 'cod-pending'],
    queryFn: () => financeApi.codReceiptOrders({ page: 1, pageSize: 5, status: 'pending' }),
  }),
  alarms: queryOptions({ queryKey: ['workbench', 'alarms'], queryFn: readAlarmCounts }),
  receivedConfirms: queryOptions({
    queryKey: ['workbench', 'orders', 'received-confirms'],
    queryFn: () => orderApi.receivedConfirms({ page: 1, pageSize: 1, receiveConfirmStatus: 'pending' }),
  }),
  priceAudits: queryOptions({
    queryKey: ['workbench', 'purchase', 'price-audits'],
    queryFn: () => purchaseApi.priceAudits({ page: 1, pageSize: 1, status: 'pending' }),
  }),
};

/**
 * One shared constant, so `alarms` keeps its identity from render to render while there is no
 * data. Nobody may change these arrays in place, as every user of the hook gets the same ones.
 */
const noAlarms: Record<AlarmKind, AlarmCountRow[]> = { sale: [], warehouse: [], supply: [] };

/** The business figures of the day. Every header and screen that asks shares the same reads. */
export function useWorkbench() {
  const queryClient = useQueryClient();
  // Subscribes to the permissions, so that a change of them renders again and switches the reads
  // on or off.
  const permissions = useSessionStore((session) => session.permissions);
  /** Each read needs the dashboard's right and one of its own. */
  const allowed = (...own: PermissionCode[]) => ({
    enabled: isPermitted(permissions, [Permissions.dashboardView]) && isPermitted(permissions, own),
  });

  const results = useQueries({
    queries: [
      { ...reads.workspace, ...allowed() },
      { ...reads.pendingOrders, ...allowed(Permissions.orderView) },
      { ...reads.purchaseSummary, ...allowed(Permissions.purchaseTaskView) },
      { ...reads.pickingProgress, ...allowed(Permissions.warehousePickingView) },
      { ...reads.codPending, ...allowed(Permissions.financeCodView) },
      { ...reads.alarms, ...allowed(...alarmViews) },
      { ...reads.receivedConfirms, ...allowed(Permissions.orderReceivedConfirmView) },
      { ...reads.priceAudits, ...allowed(Permissions.supplyPriceAuditView) },
    ],
  });
  // The names follow the order of `queries` above. A read put in the middle of one list needs the
  // same place in the other; the type checker notices a mix-up only where the data types differ.
  const [workspace, orders, purchase, picking, cod, alarms, receivedConfirms, priceAudits] = results;

  /** Refreshes only what the account may see; ends also without a network. */
  const refetch = () => settlesOffline(queryClient.refetchQueries({ queryKey: ['workbench'], type: 'active' }));

  // Disabled reads are left out of `state`: without cached data such a query stays pending, and a
  // right that the account lacks would look like a load that doesn't end.
  return {
    workspace: permittedData(workspace),
    pendingOrders: asArray(permittedData(orders)),
    pendingOrderTotal: totalOf(permittedData(orders)),
    purchaseSummary: permittedData(purchase),
    pickingProgress: permittedData(picking),
    codPendingCount: totalOf(permittedData(cod)),
    alarms: permittedData(alarms) ?? noAlarms,
    receivedConfirmCount: totalOf(permittedData(receivedConfirms)),
    supplyAuditCount: totalOf(permittedData(priceAudits)),
    /** Loading until each read has succeeded once. */
    state: { ...loadStateOf(...results.filter((read) => read.isEnabled)), onRetry: refetch },
    refetch,
  };
}

export type Workbench = ReturnType<typeof useWorkbench>;

/** The cache keeps what was read before the account lost the right to it. */
function permittedData<Data>(read: UseQueryResult<Data>): Data | undefined {
  // Switching a query off doesn't empty it. If five orders are cached when the account loses the
  // order right, `read.data` still holds them, but `isEnabled` is false and the caller gets
  // undefined.
  return read.isEnabled ? read.data : undefined;
}
