import { useQuery } from '@tanstack/react-query';
import { useLocalSearchParams, useNavigation } from 'expo-router';
import Ellipsis from 'lucide/dist/esm/icons/ellipsis.mjs';
import { useCanAccess } from '@/frame/access';
import { orderDetail, priceChangeLogPage } from '@/frame/api/orders';
import { Permissions } from '@/frame/permissions';
import { asArray, display, formatDateTime } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { HeaderIconButton } from '@/ui/AppTopBar';
import { notify } from '@/ui/dialogs';
import { PageScreen, type Refusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { settlesOffline } from '@/ui/settlesOffline';
import { pageParam } from '@/ui/useRouteParams';
import { OrderActionPanel } from './OrderActionPanel';
import { OrderDetailHero } from './OrderDetailHero';
import { OrderInfoPanel } from './OrderInfoPanel';
import { OrderItemsPanel } from './OrderItemsPanel';
import { OrderPriceChangeLogPanel } from './OrderPriceChangeLogPanel';
import { orderSourceLabel } from './orderRecord';

/** `id` is 0 where the address names no order. */
export function OrderDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.orderView]);
  const enabled = canView && id > 0;
  const navigation = useNavigation<{ setParams: (params: { logPage: string }) => void }>();
  const logPage = pageParam(useLocalSearchParams().logPage);
  const detail = useQuery({ ...orderDetail(id), enabled });
  const priceLog = useQuery({ ...priceChangeLogPage(id, logPage), enabled });
  const order = detail.data ?? {};

  const refusal: Refusal = {
    reason: 'permission',
    description: t(canView ? 'details.order.empty.invalidId' : 'details.order.permission.view'),
  };
  const showTimeline = () => {
    const lines = [
      [t('details.order.timeline.createdAt'), formatDateTime(order.createdAt)],
      [t('details.order.timeline.updatedAt'), formatDateTime(order.updatedAt)],
      [t('details.order.timeline.source'), orderSourceLabel(order.orderSource, t)],
      [t('details.field.remark'), display(order.remark)],
    ];
    const message = lines.map(([label, value]) => `${label}: ${value}`).join('\n');
    void notify({ title: t('details.order.timeline.title'), message });
  };

  return (
    <PageScreen
      title={t('details.order.title.detail')}
      parent="/(app)/(tabs)/orders"
      right={
        <HeaderIconButton
          Icon={Ellipsis}
          accessibilityLabel={t('details.order.timeline.title')}
          onPress={showTimeline}
        />
      }
      refusal={enabled ? undefined : refusal}
      partParameters={['logPage']}
      onRefresh={() => settlesOffline(Promise.all([detail.refetch(), priceLog.refetch()]))}
      footer={detail.data ? <OrderActionPanel orderId={id} order={order} refreshing={detail.isFetching} /> : null}
    >
      <QueryState {...loadStateOf(detail)}>
        <OrderDetailHero order={order} />
        <OrderInfoPanel order={order} />
        <OrderItemsPanel items={asArray(order.items)} />
        <OrderPriceChangeLogPanel
          query={priceLog}
          page={logPage}
          onPage={(page) => navigation.setParams({ logPage: String(page) })}
        />
      </QueryState>
    </PageScreen>
  );
}
