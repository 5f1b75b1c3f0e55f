import type { Href } from 'expo-router';
import type { OrderRecord } from '@/frame/api/orders/orders';
import type { DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import type { InventoryBalanceRecord } from '@/frame/api/warehouse/inventory';
import type { ScanResolveResult } from '@/frame/api/warehouse/scan';
import { isPermitted } from '@/frame/access';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { asArray } from '@/frame/values';
import { inventoryAddress } from '../warehouse/inventoryAddress';

export type ScanAddresses = ReturnType<typeof scanAddresses>;

/** The addresses of the records found: none without the right to a record, or without its id. */
export function scanAddresses(granted: readonly string[]) {
  const may = (code: PermissionCode) => isPermitted(granted, [code]);
  const address = (
    right: PermissionCode,
    pathname: '/(app)/order/[id]' | '/(app)/business/delivery/[id]' | '/(app)/business/product-detail/[id]',
    record: Parameters<typeof positiveId>[0],
  ): Href | undefined => {
    const id = positiveId(record);
    return id && may(right) ? { pathname, params: { id } } : undefined;
  };
  return {
    order: (order: OrderRecord) => address(Permissions.orderView, '/(app)/order/[id]', order),
    delivery: (task: DeliveryTaskRecord) =>
      address(Permissions.warehouseDeliveryView, '/(app)/business/delivery/[id]', task),
    product: (stock: InventoryBalanceRecord) =>
      address(Permissions.productView, '/(app)/business/product-detail/[id]', stock.productId),
    inventory: (stock: InventoryBalanceRecord) =>
      may(Permissions.warehouseInventoryView) ? inventoryAddress(stock) : undefined,
  };
}

/** The address of the only record that a code can mean. A product counts once, however many batches of it there are. */
export function onlyTarget(result: ScanResolveResult | undefined, addresses: ScanAddresses): Href | undefined {
  const targets = [
    ...asArray(result?.orders).map(addresses.order),
    ...asArray(result?.deliveryTasks).map(addresses.delivery),
    ...[...asArray(result?.inventoryBatches), ...asArray(result?.inventoryStocks)].map(addresses.product),
  ].filter((target) => target !== undefined);
  const different = new Set(targets.map((target) => JSON.stringify(target)));
  return different.size === 1 ? targets[0] : undefined;
}
