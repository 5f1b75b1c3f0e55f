/*
 * Shows the counts that come with a list reply, with a choice of counts for each kind. `counts`
 * names the fields and their labels, `MarketingTotals` gathers the values under the same names,
 * and the two meet by key.
 */
import type { MarketingKind, MarketingList, MarketingListSummary } from '@/frame/api/marketing/activities';
import { quantity, summaryOf, totalOf } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { Metric, Metrics } from '@/ui/Metric';
import { SurfaceCard } from '@/ui/SurfaceCard';

/**
 * Apart from `total`, a key must be a field of the summary, so a misspelt count fails to compile.
 */
type Counts = { total: MessageKey } & Partial<Record<keyof MarketingListSummary, MessageKey>>;

const campaignCounts: Counts = {
  total: 'operations.marketing.metric.total',
  activeCount: 'operations.marketing.metric.active',
  disabledCount: 'operations.marketing.metric.disabled',
};

/** What is counted of each kind, after its total. */
const counts: Record<MarketingKind, Counts> = {
  promotion: {
    total: 'operations.marketing.metric.totalActivities',
    activeCount: 'operations.marketing.metric.active',
    soldOutCount: 'operations.marketing.metric.soldOut',
  },
  coupon: {
    total: 'operations.marketing.metric.totalCoupons',
    activeCount: 'operations.marketing.metric.active',
    issuedCount: 'operations.marketing.metric.issued',
  },
  recharge: campaignCounts,
  'money-off': campaignCounts,
  'register-coupon': campaignCounts,
  package: {
    total: 'operations.marketing.metric.total',
    onShelfCount: 'operations.marketing.metric.onShelf',
    offShelfCount: 'operations.marketing.metric.offShelf',
  },
  presale: campaignCounts,
};

/** How many campaigns of a kind there are, on all pages of the list. */
export function MarketingTotals({ kind, reply }: { kind: MarketingKind; reply: MarketingList }) {
  const { t } = useI18n();
  const { totalItems, ...summary } = summaryOf<MarketingListSummary>(reply);
  // `total` comes last so that it wins over a field of that name in the summary. With `totalItems`
  // 12 and `activeCount` 3, a promotion shows 12, then 3, then whatever `quantity` makes of the
  // missing sold-out count. A `totalItems` of 0 is kept; only null or undefined turns to
  // `totalOf`.
  const values: Record<string, unknown> = { ...summary, total: totalItems ?? totalOf(reply) };
  // The metrics appear in the order in which the keys are written in `counts`.
  return (
    <SurfaceCard>
      <Metrics>
        {Object.entries(counts[kind]).map(([name, label]) => (
          <Metric key={name} label={t(label)} value={quantity(values[name])} />
        ))}
      </Metrics>
    </SurfaceCard>
  );
}
