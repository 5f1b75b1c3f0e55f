import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { purchaseApi } from './calls';
import type { PurchaseOrderLine } from './orders';

/** Why goods go back to the supplier. */
export const purchaseReturnTypes = ['normal', 'quality', 'price', 'other'] as const;
export type PurchaseReturnType = (typeof purchaseReturnTypes)[number];

export type PurchaseReturnRecord = {
  id?: Id;
  returnNo?: Text;
  /** Of the order that the goods came with. */
  purchaseNo?: Text;
  supplierName?: Text;
  buyerName?: Text;
  warehouseName?: Text;
  returnType?: Text;
  status?: Text;
  statusText?: Text;
  settlementStatus?: Text;
  settlementStatusText?: Text;
  totalAmount?: Amount;
  stockDocumentNo?: Text;
  returnTime?: Text;
  createdAt?: Text;
  remark?: Text;
  items?: PagedResult<PurchaseOrderLine>;
};

/** Without a batch the oldest stock goes first. */
export type PurchaseReturnRequest = {
  purchaseOrderId: number;
  warehouseId: number;
  warehouseName?: string;
  returnType: PurchaseReturnType;
  returnTime?: string;
  remark?: string;
  items: { purchaseOrderItemId: number; quantity: number; batchNo?: string; reason?: string }[];
};

export const purchaseReturnDetail = (id: number) =>
  queryOptions({ queryKey: ['purchase', 'purchase-return-detail', id], queryFn: () => purchaseApi.returnDetail(id) });
