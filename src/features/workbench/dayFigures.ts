import type { Amount } from '@/frame/api/fields';
import { firstPresent } from '@/frame/firstPresent';
import { sumOf } from '@/frame/numbers';
import { asArray, money, quantity } from '@/frame/values';
import { sumAlarmRows, totalAlarmCount, type AlarmGroup } from '../tabHeader/alarmCounts';
import type { Workbench } from '../tabHeader/useWorkbench';

const countOf = (todos?: { count?: Amount }[]) => quantity(sumOf(asArray(todos), ({ count }) => count));

/** Every figure of the first page, as it is shown there. */
export function dayFigures(workbench: Workbench, alarms: AlarmGroup[]) {
  const { realtime, delivery, todos } = workbench.workspace ?? {};
  const picking = firstPresent(workbench.pickingProgress ?? {}, 'totalItemCount', 'totalQuantity', 'totalTaskCount');
  return {
    sales: money(realtime?.salesAmount),
    orders: quantity(realtime?.orderCount),
    activeCustomers: quantity(realtime?.activeCustomerCount),
    deliveries: quantity(delivery?.todayTaskCount),
    abnormalDeliveries: quantity(delivery?.abnormalTaskCount),
    codAmount: money(delivery?.pendingCodAmount),
    customerFinanceTodos: countOf(todos?.customerFinance),
    orderTodos: countOf(todos?.orders),
    pendingOrders: quantity(workbench.pendingOrderTotal),
    purchaseTasks: quantity(workbench.purchaseSummary?.pendingCount),
    picking: quantity(picking),
    codOrders: quantity(workbench.codPendingCount),
    receiptConfirmations: quantity(workbench.receivedConfirmCount),
    priceAudits: quantity(workbench.supplyAuditCount),
    alarms: quantity(totalAlarmCount(alarms)),
    warehouseAlarms: quantity(sumAlarmRows(workbench.alarms.warehouse)),
    saleAlarms: quantity(sumAlarmRows(workbench.alarms.sale)),
    supplyAlarms: quantity(sumAlarmRows(workbench.alarms.supply)),
  };
}

export type Figure = keyof ReturnType<typeof dayFigures>;
