import { orderApi } from '@/frame/api/orders/calls';
import { outdatedByOrder } from '@/frame/api/orders/orders';
import type { OrderReturnRecord } from '@/frame/api/orders/returns';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { RecordActions } from '@/ui/RecordActions';

export function ReturnActions({ id, record }: { id: number; record: OrderReturnRecord }) {
  const { t } = useI18n();
  const status = String(record.status ?? '').toLowerCase();
  const isPending = status === 'pending';
  const isApproved = status === 'approved';
  const orderId = positiveId(record.orderId);
  // The three decisions share one write: they run one at a time, and a failure shows on each.
  const decision = { name: 'audit', success: t('details.returnDetail.message.updated') };

  return (
    <RecordActions
      record={['order-return', id]}
      recordName={record.returnNo}
      refresh={outdatedByOrder}
      actions={{
        order: {
          label: t('details.returnDetail.action.viewOriginalOrder'),
          tone: 'ghost',
          href: orderId ? { pathname: '/(app)/order/[id]', params: { id: orderId } } : undefined,
        },
        approve: {
          label: t('details.returnDetail.action.approve'),
          tone: 'secondary',
          right: Permissions.orderReturnAudit,
          offered: isPending,
          sheet: {
            title: t('details.returnDetail.title.approve'),
            description: t('details.returnDetail.confirm.approveDescription'),
            confirmLabel: t('details.action.confirmApprove'),
            cancelLabel: t('details.common.review'),
            tone: 'success',
          },
          write: { ...decision, run: () => orderApi.auditReturn(id, 'approved') },
        },
        complete: {
          label: t('details.returnDetail.action.complete'),
          tone: 'success',
          right: Permissions.orderReturnAudit,
          offered: isApproved,
          sheet: {
            title: t('details.returnDetail.title.complete'),
            description: t('details.returnDetail.confirm.completeDescription'),
            confirmLabel: t('details.stock.action.confirmComplete'),
            cancelLabel: t('details.common.review'),
            tone: 'success',
          },
          write: { ...decision, run: () => orderApi.auditReturn(id, 'completed') },
        },
        reject: {
          label: t('details.returnDetail.action.reject'),
          tone: 'danger',
          right: Permissions.orderReturnAudit,
          offered: isPending,
          sheet: {
            title: t('details.returnDetail.title.reject'),
            description: t('details.returnDetail.confirm.rejectDescription'),
            confirmLabel: t('details.action.confirmReject'),
            tone: 'danger',
            reasonLabel: t('details.returnDetail.reason.reject'),
            reasonPlaceholder: t('details.returnDetail.placeholder.rejectReason'),
            reasonRequired: true,
            validationMessage: t('details.returnDetail.validation.rejectReason'),
            errorFallback: t('details.returnDetail.error.reject'),
          },
          write: { ...decision, run: (reason) => orderApi.auditReturn(id, 'rejected', reason) },
        },
        cancel: {
          label: t('details.returnDetail.action.cancel'),
          tone: 'danger',
          right: Permissions.orderReturnCancel,
          offered: isPending || isApproved,
          sheet: {
            title: t('details.returnDetail.title.cancel'),
            description: t('details.returnDetail.confirm.cancelDescription'),
            confirmLabel: t('details.returnDetail.action.cancel'),
            cancelLabel: t('details.returnDetail.action.keepReturn'),
            tone: 'danger',
          },
          write: { run: () => orderApi.cancelReturn(id), success: t('details.returnDetail.message.cancelled') },
        },
      }}
    />
  );
}
