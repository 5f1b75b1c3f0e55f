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
import type { MasterKind } from '@/frame/api/settings/masterData';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { IconShape } from '@/ui/IconDrawing';
import { NotificationCenterPanel } from '../notifications/NotificationCenterPanel';
import { BasicProfilePanel } from './BasicProfilePanel';
import { configBlocks, type ConfigBlockName } from './config/configBlocks';
import { ConfigPanel } from './config/ConfigPanel';
import { LanguagePanel } from './LanguagePanel';
import { masterKinds } from './master/masterKinds';
import { MasterDataPanel } from './master/MasterDataPanel';
import { MessageSettingSummaryPanel } from './messageSettings/MessageSettingSummaryPanel';
import { OperationLogPanel } from './operationLog/OperationLogPanel';
import { PasswordPanel } from './PasswordPanel';

export type PanelArea = 'settings' | 'business-settings';
export type TileGroup = 'basicData' | 'delivery' | 'business';

type PanelRow = {
  /** The label of the tile, and the title of the page. */
  label: MessageKey;
  /** The right that opens the panel. Without one everybody may. */
  right?: PermissionCode;
  /** The first part of the panel's address. */
  area: PanelArea;
  tile?: { group: TileGroup; Icon: IconShape; color: string };
  content: ReactNode;
};

const masterDataPanel = (kind: MasterKind, tile: PanelRow['tile']): PanelRow => ({
  label: masterKinds[kind].title,
  right: masterKinds[kind].view,
  area: 'business-settings',
  tile,
  content: <MasterDataPanel kind={kind} />,
});

const configPanel = (block: ConfigBlockName, tile: PanelRow['tile']): PanelRow => ({
  label: configBlocks[block].title,
  right: configBlocks[block].view,
  area: 'business-settings',
  tile,
  content: <ConfigPanel block={block} />,
});

/** Every settings panel by its name in an address. The order is that of the tiles. */
const panels = {
  enterprise: configPanel('enterprise', { group: 'basicData', Icon: Building, color: '#2563EB' }),
  'product-category': masterDataPanel('product-category', { group: 'basicData', Icon: LayoutGrid, color: '#059669' }),
  'supplier-category': masterDataPanel('supplier-category', {
    group: 'basicData',
    Icon: PackageOpen,
    color: '#EA580C',
  }),
  unit: masterDataPanel('unit', { group: 'basicData', Icon: Package, color: '#7C3AED' }),
  'customer-group': masterDataPanel('customer-group', { group: 'basicData', Icon: Users, color: '#0284C7' }),
  'customer-area': masterDataPanel('customer-area', { group: 'basicData', Icon: MapPinned, color: '#DB2777' }),
  'delivery-area': masterDataPanel('delivery-area', { group: 'delivery', Icon: Route, color: '#0D9488' }),
  'deliveryman-category': masterDataPanel('deliveryman-category', { group: 'delivery', Icon: Truck, color: '#4F46E5' }),
  notifications: {
    label: 'settings.tile.notifications',
    area: 'settings',
    tile: { group: 'business', Icon: Bell, color: '#DC2626' },
    content: <NotificationCenterPanel />,
  },
  'order-config': configPanel('order-config', { group: 'business', Icon: ClipboardList, color: '#2B6DF2' }),
  'purchase-config': configPanel('purchase-config', { group: 'business', Icon: ShoppingCart, color: '#F97316' }),
  'warehouse-config': configPanel('warehouse-config', { group: 'business', Icon: Warehouse, color: '#8B5CF6' }),
  'print-config': configPanel('print-config', { group: 'business', Icon: Printer, color: '#475569' }),
  'message-config': {
    label: 'settings.tile.messageConfig',
    right: Permissions.settingMessageView,
    area: 'business-settings',
    tile: { group: 'business', Icon: BellRing, color: '#CA8A04' },
    content: <MessageSettingSummaryPanel />,
  },
  'operation-log': {
    label: 'settings.tile.operationLog',
    right: Permissions.settingLogView,
    area: 'settings',
    tile: { group: 'business', Icon: FileClock, color: '#0891B2' },
    content: <OperationLogPanel />,
  },
  'shop-config': configPanel('shop-config', { group: 'business', Icon: Store, color: '#16A34A' }),
  'other-config': configPanel('other-config', { group: 'business', Icon: SlidersHorizontal, color: '#9333EA' }),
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
