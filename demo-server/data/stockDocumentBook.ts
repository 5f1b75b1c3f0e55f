/*
 * Builds the stock documents a company starts with. Three functions derive them from sales orders,
 * purchase orders and purchase returns, and a fourth adds a fixed set written out by hand. Each
 * yields facts without ids; `createStockDocuments` joins the four lists and only then numbers them
 * by position. A document's id therefore depends on how many come before it, so an extra sale
 * shifts the numbers of all purchases, returns and entered documents behind it.
 */
import type { Company } from '../company';
import { at, round } from '../values';
import { skusOf } from './products';
import { purchaseOrdersOf } from './purchaseOrders';
import { purchaseReturnsOf } from './purchaseReturns';
import { ordersOf } from './sales';
import type { StockDocument, StockDocumentLine } from './stockDocuments';

/**
 * Lines have no id yet, because theirs is derived from the id of the document, which is known only
 * once all lists are joined.
 */
type Line = Omit<StockDocumentLine, 'id'>;
type Facts = Omit<StockDocument, 'id' | 'items'> & { items: Line[] };

/** What has moved goods so far: sales, purchases, and what people entered on the spot. */
export const createStockDocuments = (company: Company): StockDocument[] =>
  [...sold(company), ...bought(company), ...sentBack(company), ...entered(company)].map((facts, index) => {
    const id = 20_001 + index;
    return { ...facts, id, items: facts.items.map((line, lineIndex) => ({ ...line, id: id * 100 + lineIndex + 1 })) };
  });

/**
 * Both times are the same, so the stock history, which dates an entry by `createdAt`, books it at
 * the moment the goods moved.
 */
const completedAt = (time: string) => ({ status: 'completed' as const, createdAt: time, completedAt: time });

/**
 * Gives one outbound document for each order whose `outboundStatus` is past pending, without the
 * lines of which nothing was shipped. Its time is the earlier of the last update and 05:30 on the
 * delivery day: an order updated at 14:00 that day counts as gone at 05:30, one updated the
 * evening before keeps that evening. Sorting as text finds the earlier one only while both are
 * written alike, year first.
 */
const sold = (company: Company): Facts[] =>
  ordersOf(company)
    .filter(({ outboundStatus }) => outboundStatus !== 'pending')
    .map((order) => ({
      kind: 'outbound',
      orderId: order.id,
      warehouseId: order.warehouseId,
      // What has been delivered left the warehouse that morning.
      ...completedAt([order.updatedAt, `${order.deliveryDate} 05:30:00`].sort()[0]!),
      printCount: 1,
      items: order.items
        .filter(({ shippedQuantity }) => shippedQuantity > 0)
        .map(({ skuId, shippedQuantity }) => ({ skuId, quantity: shippedQuantity })),
    }));

/**
 * An order without `receivedAt` gives an empty list, which `flatMap` drops, so only received
 * purchases count. The price paid becomes the unit cost of the line. The print count merely varies
 * by id: order 7 was printed once, order 8 not at all.
 */
const bought = (company: Company): Facts[] =>
  purchaseOrdersOf(company).flatMap((order) =>
    order.receivedAt
      ? {
          kind: 'inbound',
          purchaseOrderId: order.id,
          warehouseId: order.warehouseId,
          ...completedAt(order.receivedAt),
          printCount: order.id % 2,
          items: order.items
            .filter(({ receivedQuantity }) => receivedQuantity > 0)
            .map(({ skuId, receivedQuantity, unitPrice }) => ({
              skuId,
              quantity: receivedQuantity,
              unitCost: unitPrice,
            })),
        }
      : [],
  );

/**
 * Goods that go back to a supplier leave the warehouse, so the kind is outbound, but with a
 * `purchaseOrderId` in place of an `orderId`. Quantities stay positive here; `stockLines` makes
 * them negative by the kind.
 */
const sentBack = (company: Company): Facts[] =>
  purchaseReturnsOf(company).map((entry) => ({
    kind: 'outbound',
    purchaseOrderId: entry.purchaseOrderId,
    warehouseId: entry.warehouseId,
    ...completedAt(entry.returnTime),
    items: entry.items.map(({ skuId, quantity }) => ({ skuId, quantity })),
  }));

