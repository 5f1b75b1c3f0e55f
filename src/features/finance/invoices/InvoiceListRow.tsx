import type { Href } from 'expo-router';
import type { InvoiceRequestRecord } from '@/frame/api/finance/invoices';
import { positiveId } from '@/frame/positiveId';
import { display, formatDateTime, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { InlineRow } from '@/ui/InlineRow';
import { PressableCard } from '@/ui/PressableCard';
import { StatusBadge } from '@/ui/StatusBadge';

export function InvoiceListRow({ record }: { record: InvoiceRequestRecord }) {
  const { t } = useI18n();
  const id = positiveId(record);
  const detail: Href | undefined = id ? { pathname: '/(app)/finance/invoices/[id]', params: { id } } : undefined;
  return (
    <PressableCard detail={detail} detailLabel={t('finance.action.viewDetail')}>
      <CardHead
        title={display(record.customerName || record.invoiceNo)}
        lines={[`${display(record.invoiceNo)} · ${formatDateTime(record.createdAt)}`]}
        end={<StatusBadge status={record.status} label={record.statusName} />}
      />
      <InlineRow>
        <AppText size="sm" color="secondary">
          {`${t('finance.invoice.field.orders')} ${display(record.orderCount, '0')}`}
        </AppText>
        <AppText size="lg" weight="bold">
          {money(record.invoiceAmount)}
        </AppText>
      </InlineRow>
    </PressableCard>
  );
}
