import { pageOf } from '../collection';
import { campaignLists, campaignsOf, type Campaign } from '../data/marketing';
import { get } from '../router';
import { sum } from '../values';

const rights = {
  'product-promotions': 'erp:marketing-promotion:view',
  coupons: 'erp:marketing-coupon:view',
  'recharge-activities': 'erp:marketing-recharge:view',
  'money-off': 'erp:marketing-money-off:view',
  'register-coupons': 'erp:marketing-register-coupon:view',
  packages: 'erp:marketing-package:view',
  presales: 'erp:marketing-presale:view',
} as const;

function summaryOf(campaigns: Campaign[]) {
  const count = (status: Campaign['status']) => campaigns.filter((campaign) => campaign.status === status).length;
  return {
    totalItems: campaigns.length,
    activeCount: count('active'),
    disabledCount: count('disabled'),
    soldOutCount: count('sold_out'),
    onShelfCount: count('on_shelf'),
    offShelfCount: count('off_shelf'),
    issuedCount: sum(campaigns, ({ issuedQuantity = 0 }) => issuedQuantity),
  };
}

export const routes = [
  ...campaignLists.map((list) =>
    get(`/marketing/${list}`, rights[list], ({ query, company }) => {
      const campaigns = campaignsOf(company)[list];
      return { ...pageOf(campaigns, query), summary: summaryOf(campaigns) };
    }),
  ),
  get('/marketing/settings', 'erp:marketing-setting:view', () => ({
    configName: '',
    configValue: { autoGeneratePackageSku: true, enableStaffPresaleOrder: 0, packageSplitTiming: 'checkout' },
  })),
];
