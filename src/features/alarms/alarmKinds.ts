/*
 * Holds what differs between the kinds of alarm: title, icon and rights. Lists, cards and detail
 * pages look their kind up here.
 */
import Boxes from 'lucide/dist/esm/icons/boxes.mjs';
import PackageSearch from 'lucide/dist/esm/icons/package-search.mjs';
import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import type { AlarmKind } from '@/frame/api/alarms/alarms';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { IconShape } from '@/ui/IconDrawing';

/**
 * The view right opens the list and the detail page; the handle right is needed to change the
 * status.
 */
type KindRow = { title: MessageKey; Icon: IconShape; view: PermissionCode; handle: PermissionCode };

/**
 * Typed as a full Record, so a new AlarmKind without a row here fails the type check.
 */
export const alarmKinds: Record<AlarmKind, KindRow> = {
  sale: {
    title: 'operations.alarm.title.sale',
    Icon: ShoppingCart,
    view: Permissions.alarmSaleView,
    handle: Permissions.alarmSaleHandle,
  },
  supply: {
    title: 'operations.alarm.title.supply',
    Icon: PackageSearch,
    view: Permissions.alarmSupplyView,
    handle: Permissions.alarmSupplyHandle,
  },
  warehouse: {
    title: 'operations.alarm.title.warehouse',
    Icon: Boxes,
    view: Permissions.alarmWarehouseView,
    handle: Permissions.alarmWarehouseHandle,
  },
};
