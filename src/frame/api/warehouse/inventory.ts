import { queryOptions } from '@tanstack/react-query';
import { asArray } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { warehouseApi } from './calls';

/** What a warehouse holds of an SKU, or of one batch of it. */
export type InventoryBalanceRecord = {
  id?: Id;
  warehouseId?: Id;
  warehouseName?: Text;
  skuId?: Id;
  productId?: Id;
  productName?: Text;
  name?: Text;
  skuName?: Text;
  skuCode?: Text;
  productCode?: Text;
  code?: Text;
  skuBarcode?: Text;
  productBarcode?: Text;
  barcode?: Text;
  unitName?: Text;
  firstCategoryName?: Text;
  secondCategoryName?: Text;
  mainImage?: Text;
  productImage?: Text;
  imageUrl?: Text;
  batchNo?: Text;
  productionDate?: Text;
  expiryDate?: Text;
  locationId?: Id;
  locationPath?: Text;
  status?: Text;
  statusText?: Text;
  stockStatus?: Text;
  stockStatusText?: Text;
  inventoryStatus?: Text;
  inventoryStatusText?: Text;
  skuStatus?: Amount;
  skuStatusText?: Text;
  productStatus?: Amount;
  productStatusText?: Text;
  currentQuantity?: Amount;
  stockQuantity?: Amount;
  quantity?: Amount;
  availableQuantity?: Amount;
  canUseQuantity?: Amount;
  reservedQuantity?: Amount;
  minQuantity?: Amount;
  maxQuantity?: Amount;
  stockAmount?: Amount;
  unitCost?: Amount;
  costPrice?: Amount;
  latestUnitCost?: Amount;
  createdAt?: Text;
  updatedAt?: Text;
};

export type InventoryBatchRecord = {
  id?: Id;
  batchNo?: Text;
  warehouseName?: Text;
  skuCode?: Text;
  quantity?: Amount;
  unitCost?: Amount;
  /** "3 days left", in the server's words. */
  expiryRemainingText?: Text;
  expiryDate?: Text;
};

/** One line of the history of an SKU in a warehouse. */
export type StockTransactionRecord = {
  id?: Id;
  documentNo?: Text;
  /** "in" for what came in; everything else went out. */
  direction?: Text;
  transactionType?: Text;
  createdAt?: Text;
  quantity?: Amount;
  beforeQuantity?: Amount;
  afterQuantity?: Amount;
  unitCost?: Amount;
  amount?: Amount;
  batchNo?: Text;
};

/** What there was when the company began to keep its stock here. */
export type BeginningInventoryRecord = {
  id?: Id;
  productId?: Id;
  skuId?: Id;
  warehouseId?: Id;
  locationId?: Id;
  productName?: Text;
  productImage?: Text;
  skuName?: Text;
  skuCode?: Text;
  warehouseName?: Text;
  unitName?: Text;
  quantity?: Amount;
  amount?: Amount;
  batchNo?: Text;
  locationPath?: Text;
  productionDate?: Text;
  expiryDate?: Text;
};

/** The server finds the stock of one SKU only through its list. */
export const inventoryDetail = (warehouseId: number, skuId: number) =>
  queryOptions({
    queryKey: ['warehouse', 'inventory-detail', warehouseId, skuId],
    queryFn: async () => asArray(await warehouseApi.inventory({ page: 1, pageSize: 1, skuId, warehouseId }))[0] ?? null,
  });

export const inventoryBatches = (warehouseId: number, skuId: number, page: number) =>
  queryOptions({
    queryKey: ['warehouse', 'inventory-batches', warehouseId, skuId, page],
    queryFn: () => warehouseApi.batches({ page, pageSize: 20, skuId, warehouseId }),
  });

export const stockTransactions = (warehouseId: number, skuId: number, page: number) =>
  queryOptions({
    queryKey: ['warehouse', 'stock-transactions', warehouseId, skuId, page],
    queryFn: () => warehouseApi.stockRecordTransactions(warehouseId, skuId, { page, pageSize: 20 }),
  });
