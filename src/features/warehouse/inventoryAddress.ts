import type { Href } from 'expo-router';
import type { Id } from '@/frame/api/fields';
import { positiveId } from '@/frame/positiveId';

/** The page on the stock of an SKU in a warehouse. */
export function inventoryAddress(record: { warehouseId?: Id; skuId?: Id }): Href | undefined {
  const warehouseId = positiveId(record.warehouseId);
  const skuId = positiveId(record.skuId);
  return warehouseId && skuId
    ? { pathname: '/(app)/business/inventory/[warehouseId]/[skuId]', params: { warehouseId, skuId } }
    : undefined;
}
