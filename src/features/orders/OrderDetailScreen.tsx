import { useQuery } from '@tanstack/react-query';
import Ellipsis from 'lucide/dist/esm/icons/ellipsis.mjs';
import { useCanAccess } from '@/frame/access';
import { orderDetail, type OrderRecord } from '@/frame/api/orders/orders';
import { priceChangeLogPage } from '@/frame/api/orders/priceChangeLogs';
import { Permissions } from '@/frame/permissions';
import { asArray, display, formatDateTime } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { HeaderIconButton } from '@/ui/AppTopBar';
import { notify } from '@/ui/dialogs';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordScreen } from '@/ui/RecordScreen';
import { pageParam, useRouteParams } from '@/ui/useRouteParams';
import { OrderActions } from './OrderActions';
import { OrderDetailHero } from './OrderDetailHero';
import { OrderInfoPanel } from './OrderInfoPanel';
import { OrderItemsPanel } from './OrderItemsPanel';
import { OrderPriceChangeLogPanel } from './OrderPriceChangeLogPanel';
import { orderSourceLabel } from './orderRecord';

/** `id` is 0 where the address names no order. */
export function OrderDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.orderView]);
  const refusal = useRecordRefusal(canView, id, {
    noRight: 'details.order.permission.view',
    noRecord: 'details.order.empty.invalidId',
  });
  const [{ logPage }, setParams] = useRouteParams({ logPage: pageParam });
  const detail = useQuery({ ...orderDetail(id), enabled: !refusal });
  const priceLog = useQuery({ ...priceChangeLogPage(id, logPage), enabled: !refusal });

  return (
    <RecordScreen
      title={t('details.order.title.detail')}
      parent="/(app)/(tabs)/orders"
      right={refusal ? undefined : <TimelineButton order={detail.data ?? {}} />}
      refusal={refusal}
      query={detail}
      reads={[priceLog]}
      partParameters={['logPage']}
      footer={(order) => <OrderActions id={id} order={order} refreshing={detail.isFetching} />}
    >
      {(order) => (
        <>
          <OrderDetailHero order={order} />
          <OrderInfoPanel order={order} />
          <OrderItemsPanel items={asArray(order.items)} />
          <OrderPriceChangeLogPanel query={priceLog} page={logPage} onPage={(page) => setParams({ logPage: page })} />
        </>
      )}
    </RecordScreen>
  );
}

function TimelineButton({ order }: { order: OrderRecord }) {
  const { t } = useI18n();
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
    <HeaderIconButton Icon={Ellipsis} accessibilityLabel={t('details.order.timeline.title')} onPress={showTimeline} />
  );
}
