import Bell from 'lucide/dist/esm/icons/bell.mjs';
import Boxes from 'lucide/dist/esm/icons/boxes.mjs';
import ChartColumn from 'lucide/dist/esm/icons/chart-column.mjs';
import ClipboardList from 'lucide/dist/esm/icons/clipboard-list.mjs';
import HandCoins from 'lucide/dist/esm/icons/hand-coins.mjs';
import MessageSquare from 'lucide/dist/esm/icons/message-square.mjs';
import PackageSearch from 'lucide/dist/esm/icons/package-search.mjs';
import Receipt from 'lucide/dist/esm/icons/receipt.mjs';
import ShoppingBag from 'lucide/dist/esm/icons/shopping-bag.mjs';
import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import Users from 'lucide/dist/esm/icons/users.mjs';
import WalletCards from 'lucide/dist/esm/icons/wallet-cards.mjs';
import {
  mobileSceneEntryPermissions as entry,
  mobileScenePermissions,
  Permissions,
  type PermissionCode,
} from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { IconShape } from '@/ui/IconDrawing';
import type { Figure } from './dayFigures';
import type { Page } from './pages';

/** Where an entry leads, and the rights of which any one opens it. */
export type Way = { right: readonly PermissionCode[]; page: Page };
type Tile = { label: MessageKey; Icon: IconShape; color: string };

const { orderView, orderReceivedConfirmView, supplyPriceAuditView, financeCodView } = Permissions;
const { alarmWarehouseView, alarmSaleView, alarmSupplyView } = Permissions;

export const allTasks: Way = { right: entry.order, page: 'orders' };
export const allAlerts: Way = { right: [alarmWarehouseView, alarmSaleView, alarmSupplyView], page: 'alarms' };

export const metrics: (Way & { label: MessageKey; figure: Figure })[] = [
  { label: 'workbench.metric.pendingOrders', figure: 'pendingOrders', right: [orderView], page: 'orders' },
  { label: 'workbench.metric.purchasePending', figure: 'purchaseTasks', right: entry.purchase, page: 'purchaseTasks' },
  { label: 'workbench.metric.pickingItems', figure: 'picking', right: entry.warehouse, page: 'picking' },
  { label: 'workbench.metric.codPending', figure: 'codOrders', right: [financeCodView], page: 'collections' },
  { label: 'workbench.metric.alertCount', figure: 'alarms', ...allAlerts },
];

type Perspective = Way & {
  name: 'business' | 'sales' | 'purchase' | 'warehouse' | 'finance';
  Icon: IconShape;
  color: string;
  /** Any of these rights is enough to see the card. */
  view: readonly PermissionCode[];
  figures: [label: MessageKey, figure: Figure][];
};

export const perspectives: Perspective[] = [
  {
    name: 'business',
    Icon: ChartColumn,
    color: '#2563EB',
    view: [...entry.report, ...entry.workbench],
    figures: [
      ['workbench.metric.sales', 'sales'],
      ['workbench.metric.orders', 'orders'],
      ['workbench.metric.activeCustomers', 'activeCustomers'],
    ],
    right: entry.report,
    page: 'reports',
  },
  {
    name: 'sales',
    Icon: Users,
    color: '#0EA5E9',
    view: [orderView, ...entry.customer, alarmSaleView],
    figures: [
      ['workbench.metric.pendingOrders', 'pendingOrders'],
      ['workbench.metric.customerTodos', 'customerFinanceTodos'],
      ['workbench.metric.returnTodos', 'orderTodos'],
    ],
    right: entry.order,
    page: 'orders',
  },
  {
    name: 'purchase',
    Icon: ShoppingCart,
    color: '#F97316',
    view: [...entry.purchase, alarmSupplyView],
    figures: [
      ['workbench.metric.tasks', 'purchaseTasks'],
      ['workbench.metric.priceAudits', 'priceAudits'],
      ['workbench.metric.alertCount', 'supplyAlarms'],
    ],
    right: entry.purchase,
    page: 'purchaseTasks',
  },
  {
    name: 'warehouse',
    Icon: Boxes,
    color: '#7C3AED',
    view: [...entry.warehouse, alarmWarehouseView],
    figures: [
      ['workbench.metric.picking', 'picking'],
      ['workbench.metric.delivery', 'deliveries'],
      ['workbench.metric.abnormal', 'abnormalDeliveries'],
    ],
    right: entry.warehouse,
    page: 'picking',
  },
  {
    name: 'finance',
    Icon: WalletCards,
    color: '#059669',
    view: entry.finance,
    figures: [
      ['workbench.metric.codOrders', 'codOrders'],
      ['workbench.metric.codPendingAmount', 'codAmount'],
      ['workbench.metric.financeTodos', 'customerFinanceTodos'],
    ],
    right: entry.finance,
    page: 'collections',
  },
];

