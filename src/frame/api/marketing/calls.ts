import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';

export const marketingApi = {
  coupons: (params: RequestParams) => apiRequest<PagedResult<object>>('/marketing/coupons', { params }),
  moneyOff: (params: RequestParams) => apiRequest<PagedResult<object>>('/marketing/money-off', { params }),
  packages: (params: RequestParams) => apiRequest<PagedResult<object>>('/marketing/packages', { params }),
  presales: (params: RequestParams) => apiRequest<PagedResult<object>>('/marketing/presales', { params }),
  productPromotions: (params: RequestParams) =>
    apiRequest<PagedResult<object>>('/marketing/product-promotions', { params }),
  rechargeActivities: (params: RequestParams) =>
    apiRequest<PagedResult<object>>('/marketing/recharge-activities', { params }),
  registerCoupons: (params: RequestParams) =>
    apiRequest<PagedResult<object>>('/marketing/register-coupons', { params }),
  settings: () => apiRequest<object | null>('/marketing/settings'),
};
