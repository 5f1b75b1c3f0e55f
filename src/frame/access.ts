import type { Href } from 'expo-router';
import type { Account } from './api/account';
import { mobileSceneEntryPermissions, mobileScenePermissions, Permissions, type PermissionCode } from './permissions';
import { useSessionStore } from './session';

/** Any one of the required codes is enough, and none is needed where none is required. */
export function isPermitted(granted: readonly string[], required: readonly PermissionCode[]): boolean {
  if (required.length === 0 || granted.includes('*') || granted.includes('*:*:*')) return true;
  return required.some((code) => granted.includes(code));
}

export function useCanAccess(required: readonly PermissionCode[]): boolean {
  return useSessionStore((session) => isPermitted(session.permissions, required));
}

/** Where each of the codes is needed. */
export function useCanAccessAll(required: readonly PermissionCode[]): boolean {
  return useSessionStore((session) => required.every((code) => isPermitted(session.permissions, [code])));
}

export function hasDriverRole(account: Account | null): boolean {
  if (!Array.isArray(account?.roles)) return false;
  return account.roles.some((role) => typeof role?.value === 'string' && role.value.startsWith('tenant_driver_'));
}

const entry = mobileSceneEntryPermissions;

/** The modules of the operations tab, each with the rights that open it. */
export const operationModules: Record<'product' | 'purchase' | 'marketing' | 'warehouse', PermissionCode[]> = {
  product: entry.product,
  purchase: entry.purchase,
  marketing: entry.marketing,
  warehouse: entry.warehouse,
};

/** The codes of what the workbench shows. */
export const workbenchContentPermissions: PermissionCode[] = [
  ...entry.order,
  ...entry.product,
  ...entry.purchase,
  ...entry.marketing,
  ...entry.report,
  ...entry.warehouse,
  ...entry.finance,
  ...entry.customer,
  Permissions.alarmSaleView,
  Permissions.alarmWarehouseView,
  Permissions.alarmSupplyView,
];

/** The workbench needs its own code and something to show: one code of each group. */
export const workbenchRequiredPermissionGroups = {
  entryAny: entry.workbench,
  contentAny: workbenchContentPermissions,
};

export const primaryTabScenes = ['workbench', 'orders', 'operations', 'finance', 'settings'] as const;
export type PrimaryTab = (typeof primaryTabScenes)[number];

export const primaryTabPermissionGroups: Record<PrimaryTab, PermissionCode[]> = {
  workbench: workbenchContentPermissions,
  orders: entry.order,
  operations: [...Object.values(operationModules).flat(), ...mobileScenePermissions.businessSetting],
  finance: entry.finance,
  settings: [],
};

export function canAccessPrimaryTab(granted: readonly string[], tab: PrimaryTab): boolean {
  if (tab !== 'workbench') return isPermitted(granted, primaryTabPermissionGroups[tab]);
  const { entryAny, contentAny } = workbenchRequiredPermissionGroups;
  return isPermitted(granted, entryAny) && isPermitted(granted, contentAny);
}

export const defaultPrimaryTabRoute = '/(app)/(tabs)/settings' satisfies Href;

/** Where an account starts: the first tab that it may open. */
export function getDefaultPrimaryTabRoute(granted: readonly string[]): Href {
  for (const tab of primaryTabScenes) {
    if (canAccessPrimaryTab(granted, tab)) return `/(app)/(tabs)/${tab}`;
  }
  return defaultPrimaryTabRoute;
}
