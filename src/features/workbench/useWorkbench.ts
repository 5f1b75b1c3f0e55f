import { queryOptions, useQueries, useQueryClient } from '@tanstack/react-query';
import { isPermitted } from '@/frame/access';
import { alarmApi, type AlarmKind } from '@/frame/api/alarms';
import { dashboardApi } from '@/frame/api/dashboard';
import { financeApi } from '@/frame/api/finance';
import { orderApi } from '@/frame/api/orders';
import { purchaseApi } from '@/frame/api/purchase';
import { warehouseApi } from '@/frame/api/warehouse';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import { useSessionStore } from '@/frame/session';
import { asArray, totalOf, type PagedResult } from '@/frame/values';
import { settlesOffline } from '@/ui/settlesOffline';
import type { AlarmCountRow } from './alarmCounts';

const alarmCounts: [AlarmKind, PermissionCode, () => Promise<unknown>][] = [
  ['sale', Permissions.alarmSaleView, alarmApi.saleCount],
  ['warehouse', Permissions.alarmWarehouseView, alarmApi.warehouseCount],
  ['supply', Permissions.alarmSupplyView, alarmApi.supplyCount],
];

/** Asks for the kinds only that the account may see; the others count nothing. */
async function readAlarmCounts(): Promise<Record<AlarmKind, AlarmCountRow[]>> {
  const { permissions } = useSessionStore.getState();
  const counts = await Promise.all(
    alarmCounts.map(async ([kind, view, count]) => {
      const reply = isPermitted(permissions, [view]) ? await count() : [];
      const rows = asArray(reply as PagedResult<AlarmCountRow>);
      return [kind, rows.filter((row) => typeof row === 'object' && row !== null)] as const;
    }),
  );
  return Object.fromEntries(counts) as Record<AlarmKind, AlarmCountRow[]>;
}

// Counts come from the smallest page that carries its total.
const reads = {
  workspace: queryOptions({
    queryKey: ['workbench', 'dashboard', 'workspace'],
    queryFn: () => dashboardApi.workspace({ days: 7 }),
  }),
  pendingOrders: queryOptions({
    queryKey: ['workbench', 'orders', 'pending'],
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

const noAlarms: Record<AlarmKind, AlarmCountRow[]> = { sale: [], warehouse: [], supply: [] };

/** The business figures of the day. Every header and screen that asks shares the same reads. */
export function useWorkbench() {
  const queryClient = useQueryClient();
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
      { ...reads.alarms, ...allowed(...alarmCounts.map(([, view]) => view)) },
      { ...reads.receivedConfirms, ...allowed(Permissions.orderReceivedConfirmView) },
      { ...reads.priceAudits, ...allowed(Permissions.supplyPriceAuditView) },
    ],
  });
  const [workspace, orders, purchase, picking, cod, alarms, receivedConfirms, priceAudits] = results;

  return {
    workspace: workspace.data,
    pendingOrders: asArray(orders.data),
    pendingOrderTotal: totalOf(orders.data),
    purchaseSummary: purchase.data,
    pickingProgress: picking.data,
    codPendingCount: totalOf(cod.data),
    alarms: alarms.data ?? noAlarms,
    receivedConfirmCount: totalOf(receivedConfirms.data),
    supplyAuditCount: totalOf(priceAudits.data),
    error: results.find((result) => result.error)?.error ?? null,
    isFetching: results.some((result) => result.isFetching),
    /** Only what the account may see; ends also without a network. */
    refetch: () => settlesOffline(queryClient.refetchQueries({ queryKey: ['workbench'], type: 'active' })),
  };
}
