/*
 * Lists money movements in both directions for a range of days, searched by customer name. The
 * request joins paging, times and name, the summary is read from the reply alone, and a record is
 * drawn as a flow card whose direction follows its trade type.
 */
import { financeApi } from '@/frame/api/finance/calls';
import { figuresOf } from '@/frame/api/finance/figures';
import type { TradeFlowRecord } from '@/frame/api/finance/vouchers';
import { timesOf } from '@/frame/dayRanges';
import { firstPresent } from '@/frame/firstPresent';
import { display, formatDateTimeDisplay, money } from '@/frame/values';
import type { FinanceListDefinition } from '../listDefinition';
import { FlowCard } from '../FlowCard';

/** All money between the company and its customers, as it moved. */
export const tradeRecords: FinanceListDefinition<TradeFlowRecord> = {
  key: 'trade-records',
  title: 'finance.section.tradeRecordDetails',
  empty: 'finance.empty.tradeRecords',
  placeholder: 'finance.placeholder.searchCustomerName',
  range: 'today',
  pageSize: 30,
  request: ({ keyword, range }, paging) =>
    financeApi.tradeRecords({ ...paging, ...timesOf(range), customerName: keyword.trim() }),
  // The main value is a count and not money, with 0 for a missing one. The rows are ignored, so
  // the figures don't depend on the page.
  hero: (_, reply) => {
    const { recordCount, incomeAmount, expenseAmount } = figuresOf(reply);
    return {
      label: 'finance.title.tradeRecord',
      value: display(recordCount, '0'),
      metrics: [
        ['finance.metric.income', money(incomeAmount)],
        ['finance.metric.expense', money(expenseAmount)],
      ],
    };
  },
  keyOf: (record) => record.id,
  // Any type other than `expense`, a missing one included, is drawn with `out` false.
  card: (record) => (
    <FlowCard
      out={record.tradeType === 'expense'}
      title={display(firstPresent(record, 'billNo', 'orderNo'))}
      who={[record.customerName, record.purposeText]}
      how={[record.payChannelName, formatDateTimeDisplay(record.createdAt)]}
      amount={record.amount}
      below={display(record.tradeTypeText)}
    />
  ),
};
