import { apiRequest, type RequestParams } from '../restClient';

type CountRow = { count?: number | string | null };

/** The figures of the day. */
export type Workspace = {
  realtime?: { salesAmount?: number | string; orderCount?: number | string; activeCustomerCount?: number | string };
  delivery?: {
    todayTaskCount?: number | string;
    abnormalTaskCount?: number | string;
    pendingCodAmount?: number | string;
  };
  todos?: { customerFinance?: CountRow[]; orders?: CountRow[] };
};

export const dashboardApi = {
  workspace: (params: RequestParams) => apiRequest<Workspace | null>('/dashboard/workspace', { params }),
};
