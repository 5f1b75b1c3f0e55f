/*
 * Computes three reports from purchase orders: what was spent, how prices compare with the market,
 * and what fetching the goods cost. Each starts from purchasesIn, which drops cancelled orders and
 * those outside the asked days, and narrows the rest with a search of its own. The rows then go to
 * reportOf along with functions for the grouping key, the names, the figures and the value to rank
 * by.
 */
import { between, contains, found } from '../../collection';
import type { Company } from '../../company';
import { skuTexts } from '../../data/products';
import { payableAmount, purchaseAmount, purchaseOrdersOf, type PurchaseOrder } from '../../data/purchaseOrders';
import { get } from '../../router';
import { supplierWith } from '../../rules/purchases';
import { skuOf } from '../../rules/sales';
import { round, sum } from '../../values';
import { marketPrice } from '../purchasing/inquiries';
import { purchaseOrderRecord } from '../purchasing/orders';
import { countOf, productNames, productSearch, reportOf } from './report';

/** What was ordered from suppliers on some days. */
const purchasesIn = (company: Company, query: URLSearchParams): PurchaseOrder[] =>
  found(
    purchaseOrdersOf(company).filter(({ status }) => status !== 'cancelled'),
    query,
    between(({ createdAt }) => createdAt),
  );

/** What it cost to fetch the goods: a trip, and a little for each piece that was unloaded. */
function purchaseFees({ items }: PurchaseOrder) {
  // An order of which nothing has arrived costs nothing. The freight is the same for any number of
  // pieces while labor grows with it: 20 received pieces cost 45 and 6.
  const pieces = sum(items, ({ receivedQuantity }) => receivedQuantity);
  return { freight: pieces ? 45 : 0, labor: round(pieces * 0.3) };
}

export const routes = [
  get('/finance/purchase-report/summary', 'erp:report-purchase:view', ({ query, company }) => {
    // The days were applied in purchasesIn; this second pass looks for the keyword in the supplier
    // and the products. An order is kept or dropped as a whole, so one matching product brings the
    // amounts of its other lines along.
    const orders = found(purchasesIn(company, query), query, {
      keyword: contains((order) => {
        const { name, code } = supplierWith(company, order.supplierId);
        return [name, code, ...order.items.flatMap((line) => skuTexts(skuOf(company, line)))];
      }),
    });
    // The inbound amount counts what has arrived at the prices of the order, so it stays behind
    // while deliveries are open: 10 ordered and 4 received at 2.50 add 10 to it. Each line is
    // rounded before it is added.
    return reportOf(query, orders, {
      by: ({ supplierId }) => supplierId,
      name: ({ supplierId }) => ({ supplierName: supplierWith(company, supplierId).name }),
      figures: (own) => ({
        supplierCount: countOf(own, ({ supplierId }) => supplierId),
        purchaseOrderCount: own.length,
        productCount: countOf(
          own.flatMap(({ items }) => items),
          ({ skuId }) => skuId,
        ),
        plannedPurchaseAmount: round(sum(own, purchaseAmount)),
        actualInboundAmount: round(
          sum(
            own.flatMap(({ items }) => items),
            (line) => round(line.receivedQuantity * line.unitPrice),
          ),
        ),
        actualPurchaseAmount: round(sum(own, payableAmount)),
      }),
      rank: ({ actualPurchaseAmount }) => actualPurchaseAmount,
    });
  }),

  get('/finance/supply-price-analysis', 'erp:report-supply-price-analysis:view', ({ query, company }) => {
    // Orders are taken apart into lines, since prices are compared by product, and one order can
    // hold several. A line that falls back to its own price shows no difference from the market.
    const lines = purchasesIn(company, query).flatMap(({ supplierId, items }) =>
      items.map(({ skuId, quantity, unitPrice }) => ({
        sku: skuOf(company, { skuId }),
        supplierId,
        quantity,
        unitPrice,
        // Where nobody has asked on the market, there is nothing to compare with.
        market: marketPrice(company, skuId) ?? unitPrice,
      })),
    );
    type Line = (typeof lines)[number];
    // Weights prices by quantity: 10 pieces at 2.00 and 30 at 3.00 average 110 / 40 = 2.75, not
    // 2.50. An empty group gives 0, where the division would give NaN.
    const average = (own: Line[], priceOf: (line: Line) => number) =>
      own.length ? round(sum(own, (line) => line.quantity * priceOf(line)) / sum(own, ({ quantity }) => quantity)) : 0;
    return reportOf(query, found(lines, query, productSearch), {
      by: ({ sku }) => sku,
      name: productNames,
      figures: (own) => {
        const purchaseAveragePrice = average(own, ({ unitPrice }) => unitPrice);
        // Uses the same quantities as weights as the average above, so the two differ through
        // prices alone.
        const marketAveragePrice = average(own, ({ market }) => market);
        // The comparison is a difference per piece, not for the whole quantity: 2.75 paid against
        // 2.50 gives 0.25. A price is abnormal when it is more than 5 percent above the market: at
        // a market price of 10, 10.60 is and 10.50 isn't.
        return {
          productCount: countOf(own, ({ sku }) => sku),
          supplierCount: countOf(own, ({ supplierId }) => supplierId),
          purchaseAveragePrice,
          marketAveragePrice,
          marketInquiryAveragePrice: marketAveragePrice,
          purchaseCompareMarketAmount: round(purchaseAveragePrice - marketAveragePrice),
          abnormalCount: countOf(
            own.filter(({ unitPrice, market }) => unitPrice > market * 1.05),
            ({ sku }) => sku,
          ),
        };
      },
      rank: ({ purchaseCompareMarketAmount }) => purchaseCompareMarketAmount,
    });
  }),

  get('/finance/transportation/purchase-fees', 'erp:report-transportation:view', ({ query, company }) => {
    // Freight is charged as soon as one piece has arrived, so this keeps the orders with a
    // delivery and leaves out those still waiting for one.
    const fetched = purchasesIn(company, query).filter((order) => purchaseFees(order).freight > 0);
    const supplierOf = ({ supplierId }: PurchaseOrder) => supplierWith(company, supplierId);
    return reportOf(query, found(fetched, query, { supplierName: contains((order) => [supplierOf(order).name]) }), {
      // The order itself is the key, so each order forms a group of its own.
      by: (order) => order,
      name: (order) => {
        const { purchaseNo, supplierName, statusText } = purchaseOrderRecord(company, order);
        return { purchaseNo, supplierName, statusText };
      },
      // Adds up the fees of all orders in the group: two orders with 20 and 10 received pieces
      // have a freight of 90 and labor of 6 + 3 = 9, in total 99. Freight needs no rounding, being
      // a sum of whole numbers.
      figures: (own) => {
        const purchaseFreightFee = sum(own, (order) => purchaseFees(order).freight);
        const purchaseLaborFee = round(sum(own, (order) => purchaseFees(order).labor));
        const totalFee = round(purchaseFreightFee + purchaseLaborFee);
        return { purchaseOrderCount: own.length, purchaseFreightFee, purchaseLaborFee, totalFee };
      },
      rank: ({ totalFee }) => totalFee,
    });
  }),
];
