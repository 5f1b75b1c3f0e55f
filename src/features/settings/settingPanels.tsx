import type { Href } from 'expo-router';
import Bell from 'lucide/dist/esm/icons/bell.mjs';
import Building from 'lucide/dist/esm/icons/building.mjs';
import ClipboardList from 'lucide/dist/esm/icons/clipboard-list.mjs';
import FileClock from 'lucide/dist/esm/icons/file-clock.mjs';
import LayoutGrid from 'lucide/dist/esm/icons/layout-grid.mjs';
import BellRing from 'lucide/dist/esm/icons/bell-ring.mjs';
import MapPinned from 'lucide/dist/esm/icons/map-pinned.mjs';
import PackageOpen from 'lucide/dist/esm/icons/package-open.mjs';
import Package from 'lucide/dist/esm/icons/package.mjs';
import Printer from 'lucide/dist/esm/icons/printer.mjs';
import Route from 'lucide/dist/esm/icons/route.mjs';
import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import SlidersHorizontal from 'lucide/dist/esm/icons/sliders-horizontal.mjs';
import Store from 'lucide/dist/esm/icons/store.mjs';
import Truck from 'lucide/dist/esm/icons/truck.mjs';
import Users from 'lucide/dist/esm/icons/users.mjs';
import Warehouse from 'lucide/dist/esm/icons/warehouse.mjs';
import type { ReactNode } from 'react';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { IconShape } from '@/ui/IconDrawing';
import { BasicProfilePanel } from './BasicProfilePanel';
import { LanguagePanel } from './LanguagePanel';
import { PasswordPanel } from './PasswordPanel';

export type PanelArea = 'settings' | 'business-settings';
export type TileGroup = 'basicData' | 'delivery' | 'business';

type PanelRow = {
  /** On its tile, and at the head of its page. */
  label: MessageKey;
  /** Opens it. Without one everybody may. */
  right?: PermissionCode;
  /** What its address begins with. */
  area: PanelArea;
  tile?: { group: TileGroup; Icon: IconShape; color: string };
  /** Nothing leads to a panel that isn't there yet. */
  content?: ReactNode;
};

/** Every settings function by the name that its address gives it. The tiles stand in this order. */
const panels = {
  enterprise: {
    label: 'settings.tile.enterprise',
    right: Permissions.settingEnterpriseView,
    area: 'business-settings',
    tile: { group: 'basicData', Icon: Building, color: '#2563EB' },
  },
  'product-category': {
    label: 'settings.tile.productCategory',
    right: Permissions.settingProductCategoryView,
    area: 'business-settings',
    tile: { group: 'basicData', Icon: LayoutGrid, color: '#059669' },
  },
  'supplier-category': {
    label: 'settings.tile.supplierCategory',
    right: Permissions.settingSupplierCategoryView,
    area: 'business-settings',
    tile: { group: 'basicData', Icon: PackageOpen, color: '#EA580C' },
  },
  unit: {
    label: 'settings.tile.unit',
    right: Permissions.settingProductUnitView,
    area: 'business-settings',
    tile: { group: 'basicData', Icon: Package, color: '#7C3AED' },
  },
  'customer-group': {
    label: 'settings.tile.customerGroup',
    right: Permissions.settingCustomerGroupView,
    area: 'business-settings',
    tile: { group: 'basicData', Icon: Users, color: '#0284C7' },
  },
  'customer-area': {
    label: 'settings.tile.customerArea',
    right: Permissions.settingCustomerAreaView,
    area: 'business-settings',
    tile: { group: 'basicData', Icon: MapPinned, color: '#DB2777' },
  },
  'delivery-area': {
    label: 'settings.tile.deliveryArea',
    right: Permissions.settingDeliveryAreaView,
    area: 'business-settings',
    tile: { group: 'delivery', Icon: Route, color: '#0D9488' },
  },
  'deliveryman-category': {
    label: 'settings.tile.deliverymanCategory',
    right: Permissions.settingDeliverymanCategoryView,
    area: 'business-settings',
    tile: { group: 'delivery', Icon: Truck, color: '#4F46E5' },
  },
  notifications: {
    label: 'settings.tile.notifications',
    area: 'settings',
    tile: { group: 'business', Icon: Bell, color: '#DC2626' },
  },
  'order-config': {
    label: 'settings.tile.orderConfig',
    right: Permissions.settingOrderView,
    area: 'business-settings',
    tile: { group: 'business', Icon: ClipboardList, color: '#2B6DF2' },
  },
  'purchase-config': {
    label: 'settings.tile.purchaseConfig',
    right: Permissions.settingPurchaseView,
    area: 'business-settings',
    tile: { group: 'business', Icon: ShoppingCart, color: '#F97316' },
  },
  'warehouse-config': {
    label: 'settings.tile.warehouseConfig',
    right: Permissions.settingWarehouseConfigView,
    area: 'business-settings',
    tile: { group: 'business', Icon: Warehouse, color: '#8B5CF6' },
  },
  'print-config': {
    label: 'settings.tile.printConfig',
    right: Permissions.settingPrintView,
    area: 'business-settings',
    tile: { group: 'business', Icon: Printer, color: '#475569' },
  },
  'message-config': {
    label: 'settings.tile.messageConfig',
    right: Permissions.settingMessageView,
    area: 'business-settings',
    tile: { group: 'business', Icon: BellRing, color: '#CA8A04' },
  },
  'operation-log': {
    label: 'settings.tile.operationLog',
    right: Permissions.settingLogView,
    area: 'settings',
    tile: { group: 'business', Icon: FileClock, color: '#0891B2' },
  },
  'shop-config': {
    label: 'settings.tile.shopConfig',
    right: Permissions.settingShopView,
    area: 'business-settings',
    tile: { group: 'business', Icon: Store, color: '#16A34A' },
  },
  'other-config': {
    label: 'settings.tile.otherConfig',
    right: Permissions.shopAboutView,
    area: 'business-settings',
    tile: { group: 'business', Icon: SlidersHorizontal, color: '#9333EA' },
  },
  language: { label: 'settings.tile.language', area: 'settings', content: <LanguagePanel /> },
  profile: { label: 'settings.tile.profile', area: 'settings', content: <BasicProfilePanel /> },
  password: { label: 'settings.tile.password', area: 'settings', content: <PasswordPanel /> },
} satisfies Record<string, PanelRow>;

export type SettingPanel = keyof typeof panels;
export const settingPanels: Record<SettingPanel, PanelRow> = panels;

export const panelAddress = (panel: SettingPanel): Href =>
  settingPanels[panel].area === 'settings'
    ? { pathname: '/(app)/settings/[panel]', params: { panel } }
    : { pathname: '/(app)/business-settings/[mode]', params: { mode: panel } };
