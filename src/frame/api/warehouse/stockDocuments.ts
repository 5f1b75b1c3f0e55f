import { queryOptions } from '@tanstack/react-query';
import type { Href } from 'expo-router';
import { firstPresent } from '../../firstPresent';
import { positiveId } from '../../positiveId';
import { asArray, type PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Flag, Id, Text } from '../fields';
import { warehouseApi } from './calls';

export type StockDocumentLine = {
  id?: Id;
  skuId?: Id;
  productId?: Id;
  productName?: Text;
  skuName?: Text;
  name?: Text;
  title?: Text;
  skuCode?: Text;
  productCode?: Text;
  code?: Text;
  batchNo?: Text;
  locationId?: Id;
  quantity?: Amount;
  orderQuantity?: Amount;
  purchaseQuantity?: Amount;
  inboundQuantity?: Amount;
  outboundQuantity?: Amount;
  /** Of a stock check: what the books say, what was counted, and what they say since. */
  beforeQuantity?: Amount;
  actualQuantity?: Amount;
  afterQuantity?: Amount;
  unitPrice?: Amount;
  purchasePrice?: Amount;
  price?: Amount;
  amount?: Amount;
  totalAmount?: Amount;
  remark?: Text;
};

/** Whatever moves stock or its value: each kind fills what it knows. */
export type StockDocumentRecord = {
  id?: Id;
  documentNo?: Text;
  checkNo?: Text;
  inboundNo?: Text;
  outboundNo?: Text;
  orderNo?: Text;
  bizNo?: Text;
  sourceNo?: Text;
  /** "inbound", "outbound", "transfer", "check" or "adjustment". */
  documentType?: Text;
  /** Of an adjustment: "cost_adjustment", "adjust_loss" or "adjust_profit". */
  sourceType?: Text;
  typeText?: Text;
  status?: Text;
  statusText?: Text;
  orderStatus?: Text;
  orderStatusText?: Text;
  stockStatus?: Text;
  stockStatusText?: Text;
  /** Of a shipment: "completed" once it has left. */
  outboundStatus?: Text;
  customerName?: Text;
  warehouseId?: Id;
  warehouseName?: Text;
  fromWarehouseName?: Text;
  toWarehouseName?: Text;
  operatorName?: Text;
  createdByName?: Text;
  itemCount?: Amount;
  totalQuantity?: Amount;
  totalAmount?: Amount;
  amount?: Amount;
  isPrinted?: Flag;
  printCount?: Amount;
  createdAt?: Text;
  completedAt?: Text;
  completedTime?: Text;
  remark?: Text;
  items?: PagedResult<StockDocumentLine>;
  documentItems?: PagedResult<StockDocumentLine>;
  details?: PagedResult<StockDocumentLine>;
};

const details = {
  inbound: warehouseApi.inboundDetail,
  outbound: warehouseApi.outboundDetail,
  shipment: warehouseApi.shipmentDetail,
  check: warehouseApi.stockCheckDetail,
  transfer: warehouseApi.transferDetail,
  breakage: warehouseApi.breakageDetail,
  'cost-adjustment': warehouseApi.costAdjustmentDetail,
  document: warehouseApi.stockDocumentDetail,
};

export type StockDocumentKind = keyof typeof details;

/** The kinds that people enter by hand. */
export type WarehouseOperationKind = Exclude<StockDocumentKind, 'shipment' | 'document'>;

export const stockDocumentDetail = (kind: StockDocumentKind, id: number) =>
  queryOptions({ queryKey: ['warehouse', 'stock-document-detail', kind, id], queryFn: () => details[kind](id) });

export const stockDocumentLines = (document: StockDocumentRecord) =>
  asArray(firstPresent(document, 'items', 'documentItems', 'details'));

/** Only then can it be counted. */
export const isStockCheckPending = ({ status }: StockDocumentRecord) => String(status).toLowerCase() === 'pending';

export type OrderOutboundRequest = {
  orderId: number;
  warehouseId: number;
  driverId?: number;
  vehicleId?: number;
  routeId?: number;
  remark?: string;
};

/** What has arrived of a purchase. The dates are sent as they were typed. */
export type PurchaseInboundRequest = {
  purchaseOrderId: number;
  warehouseId: number;
  completedAt?: string;
  remark?: string;
  items: {
    purchaseOrderItemId: number;
    quantity: number;
    batchNo?: string;
    productionDate?: string;
    expiryDate?: string;
  }[];
};

/** What the server says of a document that a write has made; its id goes by one of several names. */
export type CreatedStockDocument = { id?: Id; documentId?: Id; stockDocumentId?: Id } | null;

/** The first of its names decides, whatever it holds. */
export const createdDocumentId = (reply: CreatedStockDocument) =>
  positiveId(firstPresent(reply ?? {}, 'id', 'documentId', 'stockDocumentId'));

/** Where the new document can be read, if the reply names it. */
export function createdDocumentAddress(kind: StockDocumentKind, reply: CreatedStockDocument): Href | undefined {
  const id = createdDocumentId(reply);
  return id ? { pathname: '/(app)/business/stock-document/[kind]/[id]', params: { kind, id } } : undefined;
}

/** Whatever moves goods: orders and purchases count on them. */
export const outdatedByStock = keysOf('warehouse', 'product', 'orders', 'purchase', 'workbench', 'alarms');
