/*
 * Defines two voucher lists, receipts from customers and payments to suppliers, which have the
 * same shape and differ in their call, wording, number field and parties. Both take their summary
 * from `heroOf` and draw their records with `VoucherRow`, so a change to either shows in both
 * lists.
 */
import { financeApi } from '@/frame/api/finance/calls';
import { figuresOf } from '@/frame/api/finance/figures';
import type { FinanceVoucherRecord } from '@/frame/api/finance/vouchers';
import { timesOf } from '@/frame/dayRanges';
import { firstPresent } from '@/frame/firstPresent';
import { asArray, display, formatDateTimeDisplay, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { FinanceHero, FinanceListDefinition } from '../listDefinition';
import { FlowCard } from '../FlowCard';

/**
 * Takes the label first and returns the function that the definition needs as its `hero`. Amounts
 * come from the reply alone, and the rows aren't added up when a figure is missing.
 */
const heroOf =
  (label: MessageKey) =>
  (_: FinanceVoucherRecord[], reply: unknown): FinanceHero => {
    const { amount, recordCount, writeOffAmount } = figuresOf(reply);
    return {
      label,
      value: money(amount),
      metrics: [
        ['finance.metric.records', display(recordCount, '0')],
        ['finance.metric.writeOff', money(writeOffAmount)],
      ],
    };
  };

/** What came in from customers. */
export const receiptVouchers: FinanceListDefinition<FinanceVoucherRecord> = {
  key: 'receipt-vouchers',
  title: 'finance.title.receiptVoucher',
  empty: 'finance.empty.receiptVouchers',
  placeholder: 'finance.placeholder.searchReceiptCustomerRemark',
  range: 'today',
  pageSize: 30,
  request: ({ keyword, range }, paging) =>
    financeApi.receiptVouchers({ ...paging, ...timesOf(range), keyword: keyword.trim() }),
  hero: heroOf('finance.title.receiptVoucher'),
  keyOf: (record) => record.id,
  card: (record) => (
    <VoucherRow record={record} number={record.receiptNo} who={[record.customerName, record.receiptTypeText]} />
  ),
};

/** What was paid to suppliers. */
export const paymentVouchers: FinanceListDefinition<FinanceVoucherRecord> = {
  key: 'payment-vouchers',
  title: 'finance.title.paymentVoucher',
  empty: 'finance.empty.paymentVouchers',
  placeholder: 'finance.placeholder.searchPaymentSupplierRemark',
  range: 'today',
  pageSize: 30,
  request: ({ keyword, range }, paging) =>
    financeApi.paymentVouchers({ ...paging, ...timesOf(range), keyword: keyword.trim() }),
  hero: heroOf('finance.title.paymentVoucher'),
  keyOf: (record) => record.id,
  // `out` marks the money as leaving. The receipts leave it off and get the default of false.
  card: (record) => (
    <VoucherRow record={record} number={record.paymentNo} who={[record.supplierName, record.buyerName]} out />
  ),
};

/**
 * `number` and `who` are passed in because receipts and payments keep them in different fields of
 * the same record type.
 */
type RowProps = { record: FinanceVoucherRecord; number: unknown; who: unknown[]; out?: boolean };

/**
 * The time of payment is shown where there is one, and the time of creation otherwise.
 */
function VoucherRow({ record, number, who, out = false }: RowProps) {
  const { t } = useI18n();
  // A count of 0 is falsy, so a voucher without attachments gets no line about them.
  const attached = asArray(record.attachments).length;
  return (
    <FlowCard
      out={out}
      title={display(number)}
      who={who}
      how={[record.payChannelName, formatDateTimeDisplay(firstPresent(record, 'payTime', 'createdAt'))]}
      more={attached ? t('finance.row.attachments', { count: attached }) : undefined}
      amount={record.amount}
      below={display(record.operatorName)}
    />
  );
}
