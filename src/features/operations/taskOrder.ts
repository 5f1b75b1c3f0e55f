/*
 * Fixes which tasks each business module has, in two arrangements: one flat list per module for
 * the tabs, and the same names under headings for the module's page. The types for module and task
 * names are derived from the tabs, so a new task starts there and the compiler then knows its
 * name.
 */
import type { MessageKey } from '@/i18n/messages';

/** The lists of the business modules, in the order of their tabs. */
export const taskTabs = {
  product: ['pending', 'product', 'sku', 'price', 'quote-history', 'quote-summary', 'image', 'comment'],
  purchase: [
    'overview',
    'task',
    'order',
    'return',
    'inquiry',
    'supplier',
    'supplier-item',
    'customer-supply',
    'region-supply',
    'audit',
    'history',
  ],
  marketing: [
    'promotion',
    'coupon',
    'recharge',
    'money-off',
    'register-coupon',
    'package',
    'presale',
    'marketing-setting',
  ],
  warehouse: [
    'delivery',
    'inventory',
    'beginning',
    'shelves',
    'picking',
    'delivery-driver',
    'delivery-vehicle',
    'delivery-route',
    'shipment',
    'document',
    'inbound',
    'outbound',
    'check',
    'transfer',
    'breakage',
    'cost-adjustment',
    'warehouse',
  ],
} as const;

export type ModuleName = keyof typeof taskTabs;
/**
 * `as const` keeps the names as literals, and indexing with `number` joins them into a union.
 * `TaskName<'marketing'>` accepts `money-off` but not `order`; without an argument the names of
 * all modules are allowed.
 */
export type TaskName<Module extends ModuleName = ModuleName> = (typeof taskTabs)[Module][number];

/**
 * `satisfies` rejects a task of another module or a heading without a text, but a forgotten or
 * repeated task still compiles. The operations test catches that by comparing the groups with the
 * tabs. Marketing reuses its tab list and so picks up new tasks by itself.
 */
export const taskGroups = {
  product: {
    'operations.taskGroup.productData': ['product', 'pending', 'sku', 'image'],
    'operations.taskGroup.pricingEngagement': ['price', 'quote-history', 'quote-summary', 'comment'],
  },
  purchase: {
    'operations.taskGroup.purchaseExecution': ['overview', 'task', 'inquiry', 'order', 'return'],
    'operations.taskGroup.supplyRelationships': [
      'supplier',
      'supplier-item',
      'customer-supply',
      'region-supply',
      'history',
      'audit',
    ],
  },
  marketing: { 'operations.taskGroup.marketingTools': taskTabs.marketing },
  warehouse: {
    'operations.taskGroup.inventoryDocuments': [
      'warehouse',
      'inventory',
      'beginning',
      'shelves',
      'document',
      'inbound',
      'outbound',
      'shipment',
    ],
    'operations.taskGroup.fieldOperations': ['check', 'transfer', 'breakage', 'cost-adjustment', 'picking', 'delivery'],
    'operations.taskGroup.deliveryResources': ['delivery-driver', 'delivery-vehicle', 'delivery-route'],
  },
} satisfies { [Module in ModuleName]: Partial<Record<MessageKey, readonly TaskName<Module>[]>> };
