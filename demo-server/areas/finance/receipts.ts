// Money that finance takes in or pays out for what stands open.

import { rowWith } from '../../collection';
import type { Company } from '../../company';
import { channelTexts, refusalTexts } from '../../data/financeTexts';
import type { Order } from '../../data/orders';
import { bookPayment, type PayChannel } from '../../data/payments';
import { get, post, refuse, type Access } from '../../router';
import { balanceOrders, cashWithDriver, customerBillsOf, supplierBillsOf, unsettledAmount } from '../../rules/money';
import { orderWith, pay, unpaidAmount } from '../../rules/sales';
import type { Account } from '../../staff';
import { now, numberOf, optionalText, round, sum, textOf } from '../../values';
import { paymentNoOf, receiptNoOf, refuseAboveBalance } from './records';

const options = <Path extends `/${string}`>(path: Path, who: Access, codes: PayChannel[]) =>
  get(path, who, () => ({ payChannels: codes.map((code) => ({ code, name: channelTexts[code] })) }));

type Body = Record<string, unknown>;

function paymentOf(body: Body, { nickname }: Account) {
  const channel = Object.keys(channelTexts).find((code) => code === body.payChannel) ?? refuse(refusalTexts.channel);
  return {
    amount: round(numberOf(body.amount)),
    writeOffAmount: round(numberOf(body.writeOffAmount)),
    channel: channel as PayChannel,
    payTime: textOf(body.payTime) || now(),
    payerName: optionalText(body.payerName),
    payeeName: optionalText(body.payeeName),
    remark: optionalText(body.remark),
    attachments: Array.isArray(body.attachments) ? body.attachments : [],
    operatorName: nickname,
  };
}

/**
 * Spreads a payment over the parts that are open, the first ones whole, and never more than that. Where goods went back
 * after they were paid, less than 0 is open: that is set off first.
 */
function settled(parts: { id: number; open: number }[], { amount, writeOffAmount }: ReturnType<typeof paymentOf>) {
  let left = round(amount + writeOffAmount);
  if (amount < 0 || writeOffAmount < 0 || left === 0) refuse(refusalTexts.amount);
  if (left > sum(parts, ({ open }) => open)) refuse(refusalTexts.exceeded);
  const credits = parts.filter(({ open }) => open < 0);
  return [...credits, ...parts.filter(({ open }) => open > 0)].flatMap(({ id, open }) => {
    const part = Math.min(left, open);
    left = round(left - part);
    return part ? [{ id, amount: part }] : [];
  });
}

/** A customer pays some orders, the oldest first. */
function collect(company: Company, customerId: number, orders: Order[], body: Body, account: Account) {
  const payment = paymentOf(body, account);
  const settles = settled(
    orders.map((order) => ({ id: order.id, open: unpaidAmount(company, order) })),
    payment,
  );
  if (payment.channel === 'balance') refuseAboveBalance(company, customerId, payment.amount);
  for (const { id, amount } of settles) pay(company, orderWith(company, id), amount);
  return { receiptNo: receiptNoOf(bookPayment(company, { ...payment, kind: 'order', customerId, settles })) };
}

const namedOrder = (company: Company, { orderIds }: Body) =>
  orderWith(company, Array.isArray(orderIds) ? orderIds[0] : undefined);

export const routes = [
  options('/finance/cod-receipts/options', 'erp:finance-cod:pay', ['cash', 'bank_transfer']),
  options('/finance/driver-receipts/options', 'erp:finance-driver-receipt:pay', ['cash', 'bank_transfer']),
  options('/finance/balance-debts/options', 'erp:finance-balance-debt:pay', ['cash', 'bank_transfer', 'balance']),
  options('/finance/account-period/options', 'erp:finance-account-period:pay', ['cash', 'bank_transfer']),
  options('/finance/supplier-settlements/options', 'erp:finance-supplier-settlement:pay', ['bank_transfer', 'cash']),

  post('/finance/cod-receipts/pay', 'erp:finance-cod:pay', ({ body, company, account }) => {
    const order = namedOrder(company, body);
    return collect(company, order.customerId, [order], body, account);
  }),

  post('/finance/driver-receipts/pay', 'erp:finance-driver-receipt:pay', ({ body, company, account }) => {
    const order = namedOrder(company, body);
    const payment = paymentOf(body, account);
    const settles = settled([{ id: order.id, open: cashWithDriver(company, order) }], payment);
    const { customerId } = order;
    return { receiptNo: receiptNoOf(bookPayment(company, { ...payment, kind: 'driver', customerId, settles })) };
  }),

  post('/finance/balance-debts/:id/pay', 'erp:finance-balance-debt:pay', ({ params, body, company, account }) => {
    const customerId = Number(params.id);
    return collect(company, customerId, balanceOrders(company, { id: customerId }), body, account);
  }),

  post(
    '/finance/account-period/bills/:id/pay',
    'erp:finance-account-period:pay',
    ({ params, body, company, account }) => {
      const bill = rowWith(customerBillsOf(company), params.id);
      return collect(company, bill.customer.id, bill.orders, body, account);
    },
  ),

  post(
    '/finance/supplier-settlements/bills/:id/pay',
    'erp:finance-supplier-settlement:pay',
    ({ params, body, company, account }) => {
      const bill = rowWith(supplierBillsOf(company), params.id);
      const payment = paymentOf(body, account);
      const settles = settled(
        bill.purchases.map((purchase) => ({ id: purchase.id, open: unsettledAmount(company, purchase) })),
        payment,
      );
      const supplierId = bill.supplier.id;
      return { paymentNo: paymentNoOf(bookPayment(company, { ...payment, kind: 'supplier', supplierId, settles })) };
    },
  ),
];
