import { apiRequest, type RequestParams } from '../restClient';
import type { PagedResult } from '../values';

export const financeApi = {
  codReceiptOrders: (params: RequestParams) =>
    apiRequest<PagedResult<object>>('/finance/cod-receipts/orders', { params }),
};
