/*
 * Lists, shows and records goods that go back to a supplier. Creating a return checks its lines
 * against the purchase order, then books an outbound stock document, raises the returned
 * quantities on the order's lines and stores the return, so a refused line stops the call before
 * the first of these changes. What clients read is put together by returnRecord on each request,
 * from the stored return and its order.
 */
import { contains, newestFirst, nextId, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { settlementTexts } from '../../data/financeTexts';
import { purchaseNoOf } from '../../data/purchaseOrders';
import { purchaseReturnAmount, purchaseReturnsOf, returnNoOf, type PurchaseReturn } from '../../data/purchaseReturns';
import { documentNoOf } from '../../data/stockDocuments';
import { warehouseNameOf } from '../../data/warehouses';
import { productRecord } from '../../records/products';
import { get, post, refuse } from '../../router';
import { addDocument } from '../../rules/documents';
import { unsettledAmount } from '../../rules/money';
import { purchaseOrderWith, supplierWith } from '../../rules/purchases';
import { returnTooMuch } from '../../rules/refusals';
import { skuOf } from '../../rules/sales';
import { neededItems } from '../../sent';
import { now, numberOf, optionalText, round, textOf } from '../../values';
import { appText, withValues } from '../../words';

/**
 * The types a request may name; the creating route turns anything else into 'normal'.
 */
const types = ['normal', 'quality', 'price', 'other'] as const;

/** A return has no settlement of its own: it is settled together with its purchase order. */
function returnRecord(company: Company, entry: PurchaseReturn) {
  const order = purchaseOrderWith(company, entry.purchaseOrderId);
  const settlementStatus = unsettledAmount(company, order) > 0 ? 'pending' : 'paid';
  return {
    ...entry,
    returnNo: returnNoOf(entry),
    purchaseNo: purchaseNoOf(order),
    supplierName: supplierWith(company, order.supplierId).name,
    buyerName: order.buyerName,
    warehouseName: warehouseNameOf(company, entry.warehouseId),
    statusText: appText('orders.status.completed'),
    settlementStatus,
    settlementStatusText: settlementTexts[settlementStatus],
    totalAmount: purchaseReturnAmount(entry),
    items: entry.items.map((line) => ({
      ...productRecord(skuOf(company, line)),
      ...line,
      amount: round(line.quantity * line.unitPrice),
    })),
  };
}

export const routes = [
  get('/purchase/returns', 'erp:purchase-return:view', ({ query, company }) => {
    // Records are built before the search, because the keyword is matched against texts that
    // returnRecord adds, such as supplierName.
    const records = newestFirst(purchaseReturnsOf(company)).map((entry) => returnRecord(company, entry));
    return pageOf(records, query, {
      keyword: contains(({ returnNo, purchaseNo, supplierName, buyerName }) => [
        returnNo,
        purchaseNo,
        supplierName,
        buyerName,
      ]),
    });
  }),
  get('/purchase/returns/:id', 'erp:purchase-return:view', ({ params, company }) =>
    returnRecord(company, rowWith(purchaseReturnsOf(company), params.id)),
  ),
  post('/purchase/returns', 'erp:purchase-return:create', ({ body, company, account }) => {
    const order = purchaseOrderWith(company, body.purchaseOrderId);
    const lines = neededItems(body).map((item) => {
      const line =
        order.items.find(({ id }) => id === numberOf(item.purchaseOrderItemId)) ??
        refuse('The purchase order has no such line.');
      const quantity = numberOf(item.quantity);
      // What may still go back is what arrived less what went back before. Without the rounding,
      // 0.3 received and 0.1 returned would leave 0.19999999999999998, and returning the last 0.2
      // would be refused.
      const left = round(line.receivedQuantity - line.returnedQuantity, 3);
      if (quantity <= 0 || quantity > left) {
        refuse(withValues(returnTooMuch, { product: skuOf(company, line).product.name, left }));
      }
      return { line, quantity, batchNo: optionalText(item.batchNo), reason: optionalText(item.reason) };
    });

    // A warehouse id that reads as 0 gives way to the order's warehouse. The return below copies
    // its warehouse from this document, so both name the same one.
    const document = addDocument(company, {
      kind: 'outbound',
      purchaseOrderId: order.id,
      warehouseId: numberOf(body.warehouseId) || order.warehouseId,
      operatorName: account.nickname,
      items: lines.map(({ line: { skuId }, quantity, batchNo }) => ({ skuId, quantity, batchNo })),
    });
    // These are the line objects found in order.items, so the new count is what the next return
    // subtracts: 2.5 returned before and 4 now make 6.5.
    for (const { line, quantity } of lines) line.returnedQuantity = round(line.returnedQuantity + quantity, 3);
    const returns = purchaseReturnsOf(company);
    const id = nextId(returns, 7100);
    const entry: PurchaseReturn = {
      id,
      purchaseOrderId: order.id,
      warehouseId: document.warehouseId,
      returnType: types.find((type) => type === body.returnType) ?? 'normal',
      status: 'completed',
      stockDocumentNo: documentNoOf(document),
      returnTime: textOf(body.returnTime) || now(),
      createdAt: now(),
      remark: optionalText(body.remark),
      items: lines.map(({ line: { id: purchaseOrderItemId, skuId, unitPrice }, ...facts }, index) => ({
        id: id * 100 + index + 1,
        purchaseOrderItemId,
        skuId,
        unitPrice,
        quantity: facts.quantity,
        batchNo: facts.batchNo,
        reason: facts.reason,
      })),
    };
    returns.push(entry);
    return { id };
  }),
];
