/*
 * Turns purchase orders into a buying history, as totals per product and as the single lines
 * behind one product. Both routes start from the same flattened lines, which leave out cancelled
 * orders, so totals and details agree. Open purchase tasks add what is still to be bought. Nothing
 * is stored: the history is worked out again for each request.
 */
import { contains, newestFirst, pageOf } from '../../collection';
import type { Company } from '../../company';
import { productsOf } from '../../data/products';
import { purchaseOrdersOf } from '../../data/purchaseOrders';
import { purchaseTasksOf } from '../../data/purchaseTasks';
import { get } from '../../router';
import { skuOf } from '../../rules/sales';
import { numberOf, round, sum } from '../../values';
import { purchaseOrderRecord } from './orders';

/** Each line of all purchases, the newest first. */
function purchasedLines(company: Company) {
  // Flattening keeps the order of the sorted orders, so the first line found for a product belongs
  // to its latest purchase. The product totals rely on that.
  return newestFirst(purchaseOrdersOf(company).filter(({ status }) => status !== 'cancelled')).flatMap((order) => {
    const { items, ...record } = purchaseOrderRecord(company, order);
    return items.map((line) => ({
      ...line,
      purchaseNo: record.purchaseNo,
      supplierName: record.supplierName,
      buyerName: record.buyerName,
      warehouseName: record.warehouseName,
      status: order.status,
      statusText: record.statusText,
      inboundQuantity: line.receivedQuantity,
      actualAmount: line.amount,
      purchaseCompleteTime: record.purchaseCompleteTime,
      createdAt: order.createdAt,
    }));
  });
}

export const routes = [
  get('/purchase/history', 'erp:purchase-history:view', ({ query, company }) => {
    const lines = purchasedLines(company);
    const openLines = purchaseTasksOf(company)
      .filter(({ status }) => status === 'pending')
      .flatMap(({ items }) => items);
    const products = productsOf(company).flatMap((product) => {
      const own = lines.filter(({ productId }) => productId === product.id);
      // Products are compared as objects, not by id, so this matches only while `skuOf` and
      // `productsOf` hand out the same product object.
      const planned = openLines.filter((line) => skuOf(company, line).product === product);
      // An empty array makes `flatMap` drop the product. It also guards the `own[0]!` reads below,
      // so a product with planned lines but no purchase doesn't appear.
      if (!own.length) return [];
      const actualQuantity = sum(own, (line) => line.actualQuantity);
      const actualAmount = round(sum(own, (line) => line.actualAmount));
      // Goods still to arrive decide the status first, then open tasks; only a product with
      // neither is "received". The planned quantity adds what open lines still lack to what was
      // ordered: 10 ordered plus a line with 5 planned and 2 purchased gives 13.
      return {
        productId: product.id,
        productName: product.name,
        productCode: product.code,
        categoryName: product.category.name,
        unitName: own[0]!.unitName,
        status: own.some(({ status }) => status === 'confirmed')
          ? 'pending_inbound'
          : planned.length
            ? 'pending_purchase'
            : 'received',
        plannedQuantity: round(
          actualQuantity + sum(planned, (line) => line.plannedQuantity - line.purchasedQuantity),
          3,
        ),
        actualQuantity,
        inboundQuantity: sum(own, (line) => line.receivedQuantity),
        returnedQuantity: sum(own, (line) => line.returnedQuantity),
        purchaseOrderCount: new Set(own.map(({ purchaseNo }) => purchaseNo)).size,
        skuCount: new Set(own.map(({ skuId }) => skuId)).size,
        actualAmount,
        actualAvgPrice: round(actualAmount / actualQuantity),
        lastPurchaseAt: own[0]!.createdAt,
      };
    });
    // Sorting in place is fine here, because `flatMap` has just built this array.
    return pageOf(
      products.sort((a, b) => b.lastPurchaseAt.localeCompare(a.lastPurchaseAt)),
      query,
      { productKeyword: contains(({ productName, productCode }) => [productName, productCode]) },
    );
  }),
  get('/purchase/history/:productId/details', 'erp:purchase-history:view', ({ params, query, company }) =>
    pageOf(
      purchasedLines(company).filter(({ productId }) => productId === numberOf(params.productId)),
      query,
    ),
  ),
];
