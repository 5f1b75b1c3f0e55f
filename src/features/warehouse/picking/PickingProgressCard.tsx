import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { pickingProgress, type PickingProgress } from '@/frame/api/warehouse/pickingTasks';
import { display, formatDate, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { errorText } from '@/ui/errorText';
import { Metric, Metrics } from '@/ui/Metric';
import { loadStateOf } from '@/ui/QueryState';
import { ShareBar } from '@/ui/ShareBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { completionOf } from './pickingFigures';

/** How far the day's picking is. Its failure leaves the list below alone. */
export function PickingProgressCard() {
  const { t } = useI18n();
  const progress = useQuery(pickingProgress);
  const { loading, error, onRetry } = loadStateOf(progress);
  if (loading) {
    return (
      <SurfaceCard>
        <AppText size="sm" color="secondary">
          {t('operations.picking.loading.progress')}
        </AppText>
      </SurfaceCard>
    );
  }
  if (error) {
    return (
      <SurfaceCard>
        <AppText size="sm" color="danger" role="alert">
          {errorText(error, t('operations.picking.error.progressLoadFailed'))}
        </AppText>
        <Button tone="ghost" size="sm" onPress={() => onRetry?.()} style={styles.retry}>
          {t('common.retry')}
        </Button>
      </SurfaceCard>
    );
  }
  return <ProgressFigures progress={progress.data ?? {}} />;
}

function ProgressFigures({ progress }: { progress: PickingProgress }) {
  const { t } = useI18n();
  const { customerStats, productStats, packageStats } = progress;
  const rate = completionOf(progress.completedRate);
  const share = (part?: { completed?: unknown; total?: unknown } | null) =>
    `${quantity(part?.completed)} / ${quantity(part?.total)}`;
  return (
    <SurfaceCard>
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
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({ retry: { alignSelf: 'flex-start' } });
