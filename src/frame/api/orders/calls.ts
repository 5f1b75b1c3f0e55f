import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { CreatedRecord } from '../fields';
import type { OrderExceptionRecord } from './exceptions';
import type { OrderOptions } from './options';
import type { OrderProductSummaryRow, OrderPricingRow } from './orderedProducts';
import type { OrderRecord, OrderQueueRow, OrderAddressUpdate, OrderSaveBody, OrderSaveReply } from './orders';
import type { PriceChangeLogRecord } from './priceChangeLogs';
import type { ReceivedConfirmRecord } from './receivedConfirms';
import type { OrderReturnRequest, OrderReturnRecord } from './returns';
import type { OrderSelectProductRow } from './selectProducts';

export const orderApi = {
  detail: (id: number) => apiRequest<OrderRecord | null>(`/order/${id}`),
  updateAddress: (id: number, body: OrderAddressUpdate) => apiRequest(`/order/${id}/address`, { body }),
  approve: (id: number) => apiRequest(`/order/${id}/approve`, { body: {} }),
  cancel: (id: number) => apiRequest(`/order/${id}/cancel`, { body: {} }),
  confirmSettlement: (id: number) => apiRequest(`/order/${id}/confirm-settlement`, { body: {} }),
  markPrinted: (id: number) => apiRequest(`/order/${id}/mark-printed`, { body: {} }),
  priceChangeLogs: (id: number, params: RequestParams) =>
    apiRequest<PagedResult<PriceChangeLogRecord>>(`/order/${id}/price-change-logs`, { params }),
  syncLatestPrice: (id: number) => apiRequest(`/order/${id}/sync-latest-price`, { body: {} }),
  update: (id: number, body: OrderSaveBody) => apiRequest<OrderSaveReply>(`/order/${id}/update`, { body }),
  create: (body: OrderSaveBody) => apiRequest<OrderSaveReply>('/order/create', { body }),
  exceptions: (params: RequestParams) => apiRequest<PagedResult<OrderQueueRow>>('/order/exceptions', { params }),
  exceptionDetail: (id: number) => apiRequest<OrderExceptionRecord | null>(`/order/exceptions/${id}`),
  list: (params: RequestParams) => apiRequest<PagedResult<OrderRecord>>('/order/list', { params }),
  priceAdjustments: (params: RequestParams) =>
    apiRequest<PagedResult<OrderPricingRow>>('/order/operation/price-adjustments', { params }),
  options: () => apiRequest<OrderOptions | null>('/order/options'),
  receivedConfirms: (params: RequestParams) =>
    apiRequest<PagedResult<OrderQueueRow>>('/order/received-confirms', { params }),
  receivedConfirmDetail: (id: number) => apiRequest<ReceivedConfirmRecord | null>(`/order/received-confirms/${id}`),
  confirmReceived: (id: number) => apiRequest(`/order/received-confirms/${id}/confirm`, { body: {} }),
  createReturn: (body: OrderReturnRequest) => apiRequest<CreatedRecord>('/order/returns', { body }),
  returns: (params: RequestParams) => apiRequest<PagedResult<OrderQueueRow>>('/order/returns', { params }),
  returnDetail: (id: number) => apiRequest<OrderReturnRecord | null>(`/order/returns/${id}`),
  auditReturn: (id: number, status: 'approved' | 'completed' | 'rejected', remark?: string) =>
    apiRequest(`/order/returns/${id}/audit`, { body: { status, remark } }),
  cancelReturn: (id: number) => apiRequest(`/order/returns/${id}/cancel`, { body: {} }),
  selectProducts: (params: RequestParams, signal: AbortSignal) =>
    apiRequest<PagedResult<OrderSelectProductRow>>('/order/select-products', { params, signal }),
  productSummary: (params: RequestParams) =>
    apiRequest<PagedResult<OrderProductSummaryRow>>('/order/summary/products', { params }),
};
