import { contains, equal, mapPage, nextId, pageOf } from '../../collection';
import type { Company } from '../../company';
import { totalAmount, type Order } from '../../data/orders';
import { priceOf } from '../../data/products';
import { get, post, refuse, type Route } from '../../router';
import {
  addStock,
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
} from '../../sales';
import { now, round } from '../../values';
import { newestFirst, orderRecord, orderTexts } from './records';

function refuseAboveCredit(company: Company, order: Order) {
  if (!exceedsCredit(company, order)) return;
  const money = (amount: number) => `¥${amount.toFixed(2)}`;
  const { name, creditLimit } = customerOf(company, order);
  const open = openOrders(company, order);
  refuse(
    `${name} owes ${money(owedAmount(company, order))}. ${money(totalAmount(order))} more is above its credit limit of ${money(creditLimit)}. ` +
      (open.length ? `Settle ${open.map(orderNoOf).join(', ')} first.` : 'Make the order smaller.'),
  );
}

export function orderRoutes(company: Company): Route[] {
  /** A write to one order, named after what it does. */
  const action = (name: string, right: `erp:order:${string}`, act: (order: Order) => void): Route =>
    post(`/order/:id/${name}`, right, ({ params }) => {
      const order = orderWith(company, params.id);
      act(order);
      order.updatedAt = now();
    });

  return [
    get('/order/list', 'erp:order:view', ({ query, locale }) =>
      mapPage(
        pageOf(newestFirst(company.orders), query, {
          keyword: contains((order) => orderTexts(company, order)),
          status: equal((order) => order.status),
          warehouseId: equal((order) => order.warehouseId),
          settlementMethod: equal((order) => order.settlementMethod),
          isPrinted: equal((order) => Math.min(1, order.printCount)),
          deliveryDateFrom: (order, from) => order.deliveryDate >= from,
          deliveryDateTo: (order, to) => order.deliveryDate <= to,
        }),
        (order) => orderRecord(company, order, locale),
      ),
    ),
    get('/order/:id', 'erp:order:view', ({ params, locale }) =>
      orderRecord(company, orderWith(company, params.id), locale),
    ),
    get('/order/:id/price-change-logs', 'erp:order:view', ({ params, query }) => {
      const order = orderWith(company, params.id);
      return mapPage(pageOf(order.priceChanges, query), ({ skuId, ...change }) => {
        const { productName, skuName } = skuOf(company, { skuId });
        const { quantity, oldUnitPrice, newUnitPrice } = change;
        return {
          ...change,
          productName,
          skuName,
          oldAmount: round(quantity * oldUnitPrice),
          newAmount: round(quantity * newUnitPrice),
        };
      });
    }),

    action('approve', 'erp:order:audit', (order) => {
      if (order.status !== 'pending') refuse(`${orderNoOf(order)} has already been approved or cancelled.`);
      refuseAboveCredit(company, order);
      order.status = 'confirmed';
    }),
    action('cancel', 'erp:order:cancel', (order) => {
      if (order.status === 'cancelled' || order.status === 'completed') refuse(`${orderNoOf(order)} is closed.`);
      if (order.payStatus === 'settled') refuse(`${orderNoOf(order)} is paid. Create a return instead.`);
      for (const line of order.items) addStock(company, order, line, deliveredQuantity(company, order, line));
      order.status = 'cancelled';
      // All goods are back: nothing is left for them to bring.
      for (const entry of company.returns) {
        if (entry.orderId === order.id && ['pending', 'approved'].includes(entry.status)) entry.status = 'cancelled';
      }
      balance(company, order);
    }),
    action('confirm-settlement', 'erp:order:pay', (order) => {
      if (order.payStatus === 'settled' || unpaidAmount(company, order) === 0) {
        refuse(`Nothing is left to pay for ${orderNoOf(order)}.`);
      }
      settle(company, order);
    }),
    action('mark-printed', 'erp:order:print', (order) => {
      order.printCount += 1;
    }),
    action('sync-latest-price', 'erp:order:sync-price', (order) => {
      refuseUnlessOpen(order);
      for (const line of order.items) {
        const newUnitPrice = priceOf(skuOf(company, line), customerOf(company, order));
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
    }),
  ];
}
