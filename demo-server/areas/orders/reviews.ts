/*
 * Regroups orders by SKU for two read-only reports: what the deliveries of a date range need, and
 * at which prices orders still to go out were sold. Each route passes its own order filter to
 * salesByProduct, pages the groups it gets back and works out the figures from the sales in each
 * group. Nothing is stored, so the figures follow the orders as they stand.
 */
import { contains, mapPage, pageOf } from '../../collection';
import type { Company } from '../../company';
import { masterDataOf } from '../../data/masterData';
import { arrivedQuantity, lineAmount, type Order, type OrderLine } from '../../data/orders';
import { skuTexts, type Sku } from '../../data/products';
import { ordersOf } from '../../data/sales';
import { stockQuantity } from '../../data/stock';
import { productRecord } from '../../records/products';
import { get } from '../../router';
import { customerOf, returnedQuantity, skuOf } from '../../rules/sales';
import { round, sum } from '../../values';

type Sale = { order: Order; line: OrderLine };

/** Every product of the orders that pass, with its lines, in the order of the catalogue. */
function salesByProduct(company: Company, passes: (order: Order) => boolean): { sku: Sku; sales: Sale[] }[] {
  // The key is the SKU object itself, so grouping relies on skuOf giving the same object for the
  // same SKU; copies would split a product into several rows.
  const found = new Map<Sku, Sale[]>();
  for (const order of ordersOf(company)) {
    if (order.status === 'cancelled' || !passes(order)) continue;
    for (const line of order.items) {
      const sku = skuOf(company, line);
      // A SKU on two lines of one order gets two entries here.
      found.set(sku, [...(found.get(sku) ?? []), { order, line }]);
    }
  }
  return [...found].map(([sku, sales]) => ({ sku, sales })).sort((a, b) => a.sku.id - b.sku.id);
}

/**
 * Asks only for a sku, so both routes can use it, the first as productKeyword and the second as
 * keyword.
 */
const keyword = contains(({ sku }: { sku: Sku }) => skuTexts(sku));
const quantityOf = (sales: Sale[]) => sum(sales, ({ line }) => line.quantity);

/**
 * The average is weighted by quantity: 10 at 2.00 and 30 at 3.00 give 110 / 40 = 2.75, not 2.50.
 * It needs at least one sale, as the minimum of nothing is Infinity.
 */
const priceRange = (sales: Sale[]) => {
  const prices = sales.map(({ line }) => line.unitPrice);
  const quantity = quantityOf(sales);
  return {
    minPrice: Math.min(...prices),
    maxPrice: Math.max(...prices),
    price: round(sum(sales, ({ line }) => line.quantity * line.unitPrice) / quantity),
    quantity,
  };
};

/** The orders of some days seen by product: what has to be there, and at which prices it was sold. */
export const routes = [
  get('/order/summary/products', 'erp:order-product-summary:view', ({ query, company }) => {
    const from = query.get('deliveryDateFrom') ?? '';
    // Dates are compared as text, which works for year-first dates of fixed width. A missing or
    // empty end becomes 9999, which sorts after them and so leaves the range open.
    const to = query.get('deliveryDateTo') || '9999';
    const rows = salesByProduct(company, ({ deliveryDate }) => deliveryDate >= from && deliveryDate <= to);
    return mapPage(pageOf(rows, query, { productKeyword: keyword }), ({ sku, sales }) => {
      // With 10 ordered, 2 returned and 5 arrived, 8 are needed and 3 are still to ship. If 9 had
      // arrived, the difference of -1 would show as 0.
      const summaryQuantity = round(quantityOf(sales) - sum(sales, ({ line }) => returnedQuantity(company, line)), 3);
      const shippedQuantity = sum(sales, ({ order, line }) => arrivedQuantity(order, line));
      return {
        ...productRecord(sku),
        categoryName: sku.product.category.name,
        orderCount: sales.length,
        orderQuantity: quantityOf(sales),
        summaryQuantity,
        stockQuantity: stockQuantity(company, sku.id),
        shippedQuantity,
        pendingShipQuantity: Math.max(0, round(summaryQuantity - shippedQuantity, 3)),
        supplierName: sku.product.supplier.name,
        buyerName: sku.product.buyerName,
        orderAmount: round(sum(sales, ({ order, line }) => lineAmount(order, line))),
      };
    });
  }),
  get('/order/operation/price-adjustments', 'erp:order-pricing:view', ({ query, company }) => {
    const date = query.get('deliveryDate');
    const { customerGroups } = masterDataOf(company);
    // Without a date, orders of any delivery day count as long as their outbound isn't completed.
    const rows = salesByProduct(
      company,
      (order) => order.outboundStatus !== 'completed' && (!date || order.deliveryDate === date),
    );
    return mapPage(pageOf(rows, query, { keyword }), ({ sku, sales }) => {
      const { minPrice, maxPrice, price, quantity } = priceRange(sales);
      return {
        ...productRecord(sku),
        isTimePrice: sku.product.isTimePrice ? 1 : 0,
        hasMixedOrderPrice: minPrice !== maxPrice,
        orderQuantity: quantity,
        orderCount: sales.length,
        lastPurchasePrice: sku.purchasePrice,
        shopSalePrice: sku.price,
        orderUnitPrice: maxPrice,
        minOrderUnitPrice: minPrice,
        avgOrderUnitPrice: price,
        groupPrices: customerGroups.map(({ code, name, discountRate = 1 }) => ({
          code,
          name,
          price: round(sku.price * discountRate),
        })),
        groupOrderPrices: customerGroups.flatMap((group) => {
          // Groups are compared as objects, so a customer must hold the very record that
          // masterDataOf lists.
          const own = sales.filter(({ order }) => customerOf(company, order).group === group);
          // A group that bought nothing is left out, which also keeps priceRange from getting an
          // empty list.
          return own.length ? [{ code: group.code, name: group.name, ...priceRange(own) }] : [];
        }),
      };
    });
  }),
];
