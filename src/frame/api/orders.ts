import { apiRequest, type RequestParams } from '../restClient';
import type { PagedResult } from '../values';

export type OrderRecord = { id?: number | string | null };

export const orderApi = {
  list: (params: RequestParams) => apiRequest<PagedResult<OrderRecord>>('/order/list', { params }),
  receivedConfirms: (params: RequestParams) => apiRequest<PagedResult<object>>('/order/received-confirms', { params }),
};
