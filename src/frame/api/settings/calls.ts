/*
 * Binds the paths of the settings and the operation log to typed calls of apiRequest. Arguments go
 * into the path, the params or the body, and the promise comes back as it is, so a failure reaches
 * the caller. The modules beside this one build their queries on these objects and lend their
 * record types in return. Those imports must stay type-only: masterData.ts reads
 * businessSettingApi while it loads, and a real import back would make a circle in which one side
 * is not there yet.
 */
import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { MasterDataBody, MasterDataRecord } from './masterData';
import type { MessageSettingSummary } from './messageSettings';
import type { OperationLogOptions, OperationLogRecord } from './operationLog';

/**
 * No method uses "this", so masterDataCalls and the queries can hold them detached. The signatures
 * of the list, create, update and delete methods matter there, as that table is checked against
 * MasterDataCalls.
 */
export const businessSettingApi = {
  // The configs are typed as a bare object or null, so a caller must check for null and narrow
  // before reading a field.
  orderConfig: () => apiRequest<object | null>('/business-setting/configs/order'),
  printConfig: () => apiRequest<object | null>('/business-setting/configs/print'),
  purchaseConfig: () => apiRequest<object | null>('/business-setting/configs/purchase'),
  shopConfig: () => apiRequest<object | null>('/business-setting/configs/shop'),
  warehouseConfig: () => apiRequest<object | null>('/business-setting/configs/warehouse'),
  // A body without a method goes out as POST, which is why creating names none.
  createCustomerArea: (body: MasterDataBody) => apiRequest('/business-setting/customer-areas', { body }),
  customerAreas: (params: RequestParams) =>
    apiRequest<PagedResult<MasterDataRecord>>('/business-setting/customer-areas', { params }),
  deleteCustomerArea: (id: number) => apiRequest(`/business-setting/customer-areas/${id}`, { method: 'DELETE' }),
  // PUT has to be named, or the body would turn this into a POST to the record's own path.
  updateCustomerArea: (id: number, body: MasterDataBody) =>
    apiRequest(`/business-setting/customer-areas/${id}`, { method: 'PUT', body }),
  createCustomerGroup: (body: MasterDataBody) => apiRequest('/business-setting/customer-groups', { body }),
  customerGroups: (params: RequestParams) =>
    apiRequest<PagedResult<MasterDataRecord>>('/business-setting/customer-groups', { params }),
  deleteCustomerGroup: (id: number) => apiRequest(`/business-setting/customer-groups/${id}`, { method: 'DELETE' }),
  updateCustomerGroup: (id: number, body: MasterDataBody) =>
    apiRequest(`/business-setting/customer-groups/${id}`, { method: 'PUT', body }),
  // One body type serves all these kinds, so the compiler accepts a discountRate here just as it
  // does a deliveryFee.
  createDeliveryArea: (body: MasterDataBody) => apiRequest('/business-setting/delivery-areas', { body }),
  deliveryAreas: (params: RequestParams) =>
    apiRequest<PagedResult<MasterDataRecord>>('/business-setting/delivery-areas', { params }),
  deleteDeliveryArea: (id: number) => apiRequest(`/business-setting/delivery-areas/${id}`, { method: 'DELETE' }),
  updateDeliveryArea: (id: number, body: MasterDataBody) =>
    apiRequest(`/business-setting/delivery-areas/${id}`, { method: 'PUT', body }),
  createDeliverymanCategory: (body: MasterDataBody) => apiRequest('/business-setting/deliveryman-categories', { body }),
  deliverymanCategories: (params: RequestParams) =>
    apiRequest<PagedResult<MasterDataRecord>>('/business-setting/deliveryman-categories', { params }),
  deleteDeliverymanCategory: (id: number) =>
    apiRequest(`/business-setting/deliveryman-categories/${id}`, { method: 'DELETE' }),
  updateDeliverymanCategory: (id: number, body: MasterDataBody) =>
    apiRequest(`/business-setting/deliveryman-categories/${id}`, { method: 'PUT', body }),
  enterpriseInfo: () => apiRequest<object | null>('/business-setting/enterprise-info'),
  messageSettings: () => apiRequest<MessageSettingSummary>('/business-setting/message-settings'),
  createProductCategory: (body: MasterDataBody) => apiRequest('/business-setting/product-categories', { body }),
  productCategories: (params: RequestParams) =>
    apiRequest<PagedResult<MasterDataRecord>>('/business-setting/product-categories', { params }),
  deleteProductCategory: (id: number) => apiRequest(`/business-setting/product-categories/${id}`, { method: 'DELETE' }),
  updateProductCategory: (id: number, body: MasterDataBody) =>
    apiRequest(`/business-setting/product-categories/${id}`, { method: 'PUT', body }),
  // masterDataCalls files these four under "unit", not "product-unit".
  createProductUnit: (body: MasterDataBody) => apiRequest('/business-setting/product-units', { body }),
  productUnits: (params: RequestParams) =>
    apiRequest<PagedResult<MasterDataRecord>>('/business-setting/product-units', { params }),
  deleteProductUnit: (id: number) => apiRequest(`/business-setting/product-units/${id}`, { method: 'DELETE' }),
  updateProductUnit: (id: number, body: MasterDataBody) =>
    apiRequest(`/business-setting/product-units/${id}`, { method: 'PUT', body }),
  shopAbout: () => apiRequest<object | null>('/business-setting/shop/info/about'),
  // Supplier categories live under /purchase, yet keep the same four signatures, so they fit the
  // same table.
  createSupplierCategory: (body: MasterDataBody) => apiRequest('/purchase/supplier-categories', { body }),
  deleteSupplierCategory: (id: number) => apiRequest(`/purchase/supplier-categories/${id}`, { method: 'DELETE' }),
  updateSupplierCategory: (id: number, body: MasterDataBody) =>
    apiRequest(`/purchase/supplier-categories/${id}`, { method: 'PUT', body }),
  // This list has a path of its own ending in /page; the other kinds list and create at one path.
  supplierCategories: (params: RequestParams) =>
    apiRequest<PagedResult<MasterDataRecord>>('/purchase/supplier-categories/page', { params }),
};

export const operationLogApi = {
  // A result filter of "all" arrives here as undefined, not as the word.
  list: (params: RequestParams) => apiRequest<PagedResult<OperationLogRecord>>('/business-operation-logs', { params }),
  detail: (id: number) => apiRequest<OperationLogRecord | null>(`/business-operation-logs/${id}`),
  // The word options stands where detail puts a number, so the two paths cannot meet.
  options: () => apiRequest<OperationLogOptions>('/business-operation-logs/options'),
};
