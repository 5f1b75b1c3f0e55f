import { recordFromList } from '../../findPagedRecordById';
import type { PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { marketingApi } from './calls';

export type MarketingKind =
  'promotion' | 'coupon' | 'recharge' | 'money-off' | 'register-coupon' | 'package' | 'presale';

type PresaleItem = { productName?: Text; skuName?: Text } | string | number | null;

/** A campaign. Which fields it has depends on its kind. */
export type MarketingActivityRecord = Partial<
  {
    id: Id;
    items: PresaleItem[];
    rewardItems: unknown[];
  } & Record<
    | 'status'
    | 'statusName'
    | 'effectiveStatus'
    | 'effectiveStatusName'
    | 'startAt'
    | 'startTime'
    | 'endAt'
    | 'endTime'
    | 'createdAt'
    | 'updatedAt'
    | 'remark'
    | 'activityNo'
    | 'activityName'
    | 'activityType'
    | 'typeName'
    | 'couponNo'
    | 'couponName'
    | 'packageNo'
    | 'packageName'
    | 'productName'
    | 'skuName'
    | 'skuCode'
    | 'contentText'
    | 'thresholdText'
    | 'validTimeText'
    | 'promotionContentText'
    | 'rewardContentText'
    | 'presaleTimeText'
    | 'deliveryDateText',
    Text
  > &
    Record<
      | 'promotionPrice'
      | 'remainingStock'
      | 'salePrice'
      | 'soldQuantity'
      | 'issuedQuantity'
      | 'usedQuantity'
      | 'rechargeAmount'
      | 'rewardBalanceAmount'
      | 'thresholdAmount'
      | 'availableQuantity'
      | 'componentCount'
      | 'soldCount'
      | 'itemCount',
      Amount
    >
>;

/** How many campaigns of a kind there are, on all pages of its list together. */
export type MarketingListSummary = Partial<
  Record<
    'totalItems' | 'activeCount' | 'soldOutCount' | 'issuedCount' | 'onShelfCount' | 'offShelfCount' | 'disabledCount',
    Amount
  >
>;

export type MarketingList = PagedResult<MarketingActivityRecord>;

export const marketingLists = {
  promotion: marketingApi.productPromotions,
  coupon: marketingApi.coupons,
  recharge: marketingApi.rechargeActivities,
  'money-off': marketingApi.moneyOff,
  'register-coupon': marketingApi.registerCoupons,
  package: marketingApi.packages,
  presale: marketingApi.presales,
} satisfies Record<MarketingKind, unknown>;

export const marketingActivity = (kind: MarketingKind, id: number) =>
  recordFromList(['marketing', 'detail', kind], marketingLists[kind], id);
