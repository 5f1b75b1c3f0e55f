/*
 * Draws the progress of the day's picking from a query that the caller owns, so the caller can
 * refresh it together with its list. ReadCard gets the query along with the texts for loading and
 * failure, while the figures below it are prepared from whatever data is there.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { PickingProgress } from '@/frame/api/warehouse/pickingTasks';
import { display, formatDate, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { Metric, Metrics } from '@/ui/Metric';
import { ReadCard } from '@/ui/ReadCard';
import { ShareBar } from '@/ui/ShareBar';
import { completionOf } from './pickingFigures';

/** How far the day's picking is. */
export function PickingProgressCard({ query }: { query: UseQueryResult<PickingProgress | null> }) {
  const { t } = useI18n();
  // The data is undefined until it is read and may be null afterwards. The empty object covers
  // both, as the lines below run in either case and would otherwise fail on reading a field.
  const progress = query.data ?? {};
  const { customerStats, productStats, packageStats } = progress;
  // One limited value for the heading and the bar. At 99.6 the heading rounds to 100% while the
  // bar still gets 99.6.
  const rate = completionOf(progress.completedRate);
  // Done out of total, so 3 of 8 reads "3 / 8". The part may be missing altogether, and quantity
  // then gets undefined for both halves.
  const share = (part?: { completed?: unknown; total?: unknown } | null) =>
    `${quantity(part?.completed)} / ${quantity(part?.total)}`;
  // Unfinished and shortage prefer the package figures and fall back to the item counts of the
  // progress itself. The fallback applies to null and undefined only, so a package figure of 0 is
  // shown as 0.
  return (
    <ReadCard
      query={query}
      loadingText={t('operations.picking.loading.progress')}
      failureText={t('operations.picking.error.progressLoadFailed')}
    >
      <CardHead
        title={t('operations.picking.title.todayProgress')}
        lines={[`${display(progress.warehouseName)} · ${formatDate(progress.deliveryDate)}`]}
        end={
          <AppText size="xl" weight="bold" color="accent">
            {Math.round(rate)}%
          </AppText>
        }
      />
      <ShareBar percent={rate} />
      <Metrics>
        <Metric label={t('operations.picking.metric.tasks')} value={quantity(progress.taskCount)} />
        <Metric label={t('operations.picking.metric.orders')} value={quantity(progress.orderCount)} />
        <Metric label={t('operations.picking.metric.customers')} value={share(customerStats)} />
        <Metric label={t('operations.picking.metric.products')} value={share(productStats)} />
        <Metric
          label={t('operations.picking.metric.unfinished')}
          value={quantity(packageStats?.unfinished ?? progress.unfinishedItemCount)}
        />
        <Metric
          label={t('operations.picking.metric.shortage')}
          value={quantity(packageStats?.shortage ?? progress.shortageItemCount)}
        />
      </Metrics>
    </ReadCard>
  );
}
