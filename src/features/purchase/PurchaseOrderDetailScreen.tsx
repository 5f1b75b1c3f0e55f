/*
 * Shows one purchase order with its lines and the actions that can be taken on it. The right and
 * the id are checked before the query may fetch; the loaded order then feeds the body and the
 * footer. Order lines are read through purchaseOrderLines in both places, so what is listed is
 * also what decides whether goods can be received or returned. Two actions lead to other screens,
 * the others open a sheet and write through purchaseApi.
 */
import { useQuery } from '@tanstack/react-query';
import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import { useCanAccess } from '@/frame/access';
import { purchaseApi } from '@/frame/api/purchase/calls';
import {
  amountPayable,
  outdatedByPurchase,
  purchaseOrderDetail,
  purchaseOrderLines,
  receivableQuantity,
  returnableQuantity,
  type PurchaseOrderRecord,
} from '@/frame/api/purchase/orders';
import { isYes } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display, formatDate, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DetailItems } from '@/ui/DetailItems';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';

export function PurchaseOrderDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  // The refusal is worked out before the query because the query depends on it. The id goes in as
  // well, so a bad address and a missing right are handled by the same call.
  const refusal = useRecordRefusal(useCanAccess([Permissions.purchaseOrderView]), id, {
    noRight: 'details.purchase.permission.orderView',
  });
  // A refused screen still calls the hook, as React requires, but enabled stops it from fetching.
  const order = useQuery({ ...purchaseOrderDetail(id), enabled: !refusal });

  // The title prefers the supplier's name and falls back to the purchase number. The number below
  // it goes from purchaseNo to orderNo and finally to the bare id, so a loaded order with any of
  // these has something to be identified by.
  return (
    <RecordScreen
      title={t('details.purchase.title.order')}
      parent={{ pathname: '/(app)/business/purchase/[task]', params: { task: 'order' } }}
      refusal={refusal}
      query={order}
      footer={(record) => <PurchaseOrderActions id={id} order={record} />}
    >
      {(record) => (
        <>
          <RecordHero
            Icon={ShoppingCart}
            title={display(firstPresent(record, 'supplierName', 'purchaseNo'))}
            number={display(firstPresent(record, 'purchaseNo', 'orderNo', 'id'))}
            badge={<StatusBadge status={record.status} label={record.statusText} />}
          />
          <FactsCard
            facts={[
              [t('details.field.supplier'), display(record.supplierName)],
              [t('details.field.buyer'), display(record.buyerName)],
              [t('details.field.warehouse'), display(record.warehouseName)],
              [t('details.purchase.field.purchaseDate'), formatDate(firstPresent(record, 'purchaseDate', 'createdAt'))],
              [t('details.purchase.field.payableAmount'), money(amountPayable(record))],
              [t('details.field.remark'), display(record.remark)],
            ]}
          />
          <DetailItems
            title={t('details.purchase.section.items')}
            items={purchaseOrderLines(record)}
            emptyText={t('details.purchase.empty.orderItems')}
          />
        </>
      )}
    </RecordScreen>
  );
}

/**
 * Works out from the order what is possible now, then describes the actions as data for
 * RecordActions. Nothing is written while rendering: each run function is only handed over, to be
 * called later.
 */
