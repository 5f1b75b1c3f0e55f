import { useQuery } from '@tanstack/react-query';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import WalletCards from 'lucide/dist/esm/icons/wallet-cards.mjs';
import { useCanAccess } from '@/frame/access';
import { settlementItem, type SettlementItem, type SettlementMode } from '@/frame/api/finance/settlements';
import { firstPresent } from '@/frame/firstPresent';
import { asArray, display, formatDateTimeDisplay, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactsCard, knownFact } from '@/ui/FactsCard';
import { Metric, Metrics } from '@/ui/Metric';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { RecordActions } from '@/ui/RecordActions';
import { DetailList } from './DetailList';
import { settlementLineRow, settlementPaymentRow } from './detailRows';
import { financeModes } from './financeModes';
import { settlementFigures } from './settlementFigures';
import { settlementModes } from './settlementModes';

/** What one item comes to, what of it is paid, and the way to enter more. */
export function FinanceBusinessDetailScreen({ mode, id }: { mode: SettlementMode; id: number }) {
  const { t } = useI18n();
  const { view, pay, detailTitle, enter } = settlementModes[mode];
  const canView = useCanAccess([view]);
  const item = useQuery({ ...settlementItem(mode, id), enabled: canView && id > 0 });
  return (
    <PageScreen
      title={t(detailTitle)}
      parent={financeModes[mode].path}
      refusal={useRefusal([canView, 'finance.access.noBusinessDetail'], [id > 0, 'finance.notice.invalidBusinessId'])}
      footer={
        <RecordActions
          record={['settlement', mode, id]}
          actions={{
            enter: {
              ...enter,
              label: t(enter.label),
              right: pay,
              href: { pathname: '/(app)/finance/receipt/[mode]/[id]', params: { mode, id } },
            },
          }}
        />
      }
    >
      <QueryState {...loadStateOf(item)}>
        <FinanceBusinessDetail mode={mode} item={item.data ?? {}} />
      </QueryState>
    </PageScreen>
  );
}

function FinanceBusinessDetail({ mode, item }: { mode: SettlementMode; item: SettlementItem }) {
  const { t } = useI18n();
  const { party, lines } = settlementModes[mode];
  const record = item.bill ?? item;
  const { amount, processed, pending } = settlementFigures(item);
  const standing = firstPresent(
    record,
    'statusText',
    'settlementStatusText',
    'settlementStatus',
    'payStatus',
    'status',
  );
  const orders = asArray(firstPresent(item, 'orders', 'items', 'purchaseOrders'));
  const payments = asArray(firstPresent(item, 'payments', 'paymentRecords'));
  return (
    <>
      <SurfaceCard>
        <Metrics>
          <Metric label={t('finance.metric.amount')} value={money(amount)} />
          <Metric label={t('finance.metric.processed')} value={money(processed)} />
          <Metric label={t('finance.metric.unprocessed')} value={money(pending)} />
        </Metrics>
      </SurfaceCard>
      <FactsCard
        facts={[
          [t('finance.field.businessNo'), display(firstPresent(record, 'orderNo', 'billNo', 'customerCode', 'id'))],
          [t(party), display(firstPresent(record, 'supplierName', 'customerName'))],
          ...knownFact(t('finance.field.driver'), record.driverName),
          [t('finance.field.warehouse'), display(record.warehouseName)],
          [t('finance.field.status'), display(standing)],
          [t('finance.field.businessTime'), formatDateTimeDisplay(firstPresent(record, 'deliveryDate', 'createdAt'))],
        ]}
      />
      <DetailList
        Icon={ReceiptText}
        title={t(lines)}
        empty={t('finance.empty.businessDetails')}
        rows={orders.slice(0, 5).map(settlementLineRow)}
      />
      <DetailList
        Icon={WalletCards}
        title={t('finance.title.paymentRecords')}
        empty={t('finance.empty.paymentRecords')}
        rows={payments.slice(0, 5).map(settlementPaymentRow)}
      />
    </>
  );
}
