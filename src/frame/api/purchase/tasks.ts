import { queryOptions } from '@tanstack/react-query';
import { openQuantity } from '../../numbers';
import type { PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { purchaseApi } from './calls';
import type { PurchaseOrderRecord } from './orders';

/** What somebody has to purchase; purchase orders are made from it. */
export type PurchaseTaskRecord = {
  id?: Id;
  taskNo?: Text;
  /** "order_summary" where customers' orders asked for it. */
  sourceType?: Text;
  sourceTypeText?: Text;
  status?: Text;
  statusText?: Text;
  auditStatusText?: Text;
  supplierName?: Text;
  buyerName?: Text;
  plannedQuantity?: Amount;
  purchasedQuantity?: Amount;
  purchaseQuantity?: Amount;
  payableAmount?: Amount;
  expectedDate?: Text;
  purchaseDate?: Text;
  createdAt?: Text;
  updatedAt?: Text;
  items?: PagedResult<PurchaseTaskLine>;
};

export type PurchaseTaskLine = {
  id?: Id;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  plannedQuantity?: Amount;
  purchasedQuantity?: Amount;
  supplierId?: Id;
  supplierName?: Text;
  buyerId?: Id;
  buyerName?: Text;
  /** What was filled in last, and isn't purchased yet. */
  purchaseQuantity?: Amount;
  purchasePrice?: Amount;
  remark?: Text;
};

export type PurchaseTaskSummary = { pendingCount?: Amount };

export type PurchaseTaskRequest = {
  supplierId?: number;
  buyerId?: number;
  warehouseId?: number;
  expectedDate?: string;
  remark?: string;
  items: {
    skuId: number;
    plannedQuantity: number;
    purchaseQuantity?: number;
    purchasePrice?: number;
    supplierId?: number;
    buyerId?: number;
    remark?: string;
  }[];
};

/** What is filled in for a line; `null` empties what stood there. */
export type PurchaseTaskFillItem = {
  id: number;
  supplierId: number | null;
  buyerId: number | null;
  purchaseQuantity: number | null;
  purchasePrice: number | null;
  remark: string | null;
};

/** The server makes one purchase order per supplier. */
export type PurchaseTaskOrderRequest = { taskId: number; sourceType: 'order' | 'smart'; items: PurchaseTaskFillItem[] };

export type GeneratedPurchaseOrders = { orders?: PagedResult<PurchaseOrderRecord>; count?: Amount };

export const purchaseTaskDetail = (id: number) =>
  queryOptions({ queryKey: ['purchase', 'purchase-task-detail', id], queryFn: () => purchaseApi.taskDetail(id) });

/** Only then can its lines be filled; a task that says nothing of it is new. */
export const isPurchaseTaskPending = ({ status }: PurchaseTaskRecord) =>
  String(status ?? 'pending').toLowerCase() === 'pending';

/** How much of a line has yet to be purchased. */
export const quantityToPurchase = (line: PurchaseTaskLine) =>
  openQuantity(line.plannedQuantity, line.purchasedQuantity);
