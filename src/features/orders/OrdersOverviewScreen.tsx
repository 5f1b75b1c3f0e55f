/*
 * Puts the order queues that the account may see behind tabs on one screen. The permissions in the
 * session decide the tabs, the route's parameters hold the chosen one, and OrderQueueContent shows
 * it.
 */
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { Screen } from '@/ui/Screen';
import { useReadAnew } from '@/ui/settlesOffline';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, pageParam, useRouteParams } from '@/ui/useRouteParams';
import { TabHeader } from '../tabHeader/TabHeader';
import { OrderQueueContent } from './OrderQueueContent';
import { orderQueues, permittedQueues } from './orderQueues';

/** The orders tab: every queue that the account may see. */
export function OrdersOverviewScreen() {
  const { t } = useI18n();
  // The key names no mode, so it is the shared start of the keys of all queues.
  const readAnew = useReadAnew(['orders']);
  const permitted = permittedQueues(useSessionStore((session) => session.permissions));
  // The fallback keeps `queue` a valid key of orderQueues even with no permitted queue. There are
  // then no tabs, and pulling to refresh is switched off.
  const [{ queue }, setQueue] = useRouteParams({
    queue: choiceParam(permitted, permitted[0] ?? 'orders'),
    page: pageParam,
  });

  return (
    <Screen
      onRefresh={permitted.length > 0 ? readAnew : undefined}
      refreshLabel={t('orders.refresh.pull')}
      refreshingLabel={t('orders.refresh.syncing')}
    >
      <TabHeader title={t('orders.title.orders')}>{orderQueues[queue].newRecord}</TabHeader>
      <UnderlineTabs
        options={permitted.map((mode) => ({ value: mode, label: t(orderQueues[mode].tab) }))}
        value={queue}
        onChange={(next) => setQueue({ queue: next })}
      />
      <OrderQueueContent mode={queue} />
    </Screen>
  );
}
