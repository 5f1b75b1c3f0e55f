import { between, contains, found, mapPage, pageOf, rowWith, withSummary } from '../../collection';
import type { Company } from '../../company';
import { customersOf, type Customer } from '../../data/customers';
import type { Order } from '../../data/orders';
import { returnAmount, returnNoOf } from '../../data/returns';
import { ordersOf, returnsOf } from '../../data/sales';
import { get } from '../../router';
import { paymentsForOrders } from '../../rules/money';
import { dueAmount, unpaidAmount } from '../../rules/sales';
import { round, sum } from '../../values';
import { appText, type Text } from '../../words';
import { returnStatusTexts } from '../orders/returns';
import { orderFacts, paymentRecord } from './records';

const returnTypes: Record<string, Text> = {
  after_sale: appText('details.returnCreate.returnType.afterSale'),
  before_delivery: appText('details.returnCreate.returnType.beforeDelivery'),
  delivery_reject: appText('details.returnCreate.returnType.deliveryReject'),
  quality: appText('details.returnCreate.returnType.quality'),
};

const customerWith = (company: Company, id: unknown) => rowWith(customersOf(company), id);

/** Orders that were approved, of the days on which they were written. */
const billedOrders = (company: Company, query: URLSearchParams) =>
  found(
    ordersOf(company).filter(({ status }) => status !== 'pending' && status !== 'cancelled'),
    query,
    between(({ createdAt }) => createdAt),
  );

const figures = (company: Company, orders: Order[]) => ({
  debtAmount: round(sum(orders, (order) => unpaidAmount(company, order))),
  receivableAmount: round(sum(orders, (order) => dueAmount(company, order))),
  paidAmount: round(sum(orders, ({ paidAmount }) => paidAmount)),
});

/** What customers owe for the orders of some days. */
export const routes = [
  get('/finance/customer-bills', 'erp:finance-customer-bill:view', ({ query, company }) => {
    const orders = billedOrders(company, query);
    const ordersFrom = ({ id }: Customer) => orders.filter(({ customerId }) => customerId === id);
    const bills = customersOf(company)
      .filter((customer) => ordersFrom(customer).length)
      .map((customer) => ({
        customerId: customer.id,
        customerName: customer.name,
        customerCode: customer.code,
        phone: customer.phone,
        orderCount: ordersFrom(customer).length,
        ...figures(company, ordersFrom(customer)),
      }))
      .sort((a, b) => b.debtAmount - a.debtAmount);
    const matching = found(bills, query, {
      keyword: contains(({ customerName, customerCode, phone }) => [customerName, customerCode, phone]),
    });
    return withSummary(pageOf(matching, query), {
      debtAmount: round(sum(matching, ({ debtAmount }) => debtAmount)),
      receivableAmount: round(sum(matching, ({ receivableAmount }) => receivableAmount)),
      paidAmount: round(sum(matching, ({ paidAmount }) => paidAmount)),
    });
  }),

  get('/finance/customer-bills/:id', 'erp:finance-customer-bill:view', ({ params, query, company }) => {
    const customer = customerWith(company, params.id);
    const orders = billedOrders(company, query)
      .filter(({ customerId }) => customerId === customer.id)
      .sort((a, b) => unpaidAmount(company, b) - unpaidAmount(company, a));
    const returns = returnsOf(company).filter(({ orderId }) => orders.some(({ id }) => id === orderId));
    return {
      summary: figures(company, orders),
      orders: mapPage(pageOf(orders, query), (order) => ({
        id: order.id,
        ...orderFacts(company, order),
        debtAmount: unpaidAmount(company, order),
      })),
      payments: paymentsForOrders(company, orders)
        .map(paymentRecord)
        .map(({ paymentNo, ...payment }) => ({ ...payment, tradeNo: paymentNo }))
        .reverse(),
      returns: returns.map((entry) => ({
        id: entry.id,
        returnNo: returnNoOf(entry),
        returnType: returnTypes[entry.returnType] ?? entry.returnType,
        status: returnStatusTexts[entry.status],
        returnAmount: returnAmount(
          orders.find(({ id }) => id === entry.orderId)!,
          entry,
        ),
      })),
    };
  }),
];