/**
 * Writes out documents of several kinds in the states pending, completed and cancelled. Only the
 * completed ones reach the stock history; the others are there to be listed and worked on.
 */
function entered(company: Company): Facts[] {
  // Each code used below must exist among the company's products: for an unknown one `find` gives
  // undefined, and reading its id throws while the documents are being created.
  const skuOf = (code: string) => skusOf(company).find(({ skuCode }) => skuCode === code)!;
  const lines = (quantities: Record<string, number>): Line[] =>
    Object.entries(quantities).map(([code, quantity]) => ({ skuId: skuOf(code).id, quantity }));
  /** What the books say of products that nobody has counted yet. */
  const toCount = (warehouseId: number, ...codes: string[]): Line[] =>
    codes.map(skuOf).map(({ id, startStock }) => ({ skuId: id, quantity: 0, beforeQuantity: startStock[warehouseId] }));
  // The quantity of 0 keeps the stock as it is; only the cost changes. A purchase price of 10 with
  // a share of 1.05 gives a unit cost of 10.5, with 0.96 one of 9.6.
  const newCost = (code: string, share: number): Line => {
    const { id, purchasePrice } = skuOf(code);
    return { skuId: id, quantity: 0, unitCost: round(purchasePrice * share) };
  };
  // Leaves out `completedAt`, since nothing has been moved yet.
  const waiting = (time: string) => ({ status: 'pending' as const, createdAt: time });
  const operatorName = '佐野 健太';

  // Breakages and transfers state plain amounts, and `stockLines` adds the sign: 3 lost pieces
  // become -3, while 4 of `adjust_profit` stay 4. A completed check states the signed difference
  // itself, so -1 takes one piece out and 2 puts two in.
  const documents: Facts[] = [
    {
      kind: 'check',
      warehouseId: 1,
      ...waiting(at(-1, 16)),
      // Somebody has begun to count, and has weighed one product.
      items: [
        ...toCount(1, 'P303-1', 'P306-1', 'P312-1'),
        ...toCount(1, 'P322-1').map((line) => ({ ...line, actualQuantity: 3.456 })),
      ],
    },
    { kind: 'check', warehouseId: 2, ...waiting(at(-2, 15)), items: toCount(2, 'P318-1', 'P321-1') },
    { kind: 'check', warehouseId: 1, ...completedAt(at(-6, 17)), items: lines({ 'P309-1': -1, 'P315-1': 2 }) },
    { kind: 'check', warehouseId: 3, createdAt: at(-9, 11), status: 'cancelled', items: toCount(3, 'P324-1') },
    {
      kind: 'breakage',
      sourceType: 'adjust_loss',
      warehouseId: 1,
      ...waiting(at(-1, 9, 20)),
      remark: 'Crushed in the cold store',
      items: lines({ 'P303-1': 3, 'P323-1': 2 }),
    },
    {
      kind: 'breakage',
      sourceType: 'adjust_profit',
      warehouseId: 2,
      ...waiting(at(-1, 10, 5)),
      items: lines({ 'P352-1': 4 }),
    },
    {
      kind: 'breakage',
      sourceType: 'adjust_loss',
      warehouseId: 1,
      ...completedAt(at(-4, 8, 45)),
      items: lines({ 'P331-1': 1.5 }),
    },
    {
      kind: 'transfer',
      warehouseId: 1,
      toWarehouseId: 2,
      ...completedAt(at(-3, 13, 30)),
      items: lines({ 'P358-1': 12, 'P361-1': 6 }),
    },
    {
      kind: 'transfer',
      warehouseId: 3,
      toWarehouseId: 1,
      ...completedAt(at(-8, 14)),
      items: lines({ 'P342-1': 5 }),
    },
    {
      kind: 'cost-adjustment',
      warehouseId: 1,
      ...completedAt(at(-5, 18)),
      items: [newCost('P303-1', 1.05), newCost('P338-1', 0.96)],
    },
    { kind: 'inbound', warehouseId: 1, ...completedAt(at(-7, 7, 10)), items: lines({ 'P306-1': 8 }) },
    { kind: 'outbound', warehouseId: 2, ...completedAt(at(-7, 12)), items: lines({ 'P366-1': 2 }) },
  ];
  // The name comes before the spread, so a document that states its own operator would keep it.
  return documents.map((document) => ({ operatorName, ...document }));
}
