import { router } from 'expo-router';
import { useState } from 'react';
import { useCanAccess } from '@/frame/access';
import { orderApi } from '@/frame/api/orders/calls';
import { orderReturnDetail, type OrderReturnRecord } from '@/frame/api/orders/returns';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { DetailActionBar } from '@/ui/DetailActionBar';
import { useWrite, type Write } from '@/ui/useWrite';
import { WriteSheet } from '@/ui/WriteSheet';

type Decision = 'approved' | 'completed' | 'rejected';

/** What the account may do with a return now. */
export function ReturnActions({ id, record }: { id: number; record: OrderReturnRecord }) {
  const { t } = useI18n();
  const canAudit = useCanAccess([Permissions.orderReturnAudit]);
  const canCancel = useCanAccess([Permissions.orderReturnCancel]);
  const status = String(record.status ?? '').toLowerCase();
  const pending = status === 'pending';
  const approved = status === 'approved';
  const orderId = positiveId(record.orderId);

  const refresh = [['orders'], orderReturnDetail(id).queryKey];
  const [deciding, setDeciding] = useState<Decision>();
  const sheetOf = (decision: Decision | undefined): Write['sheet'] => ({
    visible: deciding !== undefined && deciding === decision,
    open: () => setDeciding(decision),
    close: () => setDeciding(undefined),
  });
  const audit = useWrite({
    name: ['order-return-audit', id],
    run: (sent: { decision: Decision; remark?: string }) => orderApi.auditReturn(id, sent.decision, sent.remark),
    refresh,
    success: { title: t('details.common.done'), message: t('details.returnDetail.message.updated') },
    sheet: sheetOf(deciding),
  });
  /** One of the three decisions; they run, and fail, as one write. */
  const decide = (decision: Decision): Write => ({
    ...audit,
    start: (reason) => audit.start({ decision, remark: reason || undefined }),
    sheet: sheetOf(decision),
  });
  const approve = decide('approved');
  const complete = decide('completed');
  const reject = decide('rejected');
  const cancel = useWrite({
    name: ['order-return-cancel', id],
    run: () => orderApi.cancelReturn(id),
    refresh,
    success: { title: t('details.common.done'), message: t('details.returnDetail.message.cancelled') },
  });

  const isOpen = pending || approved;
  return (
    <>
      {orderId || (isOpen && (canAudit || canCancel)) ? (
        <DetailActionBar>
          {orderId ? (
            <Button
              size="sm"
              tone="ghost"
              onPress={() => router.push({ pathname: '/(app)/order/[id]', params: { id: orderId } })}
            >
              {t('details.returnDetail.action.viewOriginalOrder')}
            </Button>
          ) : null}
          {canAudit && pending ? (
            <Button
              size="sm"
              tone="secondary"
              loading={audit.running && !reject.sheet.visible}
              disabled={audit.running}
              onPress={approve.sheet.open}
            >
              {t('details.returnDetail.action.approve')}
            </Button>
          ) : null}
          {canAudit && approved ? (
            <Button
              size="sm"
              tone="success"
              loading={audit.running}
              disabled={cancel.running}
              onPress={complete.sheet.open}
            >
              {t('details.returnDetail.action.complete')}
            </Button>
          ) : null}
          {canAudit && pending ? (
            <Button size="sm" tone="danger" disabled={audit.running || cancel.running} onPress={reject.sheet.open}>
              {t('details.returnDetail.action.reject')}
            </Button>
          ) : null}
          {canCancel && isOpen ? (
            <Button
              size="sm"
              tone="danger"
              loading={cancel.running}
              disabled={audit.running}
              onPress={cancel.sheet.open}
            >
              {t('details.returnDetail.action.cancel')}
            </Button>
          ) : null}
        </DetailActionBar>
      ) : null}
      <WriteSheet
        write={approve}
        title={t('details.returnDetail.title.approve')}
        description={t('details.returnDetail.confirm.approveDescription')}
        confirmLabel={t('details.action.confirmApprove')}
        cancelLabel={t('details.common.review')}
        tone="success"
      />
      <WriteSheet
        write={complete}
        title={t('details.returnDetail.title.complete')}
        description={t('details.returnDetail.confirm.completeDescription')}
        confirmLabel={t('details.stock.action.confirmComplete')}
        cancelLabel={t('details.common.review')}
        tone="success"
      />
      <WriteSheet
        write={reject}
        title={t('details.returnDetail.title.reject')}
        description={t('details.returnDetail.confirm.rejectDescription')}
        confirmLabel={t('details.action.confirmReject')}
        tone="danger"
        reasonLabel={t('details.returnDetail.reason.reject')}
        reasonPlaceholder={t('details.returnDetail.placeholder.rejectReason')}
        reasonRequired
        validationMessage={t('details.returnDetail.validation.rejectReason')}
        errorFallback={t('details.returnDetail.error.reject')}
      />
      <WriteSheet
        write={cancel}
        title={t('details.returnDetail.title.cancel')}
        description={t('details.returnDetail.confirm.cancelDescription')}
        confirmLabel={t('details.returnDetail.action.cancel')}
        cancelLabel={t('details.returnDetail.action.keepReturn')}
        tone="danger"
      />
    </>
  );
}
