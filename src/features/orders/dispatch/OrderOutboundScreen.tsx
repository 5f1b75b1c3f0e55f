import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { orderDetail } from '@/frame/api/orders/orders';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { activeDeliveryResources, deliveryResourceKinds } from '@/frame/api/warehouse/deliveryResources';
import type { CreatedStockDocument } from '@/frame/api/warehouse/stockDocuments';
import { activeWarehouses } from '@/frame/api/warehouse/warehouses';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ask, notify } from '@/ui/dialogs';
import { EmptyState, NoPermissionState } from '@/ui/EmptyState';
import { PageScreen } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { settlesOffline } from '@/ui/settlesOffline';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useDraft } from '@/ui/useDraft';
import { useUnsavedChangesGuard } from '@/ui/useUnsavedChangesGuard';
import { useWrite } from '@/ui/useWrite';
import { orderActionRules } from '../orderActionRules';
import { SentFields } from '@/ui/SentFields';
import { OrderSummaryCard } from './OrderSummaryCard';
import {
  documentAddress,
  listedWarehouseId,
  optionsOf,
  outboundBody,
  outboundDraft,
  warehouseOptions,
  type OutboundDraft,
} from './outboundRules';
import { ResourcePicker } from './ResourcePicker';
import { SubmitBar } from '@/ui/SubmitBar';
import { useOrderToChange } from './useOrderToChange';
import { WarehouseField } from './WarehouseField';

/** `orderId` is 0 where the address names no order. */
export function OrderOutboundScreen({ orderId }: { orderId: number }) {
  const { t } = useI18n();
  const router = useRouter();
  const queryClient = useQueryClient();
  const { enabled, order, firstOrder, detail, loadState, page, backToOrder } = useOrderToChange(
    orderId,
    Permissions.stockOutboundCreate,
    'orders.operation.permission.outbound',
  );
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

  const draft = useDraft(outboundDraft(firstOrder));
  const outbound = useWrite({
    name: ['order', orderId, 'outbound'],
    run: (body: ReturnType<typeof outboundBody>) => warehouseApi.outboundFromOrder(body),
    refresh: [['orders'], ['warehouse'], orderDetail(orderId).queryKey],
    success: {
      title: t('orders.operation.message.outboundCreatedTitle'),
      message: t('orders.operation.message.outboundCreated'),
    },
    whereToLook: {
      place: t('details.order.title.detail'),
      address: { pathname: '/(app)/order/[id]', params: { id: orderId } },
    },
    finish: (reply: CreatedStockDocument) => {
      const document = documentAddress(reply);
      return document
        ? { label: t('orders.operation.action.viewOutbound'), go: () => router.replace(document) }
        : { label: t('orders.operation.action.backToOrder'), go: backToOrder };
    },
  });
  useUnsavedChangesGuard(draft.changed && !outbound.running);

  // Once it is gone it can't go again; what was sent stays in sight under the report.
  const allowed = (detail.data !== null && orderActionRules.outbound(order)) || outbound.running;
  const choices = loadStateOf(...lists);
  const ready = listedWarehouseId(warehouses.data, draft.values) && !choices.loading && !choices.error;
  const patchDraft = (change: Partial<OutboundDraft>) => {
    if (!outbound.running) draft.change(change);
  };

  const confirmSubmit = async () => {
    // The list may be read again at any time, also while the question is open.
    const currentWarehouseId = () =>
      listedWarehouseId(queryClient.getQueryData(activeWarehouses.queryKey), draft.values);
    const question = {
      title: t('orders.operation.confirm.outboundTitle'),
      message: t('orders.operation.confirm.outboundDescription'),
      confirmLabel: t('orders.operation.action.confirmOutbound'),
      cancelLabel: t('details.common.review'),
    };
    if (currentWarehouseId() && !(await ask(question))) return;
    const warehouseId = currentWarehouseId();
    if (warehouseId) outbound.start(outboundBody(orderId, warehouseId, draft.values));
    else {
      await notify({
        title: t('orders.operation.validation.warehouseTitle'),
        message: t('orders.operation.validation.warehouseDescription'),
      });
    }
  };

  return (
    <PageScreen
      title={t('orders.operation.title.orderOutbound')}
      {...page}
      onRefresh={() =>
        settlesOffline(Promise.all([detail, ...lists].filter((read) => read.isEnabled).map((read) => read.refetch())))
      }
      footer={
        canChooseWarehouse && allowed ? (
          <SubmitBar
            label={t('orders.operation.action.outboundAndCreateDelivery')}
            write={outbound}
            failure={t('orders.operation.error.outboundFailed')}
            disabled={!ready}
            onPress={confirmSubmit}
          />
        ) : null
      }
    >
      <QueryState {...loadState}>
        {allowed ? (
          <>
            <OrderSummaryCard
              caption={t('orders.operation.title.orderOutbound')}
              order={order}
              line={`${display(order.customerName)} · ${display(order.deliveryAddress)}`}
            />
            <SentFields sent={outbound.running}>
              <SurfaceCard>
                {canChooseWarehouse ? (
                  <WarehouseField
                    {...loadStateOf(warehouses)}
                    options={warehouseOptions(warehouses.data)}
                    value={draft.values.warehouseId}
                    onChange={(warehouseId) => patchDraft({ warehouseId: warehouseId ?? undefined })}
                  />
                ) : (
                  <NoPermissionState description={t('orders.operation.permission.warehouseSelect')} />
                )}
                {canChooseResources ? (
                  resources.map(({ field, label, list, kind }) => (
                    <ResourcePicker
                      key={field}
                      label={t(label)}
                      {...loadStateOf(list)}
                      options={optionsOf(list.data, deliveryResourceKinds[kind].label)}
                      value={draft.values[field]}
                      onChange={(id) => patchDraft({ [field]: id ?? undefined })}
                    />
                  ))
                ) : (
                  <EmptyState description={t('orders.operation.empty.noDeliveryResourcePermission')} />
                )}
                <TextField
                  label={t('orders.operation.field.outboundRemark')}
                  placeholder={t('orders.operation.placeholder.outboundRemark')}
                  optional
                  multiline
                  value={draft.values.remark}
                  onChangeText={(remark) => patchDraft({ remark })}
                  style={styles.lines}
                />
              </SurfaceCard>
            </SentFields>
          </>
        ) : (
          <EmptyState description={t('orders.operation.empty.outboundNotAllowed')} />
        )}
      </QueryState>
    </PageScreen>
  );
}

const styles = StyleSheet.create({ lines: { minHeight: 96 } });
