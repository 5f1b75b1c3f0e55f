/*
 * Maps the names of destinations to router addresses, worked out once when the module loads. Most
 * go through `whenBuilt`, directly or by way of `listOf`; the alarm addresses are built straight
 * away and so are always there.
 */
import type { Href } from 'expo-router';
import type { AlarmKind } from '@/frame/api/alarms/alarms';
import { whenBuilt } from '@/frame/routes';
import type { ModuleName, TaskName } from '../operations/taskOrder';

/**
 * The type parameter ties the task to its module, so `listOf('warehouse', 'picking')` compiles
 * while a task that the module lacks does not.
 */
const listOf = <Module extends ModuleName>(mode: Module, subMode: TaskName<Module>) =>
  whenBuilt('/(app)/(tabs)/operations', { mode, subMode });

export const alarmsOf = (type: AlarmKind): Href => ({ pathname: '/(app)/alarms/[type]', params: { type } });

/** Where the first page leads. A place whose screen doesn't exist yet has no address. */
export const places = {
  orders: whenBuilt('/(app)/(tabs)/orders', { queue: 'orders' }),
  receiptConfirmations: whenBuilt('/(app)/(tabs)/orders', { queue: 'received' }),
  products: listOf('product', 'product'),
  purchaseTasks: listOf('purchase', 'task'),
  priceAudits: listOf('purchase', 'audit'),
  promotions: listOf('marketing', 'promotion'),
  inventory: listOf('warehouse', 'inventory'),
  picking: listOf('warehouse', 'picking'),
  customers: whenBuilt('/(app)/business/customer'),
  collections: whenBuilt('/(app)/(tabs)/finance', { mode: 'cod' }),
  reports: whenBuilt('/(app)/reports'),
  /** Gives way to the kind that has alarms. */
  alarms: alarmsOf('warehouse'),
  warehouseAlarms: alarmsOf('warehouse'),
  saleAlarms: alarmsOf('sale'),
  supplyAlarms: alarmsOf('supply'),
};

/**
 * Follows the keys of `places`, so a new destination needs no second entry here.
 */
export type Place = keyof typeof places;
