/*
 * Asks the server what a scanned code stands for; the reply sorts the matches by kind, and a list
 * or the whole reply may be missing.
 */
import { queryOptions } from '@tanstack/react-query';
import { Permissions, type PermissionCode } from '../../permissions';
import type { PagedResult } from '../../values';
import type { OrderRecord } from '../orders/orders';
import { warehouseApi } from './calls';
import type { DeliveryTaskRecord } from './deliveryTasks';
import type { InventoryBalanceRecord } from './inventory';

/** All that a code may stand for. */
export type ScanResolveResult = {
  orders?: PagedResult<OrderRecord>;
  deliveryTasks?: PagedResult<DeliveryTaskRecord>;
  /**
   * Batches come in the same shape as stocks, not as InventoryBatchRecord.
   */
  inventoryBatches?: PagedResult<InventoryBalanceRecord>;
  inventoryStocks?: PagedResult<InventoryBalanceRecord>;
} | null;

/** Whoever may see any of what a code stands for can scan. */
export const scanPermissions: PermissionCode[] = [
  Permissions.warehouseInventoryView,
  Permissions.orderView,
  Permissions.warehouseDeliveryView,
  Permissions.productView,
];

/**
 * The code is part of the key, so a new scan never shows the matches of another code.
 */
export const scanResolution = (code: string) =>
  queryOptions({
    queryKey: ['warehouse', 'inventory-scan', code],
    queryFn: () => warehouseApi.scanResolve({ keyword: code, pageSize: 10 }),
  });
