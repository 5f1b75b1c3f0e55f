// What drivers earn by the orders that they delivered, and sales people by those that they sold.

import type { Company } from '../company';
import { deliveryTasksOf } from '../data/deliveryTasks';
import { fleetOf } from '../data/fleet';
import { regionNames, type Region } from '../data/masterDataTexts';
import type { Order } from '../data/orders';
import { ordersOf } from '../data/sales';
import { at, day, round, sum } from '../values';
import { customerOf, skuOf } from './sales';

type Person = { id: number; name: string; phone?: string };

export type Salary = {
  person: Person;
  date: string;
  orders: Order[];
  amount: number;
  /** After a week the office has checked it, and it goes into the person's wallet. */
  isApproved: boolean;
};

export type SalaryMove = {
  id: number;
  person: Person;
  type: 'salary' | 'withdraw_approved';
  createdAt: string;
  amount: number;
};

const salesPeople: (Person & { region: Region })[] = [
  { id: 2, name: '林晓雨', phone: '000-0000-0102', region: 'North' },
  { id: 51, name: 'Rasmus Wiebehof', phone: '000-0000-0151', region: 'South' },
  { id: 52, name: '橘 みのり', phone: '000-0000-0152', region: 'Harbour' },
];

/** Each region has one person who sells there. */
export const salesPersonOf = (company: Company, order: Order): Person =>
  salesPeople.find(({ region }) => regionNames[region] === customerOf(company, order).area.name) ?? salesPeople[0]!;

const profitOf = (company: Company, order: Order): number =>
  round(sum(order.items, (line) => line.quantity * (line.unitPrice - skuOf(company, line).purchasePrice)));

export function driverSalaries(company: Company): Salary[] {
  const { drivers } = fleetOf(company);
  const driverOf = new Map(deliveryTasksOf(company).map(({ orderId, driverId }) => [orderId, driverId]));
  return salaries(
    ordersOf(company).filter(({ status }) => status === 'completed'),
    (order) => drivers.find(({ id }) => id === driverOf.get(order.id)),
    ({ deliveryDate }) => deliveryDate,
    ({ deliveryDistance }) => 6 + deliveryDistance * 0.8,
  );
}

export const salesSalaries = (company: Company): Salary[] =>
  salaries(
    ordersOf(company).filter(({ status }) => status !== 'pending' && status !== 'cancelled'),
    (order) => salesPersonOf(company, order),
    ({ createdAt }) => createdAt.slice(0, 10),
    (order) => Math.max(0, profitOf(company, order) * 0.05),
  );

function salaries(
  orders: Order[],
  personOf: (order: Order) => Person | undefined,
  dateOf: (order: Order) => string,
  earned: (order: Order) => number,
): Salary[] {
  const days = new Map<string, Salary>();
  for (const order of orders) {
    const person = personOf(order);
    if (!person) continue;
    const date = dateOf(order);
    const key = `${date} ${person.id}`;
    const known = days.get(key) ?? { person, date, orders: [], amount: 0, isApproved: date < day(-6) };
    known.orders.push(order);
    known.amount = round(known.amount + round(earned(order)));
    days.set(key, known);
  }
  return [...days].sort(([a], [b]) => b.localeCompare(a)).map(([, salary]) => salary);
}

/** Checked salaries come into the wallets, and a fortnight ago everybody drew most of what was there. */
export function salaryMoves(earned: Salary[]): SalaryMove[] {
  const approved = earned.filter(({ isApproved }) => isApproved);
  const withdrawnAt = at(-14, 18);
  const people = [...new Set(approved.map(({ person }) => person))];
  const moves = [
    ...approved.map(({ person, date, amount }) => ({
      person,
      type: 'salary' as const,
      createdAt: `${date} 23:00:00`,
      amount,
    })),
    ...people.flatMap((person) => {
      const before = approved.filter((salary) => salary.person === person && salary.date < withdrawnAt.slice(0, 10));
      const amount = -Math.floor(sum(before, (salary) => salary.amount) / 100) * 80;
      return amount ? [{ person, type: 'withdraw_approved' as const, createdAt: withdrawnAt, amount }] : [];
    }),
  ];
  return moves
    .sort((a, b) => a.createdAt.localeCompare(b.createdAt))
    .map((move, index) => ({ id: index + 1, ...move }))
    .reverse();
}
