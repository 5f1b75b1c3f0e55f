import { queryOptions } from '@tanstack/react-query';
import { firstPresent } from '../../firstPresent';
import { openQuantity } from '../../numbers';
import { asArray, type PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Flag, Id, Text } from '../fields';
import { purchaseApi } from './calls';

export type PurchaseOrderRecord = {
  id?: Id;
  purchaseNo?: Text;
  orderNo?: Text;
  supplierName?: Text;
  buyerName?: Text;
  warehouseId?: Id;
  warehouseName?: Text;
  status?: Text;
  statusText?: Text;
  auditStatusText?: Text;
  plannedQuantity?: Amount;
  purchaseQuantity?: Amount;
  totalAmount?: Amount;
  payableAmount?: Amount;
  /** For the goods that have arrived. */
  actualPurchaseAmount?: Amount;
  isPrinted?: Flag;
  purchaseDate?: Text;
  purchaseCompleteTime?: Text;
  createdAt?: Text;
  updatedAt?: Text;
  remark?: Text;
  items?: PagedResult<PurchaseOrderLine>;
  orderItems?: PagedResult<PurchaseOrderLine>;
  details?: PagedResult<PurchaseOrderLine>;
};

export type PurchaseOrderLine = {
  id?: Id;
  purchaseOrderItemId?: Id;
  skuId?: Id;
  productId?: Id;
  productName?: Text;
  name?: Text;
  skuName?: Text;
  skuCode?: Text;
  productCode?: Text;
  code?: Text;
  unitName?: Text;
  plannedQuantity?: Amount;
  /** What was purchased; of it, what has arrived; and of that, what went back. */
  actualQuantity?: Amount;
  receivedQuantity?: Amount;
  returnedQuantity?: Amount;
  quantity?: Amount;
  purchaseQuantity?: Amount;
  unitPrice?: Amount;
  purchasePrice?: Amount;
  amount?: Amount;
  totalAmount?: Amount;
};

/** Without a price the supplier's own holds. */
export type PurchaseOrderRequest = {
  supplierId: number;
  buyerId: number;
  warehouseId?: number;
  warehouseName?: string;
  /** A temporary purchase ("temp") needs its prices. */
  sourceType: 'manual' | 'temp';
  remark?: string;
  items: { skuId: number; actualQuantity: number; unitPrice?: number; remark?: string }[];
};

/** The one cached order that its detail, its receipt and its return read. */
export const purchaseOrderDetail = (id: number) =>
  queryOptions({ queryKey: ['purchase', 'purchase-order-detail', id], queryFn: () => purchaseApi.orderDetail(id) });

/** Those whose goods have arrived, so that some may go back. */
export const receivedPurchaseOrders = (keyword: string) =>
  queryOptions({
    queryKey: ['purchase', 'received-orders', keyword],
    queryFn: () =>
      purchaseApi.orders({ keyword: keyword.trim(), status: 'received', viewMode: 'order', page: 1, pageSize: 20 }),
  });

export const purchaseOrderLines = (order: PurchaseOrderRecord) =>
  asArray(firstPresent(order, 'items', 'orderItems', 'details'));

export const amountPayable = (order: PurchaseOrderRecord) => firstPresent(order, 'payableAmount', 'totalAmount');

/** How much of a line has yet to arrive. */
export const receivableQuantity = (line: PurchaseOrderLine) => openQuantity(line.actualQuantity, line.receivedQuantity);

/** How much of a line may go back to the supplier. */
export const returnableQuantity = (line: PurchaseOrderLine) =>
  openQuantity(line.receivedQuantity, line.returnedQuantity);

/** Tasks, orders, returns and inquiries: they move goods and money, and set prices. */
export const outdatedByPurchase = keysOf('purchase', 'warehouse', 'product', 'finance', 'workbench', 'alarms');
