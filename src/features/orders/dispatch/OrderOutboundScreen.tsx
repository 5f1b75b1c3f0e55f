import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useCanAccess } from '@/frame/access';
import { outdatedByOrder } from '@/frame/api/orders/orders';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { activeDeliveryResources, deliveryResourceKinds } from '@/frame/api/warehouse/deliveryResources';
import { createdDocumentAddress } from '@/frame/api/warehouse/stockDocuments';
import { activeWarehouses } from '@/frame/api/warehouse/warehouses';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ChoiceField } from '@/ui/ChoiceField';
import { EmptyState, NoPermissionState } from '@/ui/EmptyState';
import { offeredId, warehouseOptions } from '@/ui/recordOptions';
import { RecordScreen } from '@/ui/RecordScreen';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { orderActionRules } from '../orderActionRules';
import { useOrderToChange } from '../useOrderToChange';
import { OrderSummaryCard } from './OrderSummaryCard';
import { optionsOf, outboundBody, outboundDraft, type OutboundDraft } from './outboundRules';

/** `orderId` is 0 where the address names no order. */
export function OrderOutboundScreen({ orderId }: { orderId: number }) {
  const { t } = useI18n();
  const router = useRouter();
  const { enabled, screen, page, filled, latest, back } = useOrderToChange(orderId, Permissions.stockOutboundCreate, {
    noRight: 'orders.operation.permission.outbound',
    noRecord: 'orders.operation.validation.invalidOrderId',
  });
  const canChooseWarehouse = useCanAccess([Permissions.warehouseView]);
  const canChooseResources = useCanAccess([Permissions.warehouseDeliveryResourceView]);
  const warehouses = useQuery({ ...activeWarehouses, enabled: enabled && canChooseWarehouse });
  const drivers = useQuery({ ...activeDeliveryResources('driver'), enabled: enabled && canChooseResources });
  const vehicles = useQuery({ ...activeDeliveryResources('vehicle'), enabled: enabled && canChooseResources });
  const routes = useQuery({ ...activeDeliveryResources('route'), enabled: enabled && canChooseResources });
  const lists = [warehouses, drivers, vehicles, routes];
  const resources = [
    { field: 'driverId', label: 'orders.operation.field.driver', list: drivers, kind: 'driver' },
    { field: 'vehicleId', label: 'orders.operation.field.vehicle', list: vehicles, kind: 'vehicle' },
    { field: 'routeId', label: 'orders.operation.field.route', list: routes, kind: 'route' },
  ] as const;

  const isOpen = orderActionRules.outbound(latest ?? {});
  const warehouseId = (draft: OutboundDraft) => offeredId(draft.warehouseId, warehouses.data);
  const form = useForm({
    filled: outboundDraft(filled ?? {}),
    begun: (_, changed) => changed && isOpen,
    check: (draft) =>
      warehouseId(draft)
        ? undefined
        : {
            title: t('orders.operation.validation.warehouseTitle'),
            message: t('orders.operation.validation.warehouseDescription'),
          },
    question: {
      title: t('orders.operation.confirm.outboundTitle'),
      message: t('orders.operation.confirm.outboundDescription'),
      confirmLabel: t('orders.operation.action.confirmOutbound'),
      cancelLabel: t('details.common.review'),
    },
    body: (draft) => outboundBody(orderId, draft),
    name: ['order', orderId, 'outbound'],
    run: warehouseApi.outboundFromOrder,
    refresh: outdatedByOrder,
    success: {
      title: t('orders.operation.message.outboundCreatedTitle'),
      message: t('orders.operation.message.outboundCreated'),
    },
    about: [t('orders.operation.title.orderOutbound'), filled?.orderNo],
    whereToLook: { title: t('details.order.title.detail'), address: page },
    finish: (reply) => {
      const document = createdDocumentAddress('outbound', reply);
      return document
        ? { label: t('orders.operation.action.viewOutbound'), go: () => router.replace(document) }
        : { label: t('orders.operation.action.backToOrder'), go: back };
    },
  });

  // Once it is gone it can't go again; what was sent stays in sight under the report.
  const allowed = isOpen || form.sent;
  const ready = warehouseId(form.values) && lists.every((list) => list.data !== undefined || !list.isEnabled);

  return (
    <RecordScreen
      title={t('orders.operation.title.orderOutbound')}
      {...screen}
      notFound={t('orders.operation.empty.outboundNotAllowed')}
      reads={lists}
      footer={() =>
        canChooseWarehouse && allowed ? (
          <SubmitBar
            form={form}
            label={t('orders.operation.action.outboundAndCreateDelivery')}
            failure={t('orders.operation.error.outboundFailed')}
            disabled={!ready}
          />
        ) : null
      }
    >
      {(order) =>
        allowed ? (
          <>
            <OrderSummaryCard
              caption={t('orders.operation.title.orderOutbound')}
              order={order}
              line={`${display(order.customerName)} · ${display(order.deliveryAddress)}`}
            />
            <SentFields sent={form.sent}>
              <SurfaceCard>
                {canChooseWarehouse ? (
                  <ChoiceField
                    {...form.choice('warehouseId')}
                    label={t('orders.operation.field.outboundWarehouse')}
                    required
                    list={warehouses}
                    loadingText={t('orders.operation.loading.warehouses')}
                    failureText={t('orders.operation.error.loadWarehouses')}
                    emptyText={t('orders.operation.empty.noWarehouses')}
                    placeholder={t('orders.operation.placeholder.warehouse')}
                    options={warehouseOptions(warehouses.data)}
                  />
                ) : (
                  <NoPermissionState description={t('orders.operation.permission.warehouseSelect')} />
                )}
                {canChooseResources ? (
                  resources.map(({ field, label, list, kind }) => (
                    <ChoiceField
                      key={field}
                      {...form.choice(field)}
                      label={t(label)}
                      optional
                      list={list}
                      emptyText={t('orders.operation.empty.noResources')}
                      placeholder={t('orders.operation.placeholder.select')}
                      allowClear
                      clearLabel={t('orders.operation.resource.unassigned')}
                      options={optionsOf(list.data, deliveryResourceKinds[kind].label)}
                    />
                  ))
                ) : (
                  <EmptyState description={t('orders.operation.empty.noDeliveryResourcePermission')} />
                )}
                <TextField
                  {...form.field('remark')}
                  label={t('orders.operation.field.outboundRemark')}
                  placeholder={t('orders.operation.placeholder.outboundRemark')}
                  optional
                  multiline
                />
              </SurfaceCard>
            </SentFields>
          </>
        ) : (
          <EmptyState description={t('orders.operation.empty.outboundNotAllowed')} />
        )
      }
    </RecordScreen>
  );
}
