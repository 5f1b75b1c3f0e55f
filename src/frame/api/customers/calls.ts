import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { CustomerRecord } from './customers';
import type { CustomerFeedbackRecord } from './feedback';
import type { CustomerQuoteSheet } from './quoteSheets';

export const customerApi = {
  detail: (id: number) => apiRequest<CustomerRecord | null>(`/customer/${id}`),
  approvePending: (id: number) => apiRequest(`/customer/${id}/approve`, { body: {} }),
  quoteSheet: (id: number) => apiRequest<CustomerQuoteSheet | null>(`/customer/${id}/quote-sheet`),
  rejectPending: (id: number, rejectReason: string) => apiRequest(`/customer/${id}/reject`, { body: { rejectReason } }),
  feedback: (params: RequestParams) =>
    apiRequest<PagedResult<CustomerFeedbackRecord>>('/customer/feedback', { params }),
  feedbackDetail: (id: number) => apiRequest<CustomerFeedbackRecord | null>(`/customer/feedback/${id}`),
  processFeedback: (id: number, handlerRemark?: string) =>
    apiRequest(`/customer/feedback/${id}/process`, { body: { handlerRemark } }),
  reopenFeedback: (id: number) => apiRequest(`/customer/feedback/${id}/reopen`, { body: {} }),
  list: (params: RequestParams) => apiRequest<PagedResult<CustomerRecord>>('/customer/list', { params }),
  pending: (params: RequestParams) => apiRequest<PagedResult<CustomerRecord>>('/customer/pending', { params }),
  pendingDetail: (id: number) => apiRequest<CustomerRecord | null>(`/customer/pending/detail/${id}`),
  traceCodes: (params: RequestParams) => apiRequest<PagedResult<CustomerRecord>>('/customer/trace-codes', { params }),
};
