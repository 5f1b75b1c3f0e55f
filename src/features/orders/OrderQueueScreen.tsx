/*
 * Gives a single order queue a page of its own, with title, back target and pull to refresh around
 * OrderQueueContent.
 */
import { useI18n } from '@/i18n/i18n';
import { PageScreen } from '@/ui/PageScreen';
import { useReadAnew } from '@/ui/settlesOffline';
import { useRouteParams } from '@/ui/useRouteParams';
import { orderParams } from './orderFilter';
import { OrderQueueContent } from './OrderQueueContent';
import { orderQueues, type OrderQueueMode } from './orderQueues';

export function OrderQueueScreen({ mode }: { mode: OrderQueueMode }) {
  const { t } = useI18n();
  const readAnew = useReadAnew(['orders', mode]);
  // Read from the same route parameters as in the content, so a title that depends on the filter
  // changes along with the list.
  const [filter] = useRouteParams(orderParams);
  const queue = orderQueues[mode];
  return (
    <PageScreen
      title={t(queue.titles?.(filter).page ?? queue.title)}
      parent="/(app)/(tabs)/orders"
      right={queue.newRecord}
      onRefresh={readAnew}
      refreshLabel={t('orders.refresh.pull')}
      refreshingLabel={t('orders.refresh.syncing')}
    >
      <OrderQueueContent mode={mode} />
    </PageScreen>
  );
}
