import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { orderDetail, orderFormOptions } from '@/frame/api/orders';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { AppTopBar, BackButton } from '@/ui/AppTopBar';
import { EmptyState, NoPermissionState } from '@/ui/EmptyState';
import { longPage } from '@/ui/longPage';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { Screen } from '@/ui/Screen';
import { settlesOffline } from '@/ui/settlesOffline';
import { Spacing } from '@/ui/theme';
import { useFreshRecord } from '@/ui/useFreshRecord';
import { positiveId } from '@/ui/useRouteParams';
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
  const order = useFreshRecord(detail);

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
    <Screen onRefresh={permitted ? () => settlesOffline(refresh()) : undefined} contentStyle={longPage}>
      <View style={styles.column}>
        <AppTopBar
          title={t(mode.title)}
          subtitle={t(mode.subtitle)}
          left={<BackButton parent="/(app)/(tabs)/orders" />}
        />
        {permitted ? content() : <NoPermissionState description={t(mode.refusal)} />}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ column: { gap: Spacing.four } });
