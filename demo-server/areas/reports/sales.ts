import { between, contains, found } from '../../collection';
import type { Company } from '../../company';
import { customersOf } from '../../data/customers';
import { arrivedQuantity, lineAmount, soldQuantity, totalAmount, type Order, type OrderLine } from '../../data/orders';
import type { Sku } from '../../data/products';
import { ordersOf } from '../../data/sales';
import { warehouseNameOf } from '../../data/warehouses';
import { orderStatusTexts } from '../../records/orders';
import { get } from '../../router';
import { salesPersonOf } from '../../rules/salaries';
import { customerOf, dueAmount, orderNoOf, skuOf } from '../../rules/sales';
import { round, sum } from '../../values';
import { countOf, productNames, productSearch, reportOf } from './report';

type Sale = { order: Order; line: OrderLine; sku: Sku };

const amountOf = <Fact>(facts: Fact[], valueOf: (fact: Fact) => number) => round(sum(facts, valueOf));

/** The orders written on some days. */
const ordersIn = (company: Company, query: URLSearchParams): Order[] =>
  found(
    ordersOf(company).filter(({ status }) => status !== 'cancelled'),
    query,
    between(({ createdAt }) => createdAt),
  );

const salesIn = (company: Company, query: URLSearchParams): Sale[] =>
  found(
    ordersIn(company, query).flatMap((order) =>
      order.items.map((line) => ({ order, line, sku: skuOf(company, line) })),
    ),
    query,
    productSearch,
  );

/** What some orders come to. Customers owe for them from their approval on, as their bills say. */
function orderFigures(company: Company, orders: Order[]) {
  const approved = orders.filter(({ status }) => status !== 'pending');
  const orderAmount = amountOf(orders, totalAmount);
  const orderDayCount = countOf(orders, dayOf);
  return {
    orderCount: orders.length,
    orderDayCount,
    customerCount: countOf(orders, ({ customerId }) => customerId),
    orderAmount,
    salesAmount: orderAmount,
    averageOrderAmount: orders.length ? round(orderAmount / orders.length) : 0,
    averageDailyOrderAmount: orderDayCount ? round(orderAmount / orderDayCount) : 0,
    receivableAmount: amountOf(approved, (order) => dueAmount(company, order)),
    paidAmount: amountOf(approved, ({ paidAmount }) => paidAmount),
  };
}

const dayOf = ({ createdAt }: Order) => createdAt.slice(0, 10);

/** What some sold products brought, and what they had cost. */
function profitFigures(sales: Sale[]) {
  const salesAmount = amountOf(sales, ({ order, line }) => lineAmount(order, line));
  const costAmount = amountOf(sales, ({ order, line, sku }) => round(soldQuantity(order, line) * sku.purchasePrice));
  const grossProfitAmount = round(salesAmount - costAmount);
  return {
    orderCount: countOf(sales, ({ order }) => order),
    productCount: countOf(sales, ({ sku }) => sku),
    salesAmount,
    costAmount,
    grossProfitAmount,
    grossProfitRate: salesAmount ? round(grossProfitAmount / salesAmount, 4) : 0,
  };
}

const customerFacts = (company: Company, order: Order) => {
  const { name, code, group, area } = customerOf(company, order);
  return { customerName: name, customerCode: code, customerGroupName: group.name, customerRegionName: area.name };
};

const customerTexts = (company: Company) =>
  contains((order: Order) => [customerOf(company, order).name, customerOf(company, order).code]);

