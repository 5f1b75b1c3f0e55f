import { useQuery } from '@tanstack/react-query';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import { useCanAccess } from '@/frame/access';
import { invoiceApi } from '@/frame/api/finance/calls';
import { invoiceDetail, outdatedByInvoice } from '@/frame/api/finance/invoices';
import { Permissions } from '@/frame/permissions';
import { asArray, display, formatDateTime, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';
import { DetailList } from '../DetailList';
import { invoiceOrderRow } from '../detailRows';

/** A request for an invoice, which can be issued or voided here. `id` is 0 where the address names none. */
export function InvoiceDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const refusal = useRecordRefusal(useCanAccess([Permissions.invoiceView]), id, {
    noRight: 'finance.invoice.permission.detailView',
    noRecord: 'finance.invoice.error.invalidId',
    reason: 'address',
  });
  const invoice = useQuery({ ...invoiceDetail(id), enabled: !refusal });
  return (
    <RecordScreen
      title={t('finance.invoice.title.detail')}
      parent="/(app)/finance/invoices"
      refusal={refusal}
      query={invoice}
      footer={({ status, invoiceNo, customerName }) => (
        <InvoiceActions id={id} name={invoiceNo || customerName} offered={status === 'processing'} />
      )}
    >
      {(request) => (
        <>
          <RecordHero
            title={display(request.customerName || request.invoiceNo)}
            number={display(request.invoiceNo)}
            badge={<StatusBadge status={request.status} label={request.statusName} />}
          />
          <FactsCard
            valueLines={0}
            facts={[
              [t('finance.invoice.field.amount'), money(request.invoiceAmount)],
              [t('finance.invoice.field.invoiceTitle'), display(request.invoiceTitle)],
              [t('finance.invoice.field.taxNo'), display(request.taxNo)],
              [t('finance.invoice.field.bankAccountName'), display(request.bankAccountName)],
              [t('finance.invoice.field.bankAccountNo'), display(request.bankAccountNo)],
              [t('finance.invoice.field.createdAt'), formatDateTime(request.createdAt)],
              [t('finance.invoice.field.remark'), display(request.remark)],
            ]}
          />
          <DetailList
            Icon={ReceiptText}
            title={t('finance.invoice.section.relatedOrders')}
            empty={t('finance.invoice.empty.noRelatedOrders')}
            rows={asArray(request.orders).map(invoiceOrderRow)}
          />
        </>
      )}
    </RecordScreen>
  );
}

function InvoiceActions({ id, name, offered }: { id: number; name: unknown; offered: boolean }) {
  const { t } = useI18n();
  const labels = {
    confirmLabel: t('finance.invoice.action.submitConfirm'),
    cancelLabel: t('details.common.review'),
  };
  return (
    <RecordActions
      record={['invoice', id]}
      recordName={name}
      refresh={outdatedByInvoice}
      actions={{
        void: {
          label: t('finance.invoice.action.void'),
          tone: 'danger',
          right: Permissions.invoiceVoid,
          offered,
          sheet: {
            ...labels,
            title: t('finance.invoice.title.void'),
            description: t('finance.invoice.confirm.voidDescription'),
            tone: 'danger',
          },
          write: { run: () => invoiceApi.void(id) },
        },
        issue: {
          label: t('finance.invoice.action.markIssued'),
          tone: 'secondary',
          right: Permissions.invoiceIssue,
          offered,
          sheet: {
            ...labels,
            title: t('finance.invoice.action.markIssued'),
            description: t('finance.invoice.confirm.issueDescription'),
          },
          write: { run: () => invoiceApi.issue(id) },
        },
      }}
    />
  );
}
