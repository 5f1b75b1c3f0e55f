/*
 * Offers the steps that can be taken on a stock document, as one table handed to `RecordActions`.
 * An entry joins its texts with the right it needs, the rule that says whether this document
 * offers it, and either a write behind a confirming sheet or an address to go to. The rules and
 * the printing details come from tables shared by all kinds, so little is decided here. Sending
 * out a shipment is the one write with a sequel: its reply leads on to the outbound document.
 */
import { router } from 'expo-router';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import {
  createdDocumentAddress,
  outdatedByStock,
  type CreatedStockDocument,
  type StockDocumentKind,
  type StockDocumentRecord,
} from '@/frame/api/warehouse/stockDocuments';
import { isYes } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { RecordActions } from '@/ui/RecordActions';
import { stockDocumentKinds } from './stockDocumentKinds';
import { stockDocumentRules as rules } from './stockDocumentState';

/**
 * The calls use `id`, not an id from within `document`; the two must belong to the same record.
 */
type Props = { kind: StockDocumentKind; id: number; document: StockDocumentRecord };

/**
 * The table is built anew on each render, so a document read again with another state changes what
 * is offered. `right` is about the account and `offered` about the document, and the two are
 * stated separately.
 */
export function StockDocumentActions({ kind, id, document }: Props) {
  const { t } = useI18n();
  // A kind that can't be marked as printed has no `print` entry. The action is then not offered,
  // its `right` is undefined, and the `?.` in its `run` finds nothing to call.
  const { print } = stockDocumentKinds[kind];
  // One label for the button that leaves a sheet without writing. Cancelling a check or a breakage
  // is something else and has its own actions below.
  const cancelLabel = t('details.common.review');

  // Receives the remark typed in the sheet. The result goes on to `toOutbound`, so it has to be
  // the reply of the server.
  const sendOut = async (remark: string) => {
    // The shipment may have been read again while its sheet was open.
    const warehouseId = positiveId(document.warehouseId);
    // Throwing ends the write before a request goes out. The message is already translated, so it
    // can be shown as it is.
    if (!warehouseId) throw new Error(t('details.stock.alert.cannotOutboundMessage'));
    // An empty remark becomes undefined instead of going out as blank text. One made of spaces is
    // truthy and is sent as typed.
    return warehouseApi.shipmentOutbound(id, { warehouseId, remark: remark || undefined });
  };
  // Turns the reply into the button that follows a success.
  const toOutbound = (reply: CreatedStockDocument) => {
    const address = createdDocumentAddress('outbound', reply);
    // Without an address the `&&` passes the empty value on, and there is no button. `replace`
    // takes the shipment's screen out of the stack, so going back from the outbound document
    // doesn't lead to the shipment just sent out.
    return address && { label: t('details.stock.action.viewOutbound'), go: () => router.replace(address) };
  };

  // The kind is part of `record` because the id alone may not tell documents apart: shipment 5 and
  // inbound 5 are different ones. A printed document keeps its print button, disabled and with
  // another label. Completing and cancelling a breakage share one rule, so they are offered
  // together or not at all. Executing a check has an `href` and no write, so pressing it changes
  // nothing yet.
  return (
    <RecordActions
      record={['stock-document', kind, id]}
      recordName={firstPresent(document, 'documentNo', 'inboundNo', 'outboundNo', 'orderNo')}
      refresh={outdatedByStock}
      actions={{
        outbound: {
          label: t('details.stock.action.outboundCreateDelivery'),
          tone: 'secondary',
          right: Permissions.stockShipmentsOutbound,
          offered: rules.outbound(document, kind),
          sheet: {
            title: t('details.stock.title.shipmentOutbound'),
            description: t('details.stock.confirm.shipmentOutboundDescription'),
            reasonLabel: t('details.stock.reason.outboundRemark'),
            reasonPlaceholder: t('details.stock.placeholder.outboundRemark'),
            confirmLabel: t('details.stock.action.confirmOutbound'),
            cancelLabel,
            errorFallback: t('details.stock.error.shipmentOutbound'),
          },
          write: { run: sendOut, success: t('details.stock.message.shipmentOutboundDone'), finish: toOutbound },
        },
        print: {
          label: t(isYes(document.isPrinted) ? 'details.action.printed' : 'details.action.markPrinted'),
          tone: 'ghost',
          right: print?.right,
          offered: print !== undefined,
          disabled: isYes(document.isPrinted),
          sheet: {
            title: t('details.action.markPrinted'),
            description: t('details.stock.confirm.markPrintedDescription'),
            confirmLabel: t('details.action.confirmMark'),
            cancelLabel,
          },
          write: { run: async () => print?.mark(id), success: t('details.stock.message.documentPrinted') },
        },
        execute: {
          label: t('details.stock.action.executeCheck'),
          tone: 'secondary',
          right: Permissions.stockCheckComplete,
          offered: rules.executeCheck(document, kind),
          href: { pathname: '/(app)/business/stock-check/[id]/execute', params: { id } },
        },
        'cancel-check': {
          label: t('details.stock.action.cancelCheck'),
          tone: 'danger',
          right: Permissions.stockCheckCancel,
          offered: rules.cancelCheck(document, kind),
          sheet: {
            title: t('details.stock.title.cancelCheck'),
            description: t('details.stock.confirm.checkCancelDescription'),
            confirmLabel: t('details.stock.action.confirmCancel'),
            cancelLabel,
            tone: 'danger',
          },
          write: { run: () => warehouseApi.cancelStockCheck(id), success: t('details.stock.message.checkCancelled') },
        },
        'complete-breakage': {
          label: t('details.stock.action.completeBreakage'),
          tone: 'secondary',
          right: Permissions.stockBreakageComplete,
          offered: rules.settleBreakage(document, kind),
          sheet: {
            title: t('details.stock.title.completeBreakage'),
            description: t('details.stock.confirm.breakageCompleteDescription'),
            confirmLabel: t('details.stock.action.confirmComplete'),
            cancelLabel,
          },
          write: {
            // The sheet of this action has no field for a reason, so the call takes the id alone.
            run: () => warehouseApi.completeBreakage(id),
            success: t('details.stock.message.breakageCompleted'),
          },
        },
        'cancel-breakage': {
          label: t('details.stock.action.cancelBreakage'),
          tone: 'danger',
          right: Permissions.stockBreakageCancel,
          offered: rules.settleBreakage(document, kind),
          sheet: {
            title: t('details.stock.title.cancelBreakage'),
            description: t('details.stock.confirm.breakageCancelDescription'),
            confirmLabel: t('details.stock.action.confirmCancel'),
            cancelLabel,
            tone: 'danger',
          },
          write: { run: () => warehouseApi.cancelBreakage(id), success: t('details.stock.message.breakageCancelled') },
        },
      }}
    />
  );
}
