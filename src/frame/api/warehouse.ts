import { apiRequest } from '../restClient';

export type PickingProgress = {
  totalItemCount?: number | string | null;
  totalQuantity?: number | string | null;
  totalTaskCount?: number | string | null;
};

export const warehouseApi = {
  pickingProgress: () => apiRequest<PickingProgress | null>('/warehouse/picking/progress'),
};
