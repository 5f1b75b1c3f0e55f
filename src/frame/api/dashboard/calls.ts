import { apiRequest, type RequestParams } from '../../restClient';
import type { Workspace } from './workspace';

export const dashboardApi = {
  workspace: (params: RequestParams) => apiRequest<Workspace | null>('/dashboard/workspace', { params }),
};
