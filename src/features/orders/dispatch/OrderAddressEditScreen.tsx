import { StyleSheet } from 'react-native';
import { orderApi } from '@/frame/api/orders/calls';
import { orderDetail, type OrderAddressUpdate } from '@/frame/api/orders/orders';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ask, notify } from '@/ui/dialogs';
import { EmptyState } from '@/ui/EmptyState';
import { PageScreen } from '@/ui/PageScreen';
import { QueryState } from '@/ui/QueryState';
import { settlesOffline } from '@/ui/settlesOffline';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useDraft } from '@/ui/useDraft';
import { useUnsavedChangesGuard } from '@/ui/useUnsavedChangesGuard';
import { useWrite } from '@/ui/useWrite';
import { orderActionRules } from '../orderActionRules';
import { SentFields } from '@/ui/SentFields';
import { addressBody, addressDraft, addressProblem, type AddressDraft } from './addressRules';
import { OrderSummaryCard } from './OrderSummaryCard';
import { SubmitBar } from '@/ui/SubmitBar';
import { useOrderToChange } from './useOrderToChange';

/** `orderId` is 0 where the address names no order. */
export function OrderAddressEditScreen({ orderId }: { orderId: number }) {
  const { t } = useI18n();
  const { order, firstOrder, detail, loadState, page, backToOrder } = useOrderToChange(
    orderId,
    Permissions.orderUpdateAddress,
    'orders.operation.permission.address',
  );
  const editable = orderActionRules.address(order);
  const draft = useDraft(addressDraft(firstOrder));

  const save = useWrite({
    name: ['order', orderId, 'address'],
    run: (body: OrderAddressUpdate) => orderApi.updateAddress(orderId, body),
    refresh: [['orders'], orderDetail(orderId).queryKey],
    success: { title: t('details.common.saved'), message: t('orders.operation.message.addressUpdated') },
    whereToLook: {
      place: t('details.order.title.detail'),
      address: { pathname: '/(app)/order/[id]', params: { id: orderId } },
    },
    finish: () => ({ label: t('orders.operation.action.backToOrder'), go: backToOrder }),
  });
  useUnsavedChangesGuard(draft.changed && !save.running);

  const confirmSubmit = async () => {
    const problem = addressProblem(draft.values, t);
    if (problem) return notify(problem);
    const confirmed = await ask({
      title: t('orders.operation.confirm.addressTitle'),
      message: t('orders.operation.confirm.addressDescription'),
      confirmLabel: t('orders.operation.action.confirmSave'),
      cancelLabel: t('details.common.review'),
    });
    if (confirmed) save.start(addressBody(draft.values));
  };
  const field = (name: keyof AddressDraft) => ({
    editable: !save.running,
    value: draft.values[name],
    onChangeText: (text: string) => draft.change({ [name]: text }),
  });

  return (
    <PageScreen
      title={t('orders.operation.title.editAddress')}
      {...page}
      onRefresh={() => settlesOffline(detail.refetch())}
      footer={
        editable ? (
          <SubmitBar
            label={t('orders.operation.action.saveDeliveryDetails')}
            write={save}
            failure={t('orders.operation.error.saveFailed')}
            onPress={confirmSubmit}
          />
        ) : null
      }
    >
      <QueryState {...loadState}>
        {editable ? (
          <>
            <OrderSummaryCard
              caption={t('orders.operation.field.order')}
              order={order}
              line={display(order.customerName)}
            />
            <SentFields sent={save.running}>
              <SurfaceCard>
                <TextField {...field('contactName')} label={t('orders.operation.field.contact')} optional />
                <TextField
                  {...field('contactPhone')}
                  label={t('orders.operation.field.phone')}
                  optional
                  keyboardType="phone-pad"
                />
                <TextField
                  {...field('deliveryDistance')}
                  label={t('orders.operation.field.deliveryDistance')}
                  optional
                  keyboardType="decimal-pad"
                />
                <TextField
                  {...field('expectedReceiveTime')}
                  label={t('orders.operation.field.expectedTime')}
                  optional
                />
                <TextField {...field('deliveryTimeSlot')} label={t('orders.operation.field.timeSlot')} optional />
                <TextField
                  {...field('deliveryAddress')}
                  label={t('orders.operation.field.address')}
                  required
                  multiline
                  style={styles.lines}
                />
              </SurfaceCard>
            </SentFields>
          </>
        ) : (
          <EmptyState description={t('orders.operation.empty.addressNotEditable')} />
        )}
      </QueryState>
    </PageScreen>
  );
}

const styles = StyleSheet.create({ lines: { minHeight: 96 } });
