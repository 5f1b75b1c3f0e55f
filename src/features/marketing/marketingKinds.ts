/*
 * Describes how each kind of campaign is put into words, as one table of functions that the card,
 * its head and the detail page read. Every row takes a record and returns finished strings, except
 * for the labels of the figures, which stay message keys. Records may lack nearly any field, so
 * values pass through formatters rather than being used raw. Kinds with an activity name and
 * number share their headings through `campaign`, and the period is worded in one place.
 */
import type { MarketingActivityRecord, MarketingKind } from '@/frame/api/marketing/activities';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import { display, formatDateTime, money, quantity } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';

type Campaign = MarketingActivityRecord;
/**
 * The value is text already, since a figure may be money, a quantity or a plain word such as a
 * status.
 */
type Figure = { label: MessageKey; value: string };

/** What the card and the page of a campaign show, by its kind. */
type KindRow = {
  view: PermissionCode;
  detailTitle: MessageKey;
  title: (record: Campaign, t: Translate) => string;
  subtitle: (record: Campaign, t: Translate) => string;
  /**
   * A pair, so a kind with one figure or three doesn't compile.
   */
  figures: (record: Campaign) => [Figure, Figure];
  lines: (record: Campaign, t: Translate) => string[];
};

/** The names of a presale's first two products. */
function presaleProducts({ items }: Campaign, t: Translate): string {
  // Covers a missing or null list as well as an empty one. A list that has items without names
  // gets past this and reads "-" instead.
  if (!Array.isArray(items) || items.length === 0) return t('operations.marketing.record.noProducts');
  // An item may be an object or a bare value. The check for truth is needed because `typeof null`
  // is "object" too, and a null item must go to `display` rather than be searched for names.
  const nameOf = (item: (typeof items)[number]) =>
    display(typeof item === 'object' && item ? firstPresent(item, 'productName', 'skuName') : item);
  // Further items are left out without a mark: three products read like two.
  return items.slice(0, 2).map(nameOf).join('、');
}

function campaignTime({ startAt, endAt }: Campaign, t: Translate): string {
  const [start, end] = [formatDateTime(startAt), formatDateTime(endAt)];
  // The dash is what `formatDateTime` gives for a missing time. Two of them shrink to a single
  // "-", while a start without an end keeps its open side, as in "2026-03-01 08:00 - -".
  const period = start === '-' && end === '-' ? '-' : `${start} - ${end}`;
  return `${t('operations.marketing.record.campaignTime')}: ${period}`;
}

/**
 * Spread into the rows for recharge, money-off and register-coupon, which add the rest themselves.
 */
const campaign = {
  // A null name gives way to the number, so number "MO-1" becomes the title. An empty name counts
  // as present for `firstPresent`, and `display` then puts the unnamed text in its place, even if
  // there is a number.
  title: (record: Campaign, t: Translate) =>
    display(firstPresent(record, 'activityName', 'activityNo'), t('operations.marketing.record.unnamedCampaign')),
  subtitle: ({ activityNo }: Campaign, t: Translate) =>
    `${t('operations.marketing.record.activityNo')} ${display(activityNo)}`,
};

/**
 * Shared as `lines` by the two kinds whose records carry a reward text.
 */
const campaignReward = (record: Campaign, t: Translate) => [
  `${t('operations.marketing.record.reward')}: ${display(record.rewardContentText)}`,
  campaignTime(record, t),
];

/**
 * The record type asks for a row for every `MarketingKind`, so a new kind can't compile until it
 * is described here.
 */