function PurchaseOrderActions({ id, order }: { id: number; order: PurchaseOrderRecord }) {
  const { t } = useI18n();
  const lines = purchaseOrderLines(order);
  // One line with something left to receive is enough: open quantities of 0 and 3 give true, 0 and
  // 0 give false. An order without lines gives false too. A cancelled order can't be received even
  // if quantities remain open.
  const canReceive = order.status !== 'cancelled' && lines.some((line) => receivableQuantity(line) > 0);
  // Decided by the lines alone; unlike receiving, it does not look at the order's status.
  const canReturn = lines.some((line) => returnableQuantity(line) > 0);
  // Printing is a one-way mark here: once the order says yes, the action is disabled and its label
  // changes to "printed".
  const isPrinted = isYes(order.isPrinted);

  // Receive and return stay in the list when impossible, disabled and with a label that tells why;
  // cancel instead depends on offered and needs the status 'confirmed'. Entries in waitsFor are
  // keys of this same object: remark and completeTime name each other, so renaming one means
  // changing the other's list. Both start from the stored value, with '' as the fallback so that
  // display's usual text for a missing value does not end up in the input.
  return (
    <RecordActions
      record={['purchase-order', id]}
      recordName={firstPresent(order, 'purchaseNo', 'orderNo')}
      refresh={outdatedByPurchase}
      actions={{
        receive: {
          label: t(canReceive ? 'details.action.purchaseInbound' : 'details.action.noReceivableQuantity'),
          tone: 'secondary',
          right: Permissions.stockInboundCreate,
          disabled: !canReceive,
          href: {
            pathname: '/(app)/business/warehouse/purchase-inbound/[purchaseOrderId]',
            params: { purchaseOrderId: id },
          },
        },
        return: {
          label: t(canReturn ? 'details.action.createPurchaseReturn' : 'details.action.noReturnableQuantity'),
          tone: 'secondary',
          right: Permissions.purchaseReturnCreate,
          disabled: !canReturn,
          href: { pathname: '/(app)/business/purchase/action/[kind]', params: { kind: 'return', purchaseOrderId: id } },
        },
        print: {
          label: t(isPrinted ? 'details.action.printed' : 'details.action.markPrinted'),
          tone: 'ghost',
          right: Permissions.purchaseOrderPrint,
          disabled: isPrinted,
          waitsFor: [],
          sheet: {
            title: t('details.purchase.title.markPrinted'),
            description: t('details.purchase.confirm.markPrintedDescription'),
            confirmLabel: t('details.action.confirmMark'),
            cancelLabel: t('details.common.review'),
          },
          write: { run: () => purchaseApi.markOrderPrinted(id), success: t('details.purchase.message.printed') },
        },
        remark: {
          label: t('details.action.editRemark'),
          tone: 'ghost',
          underMore: true,
          right: Permissions.purchaseOrderCreate,
          waitsFor: ['completeTime'],
          sheet: {
            title: t('details.purchase.title.remark'),
            description: t('details.purchase.confirm.remarkDescription'),
            confirmLabel: t('details.action.saveRemark'),
            errorFallback: t('details.purchase.error.remark'),
            reasonLabel: t('details.field.remark'),
            reasonPlaceholder: t('details.purchase.placeholder.remark'),
            initialValue: display(order.remark, ''),
          },
          write: {
            // The server clears a remark that isn't sent.
            run: (remark) => purchaseApi.updateOrderRemark(id, remark || undefined),
            success: t('details.purchase.message.remarkSaved'),
          },
        },
        completeTime: {
          label: t('details.action.editCompleteTime'),
          tone: 'ghost',
          underMore: true,
          right: Permissions.purchaseOrderCreate,
          waitsFor: ['remark'],
          sheet: {
            title: t('details.purchase.title.completeTime'),
            description: t('details.purchase.confirm.completeTimeDescription'),
            confirmLabel: t('details.action.saveCompleteTime'),
            errorFallback: t('details.purchase.error.completeTime'),
            reasonLabel: t('details.purchase.field.completeTime'),
            reasonPlaceholder: 'YYYY-MM-DD HH:mm:ss',
            reasonRequired: true,
            validationMessage: t('details.purchase.validation.completeTime'),
            initialValue: display(order.purchaseCompleteTime, ''),
            inputMultiline: false,
          },
          write: {
            // The time is sent as the text that was typed, in the form the placeholder shows.
            // There is no empty case to convert, as with the remark, because the sheet requires an
            // entry.
            run: (time) => purchaseApi.updateOrderCompleteTime(id, time),
            success: t('details.purchase.message.completeTimeSaved'),
          },
        },
        cancel: {
          label: t('details.action.cancelPurchaseOrder'),
          tone: 'danger',
          underMore: true,
          right: Permissions.purchaseOrderCancel,
          offered: order.status === 'confirmed',
          waitsFor: [],
          sheet: {
            title: t('details.purchase.title.cancel'),
            description: t('details.purchase.confirm.cancelDescription'),
            confirmLabel: t('details.action.confirmCancel'),
            cancelLabel: t('details.action.keepOrder'),
            tone: 'danger',
            errorFallback: t('details.purchase.error.cancel'),
            reasonLabel: t('details.purchase.reason.cancel'),
            reasonPlaceholder: t('details.purchase.placeholder.cancelReason'),
          },
          write: {
            // The sheet does not require a reason. An empty string becomes undefined, so
            // cancelling without a reason passes none instead of a blank one.
            run: (reason) => purchaseApi.cancelOrder(id, reason || undefined),
            success: t('details.purchase.message.cancelled'),
          },
        },
      }}
    />
  );
}
