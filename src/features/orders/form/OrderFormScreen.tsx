import { useQuery } from '@tanstack/react-query';
import { orderOptions } from '@/frame/api/orders/options';
import { orderDetail } from '@/frame/api/orders/orders';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { PageScreen } from '@/ui/PageScreen';
import { firstLoadOf, QueryState } from '@/ui/QueryState';
import { refetchAll } from '@/ui/settlesOffline';
import { useRecordToChange } from '@/ui/useRecordToChange';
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

/** Creates an order, or changes the one that the address names. */
export function OrderFormScreen({ orderId }: { orderId?: string }) {
  const { t } = useI18n();
  const id = positiveId(orderId);
  const mode = modes[id ? 'edit' : 'create'];
  const { enabled, screen, filled } = useRecordToChange({
    id,
    read: orderDetail(id ?? 0),
    writes: ['order', id],
    rights: [Permissions.orderView, mode.right],
    texts: { noRight: mode.refusal },
    page: '/(app)/(tabs)/orders',
    list: '/(app)/(tabs)/orders',
  });
  const options = useQuery({ ...orderOptions, enabled });

  return (
    <PageScreen
      title={t(mode.title)}
      subtitle={t(mode.subtitle)}
      parent={screen.parent}
      refusal={screen.refusal}
      onRefresh={() => refetchAll(options, screen.query)}
    >
      <QueryState {...firstLoadOf(options, screen.query)}>
        {id && !filled ? (
          <EmptyState />
        ) : (
          <OrderForm orderId={id} order={filled ?? undefined} options={options.data ?? null} />
        )}
      </QueryState>
    </PageScreen>
  );
}
