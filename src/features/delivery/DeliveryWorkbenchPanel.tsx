import type { UseQueryResult } from '@tanstack/react-query';
import { router } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';
import type { DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import type { DeliveryWorkbenchSummary } from '@/frame/api/warehouse/deliveryWorkbench';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, formatDate, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { cardName } from '@/ui/cardName';
import { EmptyState } from '@/ui/EmptyState';
import { Metric, Metrics } from '@/ui/Metric';
import { ReadCard } from '@/ui/ReadCard';
import { SectionHeader } from '@/ui/SectionHeader';
import { StatusBadge } from '@/ui/StatusBadge';
import { Colors, Spacing, touchSize } from '@/ui/theme';
import { DeliveryNavigationButton } from './DeliveryNavigation';

/** A driver's day: what there is to do, the money that goes with it, and where to go next. */
export function DeliveryWorkbenchPanel({ workbench }: { workbench: UseQueryResult<DeliveryWorkbenchSummary | null> }) {
  const { t } = useI18n();
  const { date, stats, finance, nextTasks } = workbench.data ?? {};
  const tasks = asArray(nextTasks);
  return (
    <ReadCard
      query={workbench}
      loadingText={t('operations.delivery.loading.workbench')}
      failureText={t('operations.delivery.error.workbenchLoadFailed')}
    >
      <CardHead title={t('operations.delivery.title.driverWorkbench')} lines={[formatDate(date)]} />
      <Metrics>
        <Metric label={t('operations.delivery.metric.tasks')} value={quantity(stats?.todayTaskCount)} />
        <Metric label={t('operations.delivery.metric.toLoad')} value={quantity(stats?.pendingLoadCount)} />
        <Metric label={t('operations.delivery.metric.delivering')} value={quantity(stats?.deliveringCount)} />
        <Metric label={t('operations.delivery.metric.abnormal')} value={quantity(stats?.abnormalCount)} tone="danger" />
      </Metrics>
      <Metrics>
        <Metric label={t('operations.delivery.metric.codDue')} value={money(finance?.codAmount)} />
        <Metric label={t('operations.delivery.metric.collected')} value={money(finance?.collectedCodAmount)} />
        <Metric
          label={t('operations.delivery.metric.pendingReceipt')}
          value={money(finance?.pendingReceiptAmount)}
          tone="warning"
        />
      </Metrics>
      {tasks.length ? (
        <>
          <SectionHeader title={t('operations.delivery.section.nextTasks')} />
          {tasks.map((task, index) => (
            <NextTask key={index} task={task} />
          ))}
        </>
      ) : (
        <EmptyState description={t('operations.delivery.empty.todayTasks')} />
      )}
    </ReadCard>
  );
}

function NextTask({ task }: { task: DeliveryTaskRecord }) {
  const id = positiveId(task);
  const title = display(firstPresent(task, 'customerName', 'routeName', 'deliveryNo'));
  const deliveryNo = display(task.deliveryNo);
  return (
    <View style={styles.task}>
      <Pressable
        ref={cardName(title, deliveryNo)}
        role="button"
        disabled={!id}
        onPress={() => id && router.push({ pathname: '/(app)/business/delivery/[id]', params: { id } })}
        style={({ pressed }) => [styles.record, pressed && styles.pressed]}
      >
        <CardHead
          title={title}
          lines={[deliveryNo, display(task.deliveryAddress)]}
          end={<StatusBadge status={task.status} label={task.statusText} />}
        />
      </Pressable>
      <View style={styles.navigation}>
        <DeliveryNavigationButton task={task} tone="ghost" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  task: {
    gap: Spacing.one,
    paddingTop: Spacing.three,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.light.border,
  },
  record: { minHeight: touchSize, justifyContent: 'center' },
  pressed: { opacity: 0.72 },
  navigation: { alignItems: 'flex-end' },
});
