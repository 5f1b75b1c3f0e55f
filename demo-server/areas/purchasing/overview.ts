/*
 * Computes the purchasing dashboard from orders, returns and tasks on each request. Orders and
 * returns are limited to the last 30 days, while open tasks count whatever their age. Cancelled
 * orders count only as abnormal; amounts, trend and rankings all work on the remaining orders.
 * Amounts are summed first and rounded once at the end.
 */
import type { Company } from '../../company';
import { purchaseAmount, purchaseOrdersOf, type PurchaseOrder } from '../../data/purchaseOrders';
import { purchaseReturnAmount, purchaseReturnsOf } from '../../data/purchaseReturns';
import { purchaseTasksOf } from '../../data/purchaseTasks';
import { overviewTexts } from '../../data/purchaseTexts';
import { isWithin } from '../../data/purchasing';
import { get } from '../../router';
import { supplierWith } from '../../rules/purchases';
import { skuOf } from '../../rules/sales';
import { day, round, sum } from '../../values';

/**
 * This drives both the filters and the date range shown. The range includes today, so it starts at
 * `day(1 - 30)`, which is 29 days back.
 */
const days = 30;

/** What was ordered by name, such as that of the supplier; the largest amount first. */
function shares(orders: PurchaseOrder[], nameOf: (order: PurchaseOrder) => string) {
  // Groups are formed by the name itself, so two suppliers or buyers with the same name fall into
  // one entry. The amounts are absolute; no percentage is worked out here.
  return [...new Set(orders.map(nameOf))]
    .map((name) => {
      const own = orders.filter((order) => nameOf(order) === name);
      return { name, count: own.length, amount: round(sum(own, purchaseAmount)) };
    })
    .sort((a, b) => b.amount - a.amount);
}

function topProducts(company: Company, orders: PurchaseOrder[]) {
  // The SKU is spread over the line, so its value wins for shared names such as `id`. The grouping
  // below therefore uses the line's `skuId`, and the amount uses the price on the order.
  const lines = orders.flatMap(({ items }) => items).map((line) => ({ ...line, ...skuOf(company, line) }));
  // The set tells products apart by object identity, so SKUs are grouped only if they share one
  // product object.
  return [...new Set(lines.map(({ product }) => product))]
    .map((product) => {
      const own = lines.filter((line) => line.product === product);
      return {
        productId: product.id,
        productName: product.name,
        quantity: sum(own, ({ quantity }) => quantity),
        skuCount: new Set(own.map(({ skuId }) => skuId)).size,
        amount: round(sum(own, ({ quantity, unitPrice }) => quantity * unitPrice)),
      };
    })
    .sort((a, b) => b.amount - a.amount)
    .slice(0, 5);
}

export const routes = [
  get('/purchase/overview', 'erp:purchase:view', ({ company }) => {
    // Cancelled orders stay in this list so that they can be counted: 12 recent orders with 10
    // left after the next filter mean 2 cancelled.
    const recent = purchaseOrdersOf(company).filter(({ createdAt }) => isWithin(days, createdAt));
    const orders = recent.filter(({ status }) => status !== 'cancelled');
    const returns = purchaseReturnsOf(company).filter(({ returnTime }) => isWithin(days, returnTime));
    const open = purchaseTasksOf(company).filter(({ status }) => status === 'pending');
    // Dates are compared as text. A task expected today is not yet overdue, and one without an
    // expected date never is.
    const overdueTaskCount = open.filter(({ expectedDate }) => expectedDate && expectedDate < day(0)).length;
    const cancelledOrderCount = recent.length - orders.length;
    return {
      dateRange: { dateFrom: day(1 - days), dateTo: day(0) },
      abnormal: { count: overdueTaskCount + cancelledOrderCount, overdueTaskCount, cancelledOrderCount },
      metrics: [
        { key: 'purchaseAmount', label: overviewTexts.amount, value: round(sum(orders, purchaseAmount)) },
        { key: 'returnAmount', label: overviewTexts.returned, value: round(sum(returns, purchaseReturnAmount)) },
        { key: 'orderCount', label: overviewTexts.orders, value: orders.length },
        {
          key: 'awaitedOrderCount',
          label: overviewTexts.awaited,
          value: orders.filter(({ status }) => status === 'confirmed').length,
        },
        { key: 'pendingTaskCount', label: overviewTexts.tasks, value: open.length },
      ],
      trend: Array.from({ length: 7 }, (_, index) => {
        // The index runs from 0 to 6, so the days go from six days ago up to today. A day without
        // orders still gets an entry, with zeros.
        const date = day(index - 6);
        // `createdAt` begins with its date, so a prefix match picks the day. Returns are placed by
        // their own return time, not by the day of the order.
        const onDay = orders.filter(({ createdAt }) => createdAt.startsWith(date));
        return {
          date,
          payableAmount: round(sum(onDay, purchaseAmount)),
          purchaseCount: onDay.length,
          returnAmount: round(
            sum(
              returns.filter(({ returnTime }) => returnTime.startsWith(date)),
              purchaseReturnAmount,
            ),
          ),
        };
      }),
      productTop5: topProducts(company, orders),
      supplierRatio: shares(orders, ({ supplierId }) => supplierWith(company, supplierId).name),
      purchaserRatio: shares(orders, ({ buyerName }) => buyerName),
    };
  }),
];
