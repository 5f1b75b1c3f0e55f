/*
 * Lists, creates and changes purchase orders, and shapes them for the client. Stored orders hold
 * ids and plain quantities; `purchaseOrderRecord` adds names, texts and amounts on every read, so
 * these are never saved back. Changes go straight to the stored order, and only a confirmed order
 * without received goods can be cancelled.
 */
import { contains, mapPage, newestFirst, pageOf } from '../../collection';
import type { Company } from '../../company';
import {
  payableAmount,
  purchaseAmount,
  purchaseNoOf,
  purchaseOrdersOf,
  type PurchaseOrder,
} from '../../data/purchaseOrders';
import { purchaseRefusals } from '../../data/purchaseTexts';
import { warehouseNameOf } from '../../data/warehouses';
import { productRecord } from '../../records/products';
import { get, post, put, refuse } from '../../router';
import {
  addPurchaseOrder,
  askAgain,
  buyerWith,
  purchaseOrderWith,
  supplierItemsOf,
  supplierWith,
  warehouseFor,
} from '../../rules/purchases';
import { skuOf } from '../../rules/sales';
import { neededItems, notNegative, quantityFrom } from '../../sent';
import { numberOf, optionalText, round, sum, textOf, timeText } from '../../values';
import { appText, withValues } from '../../words';

/**
 * The keys are the order statuses; a new status needs a text here, or its records carry no
 * `statusText`.
 */
const statusTexts = {
  confirmed: appText('operations.purchase.status.pendingInbound'),
  received: appText('operations.purchase.status.received'),
  cancelled: appText('details.order.status.cancelled'),
};

/**
 * The purchase history builds its lines from this record as well, so renaming a field here affects
 * it too.
 */
export function purchaseOrderRecord(company: Company, order: PurchaseOrder) {
  // The order is spread first so that the fields below can replace its own, above all `items`.
  // Until the goods are received, `payableAmount` shows the full purchase amount, whereas
  // `actualPurchaseAmount` takes the payable sum in every status. A completion time set by hand
  // wins over the time of receipt. In each line the stored `quantity` appears as both planned and
  // actual quantity, and 3 pieces at 2.50 give an amount of 7.5.
  return {
    ...order,
    purchaseNo: purchaseNoOf(order),
    supplierName: supplierWith(company, order.supplierId).name,
    warehouseName: warehouseNameOf(company, order.warehouseId),
    statusText: statusTexts[order.status],
    totalAmount: purchaseAmount(order),
    payableAmount: order.status === 'received' ? payableAmount(order) : purchaseAmount(order),
    actualPurchaseAmount: payableAmount(order),
    purchaseDate: order.createdAt.slice(0, 10),
    purchaseCompleteTime: order.completedAt ?? order.receivedAt,
    plannedQuantity: sum(order.items, ({ quantity }) => quantity),
    isPrinted: order.isPrinted ?? 0,
    items: order.items.map(({ quantity, ...line }) => ({
      ...productRecord(skuOf(company, line)),
      ...line,
      plannedQuantity: quantity,
      actualQuantity: quantity,
      amount: round(quantity * line.unitPrice),
    })),
  };
}

export const routes = [
  get('/purchase/orders', 'erp:purchase-order:view', ({ query, company }) =>
    mapPage(
      pageOf(newestFirst(purchaseOrdersOf(company)), query, {
        // "pending" are those whose goods have yet to arrive.
        status: ({ status }, asked) => status === (asked === 'pending' ? 'confirmed' : asked),
        keyword: contains((order) => [
          purchaseNoOf(order),
          order.buyerName,
          supplierWith(company, order.supplierId).name,
        ]),
      }),
      (order) => purchaseOrderRecord(company, order),
    ),
  ),
  get('/purchase/orders/:id', 'erp:purchase-order:view', ({ params, company }) =>
    purchaseOrderRecord(company, purchaseOrderWith(company, params.id)),
  ),
  post('/purchase/orders', 'erp:purchase-order:create', ({ body, company }) => {
    const sent = neededItems(body);
    // The supplier is settled before the lines, because the default price of each line depends on
    // it.
    const supplier = supplierWith(company, body.supplierId);
    const order = addPurchaseOrder(company, {
      supplierId: supplier.id,
      buyerName: buyerWith(company, body.buyerId).name,
      warehouseId: warehouseFor(company, numberOf(body.warehouseId)).id,
      sourceType: body.sourceType === 'temp' ? 'temp' : 'manual',
      remark: optionalText(body.remark),
      items: sent.map((item) => {
        const sku = skuOf(company, { skuId: numberOf(item.skuId) });
        const terms = supplierItemsOf(company, sku).find(({ supplierId }) => supplierId === supplier.id);
        // A price that was sent wins, even 0. Without one, the supplier's own price applies, then
        // the SKU's purchase price: with 4 from this supplier and 5 on the SKU the line costs 4,
        // and 5 if the supplier has no terms for it.
        return {
          skuId: sku.id,
          quantity: quantityFrom(item.actualQuantity),
          unitPrice:
            item.unitPrice === undefined ? (terms?.supplierPrice ?? sku.purchasePrice) : notNegative(item.unitPrice),
          remark: optionalText(item.remark),
        };
      }),
    });
    return purchaseOrderRecord(company, order);
  }),

  put('/purchase/orders/:id/remark', 'erp:purchase-order:create', ({ params, body, company }) => {
    purchaseOrderWith(company, params.id).remark = optionalText(body.remark);
  }),
  put('/purchase/orders/:id/complete-time', 'erp:purchase-order:create', ({ params, body, company }) => {
    const time = textOf(body.purchaseCompleteTime);
    // The "T" turns the text into the ISO form that `Date` is specified to parse.
    const date = new Date(time.replace(' ', 'T'));
    // Formatting the date again and comparing it with the input catches what parsing alone may let
    // through: 31 February can't come back as the same text, nor can a time in another layout. The
    // NaN test comes first so that an invalid date is never formatted.
    if (Number.isNaN(date.getTime()) || timeText(date) !== time) refuse(purchaseRefusals.timeFormat);
    purchaseOrderWith(company, params.id).completedAt = time;
  }),
  post('/purchase/orders/:id/print', 'erp:purchase-order:print', ({ params, company }) => {
    // Printing again leaves the flag at 1; it is a mark, not a counter.
    purchaseOrderWith(company, params.id).isPrinted = 1;
  }),
  post('/purchase/orders/:id/cancel', 'erp:purchase-order:cancel', ({ params, body, company }) => {
    const order = purchaseOrderWith(company, params.id);
    // One partly received line is enough to block the cancellation, even while the order is still
    // confirmed. The steps below rely on `refuse` not returning.
    if (order.status !== 'confirmed' || order.items.some(({ receivedQuantity }) => receivedQuantity > 0)) {
      refuse(withValues(purchaseRefusals.arrived, { order: purchaseNoOf(order) }));
    }
    // This runs once per cancelled order: the status set next makes a second request fail the
    // check above.
    askAgain(company, order);
    order.status = 'cancelled';
    order.cancelReason = optionalText(body.cancelReason);
  }),
];
