import { useQuery } from '@tanstack/react-query';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import Undo2 from 'lucide/dist/esm/icons/undo-2.mjs';
import WalletCards from 'lucide/dist/esm/icons/wallet-cards.mjs';
import { useCanAccess } from '@/frame/access';
import { customerBillDetail } from '@/frame/api/finance/customerBills';
import { figuresOf } from '@/frame/api/finance/figures';
import { Permissions } from '@/frame/permissions';
import { asArray, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { Metric, Metrics } from '@/ui/Metric';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { DetailList } from './DetailList';
import { customerBillOrderRow, customerBillReceiptRow, customerBillReturnRow } from './detailRows';
import type { FinanceRange } from './listDefinition';

/** What one customer owes for the orders of some days, with the latest of what it is made of. */
export function CustomerBillDetailScreen({ customerId, range }: { customerId: number; range: FinanceRange }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.financeCustomerBillView]);
  const bill = useQuery({ ...customerBillDetail(customerId, range), enabled: canView && customerId > 0 });
  const { orders, payments, returns } = bill.data ?? {};
  // The figures may be nested one level deeper than those of a list.
  const { debtAmount, receivableAmount, paidAmount } = figuresOf(figuresOf(bill.data));
  return (
    <PageScreen
      title={t('finance.title.customerBillDetail')}
      parent="/(app)/finance/customer-bill"
      refusal={useRefusal(
        [canView, 'finance.access.noCustomerBill'],
        [customerId > 0, 'finance.notice.invalidCustomerId'],
      )}
    >
      <QueryState {...loadStateOf(bill)}>
        <SurfaceCard>
          <Metrics>
            <Metric label={t('finance.metric.debt')} value={money(debtAmount)} />
            <Metric label={t('finance.metric.receivables')} value={money(receivableAmount)} />
            <Metric label={t('finance.metric.paid')} value={money(paidAmount)} />
          </Metrics>
        </SurfaceCard>
        <DetailList
          Icon={ReceiptText}
          title={t('finance.title.orderDetails')}
          empty={t('finance.empty.orderDetails')}
          rows={asArray(orders).slice(0, 5).map(customerBillOrderRow)}
        />
        <DetailList
          Icon={WalletCards}
          title={t('finance.title.receiptRecords')}
          empty={t('finance.empty.receiptRecords')}
          rows={asArray(payments).slice(0, 3).map(customerBillReceiptRow)}
        />
        <DetailList
          Icon={Undo2}
          title={t('finance.title.returnRecords')}
          empty={t('finance.empty.returnRecords')}
          rows={asArray(returns).slice(0, 3).map(customerBillReturnRow)}
        />
      </QueryState>
    </PageScreen>
  );
}
