import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';

type PanelRow = { label: MessageKey; permission?: PermissionCode };

/** Every settings function by the name that its address gives it: its title, and the right that opens it. */
export const settingPanels = {
  enterprise: { label: 'settings.tile.enterprise', permission: Permissions.settingEnterpriseView },
  'product-category': { label: 'settings.tile.productCategory', permission: Permissions.settingProductCategoryView },
  'supplier-category': { label: 'settings.tile.supplierCategory', permission: Permissions.settingSupplierCategoryView },
  unit: { label: 'settings.tile.unit', permission: Permissions.settingProductUnitView },
  'customer-group': { label: 'settings.tile.customerGroup', permission: Permissions.settingCustomerGroupView },
  'customer-area': { label: 'settings.tile.customerArea', permission: Permissions.settingCustomerAreaView },
  'delivery-area': { label: 'settings.tile.deliveryArea', permission: Permissions.settingDeliveryAreaView },
  'deliveryman-category': {
    label: 'settings.tile.deliverymanCategory',
    permission: Permissions.settingDeliverymanCategoryView,
  },
  'order-config': { label: 'settings.tile.orderConfig', permission: Permissions.settingOrderView },
  'purchase-config': { label: 'settings.tile.purchaseConfig', permission: Permissions.settingPurchaseView },
  'warehouse-config': { label: 'settings.tile.warehouseConfig', permission: Permissions.settingWarehouseConfigView },
  'print-config': { label: 'settings.tile.printConfig', permission: Permissions.settingPrintView },
  'shop-config': { label: 'settings.tile.shopConfig', permission: Permissions.settingShopView },
  'other-config': { label: 'settings.tile.otherConfig', permission: Permissions.shopAboutView },
  'message-config': { label: 'settings.tile.messageConfig', permission: Permissions.settingMessageView },
  notifications: { label: 'settings.tile.notifications' },
  'operation-log': { label: 'settings.tile.operationLog', permission: Permissions.settingLogView },
  language: { label: 'settings.tile.language' },
  profile: { label: 'settings.tile.profile' },
  password: { label: 'settings.tile.password' },
} satisfies Record<string, PanelRow>;

export type SettingPanel = keyof typeof settingPanels;

export function permissionForPanel(panel: SettingPanel): PermissionCode | null {
  const row: PanelRow = settingPanels[panel];
  return row.permission ?? null;
}
