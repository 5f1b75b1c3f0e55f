import { between, contains, found, mapPage, pageOf, withSummary } from '../../collection';
import type { Company } from '../../company';
import { salaryTexts } from '../../data/financeTexts';
import { warehouseNameOf } from '../../data/warehouses';
import { get } from '../../router';
import { driverSalaries, salaryMoves, salesSalaries, type Salary, type SalaryMove } from '../../rules/salaries';
import { round, sum } from '../../values';
import { appText } from '../../words';

const auditTexts = {
  approved: appText('orders.status.approved'),
  pending: appText('orders.status.pendingReview'),
};

const amountOf = ({ amount }: { amount: number }) => amount;
const total = (rows: { amount: number }[]) => round(sum(rows, amountOf));

/** The three views of the salaries of drivers or of sales people, which differ in the names of their fields. */
const views = (
  kind: 'driver' | 'sales',
  right: `erp:finance-${'driver' | 'sales'}-salary:view`,
  person: 'driver' | 'salesUser',
  salariesOf: (company: Company) => Salary[],
) => {
  const who = ({ person: { id, name, phone } }: Pick<Salary, 'person'>) => ({
    [`${person}Id`]: id,
    [`${person}Name`]: name,
    [`${person}Phone`]: phone,
  });
  const byName = { [`${person}Name`]: contains((row: Pick<Salary, 'person'>) => [row.person.name]) };
  return [
    get(`/finance/${kind}-salaries/statistics`, right, ({ query, company }) => {
      const rows = found(salariesOf(company), query, { ...byName, ...between(({ date }) => `${date} 12:00:00`) });
      return withSummary(
        mapPage(pageOf(rows, query), (salary) => ({
          ...who(salary),
          salaryDate: salary.date,
          warehouseName: warehouseNameOf(company, salary.orders[0]!.warehouseId),
          orderCount: salary.orders.length,
          customerCount: new Set(salary.orders.map(({ customerId }) => customerId)).size,
          salaryAmount: salary.amount,
          ...(kind === 'sales' && { profitAmount: salary.amount }),
          auditStatus: salary.isApproved ? 'approved' : 'pending',
          auditStatusName: auditTexts[salary.isApproved ? 'approved' : 'pending'],
        })),
        {
          salaryAmount: total(rows),
          profitAmount: total(rows),
          approvedAmount: total(rows.filter(({ isApproved }) => isApproved)),
          pendingAmount: total(rows.filter(({ isApproved }) => !isApproved)),
        },
      );
    }),

    get(`/finance/${kind}-salaries/wallets`, right, ({ query, company }) => {
      const moves = found(salaryMoves(salariesOf(company)), query, byName);
      const wallets = [...new Set(moves.map((move) => move.person))].map((owner) => {
        const amount = total(moves.filter((move) => move.person === owner));
        // Everybody has asked to withdraw about half of it.
        return { person: owner, amount, asked: Math.floor(amount / 200) * 100 };
      });
      return withSummary(
        mapPage(pageOf(wallets, query), (wallet) => ({
          ...who(wallet),
          id: 9000 + wallet.person.id,
          walletBalance: wallet.amount,
          withdrawableAmount: round(wallet.amount - wallet.asked),
          status: 'active',
          statusText: appText('operations.common.status.active'),
        })),
        {
          walletBalance: total(wallets),
          withdrawableAmount: round(total(wallets) - sum(wallets, ({ asked }) => asked)),
          pendingWithdrawAmount: sum(wallets, ({ asked }) => asked),
        },
      );
    }),

    get(`/finance/${kind}-salaries/transactions`, right, ({ query, company }) =>
      mapPage(
        pageOf(salaryMoves(salariesOf(company)), query, {
          ...byName,
          ...between(({ createdAt }: SalaryMove) => createdAt),
        }),
        (move) => ({
          ...who(move),
          id: move.id,
          transactionNo: `GZ-${kind === 'driver' ? 1 : 2}${String(move.id).padStart(4, '0')}`,
          type: move.type,
          typeText: salaryTexts[move.type],
          createdAt: move.createdAt,
          amount: move.amount,
        }),
      ),
    ),
  ];
};

export const routes = [
  ...views('driver', 'erp:finance-driver-salary:view', 'driver', driverSalaries),
  ...views('sales', 'erp:finance-sales-salary:view', 'salesUser', salesSalaries),
];
