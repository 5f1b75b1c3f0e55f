import { orderApi } from '@/frame/api/orders/calls';
import { outdatedByOrder, type OrderAddressUpdate } from '@/frame/api/orders/orders';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { RecordScreen } from '@/ui/RecordScreen';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { orderActionRules } from '../orderActionRules';
import { useOrderToChange } from '../useOrderToChange';
import { addressBody, addressDraft, addressProblem } from './addressRules';
import { OrderSummaryCard } from './OrderSummaryCard';

/** `orderId` is 0 where the address names no order. */
export function OrderAddressEditScreen({ orderId }: { orderId: number }) {
  const { t } = useI18n();
  const { screen, page, filled, latest, back } = useOrderToChange(orderId, Permissions.orderUpdateAddress, {
    noRight: 'orders.operation.permission.address',
    noRecord: 'orders.operation.validation.invalidOrderId',
  });
  const editable = orderActionRules.address(latest ?? {});
  const form = useForm({
    filled: addressDraft(filled ?? {}),
    begun: (_, changed) => changed && editable,
    check: (draft) => addressProblem(draft, t),
    question: {
      title: t('orders.operation.confirm.addressTitle'),
      message: t('orders.operation.confirm.addressDescription'),
      confirmLabel: t('orders.operation.action.confirmSave'),
      cancelLabel: t('details.common.review'),
    },
    latest: async () => {
      const order = await orderApi.detail(orderId);
      return order && addressDraft(order);
    },
    body: addressBody,
    name: ['order', orderId, 'address'],
    run: (body: OrderAddressUpdate) => orderApi.updateAddress(orderId, body),
    refresh: outdatedByOrder,
    success: { title: t('details.common.saved'), message: t('orders.operation.message.addressUpdated') },
    about: [t('orders.operation.title.editAddress'), filled?.orderNo],
    whereToLook: { title: t('details.order.title.detail'), address: page },
    finish: () => ({ label: t('orders.operation.action.backToOrder'), go: back }),
  });

  return (
    <RecordScreen
      title={t('orders.operation.title.editAddress')}
      {...screen}
      notFound={t('orders.operation.empty.addressNotEditable')}
      footer={() =>
        editable ? (
          <SubmitBar
            form={form}
            label={t('orders.operation.action.saveDeliveryDetails')}
            failure={t('orders.operation.error.saveFailed')}
          />
        ) : null
      }
    >
      {(order) =>
        editable ? (
          <>
            <OrderSummaryCard
              caption={t('orders.operation.field.order')}
              order={order}
              line={display(order.customerName)}
            />
            <SentFields sent={form.sent}>
              <SurfaceCard>
                <TextField {...form.field('contactName')} label={t('orders.operation.field.contact')} optional />
                <TextField
                  {...form.field('contactPhone')}
                  label={t('orders.operation.field.phone')}
                  optional
                  keyboardType="phone-pad"
                />
                <TextField
                  {...form.field('deliveryDistance')}
                  {...numberInput}
                  label={t('orders.operation.field.deliveryDistance')}
                  optional
                />
                <TextField
                  {...form.field('expectedReceiveTime')}
                  label={t('orders.operation.field.expectedTime')}
                  optional
                />
                <TextField {...form.field('deliveryTimeSlot')} label={t('orders.operation.field.timeSlot')} optional />
                <TextField
                  {...form.field('deliveryAddress')}
                  label={t('orders.operation.field.address')}
                  required
                  multiline
                />
              </SurfaceCard>
            </SentFields>
          </>
        ) : (
          <EmptyState description={t('orders.operation.empty.addressNotEditable')} />
        )
      }
    </RecordScreen>
  );
}
