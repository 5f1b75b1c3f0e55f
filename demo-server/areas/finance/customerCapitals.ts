import { contains, mapPage, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { customersOf, type Customer } from '../../data/customers';
import { paymentTexts, refusalTexts } from '../../data/financeTexts';
import { balanceChange, balanceOf, bookPayment, paymentsOf } from '../../data/payments';
import { ordersOf } from '../../data/sales';
import { get, post, refuse } from '../../router';
import { cashWithDriver } from '../../rules/money';
import { openOrders, orderNoOf, owedAmount } from '../../rules/sales';
import type { Account } from '../../staff';
import { day, numberOf, optionalText, round, sum } from '../../values';
import { appText } from '../../words';
import { refuseAboveBalance } from './records';

const customerWith = (company: Company, id: string) => rowWith(customersOf(company), id);

const daysSince = (date: string) =>
  Math.max(0, Math.round((Date.parse(day(0)) - Date.parse(date.slice(0, 10))) / 86_400_000));

function capital(company: Company, customer: Customer) {
  const open = openOrders(company, { customerId: customer.id });
  const oldest = open.map(({ createdAt }) => createdAt).sort()[0];
  const own = ordersOf(company).filter(({ customerId }) => customerId === customer.id);
  return {
    customerId: customer.id,
    customerName: customer.name,
    customerCode: customer.code,
    phone: customer.phone,
    balance: balanceOf(company, customer.id),
    debtAmount: owedAmount(company, { customerId: customer.id }),
    creditLimit: customer.creditLimit,
    debtDays: oldest ? daysSince(oldest) : 0,
    unsettledCodAmount: round(sum(own, (order) => cashWithDriver(company, order))),
  };
}

type Body = { amount?: unknown; remark?: unknown };

/** Puts money onto a customer's balance or takes some off it, never more than there is. */
function adjust(company: Company, id: string, kind: 'recharge' | 'deduction', body: Body, account: Account) {
  const customer = customerWith(company, id);
  const amount = round(numberOf(body.amount));
  if (amount <= 0) refuse(refusalTexts.amount);
  if (kind === 'deduction') refuseAboveBalance(company, customer.id, amount);
  bookPayment(company, {
    kind,
    customerId: customer.id,
    amount,
    channel: 'bank_transfer',
    remark: optionalText(body.remark),
    operatorName: account.nickname,
  });
  return null;
}

export const routes = [
  post(
    '/finance/customer-capitals/:id/wallet/recharge',
    'erp:finance-customer-capital:recharge',
    ({ params, body, company, account }) => adjust(company, params.id, 'recharge', body, account),
  ),
  post(
    '/finance/customer-capitals/:id/wallet/deduct',
    'erp:finance-customer-capital:deduct',
    ({ params, body, company, account }) => adjust(company, params.id, 'deduction', body, account),
  ),

  get('/finance/customer-capitals', 'erp:finance-customer-capital:view', ({ query, company }) =>
    mapPage(
      pageOf(customersOf(company), query, { customerName: contains(({ name, code, phone }) => [name, code, phone]) }),
      (customer) => capital(company, customer),
    ),
  ),
  get('/finance/customer-capitals/:id/wallet', 'erp:finance-customer-capital:view', ({ params, company }) => {
    const { customerId, customerName, customerCode, phone, ...wallet } = capital(
      company,
      customerWith(company, params.id),
    );
    return { customer: { customerId, customerName, customerCode, phone }, wallet };
  }),
  get(
    '/finance/customer-capitals/:id/trade-records',
    'erp:finance-customer-capital:view',
    ({ params, query, company }) => {
      const customer = customerWith(company, params.id);
      const moves = paymentsOf(company)
        .filter((payment) => payment.customerId === customer.id && balanceChange(payment))
        .reverse();
      return mapPage(pageOf(moves, query), (payment) => ({
        id: payment.id,
        type: payment.kind,
        typeText: paymentTexts[payment.kind],
        createdAt: payment.payTime,
        amount: balanceChange(payment),
        status: 'completed',
        statusName: appText('orders.status.completed'),
        remark: payment.remark ?? payment.settles.map(orderNoOf).join(', '),
      }));
    },
  ),
];
