import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Flag, Id, Text } from '../fields';
import { orderApi } from './calls';

export type OrderItemRecord = {
  id?: Id;
  skuId?: Id;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  spec?: Text;
  attributes?: Text;
  attributeText?: Text;
  unitName?: Text;
  productImage?: Text;
  skuImage?: Text;
  image?: Text;
  imageUrl?: Text;
  coverUrl?: Text;
  thumbUrl?: Text;
  quantity?: Amount;
  returnedQuantity?: Amount;
  shippedQuantity?: Amount;
  unitPrice?: Amount;
  effectivePrice?: Amount;
  salePrice?: Amount;
  amount?: Amount;
  totalAmount?: Amount;
  remark?: Text;
  minOrderQuantity?: Amount;
  stepQuantity?: Amount;
};

export type OrderRecord = {
  id?: Id;
  orderNo?: Text;
  customerId?: Id;
  customerName?: Text;
  customer?: { name?: Text; phone?: Text } | null;
  contactName?: Text;
  contactPhone?: Text;
  deliveryAddress?: Text;
  deliveryDate?: Text;
  deliveryDistance?: Amount;
  deliveryTimeSlot?: Text;
  expectedReceiveTime?: Text;
  warehouseId?: Id;
  warehouseName?: Text;
  status?: Text;
  /** The server's own words for the status, in a language of its choice. */
  statusText?: Text;
  payStatus?: Text;
  settlementMethod?: Text;
  orderSource?: Text;
  outboundStatus?: Text;
  receiveConfirmStatus?: Text;
  isPrinted?: Flag;
  printCount?: Amount;
  totalAmount?: Amount;
  paidAmount?: Amount;
  unpaidAmount?: Amount;
  freightAmount?: Amount;
  packageAmount?: Amount;
  additionalFee?: Amount;
  purchaseServiceFee?: Amount;
  discountAmount?: Amount;
  orderAttribute?: Text;
  remark?: Text;
  createdAt?: Text;
  updatedAt?: Text;
  items?: PagedResult<OrderItemRecord>;
};

/** A row of the order queues that list orders, exceptions, receipt differences or returns: each fills what it knows. */
export type OrderQueueRow = OrderRecord & {
  orderId?: Id;
  returnNo?: Text;
  exceptionNo?: Text;
  receiveConfirmStatusText?: Text;
  customerCode?: Text;
  supplierName?: Text;
  phone?: Text;
  receivedAt?: Text;
  confirmedAt?: Text;
  orderDate?: Text;
  receivableAmount?: Amount;
  refundAmount?: Amount;
  amount?: Amount;
  itemPreview?: PagedResult<OrderPreviewLine>;
  orderItems?: PagedResult<OrderPreviewLine>;
  details?: PagedResult<OrderPreviewLine>;
  skuSpeciesCount?: Amount;
  itemCount?: Amount;
  orderQuantity?: Amount;
  quantity?: Amount;
};

export type OrderPreviewLine = OrderItemRecord & {
  name?: Text;
  title?: Text;
  orderQuantity?: Amount;
  returnQuantity?: Amount;
  receivedQuantity?: Amount;
};

/** What corrects an order's delivery; a text that is left out is emptied. */
export type OrderAddressUpdate = {
  contactName?: string;
  contactPhone?: string;
  deliveryAddress: string;
  deliveryDistance: number;
  deliveryTimeSlot?: string;
  expectedReceiveTime?: string;
};

/** The whole order, without prices: the server knows them. A text that is left out is emptied. */
export type OrderSaveBody = {
  customerId: number;
  warehouseId: number | undefined;
  settlementMethod: string;
  deliveryDate: string;
  deliveryAddress: string;
  contactName: string | undefined;
  contactPhone: string | undefined;
  deliveryTimeSlot: string | undefined;
  expectedReceiveTime: string | undefined;
  orderAttribute: string | undefined;
  remark: string | undefined;
  deliveryDistance: number;
  discountAmount: number;
  freightAmount: number;
  packageAmount: number;
  additionalFee: number;
  purchaseServiceFee: number;
  items: { skuId: number; quantity: number; remark: string | undefined }[];
};

export type OrderSaveReply = { orderNo?: Text } | null;

/** The one cached order that its detail and every form on it read. */
export const orderDetail = (id: number) =>
  queryOptions({ queryKey: ['orders', 'order-detail', id], queryFn: () => orderApi.detail(id) });

/** An order and what comes back of it move goods and money. */
export const outdatedByOrder = keysOf('orders', 'warehouse', 'purchase', 'finance', 'customers', 'workbench', 'alarms');
