/*
 * Ranks customers by what they owe over a span of days. The keyword and the range go into the
 * request, the reply's figures fill the summary, and a record turns into a card. The card takes
 * the range from the route, because the definition hands it just the record and its index, and
 * passes it on to the detail it opens.
 */
import { financeApi } from '@/frame/api/finance/calls';
import { billDays, type CustomerBillRecord } from '@/frame/api/finance/customerBills';
import { figuresOf } from '@/frame/api/finance/figures';
import { firstPresent } from '@/frame/firstPresent';
import { numberOrZero } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { MoneyCard, Rank } from '@/ui/MoneyCard';
import { useRouteParams } from '@/ui/useRouteParams';
import { financeParams, type FinanceListDefinition } from '../listDefinition';

/** Which customer owes most for the orders of some days. */
export const customerBills: FinanceListDefinition<CustomerBillRecord> = {
  key: 'customer-bills',
  title: 'finance.section.customerDebtRanking',
  empty: 'finance.empty.customerBills',
  placeholder: 'finance.placeholder.searchCustomerCodeMobile',
  range: 'today',
  // The keyword is trimmed here, so a blank search goes out as an empty string.
  request: ({ keyword, range }, paging) =>
    financeApi.customerBills({ ...paging, ...billDays(range), keyword: keyword.trim() }),
  hero: (_, reply) => {
    const { debtAmount, receivableAmount, paidAmount } = figuresOf(reply);
    return {
      label: 'finance.title.customerBill',
      value: money(debtAmount),
      metrics: [
        ['finance.metric.receivables', money(receivableAmount)],
        ['finance.metric.paid', money(paidAmount)],
      ],
    };
  },
  keyOf: (record) => record.customerId,
  card: (record, index) => <CustomerBillRow record={record} index={index} />,
};

function CustomerBillRow({ record, index }: { record: CustomerBillRecord; index: number }) {
  const { t } = useI18n();
  // Keep this fallback equal to `range` in the definition above. Otherwise a route without a range
  // would rank one span of days and open the detail on another.
  const [{ range = 'today' }] = useRouteParams(financeParams);
  // Without a usable id the card gets no detail to open.
  const id = positiveId(record.customerId);
  const account = display(firstPresent(record, 'customerCode', 'customerAccount'));
  return (
    <MoneyCard
      start={<Rank index={index} />}
      title={display(record.customerName)}
      lines={[`${account} · ${t('finance.row.orders', { count: display(record.orderCount, '0') })}`]}
      amount={money(record.debtAmount)}
      color={numberOrZero(record.debtAmount) > 0 ? 'danger' : 'primary'}
      below={t('finance.row.receivableShort', { amount: money(record.receivableAmount) })}
      detail={id ? { pathname: '/(app)/finance/customer-bill/[id]', params: { id, range } } : undefined}
    />
  );
}
