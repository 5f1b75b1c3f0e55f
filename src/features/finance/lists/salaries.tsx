/*
 * Builds three salary lists (daily statistics, wallets and transactions) for two groups of people
 * whose records use different field names. An `Earners` value holds what differs between the
 * groups: calls, field names, message keys and the way to read an amount. `salariesOf` closes over
 * one such value and returns the three definitions, so a change there reaches drivers and sales
 * people alike. The two row cards get names and amounts already resolved and know nothing of the
 * groups.
 */
import { financeApi } from '@/frame/api/finance/calls';
import { figuresOf } from '@/frame/api/finance/figures';
import type {
  SalaryPerson,
  SalaryStatisticRecord,
  SalaryTransactionRecord,
  SalaryWalletRecord,
} from '@/frame/api/finance/salaries';
import { timesOf } from '@/frame/dayRanges';
import { firstPresent } from '@/frame/firstPresent';
import { sumOf } from '@/frame/numbers';
import { display, formatDateTimeDisplay, joined, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { MoneyCard, Rank } from '@/ui/MoneyCard';
import { StatusBadge } from '@/ui/StatusBadge';
import type { FinanceListDefinition } from '../listDefinition';

/**
 * These names also end the keys of the lists and the message keys of the tabs, so renaming one
 * changes both.
 */
type SalaryView = 'statistics' | 'wallets' | 'transactions';

/** Whose salaries they are, and the server's field names for them. */
type Earners = {
  /**
   * The driver calls set the signatures, and the sales calls have to be assignable to them.
   */
  calls: {
    statistics: typeof financeApi.driverSalaryStatistics;
    wallets: typeof financeApi.driverSalaryWallets;
    transactions: typeof financeApi.driverSalaryTransactions;
  };
  /**
   * Records are read through these names, and `name` is also the request field that carries the
   * keyword.
   */
  id: 'driverId' | 'salesUserId';
  name: 'driverName' | 'salesUserName';
  phone: 'driverPhone' | 'salesUserPhone';
  /**
   * Used for the amount of a row and for the sum that stands in for a missing total, so the two
   * agree on what counts.
   */
  earned: (record: SalaryStatisticRecord) => unknown;
  /** The field of the total. */
  total: 'salaryAmount' | 'profitAmount';
  /**
   * Goes into the statistics request alone. Where it is left out it adds nothing, since spreading
   * undefined is allowed.
   */
  days?: { dateType: string };
  label: MessageKey;
  placeholder: MessageKey;
  titles: Record<SalaryView, MessageKey>;
};

const drivers: Earners = {
  calls: {
    statistics: financeApi.driverSalaryStatistics,
    wallets: financeApi.driverSalaryWallets,
    transactions: financeApi.driverSalaryTransactions,
  },
  id: 'driverId',
  name: 'driverName',
  phone: 'driverPhone',
  earned: ({ salaryAmount }) => salaryAmount,
  total: 'salaryAmount',
  label: 'finance.title.driverSalary',
  placeholder: 'finance.salary.placeholder.driver',
  titles: {
    statistics: 'finance.salary.title.driverStatistics',
    wallets: 'finance.salary.title.driverWallets',
    transactions: 'finance.salary.title.driverTransactions',
  },
};

const salesPeople: Earners = {
  calls: {
    statistics: financeApi.salesSalaryStatistics,
    wallets: financeApi.salesSalaryWallets,
    transactions: financeApi.salesSalaryTransactions,
  },
  id: 'salesUserId',
  name: 'salesUserName',
  phone: 'salesUserPhone',
  // The profit comes first here, and `salaryAmount` counts where no profit is present.
  earned: (record) => firstPresent(record, 'profitAmount', 'salaryAmount'),
  total: 'profitAmount',
  days: { dateType: 'order_created_at' },
  label: 'finance.title.salesSalary',
  placeholder: 'finance.salary.placeholder.sales',
  titles: {
    statistics: 'finance.salary.title.salesStatistics',
    wallets: 'finance.salary.title.salesWallets',
    transactions: 'finance.salary.title.salesTransactions',
  },
};

function salariesOf(earners: Earners) {
  const { calls, id, name, phone, earned, total, days, label, placeholder, titles } = earners;
  // For the wallets of sales people this gives the key `salesUserName-wallets` and the tab
  // `finance.salary.tab.wallets`. The const assertions keep the literal types, which a plain
  // string would lose.
  const common = (view: SalaryView) => ({
    key: `${name}-${view}`,
    tab: `finance.salary.tab.${view}` as const,
    title: titles[view],
    empty: 'finance.empty.salaryData' as const,
    placeholder,
  });
  const nameOf = (person: SalaryPerson) => display(person[name]);

  const statistics: FinanceListDefinition<SalaryStatisticRecord> = {
    ...common('statistics'),
    range: 'month',
    // The computed field sends the keyword as `driverName` or `salesUserName`, depending on the
    // earners.
    request: ({ keyword, range }, paging) =>
      calls.statistics({ ...paging, ...timesOf(range), ...days, [name]: keyword.trim() }),
    // A total in the reply wins even when it is 0, because `??` passes over just null and
    // undefined. The fallback adds up the rows it is given.
    hero: (rows, reply) => {
      const figures = figuresOf(reply);
      return {
        label,
        value: money(figures[total] ?? sumOf(rows, earned)),
        metrics: [
          ['finance.metric.approved', money(figures.approvedAmount)],
          ['finance.metric.pending', money(figures.pendingAmount)],
        ],
      };
    },
    // A person can have rows for several days, so the id alone would repeat. Id 7 with the date
    // 2026-03-01 gives `7:2026-03-01`.
    keyOf: (record) => `${record[id]}:${record.salaryDate}`,
    card: (record, index) => (
      <SalaryDayCard record={record} index={index} name={nameOf(record)} amount={money(earned(record))} />
    ),
  };

  const wallets: FinanceListDefinition<SalaryWalletRecord> = {
    ...common('wallets'),
    // No range is sent, unlike in the other two lists, and the definition sets none.
    request: ({ keyword }, paging) => calls.wallets({ ...paging, [name]: keyword.trim() }),
    hero: (rows, reply) => {
      const { walletBalance, withdrawableAmount, pendingWithdrawAmount } = figuresOf(reply);
      return {
        label: 'finance.salary.hero.walletBalance',
        value: money(walletBalance ?? sumOf(rows, (row) => row.walletBalance)),
        metrics: [
          ['finance.metric.withdrawable', money(withdrawableAmount)],
          ['finance.metric.pendingWithdrawal', money(pendingWithdrawAmount)],
        ],
      };
    },
    keyOf: (record) => `${record[id]}:${record.id}`,
    card: (record, index) => (
      <SalaryWalletCard record={record} index={index} name={nameOf(record)} phone={display(record[phone])} />
    ),
  };

  const transactions: FinanceListDefinition<SalaryTransactionRecord> = {
    ...common('transactions'),
    range: 'month',
    request: ({ keyword, range }, paging) =>
      calls.transactions({ ...paging, ...timesOf(range), [name]: keyword.trim() }),
    // The change is summed from the rows at hand, hence `ofPage`. Amounts of 50 and -20 give a
    // change of 30, shown both as the value and as a metric. The number of records comes from the
    // reply if it has one, and from the rows otherwise.
    hero: (rows, reply) => {
      // Renamed because `total` already means the name of a field in the enclosing function.
      const { total: count, totalCount } = figuresOf(reply);
      const change = money(sumOf(rows, ({ amount }) => amount));
      return {
        label: 'finance.salary.hero.transactions',
        value: change,
        metrics: [
          ['finance.metric.records', display(count ?? totalCount ?? rows.length, '0')],
          ['finance.metric.netChange', change],
        ],
        ofPage: true,
      };
    },
    keyOf: (record) => firstPresent(record, 'id', 'transactionNo'),
    // Two types get the danger colour. A record without a type is looked up as an empty string,
    // isn't found, and so gets the success colour.
    card: (record, index) => (
      <MoneyCard
        start={<Rank index={index} />}
        title={display(record.transactionNo)}
        lines={[
          joined(record[name], firstPresent(record, 'typeText', 'type')),
          formatDateTimeDisplay(record.createdAt),
        ]}
        amount={money(record.amount)}
        color={['deduct', 'withdraw_approved'].includes(record.type ?? '') ? 'danger' : 'success'}
        below={<StatusBadge status={record.type} label={record.typeText} />}
      />
    ),
  };

  return { statistics, wallets, transactions };
}

/** The same people three times: what they earned day by day, what is left of it, and how it moved. */
export const driverSalaries = salariesOf(drivers);
export const salesSalaries = salariesOf(salesPeople);

type CardProps<Row> = { record: Row; index: number; name: string };

/**
 * The amount comes in as finished text, because the field it is read from depends on the earners,
 * which this card isn't told.
 */
function SalaryDayCard({ record, index, name, amount }: CardProps<SalaryStatisticRecord> & { amount: string }) {
  const { t } = useI18n();
  const counts = { orders: display(record.orderCount, '0'), customers: display(record.customerCount, '0') };
  return (
    <MoneyCard
      start={<Rank index={index} />}
      title={name}
      lines={[joined(record.salaryDate, record.warehouseName), t('finance.row.salaryOrderCustomerCount', counts)]}
      amount={amount}
      below={<StatusBadge status={record.auditStatus} label={record.auditStatusName} />}
    />
  );
}

function SalaryWalletCard({ record, index, name, phone }: CardProps<SalaryWalletRecord> & { phone: string }) {
  const { t } = useI18n();
  return (
    <MoneyCard
      start={<Rank index={index} />}
      title={name}
      lines={[phone, t('finance.row.withdrawable', { amount: money(record.withdrawableAmount) })]}
      amount={money(record.walletBalance)}
      below={<StatusBadge status={record.status} label={record.statusText} />}
    />
  );
}
