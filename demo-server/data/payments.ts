import { part, type Company } from '../company';
import { nextId } from '../collection';
import { ago, at, day, now, round, sum } from '../values';
import { regularsOf } from './customers';
import type { Order } from './orders';
import { payableAmount, purchaseOrdersOf } from './purchaseOrders';
import { returnsOf, ordersOf } from './sales';

export type PayChannel = 'cash' | 'bank_transfer' | 'balance' | 'account_period';

/**
 * What money moved for. A customer pays an order, or a driver hands in what the customer gave him for it; a customer's
 * balance is filled up or lowered; a customer gets money back; a supplier is paid.
 */
type PaymentKind = 'order' | 'driver' | 'recharge' | 'deduction' | 'refund' | 'supplier';

export type Payment = {
  id: number;
  kind: PaymentKind;
  customerId?: number;
  supplierId?: number;
  /** What it settles of which order or, for a supplier, of which purchase. Amount and write-off together. */
  settles: { id: number; amount: number }[];
  amount: number;
  writeOffAmount: number;
  channel: PayChannel;
  payTime: string;
  createdAt: string;
  operatorName: string;
  payerName?: string;
  payeeName?: string;
  remark?: string;
  attachments: object[];
};

type NewPayment = Pick<Payment, 'kind' | 'amount' | 'channel'> & Partial<Payment>;

const payment = (id: number, { payTime = now(), ...facts }: NewPayment): Payment => ({
  id,
  settles: [],
  writeOffAmount: 0,
  payTime,
  createdAt: payTime,
  operatorName: 'Ayu Kembangsari',
  attachments: [],
  ...facts,
});

/** Every payment there was, so that what customers, drivers and the company owe each other adds up. */
export const paymentsOf = part<Payment[]>({ empty: () => [], filled: createPayments });

export function bookPayment(company: Company, facts: NewPayment): Payment {
  const payments = paymentsOf(company);
  const booked = payment(nextId(payments, 70_000), facts);
  payments.push(booked);
  return booked;
}

const kindsOfBalance: Partial<Record<PaymentKind, (channel: PayChannel) => number>> = {
  recharge: () => 1,
  deduction: () => -1,
  order: (channel) => (channel === 'balance' ? -1 : 0),
  refund: (channel) => (channel === 'balance' ? 1 : 0),
};

/** How a payment changes the balance that its customer has with the company. */
export const balanceChange = ({ kind, channel, amount }: Pick<Payment, 'kind' | 'channel' | 'amount'>): number =>
  (kindsOfBalance[kind]?.(channel) ?? 0) * amount;

export const balanceOf = (company: Company, customerId: number): number =>
  round(
    sum(
      paymentsOf(company).filter((entry) => entry.customerId === customerId),
      balanceChange,
    ),
  );

const channels: Record<string, PayChannel> = { balance: 'balance', cod: 'cash', cash: 'cash' };

/** Money for one order, in the way in which its customer pays. */
export const orderPayment = ({ id, customerId, settlementMethod }: Order, amount: number) => ({
  customerId,
  channel: channels[settlementMethod] ?? ('bank_transfer' as const),
  amount,
  settles: [{ id, amount }],
});

const notInFuture = (time: string) => [time, ago(4)].sort()[0]!;

function createPayments(company: Company): Payment[] {
  const payments = [
    ...ordersOf(company).flatMap((order) => orderPayments(company, order)),
    ...purchasePayments(company),
  ];
  return [...payments, ...recharges(company, payments)]
    .sort((a, b) => a.payTime!.localeCompare(b.payTime!))
    .map((facts, index) => payment(70_001 + index, facts));
}

/** What the customer has paid, and what went back for returned goods. */
function orderPayments(company: Company, order: Order): NewPayment[] {
  const refunds = returnsOf(company).flatMap(({ orderId, refundAmount = 0, updatedAt }) =>
    orderId === order.id && refundAmount ? [{ refundAmount, updatedAt }] : [],
  );
  const paid = round(order.paidAmount + sum(refunds, ({ refundAmount }) => refundAmount));
  const handedIn = order.settlementMethod === 'cod' ? handedInAmount(order, paid) : paid;
  return [
    {
      ...orderPayment(order, handedIn),
      kind: order.settlementMethod === 'cod' ? ('driver' as const) : ('order' as const),
      payTime: notInFuture([`${order.deliveryDate} 16:05:00`, at(-(order.id % 12), 9, order.id % 60)].sort()[1]!),
      attachments: order.id % 3 ? [] : [{ name: 'receipt.jpg' }],
    },
    ...refunds.map(({ refundAmount, updatedAt }) => ({
      ...orderPayment(order, refundAmount),
      kind: 'refund' as const,
      payTime: updatedAt,
    })),
  ].filter(({ amount }) => amount > 0);
}

/** Drivers still have the cash of their last days, of some orders a part of it. */
function handedInAmount({ id, deliveryDate }: Order, paid: number): number {
  if (deliveryDate < day(-6)) return paid;
  return id % 4 ? 0 : round(Math.floor(paid / 2));
}

/** Purchases are paid three weeks after the goods came, and of some a half before that. */
function purchasePayments(company: Company): NewPayment[] {
  return purchaseOrdersOf(company).flatMap((purchase) => {
    const payable = payableAmount(purchase);
    if (!purchase.receivedAt || purchase.receivedAt > day(-16)) return [];
    const isWhole = purchase.receivedAt < day(-21);
    if (!isWhole && purchase.id % 3) return [];
    const amount = isWhole ? payable : round(payable / 2);
    return [
      {
        kind: 'supplier' as const,
        supplierId: purchase.supplierId,
        channel: 'bank_transfer' as const,
        amount,
        settles: [{ id: purchase.id, amount }],
        payTime: notInFuture(at(-(purchase.id % 6), 11, purchase.id % 60)),
      },
    ];
  });
}

/** Who pays from a balance has filled it up before. */
function recharges(company: Company, payments: NewPayment[]): NewPayment[] {
  return regularsOf(company).flatMap((customer, index) => {
    const spent = -sum(
      payments.filter(({ customerId }) => customerId === customer.id),
      balanceChange,
    );
    if (!spent && index % 3) return [];
    const amount = Math.ceil(spent / 500) * 500 + (index % 4) * 250;
    const about = { kind: 'recharge' as const, customerId: customer.id, channel: 'bank_transfer' as const };
    return [{ ...about, amount, payTime: at(-40 + (index % 9), 9 + (index % 8), index) }].filter(
      (entry) => entry.amount,
    );
  });
}
