import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { orderFormOptions } from '@/frame/api/orders/options';
import { orderDetail } from '@/frame/api/orders/orders';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { PageScreen } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { settlesOffline } from '@/ui/settlesOffline';
import { useFreshRecord } from '@/ui/useFreshRecord';
import { OrderForm } from './OrderForm';

const modes = {
  create: {
    right: Permissions.orderCreate,
    title: 'orders.form.title.create',
    subtitle: 'orders.form.subtitle.create',
    refusal: 'orders.form.permission.create',
  },
  edit: {
    right: Permissions.orderUpdate,
    title: 'orders.form.title.edit',
    subtitle: 'orders.form.subtitle.edit',
    refusal: 'orders.form.permission.edit',
  },
} as const;

/** Writes a new order, or changes the one that the address names. */
export function OrderFormScreen({ orderId }: { orderId?: string }) {
  const { t } = useI18n();
  const id = positiveId(orderId);
  const mode = modes[id ? 'edit' : 'create'];
  const canView = useCanAccess([Permissions.orderView]);
  const canSave = useCanAccess([mode.right]);
  const permitted = canView && canSave;
  const options = useQuery({ ...orderFormOptions, enabled: permitted });
  const detail = useQuery({ ...orderDetail(id ?? 0), enabled: permitted && id !== undefined });
  const order = useFreshRecord(detail, ['order', id]);

  const refresh = () => Promise.all([options.refetch(), ...(id ? [detail.refetch()] : [])]);
  const content = () => {
    // Once it is there, no failed refresh takes away what has been typed.
    if (options.data === undefined || (id && order.data === undefined)) {
      return <QueryState {...loadStateOf(options, order)}>{null}</QueryState>;
    }
    if (id && !order.data) return <EmptyState />;
    return <OrderForm orderId={id} order={order.data ?? undefined} options={options.data} />;
  };

  return (
    <PageScreen
      title={t(mode.title)}
      subtitle={t(mode.subtitle)}
      parent="/(app)/(tabs)/orders"
      refusal={permitted ? undefined : { reason: 'permission', description: t(mode.refusal) }}
      onRefresh={() => settlesOffline(refresh())}
    >
      {content()}
    </PageScreen>
  );
}
