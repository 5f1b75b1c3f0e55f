import { queryOptions } from '@tanstack/react-query';
import { apiRequest, type RequestParams } from '../restClient';
import type { PagedResult } from '../values';

/** Any field may be missing, and the server's numbers may come as text. */
type Text = string | null;
type Amount = number | string | null;

export type OrderItemRecord = {
  id?: Amount;
  skuId?: Amount;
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
  id?: Amount;
  orderNo?: Text;
  customerId?: Amount;
  customerName?: Text;
  customer?: { name?: Text; phone?: Text } | null;
  contactName?: Text;
  contactPhone?: Text;
  deliveryAddress?: Text;
  deliveryDate?: Text;
  deliveryDistance?: Amount;
  deliveryTimeSlot?: Text;
  expectedReceiveTime?: Text;
  warehouseId?: Amount;
  warehouseName?: Text;
  status?: Text;
  /** The server's own words for the status, in a language of its choice. */
  statusText?: Text;
  payStatus?: Text;
  settlementMethod?: Text;
  orderSource?: Text;
  outboundStatus?: Text;
  receiveConfirmStatus?: Text;
  isPrinted?: Amount | boolean;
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

export type PriceChangeLogRecord = {
  id?: Amount;
  orderItemId?: Amount;
  productName?: Text;
  skuName?: Text;
  createdAt?: Text;
  oldUnitPrice?: Amount;
  newUnitPrice?: Amount;
  quantity?: Amount;
  oldAmount?: Amount;
  newAmount?: Amount;
  remark?: Text;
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

/** How a return came about. */
export type OrderReturnType = 'after_sale' | 'before_delivery' | 'delivery_reject' | 'quality';

export type OrderReturnRequest = {
  orderId: number;
  returnType: OrderReturnType;
  returnReason?: string;
  remark?: string;
  items: { orderItemId: number; quantity: number; costPrice: number; remark?: string }[];
};

export type OrderReturnRecord = {
  returnNo?: Text;
  customerName?: Text;
  status?: Text;
  statusText?: Text;
  orderId?: Amount;
  orderNo?: Text;
  warehouseName?: Text;
  returnType?: Text;
  returnReason?: Text;
  returnAmount?: Amount;
  refundAmount?: Amount;
  createdAt?: Text;
  remark?: Text;
  orderTotalAmount?: Amount;
  orderPaidAmount?: Amount;
  orderPayStatus?: Text;
  settlementMethod?: Text;
  deliveryDriverName?: Text;
  deliveryRouteName?: Text;
  items?: PagedResult<
    OrderItemRecord & {
      orderedQuantity?: Amount;
      /** By the returns before this one. */
      returnedBeforeQuantity?: Amount;
    }
  >;
};

/** An order that needs attention; its id is that of the order. */
export type OrderExceptionRecord = OrderRecord & {
  exceptionReasons?: PagedResult<string>;
  exceptionReason?: Text;
  customerGroupName?: Text;
  subtotalAmount?: Amount;
  returnAmount?: Amount;
};

/** An order of which the customer received other quantities than were shipped; its id is that of the order. */
export type ReceivedConfirmRecord = Omit<OrderRecord, 'items'> & {
  customerCode?: Text;
  customerReceivedAt?: Text;
  itemCount?: Amount;
  modifiedItemCount?: Amount;
  confirmedItemCount?: Amount;
  pendingItemCount?: Amount;
  receiveConfirmedAt?: Text;
  items?: PagedResult<ReceivedConfirmItemRecord>;
};

export type ReceivedConfirmItemRecord = OrderItemRecord & {
  receiveConfirmedAt?: Text;
  customerReceivedQuantity?: Amount;
  differenceQuantity?: Amount;
  differenceAmount?: Amount;
  receiveConfirmQuantity?: Amount;
};

/** A row of the order queues that list orders, exceptions, receipt differences or returns: each fills what it knows. */
export type OrderQueueRow = OrderRecord & {
  orderId?: Amount;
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

/** One SKU, as both queues of ordered products have it. */
export type OrderedProductRow = {
  productId?: Amount;
  skuId?: Amount;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  productCode?: Text;
  orderCount?: Amount;
  orderQuantity?: Amount;
};

export type OrderProductSummaryRow = OrderedProductRow & {
  productImage?: Text;
  categoryName?: Text;
  unitName?: Text;
  summaryQuantity?: Amount;
  stockQuantity?: Amount;
  shippedQuantity?: Amount;
  pendingShipQuantity?: Amount;
  supplierName?: Text;
  buyerName?: Text;
  orderAmount?: Amount;
};

export type OrderPricingRow = OrderedProductRow & {
  isTimePrice?: Amount | boolean;
  /** The orders hold the SKU at different prices. */
  hasMixedOrderPrice?: Amount | boolean;
  lastPurchasePrice?: Amount;
  shopSalePrice?: Amount;
  salePrice?: Amount;
  /** The highest, where the orders differ. */
  orderUnitPrice?: Amount;
  minOrderUnitPrice?: Amount;
  avgOrderUnitPrice?: Amount;
  groupPrices?: PagedResult<GroupPrice>;
  groupOrderPrices?: PagedResult<GroupPrice & { minPrice?: Amount; maxPrice?: Amount; quantity?: Amount }>;
};

export type GroupPrice = { name?: Text; code?: Text; price?: Amount };

/** A product as an order can take it, at the customer's price. */
export type OrderSelectProductRow = {
  id?: Amount;
  skuId?: Amount;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  productImage?: Text;
  imageUrl?: Text;
  skuImage?: Text;
  effectivePrice?: Amount;
  unitPrice?: Amount;
  salePrice?: Amount;
  availableQuantity?: Amount;
  minOrderQuantity?: Amount;
  stepQuantity?: Amount;
};

/** The whole order, without prices: the server knows them. A text that is left out is emptied. */
export type OrderSaveBody = {
  customerId: number;
  warehouseId?: number;
  settlementMethod: string;
  deliveryDate: string;
  deliveryAddress: string;
  contactName?: string;
  contactPhone?: string;
  deliveryTimeSlot?: string;
  expectedReceiveTime?: string;
  orderAttribute?: string;
  remark?: string;
  deliveryDistance: number;
  discountAmount: number;
  freightAmount: number;
  packageAmount: number;
  additionalFee: number;
  purchaseServiceFee: number;
  items: { skuId: number; quantity: number; remark?: string }[];
};

export type OrderSaveReply = { orderNo?: Text } | null;

export const orderApi = {
  detail: (id: number) => apiRequest<OrderRecord | null>(`/order/${id}`),
  selectProducts: (params: RequestParams, signal: AbortSignal) =>
    apiRequest<PagedResult<OrderSelectProductRow>>('/order/select-products', { params, signal }),
  create: (body: OrderSaveBody) => apiRequest<OrderSaveReply>('/order/create', { body }),
  update: (id: number, body: OrderSaveBody) => apiRequest<OrderSaveReply>(`/order/${id}/update`, { body }),
  approve: (id: number) => apiRequest(`/order/${id}/approve`, { body: {} }),
  cancel: (id: number) => apiRequest(`/order/${id}/cancel`, { body: {} }),
  confirmSettlement: (id: number) => apiRequest(`/order/${id}/confirm-settlement`, { body: {} }),
  markPrinted: (id: number) => apiRequest(`/order/${id}/mark-printed`, { body: {} }),
  priceChangeLogs: (id: number, params: RequestParams) =>
    apiRequest<PagedResult<PriceChangeLogRecord>>(`/order/${id}/price-change-logs`, { params }),
  syncLatestPrice: (id: number) => apiRequest(`/order/${id}/sync-latest-price`, { body: {} }),
  updateAddress: (id: number, body: OrderAddressUpdate) => apiRequest(`/order/${id}/address`, { body }),
  createReturn: (body: OrderReturnRequest) => apiRequest<{ id?: Amount } | null>('/order/returns', { body }),
  returnDetail: (id: number) => apiRequest<OrderReturnRecord | null>(`/order/returns/${id}`),
  auditReturn: (id: number, status: 'approved' | 'completed' | 'rejected', remark?: string) =>
    apiRequest(`/order/returns/${id}/audit`, { body: { status, remark } }),
  cancelReturn: (id: number) => apiRequest(`/order/returns/${id}/cancel`, { body: {} }),
  exceptionDetail: (id: number) => apiRequest<OrderExceptionRecord | null>(`/order/exceptions/${id}`),
  receivedConfirmDetail: (id: number) => apiRequest<ReceivedConfirmRecord | null>(`/order/received-confirms/${id}`),
  confirmReceived: (id: number) => apiRequest(`/order/received-confirms/${id}/confirm`, { body: {} }),
  exceptions: (params: RequestParams) => apiRequest<PagedResult<OrderQueueRow>>('/order/exceptions', { params }),
  list: (params: RequestParams) => apiRequest<PagedResult<OrderRecord>>('/order/list', { params }),
  priceAdjustments: (params: RequestParams) =>
    apiRequest<PagedResult<OrderPricingRow>>('/order/operation/price-adjustments', { params }),
  options: () => apiRequest<OrderOptions | null>('/order/options'),
  receivedConfirms: (params: RequestParams) =>
    apiRequest<PagedResult<OrderQueueRow>>('/order/received-confirms', { params }),
  returns: (params: RequestParams) => apiRequest<PagedResult<OrderQueueRow>>('/order/returns', { params }),
  productSummary: (params: RequestParams) =>
    apiRequest<PagedResult<OrderProductSummaryRow>>('/order/summary/products', { params }),
};

/** The one cached order that its detail and every form on it read. */
export const orderDetail = (id: number) =>
  queryOptions({ queryKey: ['order-detail', id], queryFn: () => orderApi.detail(id) });

export const orderReturnDetail = (id: number) =>
  queryOptions({ queryKey: ['order-return-detail', id], queryFn: () => orderApi.returnDetail(id) });

export const orderExceptionDetail = (id: number) =>
  queryOptions({ queryKey: ['order-exception-detail', id], queryFn: () => orderApi.exceptionDetail(id) });

export const receivedConfirmDetail = (id: number) =>
  queryOptions({ queryKey: ['order-received-confirm-detail', id], queryFn: () => orderApi.receivedConfirmDetail(id) });

export const priceLogPageSize = 10;

/** The beginning of the keys of all its pages. */
export const priceChangeLogs = (id: number) => ['order-price-change-logs', id];

export const priceChangeLogPage = (id: number, page: number) =>
  queryOptions({
    queryKey: [...priceChangeLogs(id), page],
    queryFn: () => orderApi.priceChangeLogs(id, { page, pageSize: priceLogPageSize }),
  });

export type CustomerRecord = {
  id?: Amount;
  name?: Text;
  customerName?: Text;
  code?: Text;
  groupName?: Text;
  regionName?: Text;
  contactName?: Text;
  receiverName?: Text;
  phone?: Text;
  receiverPhone?: Text;
  address?: Text;
  receiverAddress?: Text;
  deliveryTimeSlot?: Text;
  expectedReceiveTime?: Text;
  defaultWarehouseId?: Amount;
};

/** What the filters of the order list and the order form offer. Each entry goes by one of several names. */
export type OrderOptions = {
  customers?: PagedResult<CustomerRecord>;
  /** For whom a new order is, as long as nobody says otherwise. */
  currentCustomer?: CustomerRecord | null;
  productCategories?: PagedResult<{ id?: Amount; value?: Amount; name?: Text; label?: Text }>;
  orderConfig?: { defaultSettlementMethod?: Text } | null;
  warehouses?: PagedResult<{
    id?: Amount;
    value?: Amount;
    warehouseId?: Amount;
    name?: Text;
    code?: Text;
    label?: Text;
    warehouseName?: Text;
    isDefault?: Amount | boolean;
  }>;
  /** A method with the status 0 is no longer offered. */
  paymentMethods?: PagedResult<{ code?: Text; value?: Text; name?: Text; label?: Text; status?: Amount }>;
};

export const orderOptions = queryOptions({
  queryKey: ['order-options'],
  queryFn: orderApi.options,
});

export const orderFormOptions = queryOptions({
  queryKey: ['order-form-options'],
  queryFn: orderApi.options,
});

export type ProductSearch = { customerId?: number; warehouseId?: number; categoryId?: number; keyword: string };

export const orderSelectProducts = ({ customerId, warehouseId, categoryId, keyword }: ProductSearch) =>
  queryOptions({
    queryKey: ['order-select-products', customerId, warehouseId, categoryId, keyword],
    queryFn: ({ signal }) => {
      const params = { customerId, warehouseId, categoryId, keyword: keyword.trim(), page: 1, pageSize: 20 };
      return orderApi.selectProducts(params, signal);
    },
  });
