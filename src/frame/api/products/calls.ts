import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { CustomerRecord } from '../customers/customers';
import type { Amount, CreatedRecord } from '../fields';
import type { ProductCategoryRecord } from './categories';
import type { ProductCommentRecord } from './comments';
import type { GalleryImage, ImageUpdate, ProductImageRecord } from './images';
import type { PriceRuleRecord, QuoteHistoryRecord, QuoteSummaryRecord } from './prices';
import type { ProductRecord, ProductSaveBody } from './products';
import type { SkuRecord, SkuSetting } from './skus';

export const productApi = {
  create: (body: ProductSaveBody) => apiRequest<CreatedRecord>('/product', { body }),
  detail: (id: number) => apiRequest<ProductRecord | null>(`/product/${id}`),
  update: (id: number, body: ProductSaveBody) => apiRequest(`/product/${id}`, { method: 'PUT', body }),
  approve: (id: number) => apiRequest(`/product/${id}/approve`, { body: {} }),
  blockedCustomers: (id: number, params: RequestParams) =>
    apiRequest<PagedResult<CustomerRecord>>(`/product/${id}/blocked-customers`, { params }),
  saveBlockedCustomers: (id: number, customerIds: number[]) =>
    apiRequest(`/product/${id}/blocked-customers`, { method: 'PUT', body: { customerIds } }),
  updateGalleryImages: (id: number, images: GalleryImage[]) =>
    apiRequest(`/product/${id}/gallery-images`, { method: 'PUT', body: { images } }),
  updateMainImage: (id: number, body: ImageUpdate) => apiRequest(`/product/${id}/main-image`, { method: 'PUT', body }),
  reject: (id: number, rejectReason: string) => apiRequest(`/product/${id}/reject`, { body: { rejectReason } }),
  categories: () => apiRequest<PagedResult<ProductCategoryRecord>>('/product/categories'),
  comments: (params: RequestParams) => apiRequest<PagedResult<ProductCommentRecord>>('/product/comments', { params }),
  deleteComment: (id: number) => apiRequest(`/product/comments/${id}`, { method: 'DELETE' }),
  reviewComment: (id: number, body: { status: 'approved' | 'hidden' | 'rejected'; rejectReason?: string }) =>
    apiRequest(`/product/comments/${id}/review`, { body }),
  images: (params: RequestParams) => apiRequest<PagedResult<ProductImageRecord>>('/product/images', { params }),
  quickAssociateImages: (onlyWithoutMainImage = true) =>
    apiRequest<{ associatedCount?: Amount } | null>('/product/images/quick-associate', {
      body: { onlyWithoutMainImage },
    }),
  list: (params: RequestParams) => apiRequest<PagedResult<ProductRecord>>('/product/list', { params }),
  pending: (params: RequestParams) => apiRequest<PagedResult<ProductRecord>>('/product/pending', { params }),
  skus: (params: RequestParams) => apiRequest<PagedResult<SkuRecord>>('/product/skus', { params }),
  updateSkuSetting: (id: number, body: SkuSetting) =>
    apiRequest(`/product/skus/${id}/setting`, { method: 'PUT', body }),
};

export const priceApi = {
  rules: (params: RequestParams) => apiRequest<PagedResult<PriceRuleRecord>>('/price/list', { params }),
  quoteHistory: (params: RequestParams) =>
    apiRequest<PagedResult<QuoteHistoryRecord>>('/price/quote-history', { params }),
  quoteSummary: (params: RequestParams) =>
    apiRequest<PagedResult<QuoteSummaryRecord>>('/price/quote-summary', { params }),
  quoteWorkbench: (params: RequestParams) => apiRequest('/price/quote-workbench', { params }),
};
