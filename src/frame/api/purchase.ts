import { apiRequest, type RequestParams } from '../restClient';
import type { PagedResult } from '../values';

export type PurchaseTaskSummary = { pendingCount?: number | string | null };

export const purchaseApi = {
  priceAudits: (params: RequestParams) => apiRequest<PagedResult<object>>('/purchase/price-audits', { params }),
  taskSummary: () => apiRequest<PurchaseTaskSummary | null>('/purchase/tasks/summary'),
};
