/*
 * Defines the lists of money still to be settled. Five come from one factory, which takes its
 * call, its party and its side of the books from the settings of a mode, sorts the page it
 * receives and links items to their detail. The other two, account period debts and pending
 * supplier settlements, have their own calls, prefer the totals of the reply and share a card that
 * opens nothing.
 */
import { financeApi } from '@/frame/api/finance/calls';
import { figuresOf } from '@/frame/api/finance/figures';
import {
  settlementAmountOf,
  settlementDetailIdOf,
  type SettlementMode,
  type SettlementRecord,
} from '@/frame/api/finance/settlements';
import { firstPresent } from '@/frame/firstPresent';
import { sumOf } from '@/frame/numbers';
import { asArray, display, formatDate, formatDateTimeDisplay, money, totalOf, type PagedResult } from '@/frame/values';
import type { MessageKey } from '@/i18n/messages';
import { MoneyCard, Rank } from '@/ui/MoneyCard';
import { StatusBadge } from '@/ui/StatusBadge';
import type { FinanceListDefinition } from '../listDefinition';
import { settlementModes } from '../settlementModes';

/** Each page has its largest amounts first. */
const largestFirst = (reply: PagedResult<SettlementRecord>): PagedResult<SettlementRecord> => ({
  items: [...asArray(reply)].sort((a, b) => settlementAmountOf(b) - settlementAmountOf(a)),
  total: totalOf(reply),
});

/** What is open in one mode; every item leads to its detail. */
const openItems = (mode: SettlementMode): FinanceListDefinition<SettlementRecord> => {
  // These settings vary by mode: the call that loads a page, whose name an item shows, and which
  // of the two sides its money belongs to.
  const { open, partyOf, total } = settlementModes[mode];
  const sides: MessageKey[] = ['finance.metric.receivables', 'finance.metric.payables'];
  return {
    key: mode,
    heroFirst: true,
    title: 'finance.section.outstandingDetails',
    empty: 'finance.empty.tasks',
    placeholder: 'finance.placeholder.searchCustomerSupplierOrder',
    // The sort runs once a page has arrived and sees no other page, so page 2 may start with a
    // larger amount than page 1 ended with.
    request: async ({ keyword }, paging) => largestFirst(await open(keyword.trim(), paging)),
    // The sum goes to the side that `total` names, and the other side shows zero. In a mode whose
    // total is payables, rows of 30 and 20 give receivables 0 and payables 50. It covers the given
    // rows alone, hence `ofPage`.
    hero: (rows) => {
      const amount = money(sumOf(rows, settlementAmountOf));
      return {
        label: 'finance.hero.fundingAccount',
        value: amount,
        metrics: sides.map((side) => [side, side === total ? amount : money(0)]),
        ofPage: true,
      };
    },
    keyOf: (record) => settlementDetailIdOf(mode, record),
    card: (record, index) => {
      const id = settlementDetailIdOf(mode, record);
      // The first of these that is present identifies the item. If none is, the delivery date
      // takes its place.
      const reference = firstPresent(record, 'orderNo', 'billNo', 'customerCode', 'supplierCode');
      return (
        <MoneyCard
          start={<Rank index={index} />}
          title={display(partyOf(record))}
          lines={[reference || formatDate(record.deliveryDate)]}
          amount={money(settlementAmountOf(record))}
          below={<StatusBadge status={record.status} label={record.statusText} />}
          detail={id ? { pathname: '/(app)/finance/task/[mode]/[id]', params: { mode, id } } : undefined}
        />
      );
    },
  };
};

/**
 * The Record type turns a mode without an entry into a type error. Key and argument have to match,
 * since the argument picks the call and goes into the detail route.
 */
export const openSettlements: Record<SettlementMode, FinanceListDefinition<SettlementRecord>> = {
  cod: openItems('cod'),
  driver: openItems('driver'),
  balanceDebt: openItems('balanceDebt'),
  accountPeriod: openItems('accountPeriod'),
  supplier: openItems('supplier'),
};

/**
 * The title falls back from names to document numbers. The second line uses `||`, so an empty
 * reference gives way to a date as well.
 */
const readOnlyCard = (record: SettlementRecord, index: number) => (
  <MoneyCard
    start={<Rank index={index} />}
    title={display(firstPresent(record, 'customerName', 'supplierName', 'purchaseNo', 'orderNo', 'billNo'))}
    lines={[
      firstPresent(record, 'customerCode', 'supplierCode', 'sourceNo') ||
        formatDateTimeDisplay(firstPresent(record, 'deliveryDate', 'createdAt')),
    ]}
    amount={money(settlementAmountOf(record))}
    below={<StatusBadge status={record.status} label={record.statusText} />}
  />
);

/** Customers with open bills, all bills of each together. */
export const accountPeriodDebts: FinanceListDefinition<SettlementRecord> = {
  key: 'account-period-debts',
  tab: 'finance.account.tab.debts',
  title: 'finance.section.debtCustomers',
  empty: 'finance.empty.accountPeriodDebts',
  placeholder: 'finance.placeholder.searchDebtCustomer',
  request: ({ keyword }, paging) => financeApi.accountPeriodDebts({ ...paging, customerName: keyword.trim() }),
  // The rows are summed when the reply has neither total. The customer count can fall back to the
  // number of rows, since a row stands for a customer, but the bill count falls back to 0, because
  // a row may hold several bills.
  hero: (rows, reply) => {
    const { totalDebtAmount, debtAmount, customerCount, billCount, recordCount } = figuresOf(reply);
    return {
      label: 'finance.hero.accountPeriodDebt',
      value: money(totalDebtAmount ?? debtAmount ?? sumOf(rows, settlementAmountOf)),
      metrics: [
        ['finance.metric.customers', display(customerCount ?? rows.length, '0')],
        ['finance.metric.bills', display(billCount ?? recordCount ?? 0)],
      ],
    };
  },
  // Rows stand for customers, so the customer's id is preferred as the key.
  keyOf: (record) => firstPresent(record, 'customerId', 'id'),
  card: readOnlyCard,
};

/** Goods that have come and are on no bill yet. */
export const pendingSupplierSettlements: FinanceListDefinition<SettlementRecord> = {
  key: 'supplier-settlement-pending',
  tab: 'finance.supplier.tab.pending',
  title: 'finance.section.pendingDetails',
  empty: 'finance.empty.pendingSupplierSettlements',
  placeholder: 'finance.placeholder.searchSupplierPurchaseOrder',
  request: ({ keyword }, paging) => financeApi.supplierSettlementPending({ ...paging, keyword: keyword.trim() }),
  // Rows can share a supplier, so without a supplier count in the reply the metric shows 0 and not
  // the number of rows.
  hero: (rows, reply) => {
    const { pendingAmount, payableAmount, recordCount, supplierCount } = figuresOf(reply);
    return {
      label: 'finance.hero.supplierPendingSettlement',
      value: money(pendingAmount ?? payableAmount ?? sumOf(rows, settlementAmountOf)),
      metrics: [
        ['finance.metric.pending', display(recordCount ?? rows.length, '0')],
        ['finance.metric.suppliers', display(supplierCount ?? 0)],
      ],
    };
  },
  keyOf: (record) => firstPresent(record, 'sourceKey', 'id'),
  card: readOnlyCard,
};
