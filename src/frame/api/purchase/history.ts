import { queryOptions } from '@tanstack/react-query';
import type { Amount, Id, Text } from '../fields';
import { purchaseApi } from './calls';

/** What was purchased of one product, over all its orders. */
export type PurchaseHistoryRecord = {
  id?: Id;
  productId?: Id;
  productName?: Text;
  productCode?: Text;
  categoryName?: Text;
  unitName?: Text;
  /** "pending_purchase", "pending_inbound" or "received". */
  status?: Text;
  plannedQuantity?: Amount;
  actualQuantity?: Amount;
  inboundQuantity?: Amount;
  returnedQuantity?: Amount;
  purchaseOrderCount?: Amount;
  skuCount?: Amount;
  actualAmount?: Amount;
  actualAvgPrice?: Amount;
  lastPurchaseAt?: Text;
};

/** One purchase of a product. */
export type PurchaseBatchRecord = {
  id?: Id;
  purchaseNo?: Text;
  supplierName?: Text;
  buyerName?: Text;
  status?: Text;
  statusText?: Text;
  skuName?: Text;
  skuCode?: Text;
  warehouseName?: Text;
  actualQuantity?: Amount;
  inboundQuantity?: Amount;
  actualAmount?: Amount;
  unitPrice?: Amount;
  purchaseCompleteTime?: Text;
  createdAt?: Text;
};

/** A purchase counts for the time at which it was complete. */
const timeType = 'purchaseCompleteTime';
type Paging = { page: number; pageSize: number };

export const purchaseHistory = (paging: Paging, productKeyword: string) =>
  purchaseApi.history({ ...paging, productKeyword, timeType });

export const purchaseBatches = (productId: number, paging: Paging) =>
  queryOptions({
    queryKey: ['purchase', 'history-details', productId, paging],
    queryFn: () => purchaseApi.historyDetails(productId, { ...paging, timeType }),
  });
