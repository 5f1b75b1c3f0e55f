import type { Company } from '../../company';
import { deliveryTasksOf } from '../../data/deliveryTasks';
import { channelTexts, refusalTexts, settlementTexts } from '../../data/financeTexts';
import { fleetOf } from '../../data/fleet';
import type { Order } from '../../data/orders';
import { balanceOf, type Payment } from '../../data/payments';
import { warehouseNameOf } from '../../data/warehouses';
import { refuse } from '../../router';
import { customerOf, dueAmount, orderNoOf, unpaidAmount } from '../../rules/sales';
import { withValues } from '../../words';

export function settlementState(amount: number, open: number) {
  const status = open <= 0 ? ('paid' as const) : open < amount ? ('partial' as const) : ('pending' as const);
  return { status, statusText: settlementTexts[status] };
}

export const receiptNoOf = ({ id }: { id: number }): string => `SK-${id}`;
export const paymentNoOf = ({ id }: { id: number }): string => `FK-${id}`;

export function refuseAboveBalance(company: Company, customerId: number, amount: number) {
  const balance = balanceOf(company, customerId);
  if (amount > balance) refuse(withValues(refusalTexts.balance, { balance: `¥ ${balance.toFixed(2)}` }));
}

/** A payment in the details of what it settles. */
export const paymentRecord = (payment: Payment) => ({
  id: payment.id,
  paymentNo: payment.kind === 'supplier' ? paymentNoOf(payment) : receiptNoOf(payment),
  payChannel: channelTexts[payment.channel],
  payTime: payment.payTime,
  amount: payment.amount,
});

export function driverNameOf(company: Company, order: Order) {
  const task = deliveryTasksOf(company).find(({ orderId }) => orderId === order.id);
  return fleetOf(company).drivers.find(({ id }) => id === task?.driverId)?.name;
}

/** What every list of finance shows of an order. */
export function orderFacts(company: Company, order: Order) {
  const customer = customerOf(company, order);
  return {
    orderNo: orderNoOf(order),
    customerId: customer.id,
    customerCode: customer.code,
    customerName: customer.name,
    warehouseId: order.warehouseId,
    warehouseName: warehouseNameOf(company, order.warehouseId),
    deliveryDate: order.deliveryDate,
    createdAt: order.createdAt,
  };
}

/** An order on a bill. */
export const orderLine = (company: Company, order: Order) => ({
  id: order.id,
  ...orderFacts(company, order),
  ...settlementState(dueAmount(company, order), unpaidAmount(company, order)),
  amount: dueAmount(company, order),
  unpaidAmount: unpaidAmount(company, order),
});
