import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import ArrowDownToLine from 'lucide/dist/esm/icons/arrow-down-to-line.mjs';
import { useCanAccess } from '@/frame/access';
import { outdatedByPurchase, purchaseOrderDetail } from '@/frame/api/purchase/orders';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { createdDocumentAddress, outdatedByStock } from '@/frame/api/warehouse/stockDocuments';
import { activeWarehouses, warehouseName } from '@/frame/api/warehouse/warehouses';
import { namingZeros } from '@/frame/draftLines';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, money, optionalText, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FormSummary } from '@/ui/FormSummary';
import { Metric, Metrics } from '@/ui/Metric';
import { ProductLines } from '@/ui/ProductLines';
import { firstLoadOf, QueryState } from '@/ui/QueryState';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { offeredId, warehouseOptions } from '@/ui/recordOptions';
import { SectionHeader } from '@/ui/SectionHeader';
import { SelectField } from '@/ui/SelectField';
import { SentFields } from '@/ui/SentFields';
import { StatusBadge } from '@/ui/StatusBadge';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useFirstRead } from '@/ui/useFirstRead';
import { useForm } from '@/ui/useForm';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { InboundItemCard } from './InboundItemCard';
import {
  arrivedLine,
  emptyInbound,
  estimatedAmount,
  inboundItems,
  inboundLines,
  inboundProblem,
  type InboundDraft,
  type TypedLine,
} from './purchaseInbound';

