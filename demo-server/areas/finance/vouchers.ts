import { between, contains, found, mapPage, pageOf, withSummary } from '../../collection';
import type { Company } from '../../company';
import { customersOf } from '../../data/customers';
import { channelTexts, paymentTexts } from '../../data/financeTexts';
import { paymentsOf, type Payment } from '../../data/payments';
import { purchaseOrdersOf } from '../../data/purchaseOrders';
import { suppliersOf } from '../../data/suppliers';
import { get } from '../../router';
import { orderNoOf } from '../../rules/sales';
import { round, sum } from '../../values';
import { appText } from '../../words';
import { paymentNoOf, receiptNoOf } from './records';

const customerNameOf = (company: Company, { customerId }: Payment) =>
  customersOf(company).find(({ id }) => id === customerId)?.name;

const supplierNameOf = (company: Company, { supplierId }: Payment) =>
  suppliersOf(company).find(({ id }) => id === supplierId)?.name;

const isReceipt = ({ kind }: Payment) => kind === 'order' || kind === 'driver' || kind === 'recharge';

/** What an order takes from a balance was booked when the balance was filled. */
const isMoney = ({ channel }: Payment) => channel !== 'balance';

const newest = (payments: Payment[]) => [...payments].sort((a, b) => b.payTime.localeCompare(a.payTime) || b.id - a.id);
const amounts = (payments: Payment[]) => round(sum(payments, ({ amount }) => amount));

/** One page of receipts or payments, with what all pages come to. */
function vouchers<View extends object>(payments: Payment[], query: URLSearchParams, view: (payment: Payment) => View) {
  return withSummary(
    mapPage(pageOf(newest(payments), query), (payment) => ({
      id: payment.id,
      ...view(payment),
      payChannelName: channelTexts[payment.channel],
      payTime: payment.payTime,
      createdAt: payment.createdAt,
      attachments: payment.attachments,
      amount: payment.amount,
      writeOffAmount: payment.writeOffAmount,
      operatorName: payment.operatorName,
      remark: payment.remark,
    })),
    {
      amount: amounts(payments),
      recordCount: payments.length,
      writeOffAmount: round(sum(payments, ({ writeOffAmount }) => writeOffAmount)),
    },
  );
}

const paid = between(({ payTime }: Payment) => payTime);

export const routes = [
  get('/finance/receipt-vouchers', 'erp:finance-receipt-voucher:view', ({ query, company }) => {
    const receipts = found(
      paymentsOf(company).filter((payment) => isReceipt(payment) && isMoney(payment)),
      query,
      {
        ...paid,
        keyword: contains((payment) => [receiptNoOf(payment), customerNameOf(company, payment), payment.remark]),
      },
    );
    return vouchers(receipts, query, (payment) => ({
      receiptNo: receiptNoOf(payment),
      customerName: customerNameOf(company, payment),
      receiptTypeText: paymentTexts[payment.kind],
    }));
  }),

  get('/finance/payment-vouchers', 'erp:finance-payment-voucher:view', ({ query, company }) => {
    const payments = found(
      paymentsOf(company).filter(({ kind }) => kind === 'supplier'),
      query,
      {
        ...paid,
        keyword: contains((payment) => [paymentNoOf(payment), supplierNameOf(company, payment), payment.remark]),
      },
    );
    return vouchers(payments, query, (payment) => ({
      paymentNo: paymentNoOf(payment),
      supplierName: supplierNameOf(company, payment),
      buyerName: purchaseOrdersOf(company).find(({ id }) => id === payment.settles[0]?.id)?.buyerName,
    }));
  }),

  get('/finance/trade-records', 'erp:finance-trade-record:view', ({ query, company }) => {
    const trades = found(
      paymentsOf(company).filter((payment) => payment.customerId && isMoney(payment)),
      query,
      {
        ...paid,
        customerName: contains((payment) => [customerNameOf(company, payment)]),
      },
    );
    return withSummary(
      mapPage(pageOf(newest(trades), query), (payment) => ({
        id: payment.id,
        tradeType: isReceipt(payment) ? 'income' : 'expense',
        tradeTypeText: appText(isReceipt(payment) ? 'finance.metric.income' : 'finance.metric.expense'),
        billNo: receiptNoOf(payment),
        orderNo: payment.settles.map(orderNoOf).join(', '),
        customerName: customerNameOf(company, payment),
        purposeText: paymentTexts[payment.kind],
        payChannelName: channelTexts[payment.channel],
        createdAt: payment.payTime,
        amount: payment.amount,
      })),
      {
        recordCount: trades.length,
        incomeAmount: amounts(trades.filter(isReceipt)),
        expenseAmount: amounts(trades.filter((payment) => !isReceipt(payment))),
      },
    );
  }),
];
