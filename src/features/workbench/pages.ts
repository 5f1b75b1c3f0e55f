import type { Href } from 'expo-router';
import type { AlarmKind } from '@/frame/api/alarms/alarms';
import type { ModuleName, TaskName } from '../operations/taskOrder';

const listOf = <Module extends ModuleName>(mode: Module, subMode: TaskName<Module>): Href => ({
  pathname: '/(app)/(tabs)/operations',
  params: { mode, subMode },
});

export const alarmsOf = (type: AlarmKind): Href => ({ pathname: '/(app)/alarms/[type]', params: { type } });

/** The pages that the first tab links to. */
export const pages = {
  orders: { pathname: '/(app)/(tabs)/orders', params: { queue: 'orders' } },
  receiptConfirmations: { pathname: '/(app)/(tabs)/orders', params: { queue: 'received' } },
  products: listOf('product', 'product'),
  purchaseTasks: listOf('purchase', 'task'),
  priceAudits: listOf('purchase', 'audit'),
  promotions: listOf('marketing', 'promotion'),
  inventory: listOf('warehouse', 'inventory'),
  picking: listOf('warehouse', 'picking'),
  customers: '/(app)/business/customer',
  collections: { pathname: '/(app)/(tabs)/finance', params: { mode: 'cod' } },
  reports: '/(app)/reports',
  /** The kind of alarm that has any replaces this one. */
  alarms: alarmsOf('warehouse'),
  warehouseAlarms: alarmsOf('warehouse'),
  saleAlarms: alarmsOf('sale'),
  supplyAlarms: alarmsOf('supply'),
} satisfies Record<string, Href>;

export type Page = keyof typeof pages;
