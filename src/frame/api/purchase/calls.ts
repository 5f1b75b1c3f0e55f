import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { PurchaseTaskSummary } from './tasks';

export const purchaseApi = {
  priceAudits: (params: RequestParams) => apiRequest<PagedResult<object>>('/purchase/price-audits', { params }),
  taskSummary: () => apiRequest<PurchaseTaskSummary | null>('/purchase/tasks/summary'),
};