/** Books what has arrived of a purchase; the rest can follow another day. */
export function PurchaseInboundScreen({ purchaseOrderId }: { purchaseOrderId: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.purchaseOrderView]);
  const canCreate = useCanAccess([Permissions.stockInboundCreate]);
  const { screen, enabled, filled, latest, reading, back } = useRecordToChange({
    id: purchaseOrderId,
    read: purchaseOrderDetail(purchaseOrderId),
    writes: ['purchase-order', purchaseOrderId],
    opensOffline: true,
    rights: [Permissions.purchaseOrderView, Permissions.stockInboundCreate, Permissions.warehouseView],
    texts: {
      noRight: !canView
        ? 'details.purchaseInbound.permission.viewPurchaseOrder'
        : !canCreate
          ? 'details.purchaseInbound.permission.create'
          : 'details.purchaseInbound.permission.selectWarehouse',
      noRecord: 'details.purchaseInbound.empty.invalidOrderId',
      reason: 'address',
    },
    page: { pathname: '/(app)/business/purchase-order/[id]', params: { id: purchaseOrderId } },
    list: { pathname: '/(app)/business/purchase/[task]', params: { task: 'order' } },
  });
  const warehouses = useQuery({ ...activeWarehouses, enabled });
  const firstWarehouse = asArray(useFirstRead(warehouses.data))[0];
  const linesOf = (draft: InboundDraft) => inboundLines(latest ?? {}, draft);

  const form = useForm({
    // Until somebody chooses, the goods go where the order says.
    filled: { ...emptyInbound, warehouseId: positiveId(filled?.warehouseId) ?? positiveId(firstWarehouse) },
    check: (draft) => inboundProblem(offeredId(draft.warehouseId, warehouses.data), linesOf(draft), t),
    question: (draft) => ({
      title: t('details.purchaseInbound.action.confirmInbound'),
      message: namingZeros(t('details.purchaseInbound.confirm.description'), linesOf(draft).map(arrivedLine), t),
      confirmLabel: t('details.purchaseInbound.action.confirmInbound'),
      cancelLabel: t('details.common.review'),
    }),
    body: (draft) => ({
      purchaseOrderId,
      warehouseId: draft.warehouseId ?? 0,
      completedAt: optionalText(draft.time),
      remark: optionalText(draft.remark),
      items: inboundItems(linesOf(draft)),
    }),
    name: ['purchase-order', purchaseOrderId, 'receive'],
    run: warehouseApi.inboundFromPurchaseOrder,
    refresh: [...outdatedByStock, ...outdatedByPurchase],
    success: {
      title: t('details.purchaseInbound.title.created'),
      message: t('details.purchaseInbound.message.created'),
    },
    about: [t('details.purchaseInbound.title.page'), latest?.purchaseNo],
    finish: (reply) => {
      const document = createdDocumentAddress('inbound', reply);
      return document
        ? { label: t('details.purchaseInbound.action.viewInbound'), go: () => router.replace(document) }
        : { label: t('details.purchaseInbound.action.backToPurchaseOrder'), go: back };
    },
  });
  const { values, change } = form;
  const lines = linesOf(values);
  const updateItem = (key: number, next: TypedLine) =>
    change(({ lines: typed }) => ({ lines: { ...typed, [key]: { ...typed[key], ...next } } }));

  return (
    <RecordScreen
      {...screen}
      title={t('details.purchaseInbound.title.page')}
      reads={[warehouses]}
      footer={() =>
        // No button before the form is there: nobody should book what they can't see.
        warehouses.data === undefined ? null : (
          <SubmitBar
            form={form}
            label={t('details.purchaseInbound.action.confirmInbound')}
            failure={t('details.common.failed')}
            reading={reading}
            disabled={lines.length === 0}
          />
        )
      }
    >
      {(order) => (
        <QueryState {...firstLoadOf(warehouses)}>
          <RecordHero
            Icon={ArrowDownToLine}
            title={display(
              firstPresent(order, 'purchaseNo', 'orderNo', 'id'),
              t('details.purchase.field.purchaseOrder'),
            )}
            number={`${display(order.supplierName)} · ${display(order.buyerName)}`}
            badge={<StatusBadge status={order.status} label={order.statusText} />}
          />
          <SurfaceCard>
            <Metrics>
              <Metric
                large
                label={t('details.order.field.totalAmount')}
                value={money(firstPresent(order, 'totalAmount', 'payableAmount'))}
              />
              <Metric
                large
                label={t('details.purchaseInbound.field.inboundAmount')}
                value={money(order.actualPurchaseAmount)}
              />
              <Metric
                large
                label={t('details.purchaseInbound.field.orderWarehouse')}
                value={display(order.warehouseName)}
              />
              <Metric large label={t('details.purchaseInbound.field.itemCount')} value={quantity(lines.length)} />
            </Metrics>
          </SurfaceCard>
          <SentFields sent={form.sent} running={form.running}>
            <SurfaceCard>
              <SectionHeader title={t('details.purchaseInbound.section.warehouseTime')} />
              <SelectField
                {...form.choice('warehouseId')}
                label={t('details.purchaseInbound.field.inboundWarehouse')}
                required
                placeholder={t('details.purchaseInbound.placeholder.warehouse')}
                emptyText={t('details.purchaseInbound.empty.noWarehouse')}
                options={warehouseOptions(warehouses.data)}
              />
              <TextField
                {...form.field('time')}
                label={t('details.purchaseInbound.field.inboundTime')}
                optional
                placeholder={t('details.purchaseInbound.placeholder.inboundTime')}
              />
              <TextField
                {...form.field('remark')}
                label={t('details.purchaseInbound.field.inboundRemark')}
                optional
                multiline
                placeholder={t('details.purchaseInbound.placeholder.remark')}
              />
            </SurfaceCard>
            <ProductLines
              title={t('details.purchaseInbound.section.items')}
              empty={t('details.purchaseInbound.empty.noReceivable')}
              lines={lines}
              keyOf={({ key }) => key}
            >
              {({ key, line, typed }) => (
                <InboundItemCard lineKey={key} line={line} typed={typed} onUpdate={updateItem} />
              )}
            </ProductLines>
          </SentFields>
          <FormSummary
            about={{
              label: t('details.purchaseInbound.field.inboundWarehouse'),
              value: warehouseName(
                asArray(warehouses.data).find((row) => positiveId(row) === values.warehouseId) ?? {},
              ),
            }}
            total={{
              label: t('details.purchaseInbound.field.estimatedAmount'),
              value: money(estimatedAmount(lines)),
            }}
          />
        </QueryState>
      )}
    </RecordScreen>
  );
}
