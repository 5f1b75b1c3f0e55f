// What an order comes to, once returns, receipt differences and payments are counted.

import type { Company } from './company';
import type { Customer } from './data/customers';
import { openPayStatus, totalAmount, type Order, type OrderLine } from './data/orders';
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

/** After an order has become smaller or larger: nothing left to pay means a refund, something missing is open again. */
export function balance(company: Company, order: Order) {
  const due = dueAmount(company, order);
  if (order.paidAmount > 0 && due === 0) {
    order.payStatus = 'refunded';
  } else if (order.paidAmount < due && order.payStatus === 'settled') {
    order.payStatus = openPayStatus[order.settlementMethod] ?? 'unpaid';
  }
}

/** What of a payment goes back with a return. */
export function refundAmount(company: Company, order: Order, entry: OrderReturn): number {
  const amount = returnAmount(order, entry);
  const dueAfterwards = dueAmount(company, order) - (entry.status === 'completed' ? 0 : amount);
  return round(Math.min(amount, Math.max(0, order.paidAmount - dueAfterwards)));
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
