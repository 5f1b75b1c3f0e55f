// What an order comes to, once returns, receipt differences and payments are counted.

import type { Company } from './company';
import type { Customer } from './data/customers';
import { arrivedQuantity, openPayStatus, totalAmount, type Order, type OrderLine } from './data/orders';
import type { Sku } from './data/products';
import type { OrderReturn } from './data/returns';
import { refuse } from './router';
import { day, round, sum } from './values';
import type { exceptionWords } from './words';

export const orderNoOf = ({ id }: { id: number }): string => `SO-${id}`;

export const orderWith = ({ orders }: Company, id: unknown): Order =>
  orders.find((order) => order.id === Number(id)) ?? refuse('There is no such order.', 404);

export const customerOf = ({ customers }: Company, { customerId }: { customerId: number }): Customer =>
  customers.find(({ id }) => id === customerId) ?? refuse('There is no such customer.');

export const skuOf = ({ skus }: Company, { skuId }: { skuId: number }): Sku =>
  skus.find(({ id }) => id === skuId) ?? refuse('There is no such product.');

export const lineOf = (order: Order, { orderItemId }: { orderItemId: number }): OrderLine =>
  order.items.find(({ id }) => id === orderItemId) ?? refuse('The order has no such line.');

/** How much of a line is coming back or has come back. Rejected and cancelled returns free what they had taken. */
export const returnedQuantity = ({ returns }: Company, { id }: { id: number }, beforeReturn = Infinity): number =>
  sum(
    returns
      .filter((entry) => entry.status !== 'rejected' && entry.status !== 'cancelled' && entry.id < beforeReturn)
      .flatMap(({ items }) => items)
      .filter(({ orderItemId }) => orderItemId === id),
    ({ quantity }) => quantity,
  );

const completedReturnsOf = ({ returns }: Company, { id }: OrderLine) =>
  returns
    .filter(({ status }) => status === 'completed')
    .flatMap(({ items }) => items)
    .filter(({ orderItemId }) => orderItemId === id);

/** What of a line is with the customer, or on the way there. */
export const deliveredQuantity = (company: Company, order: Order, line: OrderLine): number =>
  round(
    arrivedQuantity(order, line) -
      sum(completedReturnsOf(company, line), ({ restockedQuantity }) => restockedQuantity ?? 0),
    3,
  );

/** What of a line still has to leave the warehouse: not what was given back before it did. */
export const unshippedQuantity = (company: Company, line: OrderLine): number =>
  round(
    line.quantity -
      line.shippedQuantity -
      sum(completedReturnsOf(company, line), ({ quantity, restockedQuantity }) => quantity - (restockedQuantity ?? 0)),
    3,
  );

export const returnAmount = (order: Order, { items }: OrderReturn): number =>
  round(sum(items, (item) => item.quantity * lineOf(order, item).unitPrice));

/** The worth of the goods that are back. */
export const returnedAmount = ({ returns }: Company, order: Order): number =>
  round(
    sum(
      returns.filter(({ orderId, status }) => orderId === order.id && status === 'completed'),
      (entry) => returnAmount(order, entry),
    ),
  );

/** What the customer has to pay in all. */
export const dueAmount = (company: Company, order: Order): number =>
  order.status === 'cancelled' ? 0 : Math.max(0, round(totalAmount(order) - returnedAmount(company, order)));

export const unpaidAmount = (company: Company, order: Order): number =>
  Math.max(0, round(dueAmount(company, order) - order.paidAmount));

export function settle(company: Company, order: Order) {
  order.paidAmount = dueAmount(company, order);
  order.payStatus = 'settled';
}

/** After an order has become smaller or larger: what is paid too much goes back, something missing is open again. */
export function balance(company: Company, order: Order): number {
  const due = dueAmount(company, order);
  const refund = Math.max(0, round(order.paidAmount - due));
  order.paidAmount = round(order.paidAmount - refund);
  if (refund > 0 && due === 0) {
    order.payStatus = 'refunded';
  } else if (order.paidAmount < due && order.payStatus === 'settled') {
    order.payStatus = openPayStatus[order.settlementMethod] ?? 'unpaid';
  }
  return refund;
}

/** What of a payment goes back with a return, or would if it were completed now. */
export function refundAmount(company: Company, order: Order, entry: OrderReturn): number {
  if (entry.status === 'rejected' || entry.status === 'cancelled') return 0;
  const dueAfterwards = Math.max(0, dueAmount(company, order) - returnAmount(order, entry));
  return entry.refundAmount ?? Math.max(0, round(order.paidAmount - dueAfterwards));
}

/** The orders for which a customer owes money: those that have been approved. */
export const openOrders = (company: Company, { customerId }: Order): Order[] =>
  company.orders.filter(
    (order) => order.customerId === customerId && order.status !== 'pending' && unpaidAmount(company, order) > 0,
  );

export const owedAmount = (company: Company, order: Order): number =>
  round(sum(openOrders(company, order), (open) => unpaidAmount(company, open)));

export const exceedsCredit = (company: Company, order: Order): boolean =>
  owedAmount(company, order) + totalAmount(order) > customerOf(company, order).creditLimit;

export function exceptionsOf(company: Company, order: Order): (keyof typeof exceptionWords)[] {
  if (!['pending', 'confirmed', 'picking'].includes(order.status)) return [];
  return [
    ...(order.deliveryDate < day(0) ? ['late' as const] : []),
    ...(order.contactPhone ? [] : ['noPhone' as const]),
    ...(order.status === 'pending' && exceedsCredit(company, order) ? ['credit' as const] : []),
  ];
}

/** Changes end when the goods have left the warehouse. */
export function refuseUnlessOpen(order: Order) {
  if (!['pending', 'confirmed', 'picking'].includes(order.status) || order.outboundStatus === 'completed') {
    refuse(`${orderNoOf(order)} has left the warehouse or is closed.`);
  }
}

export function addStock(company: Company, order: Order, line: OrderLine, quantity: number) {
  const { stock } = skuOf(company, line);
  stock[order.warehouseId] = round((stock[order.warehouseId] ?? 0) + quantity, 3);
}
