import { contains, equal, mapPage, newestFirst, nextId, pageOf } from '../../collection';
import type { Company } from '../../company';
import { totalAmount, type Order } from '../../data/orders';
import { quoteOf } from '../../data/prices';
import { ordersOf, returnsOf } from '../../data/sales';
import { moveStock } from '../../data/stock';
import { orderRecord, orderTexts } from '../../records/orders';
import { get, post, refuse } from '../../router';
import { orderRefusals, refuseChanged } from '../../rules/refusals';
import {
  balance,
  customerOf,
  deliveredQuantity,
  exceedsCredit,
  openOrders,
  orderNoOf,
  orderWith,
  owedAmount,
  refuseUnlessOpen,
  settle,
  skuOf,
  unpaidAmount,
} from '../../rules/sales';
import { now, round } from '../../values';
import { appText, joined, withValues } from '../../words';

const cancelled = appText('details.order.action.cancel');

function refuseAboveCredit(company: Company, order: Order) {
  if (!exceedsCredit(company, order)) return;
  const money = (amount: number) => `¥${amount.toFixed(2)}`;
  const { name, creditLimit } = customerOf(company, order);
  const open = openOrders(company, order);
  const debt = withValues(orderRefusals.credit, {
    customer: name,
    owed: money(owedAmount(company, order)),
    total: money(totalAmount(order)),
    limit: money(creditLimit),
  });
  const settleFirst = withValues(orderRefusals.settleFirst, { orders: open.map(orderNoOf).join(', ') });
  refuse(joined(' ', debt, open.length ? settleFirst : orderRefusals.makeSmaller));
}

/** A write to one order, named after what it does. */
const action = (
  name: string,
  right: `erp:order:${string}`,
  act: (order: Order, company: Company, who: string) => void,
) =>
  post(`/order/:id/${name}`, right, ({ params, company, account }) => {
    const order = orderWith(company, params.id);
    act(order, company, account.nickname);
    order.updatedAt = now();
  });

export const routes = [
  get('/order/list', 'erp:order:view', ({ query, company }) =>
    mapPage(
      pageOf(newestFirst(ordersOf(company)), query, {
        keyword: contains((order) => orderTexts(company, order)),
        status: equal((order) => order.status),
        warehouseId: equal((order) => order.warehouseId),
        settlementMethod: equal((order) => order.settlementMethod),
        isPrinted: equal((order) => Math.min(1, order.printCount)),
        deliveryDateFrom: (order, from) => order.deliveryDate >= from,
        deliveryDateTo: (order, to) => order.deliveryDate <= to,
      }),
      (order) => orderRecord(company, order),
    ),
  ),
  get('/order/:id', 'erp:order:view', ({ params, company }) => orderRecord(company, orderWith(company, params.id))),
  get('/order/:id/price-change-logs', 'erp:order:view', ({ params, query, company }) => {
    const order = orderWith(company, params.id);
    return mapPage(pageOf(order.priceChanges, query), ({ skuId, ...change }) => {
      const { product, skuName } = skuOf(company, { skuId });
      const { quantity, oldUnitPrice, newUnitPrice } = change;
      return {
        ...change,
        productName: product.name,
        skuName,
        oldAmount: round(quantity * oldUnitPrice),
        newAmount: round(quantity * newUnitPrice),
      };
    });
  }),

  action('approve', 'erp:order:audit', (order, company) => {
    if (order.status !== 'pending') refuseChanged(orderNoOf(order));
    refuseAboveCredit(company, order);
    order.status = 'confirmed';
  }),
  action('cancel', 'erp:order:cancel', (order, company) => {
    if (['cancelled', 'completed'].includes(order.status) || order.payStatus === 'settled') {
      refuseChanged(orderNoOf(order));
    }
    moveStock(company, {
      documentNo: orderNoOf(order),
      type: cancelled,
      lines: order.items.map((line) => ({
        skuId: line.skuId,
        warehouseId: order.warehouseId,
        quantity: deliveredQuantity(company, order, line),
      })),
    });
    order.status = 'cancelled';
    // All goods are back, so the open returns have nothing left to bring.
    for (const entry of returnsOf(company)) {
      if (entry.orderId === order.id && ['pending', 'approved'].includes(entry.status)) entry.status = 'cancelled';
    }
    balance(company, order);
  }),
  action('confirm-settlement', 'erp:order:pay', (order, company, who) => {
    if (order.payStatus === 'settled' || unpaidAmount(company, order) === 0) {
      refuseChanged(orderNoOf(order));
    }
    settle(company, order, who);
  }),
  action('mark-printed', 'erp:order:print', (order) => {
    order.printCount += 1;
  }),
  action('sync-latest-price', 'erp:order:sync-price', (order, company) => {
    refuseUnlessOpen(order);
    for (const line of order.items) {
      const newUnitPrice = quoteOf(company, skuOf(company, line), customerOf(company, order)).price;
      if (newUnitPrice === line.unitPrice) continue;
      order.priceChanges.unshift({
        id: nextId(order.priceChanges),
        orderItemId: line.id,
        skuId: line.skuId,
        createdAt: now(),
        quantity: line.quantity,
        oldUnitPrice: line.unitPrice,
        newUnitPrice,
      });
      line.unitPrice = newUnitPrice;
    }
    balance(company, order);
  }),
];
