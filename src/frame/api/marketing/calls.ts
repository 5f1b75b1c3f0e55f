import { apiRequest, type RequestParams } from '../../restClient';
import type { MarketingList } from './activities';
import type { MarketingSettingsRecord } from './settings';

export const marketingApi = {
  coupons: (params: RequestParams) => apiRequest<MarketingList>('/marketing/coupons', { params }),
  moneyOff: (params: RequestParams) => apiRequest<MarketingList>('/marketing/money-off', { params }),
  packages: (params: RequestParams) => apiRequest<MarketingList>('/marketing/packages', { params }),
  presales: (params: RequestParams) => apiRequest<MarketingList>('/marketing/presales', { params }),
  productPromotions: (params: RequestParams) => apiRequest<MarketingList>('/marketing/product-promotions', { params }),
  rechargeActivities: (params: RequestParams) =>
    apiRequest<MarketingList>('/marketing/recharge-activities', { params }),
  registerCoupons: (params: RequestParams) => apiRequest<MarketingList>('/marketing/register-coupons', { params }),
  settings: () => apiRequest<MarketingSettingsRecord | null>('/marketing/settings'),
};
