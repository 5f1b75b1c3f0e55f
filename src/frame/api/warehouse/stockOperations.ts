import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Text } from '../fields';
import { productApi } from '../products/calls';
import { warehouseApi } from './calls';
import type { InventoryBalanceRecord } from './inventory';
import type { WarehouseOperationKind } from './stockDocuments';

// What people enter by hand. Warehouse and lines are the same for all kinds; each adds what it needs.

type Line = { skuId: number; batchNo?: string; locationId?: number; remark?: string };

export type MovedLine = Line & {
  quantity: number;
  unitCost?: number;
  latestUnitCost?: number;
  productionDate?: string;
  expiryDate?: string;
};
export type CountedLine = Line & { actualQuantity: number };
export type RevaluedLine = Line & { latestUnitCost: number };

type Document<Item> = { warehouseId: number; remark?: string; items: Item[] };

/** `completedAt` is when the goods came or left, as it was typed. */
export type StockMovementRequest = Document<MovedLine> & { completedAt?: string };
export type StockTransferRequest = Omit<Document<MovedLine>, 'warehouseId'> & {
  fromWarehouseId: number;
  toWarehouseId: number;
};
export type StockCheckRequest = Document<CountedLine>;
export type StockBreakageRequest = Document<MovedLine> & { sourceType: 'adjust_loss' | 'adjust_profit' };
export type CostAdjustmentRequest = Document<RevaluedLine>;

/** A product that a document can take: an SKU, or what the warehouse has of it. */
export type StockOperationProduct = Omit<InventoryBalanceRecord, 'status'> & { status?: Text | Amount };

const products: Record<WarehouseOperationKind, (params: Search) => Promise<PagedResult<StockOperationProduct>>> = {
  // What comes in needn't be there yet.
  inbound: ({ warehouseId, ...params }) => productApi.skus({ ...params, skuStatus: 1 }),
  outbound: warehouseApi.inventory,
  transfer: warehouseApi.inventory,
  check: warehouseApi.stockCheckProducts,
  breakage: warehouseApi.breakageProducts,
  'cost-adjustment': warehouseApi.costAdjustmentProducts,
};

type Search = { warehouseId?: number; keyword: string; page: number; pageSize: number };

export const stockOperationProducts = (kind: WarehouseOperationKind, warehouseId: number | undefined, text: string) =>
  queryOptions({
    queryKey: ['warehouse', 'operation-products', kind, warehouseId, text],
    queryFn: () => products[kind]({ keyword: text.trim(), page: 1, pageSize: 20, warehouseId }),
  });