export const routes = [
  get('/finance/report-order-statistics', 'erp:report-order-statistics:view', ({ query, company }) => {
    const orders = found(ordersIn(company, query), query, { customerName: customerTexts(company) });
    const plan = {
      by: dayOf,
      name: (order: Order) => ({ date: dayOf(order) }),
      figures: (own: Order[]) => orderFigures(company, own),
      rank: (_: object, order: Order) => dayOf(order),
    };
    const lastDays = reportOf(new URLSearchParams({ pageSize: '7' }), orders, plan).items;
    return { ...reportOf(query, orders, plan), trendItems: lastDays.reverse() };
  }),

  get('/finance/product-sales', 'erp:report-product-sales:view', ({ query, company }) =>
    reportOf(query, salesIn(company, query), {
      by: ({ sku }) => sku,
      name: productNames,
      figures: (sales) => ({
        orderCount: countOf(sales, ({ order }) => order),
        customerCount: countOf(sales, ({ order }) => order.customerId),
        quantity: sum(sales, ({ order, line }) => soldQuantity(order, line)),
        orderAmount: amountOf(sales, ({ order, line }) => lineAmount(order, line)),
        shippedAmount: amountOf(sales, ({ order, line }) => round(arrivedQuantity(order, line) * line.unitPrice)),
      }),
      rank: ({ orderAmount }) => orderAmount,
    }),
  ),

  get('/finance/customer-statistics', 'erp:report-customer-statistics:view', ({ query, company }) =>
    reportOf(query, ordersIn(company, query), {
      by: ({ customerId }) => customerId,
      name: (order) => customerFacts(company, order),
      figures: (orders) => orderFigures(company, orders),
      rank: ({ orderAmount }) => orderAmount,
    }),
  ),

  get('/finance/staff-sales/details', 'erp:report-staff-sales:view', ({ query, company }) => {
    const isNew = found(
      customersOf(company),
      query,
      between(({ createdAt }) => createdAt),
    ).map(({ id }) => id);
    return reportOf(query, ordersIn(company, query), {
      by: (order) => salesPersonOf(company, order).id,
      name: (order) => ({ salesUserName: salesPersonOf(company, order).name }),
      figures: (orders) => ({
        ...orderFigures(company, orders),
        activeCustomerCount: countOf(orders, ({ customerId }) => customerId),
        newCustomerCount: countOf(
          orders.filter(({ customerId }) => isNew.includes(customerId)),
          ({ customerId }) => customerId,
        ),
      }),
      rank: ({ salesAmount }) => salesAmount,
    });
  }),

  get('/finance/staff-operation/details', 'erp:report-staff-operation:view', ({ query, company }) =>
    reportOf(query, found(ordersIn(company, query), query, { customerKeyword: customerTexts(company) }), {
      by: ({ customerId }) => customerId,
      name: (order) => customerFacts(company, order),
      figures: (orders) => orderFigures(company, orders),
      rank: ({ salesAmount }) => salesAmount,
    }),
  ),

  get('/finance/sales-profit-loss', 'erp:report-sales-profit-loss:view', ({ query, company }) =>
    reportOf(query, salesIn(company, query), {
      by: ({ sku }) => sku,
      name: productNames,
      figures: profitFigures,
      rank: ({ grossProfitAmount }) => grossProfitAmount,
    }),
  ),

  /** What became of the goods that buyers had purchased. */
  get('/finance/staff-purchase/details', 'erp:report-staff-purchase:view', ({ query, company }) =>
    reportOf(query, salesIn(company, query), {
      by: ({ sku }) => sku.product,
      name: ({ sku: { product } }) => ({ productName: product.name, categoryName: product.category.name }),
      figures: profitFigures,
      rank: ({ grossProfitAmount }) => grossProfitAmount,
    }),
  ),

  /** Where another quantity arrived than was ordered (B and A). */
  get('/finance/ab-difference', 'erp:report-ab-difference:view', ({ query, company }) => {
    const figures = (sales: Sale[]) => {
      const orderAmount = amountOf(sales, ({ line }) => round(line.quantity * line.unitPrice));
      const shippedAmount = amountOf(sales, ({ order, line }) => round(arrivedQuantity(order, line) * line.unitPrice));
      return {
        orderAmount,
        shippedAmount,
        abAmountDiff: round(orderAmount - shippedAmount),
        orderCount: countOf(sales, ({ order }) => order),
        customerCount: countOf(sales, ({ order }) => order.customerId),
      };
    };
    const differing = salesIn(company, query).filter(
      ({ order, line }) => order.outboundStatus !== 'pending' && arrivedQuantity(order, line) !== line.quantity,
    );
    return reportOf(query, differing, {
      by: ({ order }) => order,
      name: ({ order }) => ({
        orderNo: orderNoOf(order),
        customerName: customerOf(company, order).name,
        warehouseName: warehouseNameOf(company, order.warehouseId),
      }),
      figures,
      rank: ({ abAmountDiff }) => Math.abs(abAmountDiff),
    });
  }),

  get('/finance/transportation/order-fees', 'erp:report-transportation:view', ({ query, company }) => {
    const fees = ['freightAmount', 'packageAmount', 'additionalFee', 'purchaseServiceFee'] as const;
    const feeAmount = (order: Order) => sum([...fees], (fee) => order[fee]);
    return reportOf(
      query,
      ordersIn(company, query).filter((order) => feeAmount(order) > 0),
      {
        by: (order) => order,
        name: (order) => ({
          orderNo: orderNoOf(order),
          customerName: customerOf(company, order).name,
          statusText: orderStatusTexts[order.status],
        }),
        figures: (orders) => ({
          orderCount: orders.length,
          ...Object.fromEntries(fees.map((fee) => [fee, amountOf(orders, (order) => order[fee])])),
        }),
        rank: (_, order) => feeAmount(order),
      },
    );
  }),
];