export const marketingKinds: Record<MarketingKind, KindRow> = {
  promotion: {
    view: Permissions.marketingPromotionView,
    detailTitle: 'operations.marketing.detail.title.promotion',
    // The second argument of `display` is shown when there is no name, instead of the "-" that
    // other fields get.
    title: ({ productName }, t) => display(productName, t('operations.marketing.record.unnamedPromotionProduct')),
    subtitle: ({ skuName, skuCode }) => `${display(skuName)} · ${display(skuCode)}`,
    figures: (record) => [
      { label: 'operations.marketing.metric.promoPrice', value: money(record.promotionPrice) },
      { label: 'operations.marketing.metric.remaining', value: quantity(record.remainingStock) },
    ],
    // Price and sold quantity share one line, so this kind returns two lines and not three.
    lines: (record, t) => [
      `${t('operations.marketing.record.salePrice')}: ${money(record.salePrice)} · ` +
        `${t('operations.marketing.metric.sold')} ${quantity(record.soldQuantity)}`,
      campaignTime(record, t),
    ],
  },
  coupon: {
    view: Permissions.marketingCouponView,
    detailTitle: 'operations.marketing.detail.title.coupon',
    title: ({ couponName }, t) => display(couponName, t('operations.marketing.record.unnamedCoupon')),
    subtitle: ({ couponNo }, t) => `${t('operations.marketing.record.couponNo')} ${display(couponNo)}`,
    figures: (record) => [
      { label: 'operations.marketing.metric.issued', value: quantity(record.issuedQuantity) },
      { label: 'operations.marketing.metric.used', value: quantity(record.usedQuantity) },
    ],
    // The validity arrives as finished text, so `campaignTime` isn't used for coupons.
    lines: (record, t) => [
      `${t('operations.marketing.record.content')}: ${display(record.contentText)}`,
      `${t('operations.marketing.record.threshold')}: ${display(record.thresholdText)}`,
      `${t('operations.marketing.record.valid')}: ${display(record.validTimeText)}`,
    ],
  },
  recharge: {
    ...campaign,
    view: Permissions.marketingRechargeView,
    detailTitle: 'operations.marketing.detail.title.recharge',
    figures: (record) => [
      { label: 'operations.marketing.metric.recharge', value: money(record.rechargeAmount) },
      { label: 'operations.marketing.metric.rewardBalance', value: money(record.rewardBalanceAmount) },
    ],
    lines: campaignReward,
  },
  'money-off': {
    ...campaign,
    view: Permissions.marketingMoneyOffView,
    detailTitle: 'operations.marketing.detail.title.moneyOff',
    // The second figure is a word, not an amount: the type's name, or its code where there is no
    // name.
    figures: (record) => [
      { label: 'operations.marketing.metric.threshold', value: money(record.thresholdAmount) },
      { label: 'operations.marketing.metric.type', value: display(firstPresent(record, 'typeName', 'activityType')) },
    ],
    lines: (record, t) => [
      `${t('operations.marketing.record.rule')}: ${display(record.promotionContentText)}`,
      campaignTime(record, t),
    ],
  },
  'register-coupon': {
    ...campaign,
    view: Permissions.marketingRegisterCouponView,
    detailTitle: 'operations.marketing.detail.title.registerCoupon',
    // Counts the entries of the reward list, and anything that isn't an array counts as 0. The
    // status has no bare code to fall back on here, so without a name it reads "-", although the
    // badge in the head may still show the code.
    figures: (record) => [
      {
        label: 'operations.marketing.metric.rewardCoupons',
        value: String(Array.isArray(record.rewardItems) ? record.rewardItems.length : 0),
      },
      {
        label: 'operations.marketing.metric.status',
        value: display(firstPresent(record, 'effectiveStatusName', 'statusName')),
      },
    ],
    lines: campaignReward,
  },
  package: {
    view: Permissions.marketingPackageView,
    detailTitle: 'operations.marketing.detail.title.package',
    title: ({ packageName }, t) => display(packageName, t('operations.marketing.record.unnamedPackage')),
    subtitle: ({ packageNo }, t) => `${t('operations.marketing.record.packageNo')} ${display(packageNo)}`,
    figures: (record) => [
      { label: 'operations.marketing.metric.price', value: money(record.salePrice) },
      { label: 'operations.marketing.metric.available', value: quantity(record.availableQuantity) },
    ],
    // Packages show when they were last updated rather than a period.
    lines: (record, t) => [
      `${t('operations.marketing.record.components')}: ${quantity(record.componentCount)}`,
      `${t('operations.marketing.record.updated')}: ${formatDateTime(record.updatedAt)}`,
    ],
  },
  presale: {
    view: Permissions.marketingPresaleView,
    detailTitle: 'operations.marketing.detail.title.presale',
    // Presales are headed by number, not by name. A record with only the id 7 becomes "Presale 7",
    // and one with neither becomes "Presale -".
    title: (record, t) =>
      `${t('operations.marketing.record.presale')} ${display(firstPresent(record, 'activityNo', 'id'))}`,
    subtitle: (record, t) => `${t('operations.marketing.record.items')} ${presaleProducts(record, t)}`,
    figures: (record) => [
      { label: 'operations.marketing.metric.sold', value: quantity(record.soldCount) },
      { label: 'operations.marketing.metric.items', value: quantity(record.itemCount) },
    ],
    // Both times come as text from the record and are shown without date formatting.
    lines: (record, t) => [
      `${t('operations.marketing.record.presaleTime')}: ${display(record.presaleTimeText)}`,
      `${t('operations.marketing.record.delivery')}: ${display(record.deliveryDateText)}`,
    ],
  },
};
