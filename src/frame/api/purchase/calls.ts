import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { CreatedRecord } from '../fields';
import type { PurchaseBuyerRecord } from './buyers';
import type { PurchaseBatchRecord, PurchaseHistoryRecord } from './history';
import type {
  InquiryPriceRecord,
  PurchaseInquiryRecord,
  PurchaseInquiryRequest,
  PurchasePriceRecord,
} from './inquiries';
import type { PurchaseOrderRecord, PurchaseOrderRequest } from './orders';
import type { PurchaseOverviewRecord } from './overview';
import type { PriceAuditRecord } from './priceAudits';
import type { PurchaseProductRecord, SupplierItemRecord } from './products';
import type { PurchaseReturnRecord, PurchaseReturnRequest } from './returns';
import type { SupplierCategoryRecord, SupplierRecord, SupplierSaveBody } from './suppliers';
import type { CustomerSupplyRecord, RegionSupplyAreaRecord } from './supplies';
import type {
  GeneratedPurchaseOrders,
  PurchaseTaskFillItem,
  PurchaseTaskOrderRequest,
  PurchaseTaskRecord,
  PurchaseTaskRequest,
  PurchaseTaskSummary,
} from './tasks';

export const purchaseApi = {
  buyers: (params: RequestParams) => apiRequest<PagedResult<PurchaseBuyerRecord>>('/purchase/buyers', { params }),
  customerSupplies: (params: RequestParams) =>
    apiRequest<PagedResult<CustomerSupplyRecord>>('/purchase/customer-supplies', { params }),
  history: (params: RequestParams) => apiRequest<PagedResult<PurchaseHistoryRecord>>('/purchase/history', { params }),
  historyDetails: (productId: number, params: RequestParams) =>
    apiRequest<PagedResult<PurchaseBatchRecord>>(`/purchase/history/${productId}/details`, { params }),
  createInquiry: (body: PurchaseInquiryRequest) => apiRequest('/purchase/inquiries', { body }),
  inquiries: (params: RequestParams) =>
    apiRequest<PagedResult<PurchaseInquiryRecord>>('/purchase/inquiries', { params }),
  inquiryDetails: (skuId: number, params: RequestParams) =>
    apiRequest<PagedResult<InquiryPriceRecord>>(`/purchase/inquiries/${skuId}/inquiry-details`, { params }),
  inquiryPurchasePriceDetails: (skuId: number, params: RequestParams) =>
    apiRequest<PagedResult<PurchasePriceRecord>>(`/purchase/inquiries/${skuId}/purchase-price-details`, { params }),
  createOrder: (body: PurchaseOrderRequest) => apiRequest<CreatedRecord>('/purchase/orders', { body }),
  orders: (params: RequestParams) => apiRequest<PagedResult<PurchaseOrderRecord>>('/purchase/orders', { params }),
  orderDetail: (id: number) => apiRequest<PurchaseOrderRecord | null>(`/purchase/orders/${id}`),
  cancelOrder: (id: number, cancelReason?: string) =>
    apiRequest(`/purchase/orders/${id}/cancel`, { body: { cancelReason } }),
  updateOrderCompleteTime: (id: number, purchaseCompleteTime: string) =>
    apiRequest(`/purchase/orders/${id}/complete-time`, { method: 'PUT', body: { purchaseCompleteTime } }),
  markOrderPrinted: (id: number) => apiRequest(`/purchase/orders/${id}/print`, { body: {} }),
  updateOrderPrintStatus: (id: number, isPrinted: 0 | 1) =>
    apiRequest(`/purchase/orders/${id}/print-status`, { method: 'PUT', body: { isPrinted } }),
  updateOrderRemark: (id: number, remark?: string) =>
    apiRequest(`/purchase/orders/${id}/remark`, { method: 'PUT', body: { remark } }),
  overview: (params?: RequestParams) => apiRequest<PurchaseOverviewRecord | null>('/purchase/overview', { params }),
  priceAudits: (params: RequestParams) =>
    apiRequest<PagedResult<PriceAuditRecord>>('/purchase/price-audits', { params }),
  approvePriceAudit: (id: number) => apiRequest(`/purchase/price-audits/${id}/approve`, { body: {} }),
  rejectPriceAudit: (id: number, rejectReason: string) =>
    apiRequest(`/purchase/price-audits/${id}/reject`, { body: { rejectReason } }),
  products: (params: RequestParams) => apiRequest<PagedResult<PurchaseProductRecord>>('/purchase/products', { params }),
  regionSupplies: (params: RequestParams) => apiRequest<PagedResult<object>>('/purchase/region-supplies', { params }),
  regionSupplyAreas: (params: RequestParams) =>
    apiRequest<PagedResult<RegionSupplyAreaRecord>>('/purchase/region-supplies/areas', { params }),
  createReturn: (body: PurchaseReturnRequest) => apiRequest<CreatedRecord>('/purchase/returns', { body }),
  returns: (params: RequestParams) => apiRequest<PagedResult<PurchaseReturnRecord>>('/purchase/returns', { params }),
  returnDetail: (id: number) => apiRequest<PurchaseReturnRecord | null>(`/purchase/returns/${id}`),
  supplierCategories: () => apiRequest<PagedResult<SupplierCategoryRecord>>('/purchase/supplier-categories'),
  supplierItems: (params: RequestParams) =>
    apiRequest<PagedResult<SupplierItemRecord>>('/purchase/supplier-items', { params }),
  supplierItemProducts: (params: RequestParams) =>
    apiRequest<PagedResult<object>>('/purchase/supplier-items/products', { params }),
  suppliers: (params: RequestParams) => apiRequest<PagedResult<SupplierRecord>>('/purchase/suppliers', { params }),
  supplierDetail: (id: number) => apiRequest<SupplierRecord | null>(`/purchase/suppliers/${id}`),
  updateSupplier: (id: number, body: SupplierSaveBody) =>
    apiRequest(`/purchase/suppliers/${id}`, { method: 'PUT', body }),
  updateSupplierStatus: (id: number, status: SupplierSaveBody['status']) =>
    apiRequest('/purchase/suppliers/batch-status', { method: 'PUT', body: { ids: [id], status } }),
  tasks: (params: RequestParams) => apiRequest<PagedResult<PurchaseTaskRecord>>('/purchase/tasks', { params }),
  taskDetail: (id: number) => apiRequest<PurchaseTaskRecord | null>(`/purchase/tasks/${id}`),
  updateTaskItems: (id: number, items: PurchaseTaskFillItem[]) =>
    apiRequest(`/purchase/tasks/${id}/items`, { method: 'PUT', body: { items } }),
  generatePurchaseOrderFromTask: (body: PurchaseTaskOrderRequest) =>
    apiRequest<GeneratedPurchaseOrders | null>('/purchase/tasks/generate-purchase-order', { body }),
  createManualTask: (body: PurchaseTaskRequest) => apiRequest<CreatedRecord>('/purchase/tasks/manual', { body }),
  taskSummary: (params?: RequestParams) =>
    apiRequest<PurchaseTaskSummary | null>('/purchase/tasks/summary', { params }),
};
