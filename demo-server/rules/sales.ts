// What an order comes to, once returns, receipt differences and payments are counted.

import { rowWith } from '../collection';
import type { Company } from '../company';
import { customersOf, type Customer } from '../data/customers';
import { arrivedQuantity, payBack, totalAmount, type Order, type OrderLine } from '../data/orders';
import { balanceOf, bookPayment, orderPayment } from '../data/payments';
import { skusOf, type Sku } from '../data/products';
import { amountDue, amountReturned, returnAmount, type OrderReturn } from '../data/returns';
import { ordersOf, returnsOf } from '../data/sales';
import { refuse } from '../router';
import { day, round, sum } from '../values';
import { refuseChanged } from './refusals';

export const orderNoOf = ({ id }: { id: number }): string => `SO-${id}`;

export const orderWith = (company: Company, id: unknown): Order => rowWith(ordersOf(company), id);

export const customerOf = (company: Company, { customerId }: { customerId: number }): Customer =>
  customersOf(company).find(({ id }) => id === customerId) ?? refuse('There is no such customer.');

export const skuOf = (company: Company, { skuId }: { skuId: number }): Sku =>
  skusOf(company).find(({ id }) => id === skuId) ?? refuse('There is no such product.');

export const lineOf = (order: Order, { orderItemId }: { orderItemId: number }): OrderLine =>
  order.items.find(({ id }) => id === orderItemId) ?? refuse('The order has no such line.');

/** How much of a line is coming back or has come back. Rejected and cancelled returns free what they had taken. */
export const returnedQuantity = (company: Company, { id }: { id: number }, beforeReturn = Infinity): number =>
  sum(
    returnsOf(company)
      .filter((entry) => entry.status !== 'rejected' && entry.status !== 'cancelled' && entry.id < beforeReturn)
      .flatMap(({ items }) => items)
      .filter(({ orderItemId }) => orderItemId === id),
    ({ quantity }) => quantity,
  );

const completedReturnsOf = (company: Company, { id }: OrderLine) =>
  returnsOf(company)
    .filter(({ status }) => status === 'completed')
    .flatMap(({ items }) => items)
    .filter(({ orderItemId }) => orderItemId === id);

/** What of a line can still come back into the stock: what has arrived, and never more than had left it. */
export const deliveredQuantity = (company: Company, order: Order, line: OrderLine): number =>
  round(
    Math.min(line.shippedQuantity, arrivedQuantity(order, line)) -
      sum(completedReturnsOf(company, line), ({ restockedQuantity }) => restockedQuantity ?? 0),
    3,
  );

/** What of a line still has to leave the warehouse. What was returned before it left stays there. */
export const unshippedQuantity = (company: Company, line: OrderLine): number =>
  round(
    line.quantity -
      line.shippedQuantity -
      sum(completedReturnsOf(company, line), ({ quantity, restockedQuantity }) => quantity - (restockedQuantity ?? 0)),
    3,
  );

export const returnedAmount = (company: Company, order: Order): number => amountReturned(returnsOf(company), order);

/** What the customer has to pay in all. */
export const dueAmount = (company: Company, order: Order): number => amountDue(returnsOf(company), order);

export const unpaidAmount = (company: Company, order: Order): number =>
  Math.max(0, round(dueAmount(company, order) - order.paidAmount));

/**
 * A customer pays some of an order, or all of it. The money is in the books once `bookPayment` says so: cash that a
 * driver collects waits there until he hands it in.
 */
export function pay(company: Company, order: Order, amount: number) {
  order.paidAmount = round(order.paidAmount + amount);
  if (unpaidAmount(company, order) === 0) order.payStatus = 'settled';
}

export function settle(company: Company, order: Order, operatorName: string) {
  const payment = orderPayment(order, unpaidAmount(company, order));
  // Where the customer's balance is too low, the bank pays.
  if (payment.channel === 'balance' && balanceOf(company, order.customerId) < payment.amount) {
    payment.channel = 'bank_transfer';
  }
  bookPayment(company, { ...payment, kind: 'order', operatorName });
  pay(company, order, payment.amount);
}

/** Called after the amount of an order has changed. Refunds what was paid too much, and gives that amount. */
export function balance(company: Company, order: Order): number {
  const amount = payBack(order, dueAmount(company, order));
  if (amount) bookPayment(company, { ...orderPayment(order, amount), kind: 'refund' });
  return amount;
}

/** What the customer gets back for a return, or would get if it were completed now. */
export function refundAmount(company: Company, order: Order, entry: OrderReturn): number {
  if (entry.status === 'rejected' || entry.status === 'cancelled') return 0;
  const dueAfterwards = Math.max(0, dueAmount(company, order) - returnAmount(order, entry));
  return entry.refundAmount ?? Math.max(0, round(order.paidAmount - dueAfterwards));
}

/** The orders for which a customer owes money: those that have been approved. */
export const openOrders = (company: Company, { customerId }: Pick<Order, 'customerId'>): Order[] =>
  ordersOf(company).filter(
    (order) => order.customerId === customerId && order.status !== 'pending' && unpaidAmount(company, order) > 0,
  );

export const owedAmount = (company: Company, order: Pick<Order, 'customerId'>): number =>
  round(sum(openOrders(company, order), (open) => unpaidAmount(company, open)));

export const exceedsCredit = (company: Company, order: Order): boolean =>
  owedAmount(company, order) + totalAmount(order) > customerOf(company, order).creditLimit;

export type OrderException = 'late' | 'noPhone' | 'credit';

export function exceptionsOf(company: Company, order: Order): OrderException[] {
  if (!['pending', 'confirmed', 'picking'].includes(order.status)) return [];
  return [
    ...(order.deliveryDate < day(0) ? ['late' as const] : []),
    ...(order.contactPhone ? [] : ['noPhone' as const]),
    ...(order.status === 'pending' && exceedsCredit(company, order) ? ['credit' as const] : []),
  ];
}

/** An order can't be changed any more once its goods have left the warehouse. */
export function refuseUnlessOpen(order: Order) {
  if (!['pending', 'confirmed', 'picking'].includes(order.status) || order.outboundStatus === 'completed') {
    refuseChanged(orderNoOf(order));
  }
}
