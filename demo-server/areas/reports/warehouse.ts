import { between, found } from '../../collection';
import type { Company } from '../../company';
import { deliveryTasksOf } from '../../data/deliveryTasks';
import { fleetOf } from '../../data/fleet';
import { totalAmount, type Order } from '../../data/orders';
import { ordersOf } from '../../data/sales';
import { stockOf } from '../../data/stock';
import { documentNoOf, stockDocumentsOf } from '../../data/stockDocuments';
import { warehousesOf } from '../../data/warehouses';
import { get } from '../../router';
import { skuOf } from '../../rules/sales';
import { round, sum } from '../../values';
import { countOf, productNames, productSearch, reportOf } from './report';

/** What came into the stock and left it on some days. */
const movesIn = (company: Company, query: URLSearchParams) =>
  found(
    stockOf(company)
      .moves.filter(({ quantity }) => quantity !== 0)
      .map((move) => ({ ...move, sku: skuOf(company, move) })),
    query,
    { ...between(({ createdAt }) => createdAt), ...productSearch },
  );

type Move = ReturnType<typeof movesIn>[number];

const quantityOf = (moves: Move[]) => sum(moves, ({ quantity }) => Math.abs(quantity));
const valueOf = (moves: Move[]) => round(sum(moves, ({ quantity, unitCost }) => round(Math.abs(quantity) * unitCost)));

/** What there is of some products now, valued as the stock's own list does it: by warehouse. */
function stockNow(company: Company, moves: Move[]) {
  const skuIds = new Set(moves.map(({ skuId }) => skuId));
  const amounts = new Map<string, number>();
  let endingQuantity = 0;
  for (const { skuId, warehouseId, quantity, unitCost } of stockOf(company).batches) {
    if (!skuIds.has(skuId)) continue;
    const place = `${skuId} ${warehouseId}`;
    amounts.set(place, (amounts.get(place) ?? 0) + quantity * unitCost);
    endingQuantity += quantity;
  }
  return {
    endingQuantity: round(endingQuantity, 3),
    endingAmount: round(sum([...amounts.values()], (amount) => round(amount))),
  };
}

/** The orders that left the warehouse for these days' deliveries. */
const deliveredIn = (company: Company, query: URLSearchParams): Order[] =>
  found(
    ordersOf(company).filter(({ outboundStatus, status }) => outboundStatus === 'completed' && status !== 'cancelled'),
    query,
    between(({ deliveryDate }) => `${deliveryDate} 06:00:00`),
  );

export const routes = [
  get('/finance/inventory-detail', 'erp:report-inventory-detail:view', ({ query, company }) =>
    reportOf(query, movesIn(company, query), {
      by: ({ skuId }) => skuId,
      name: productNames,
      figures: (moves) => {
        const inbound = moves.filter(({ quantity }) => quantity > 0);
        const outbound = moves.filter(({ quantity }) => quantity < 0);
        return {
          productCount: countOf(moves, ({ skuId }) => skuId),
          inboundQuantity: quantityOf(inbound),
          inboundAmount: valueOf(inbound),
          outboundQuantity: quantityOf(outbound),
          outboundAmount: valueOf(outbound),
          ...stockNow(company, moves),
        };
      },
      rank: ({ endingAmount }) => endingAmount,
    }),
  ),

  get('/finance/product-loss', 'erp:report-product-loss:view', ({ query, company }) => {
    const losses = new Set(
      stockDocumentsOf(company)
        .filter(({ kind, sourceType }) => kind === 'breakage' && sourceType !== 'adjust_profit')
        .map(documentNoOf),
    );
    return reportOf(
      query,
      movesIn(company, query).filter(({ documentNo }) => losses.has(documentNo)),
      {
        by: ({ skuId }) => skuId,
        name: productNames,
        figures: (moves) => {
          const quantity = quantityOf(moves);
          const amount = valueOf(moves);
          const unitCost = quantity ? round(amount / quantity) : 0;
          return { productCount: countOf(moves, ({ skuId }) => skuId), quantity, amount, unitCost };
        },
        rank: ({ amount }) => amount,
      },
    );
  }),

  /** In each warehouse its keeper picks. */
  get('/finance/sorting-performance', 'erp:report-sorting-performance:view', ({ query, company }) => {
    const picked = deliveredIn(company, query).flatMap((order) =>
      order.items.map((line) => ({ order, line, sku: skuOf(company, line) })),
    );
    return reportOf(query, picked, {
      by: ({ order }) => order.warehouseId,
      name: ({ order }) => ({
        pickerName: warehousesOf(company).find(({ id }) => id === order.warehouseId)?.contactName,
      }),
      figures: (own) => ({
        pickerCount: countOf(own, ({ order }) => order.warehouseId),
        packageCount: countOf(own, ({ order }) => order),
        customerCount: countOf(own, ({ order }) => order.customerId),
        skuCount: countOf(own, ({ sku }) => sku),
        quantity: sum(own, ({ line }) => line.shippedQuantity),
        weighingWeight: sum(own, ({ line, sku }) => (sku.isWeight ? line.shippedQuantity : 0)),
        pickingAmount: round(sum(own, ({ line }) => round(line.shippedQuantity * line.unitPrice))),
      }),
      rank: ({ pickingAmount }) => pickingAmount,
    });
  }),

  get('/finance/driver-performance', 'erp:report-driver-performance:view', ({ query, company }) => {
    const driverIds = new Map(deliveryTasksOf(company).map(({ orderId, driverId }) => [orderId, driverId]));
    const trips = deliveredIn(company, query).flatMap((order) => {
      const driver = fleetOf(company).drivers.find(({ id }) => id === driverIds.get(order.id));
      return driver ? [{ order, driver }] : [];
    });
    return reportOf(query, trips, {
      by: ({ driver }) => driver,
      name: ({ driver }) => ({ driverName: driver.name, driverCategoryName: driver.categoryName }),
      figures: (own) => ({
        driverCount: countOf(own, ({ driver }) => driver),
        deliveryOrderCount: own.length,
        customerCount: countOf(own, ({ order }) => order.customerId),
        deliveryDistance: sum(own, ({ order }) => order.deliveryDistance),
        deliveryAmount: round(sum(own, ({ order }) => totalAmount(order))),
      }),
      rank: ({ deliveryAmount }) => deliveryAmount,
    });
  }),
];