export const shortcuts: (Way & Tile)[] = [
  {
    label: 'workbench.shortcut.orders',
    Icon: Receipt,
    color: '#FF982F',
    // An account that may only write orders gets there, too.
    right: mobileScenePermissions.order,
    page: 'orders',
  },
  {
    label: 'workbench.shortcut.product',
    Icon: ShoppingBag,
    color: '#11C987',
    right: entry.product,
    page: 'products',
  },
  {
    label: 'workbench.shortcut.purchase',
    Icon: ShoppingCart,
    color: '#FF982F',
    right: entry.purchase,
    page: 'purchaseTasks',
  },
  {
    label: 'workbench.shortcut.marketing',
    Icon: HandCoins,
    color: '#FA595D',
    right: entry.marketing,
    page: 'promotions',
  },
  {
    label: 'workbench.shortcut.warehouse',
    Icon: Boxes,
    color: '#2B6DF2',
    right: entry.warehouse,
    page: 'inventory',
  },
  { label: 'workbench.shortcut.customers', Icon: Users, color: '#2B6DF2', right: entry.customer, page: 'customers' },
  {
    label: 'workbench.shortcut.finance',
    Icon: WalletCards,
    color: '#22C987',
    right: entry.finance,
    page: 'collections',
  },
  {
    label: 'workbench.shortcut.payment',
    Icon: HandCoins,
    color: '#FA595D',
    right: [financeCodView],
    page: 'collections',
  },
  { label: 'workbench.shortcut.reports', Icon: ChartColumn, color: '#8B5CF6', right: entry.report, page: 'reports' },
];

type Row = Way & Tile & { figure: Figure };

export const tasks: Row[] = [
  {
    label: 'workbench.task.pendingApprovalOrders',
    Icon: ClipboardList,
    color: '#FF4F3F',
    figure: 'pendingOrders',
    right: [orderView],
    page: 'orders',
  },
  {
    label: 'workbench.task.purchasePending',
    Icon: Receipt,
    color: '#1389E6',
    figure: 'purchaseTasks',
    right: entry.purchase,
    page: 'purchaseTasks',
  },
  {
    label: 'workbench.task.receiptConfirmations',
    Icon: PackageSearch,
    color: '#8B5CF6',
    figure: 'receiptConfirmations',
    right: [orderReceivedConfirmView],
    page: 'receiptConfirmations',
  },
  {
    label: 'workbench.task.supplierPriceAudits',
    Icon: MessageSquare,
    color: '#1694E8',
    figure: 'priceAudits',
    right: [supplyPriceAuditView],
    page: 'priceAudits',
  },
];

export const alerts: Row[] = [
  {
    label: 'workbench.alerts.lowStockProducts',
    Icon: Bell,
    color: '#FFA51E',
    figure: 'warehouseAlarms',
    right: [alarmWarehouseView],
    page: 'warehouseAlarms',
  },
  {
    label: 'workbench.alerts.sales',
    Icon: ClipboardList,
    color: '#FF7A1A',
    figure: 'saleAlarms',
    right: [alarmSaleView],
    page: 'saleAlarms',
  },
  {
    label: 'workbench.alerts.supplierPrice',
    Icon: Bell,
    color: '#FF4545',
    figure: 'supplyAlarms',
    right: [alarmSupplyView],
    page: 'supplyAlarms',
  },
];
