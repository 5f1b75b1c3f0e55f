// The documents that moved goods, or wait to.

import { contains, mapPage, newestFirst, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { purchaseNoOf } from '../../data/purchaseOrders';
import { stockOf } from '../../data/stock';
import {
  documentNoOf,
  documentText,
  stockDocumentsOf,
  type StockDocument,
  type StockDocumentKind,
  type StockDocumentLine,
} from '../../data/stockDocuments';
import { warehouseNameOf } from '../../data/warehouses';
import { productRecord } from '../../records/products';
import { get, post, refuse } from '../../router';
import { bookQuantity, complete } from '../../rules/documents';
import { purchaseOrderWith, supplierWith } from '../../rules/purchases';
import { refuseChanged } from '../../rules/refusals';
import { customerOf, orderNoOf, orderWith, skuOf } from '../../rules/sales';
import { notNegative, sentItems } from '../../sent';
import { numberOf, round, sum, textOf } from '../../values';
import { appText } from '../../words';

const statusTexts = {
  pending: appText('operations.alarm.status.pending'),
  completed: appText('operations.picking.status.completed'),
  cancelled: appText('orders.status.canceled'),
};

function lineRecord(company: Company, document: StockDocument, line: StockDocumentLine) {
  const sku = skuOf(company, line);
  const moves = stockOf(company).moves.filter(
    ({ documentNo, skuId, warehouseId }) =>
      documentNo === documentNoOf(document) && skuId === line.skuId && warehouseId === document.warehouseId,
  );
  const beforeQuantity = line.beforeQuantity ?? moves[0]?.beforeQuantity;
  const counted = line.actualQuantity ?? moves.at(-1)?.afterQuantity;
  // A count and a new cost concern the whole quantity that lies there.
  const isAboutAll = document.kind === 'check' || document.kind === 'cost-adjustment';
  const quantity = isAboutAll ? (counted ?? beforeQuantity ?? 0) : line.quantity;
  const unitPrice = line.unitCost ?? moves[0]?.unitCost ?? sku.purchasePrice;
  return {
    ...productRecord(sku),
    ...line,
    ...(document.kind === 'check' && { beforeQuantity, actualQuantity: counted, afterQuantity: counted }),
    quantity,
    unitPrice,
    amount: round(quantity * unitPrice),
  };
}

/** The customer or supplier of the goods, and the number of their order. */
function partnerOf(company: Company, { orderId, purchaseOrderId }: StockDocument) {
  if (orderId) {
    const order = orderWith(company, orderId);
    return { bizNo: orderNoOf(order), customerName: customerOf(company, order).name };
  }
  if (!purchaseOrderId) return {};
  const purchase = purchaseOrderWith(company, purchaseOrderId);
  return {
    bizNo: purchaseNoOf(purchase),
    supplierName: supplierWith(company, purchase.supplierId).name,
    operatorName: purchase.buyerName,
  };
}

function documentRecord(company: Company, document: StockDocument) {
  const { kind, warehouseId, toWarehouseId, printCount = 0 } = document;
  const isAdjustment = kind === 'breakage' || kind === 'cost-adjustment';
  const items = document.items.map((line) => lineRecord(company, document, line));
  return {
    ...partnerOf(company, document),
    ...document,
    documentNo: documentNoOf(document),
    documentType: isAdjustment ? 'adjustment' : kind,
    sourceType: kind === 'cost-adjustment' ? 'cost_adjustment' : document.sourceType,
    typeText: documentText(document),
    statusText: statusTexts[document.status],
    warehouseName: warehouseNameOf(company, warehouseId),
    toWarehouseName: warehouseNameOf(company, toWarehouseId),
    isPrinted: Math.min(1, printCount),
    printCount,
    itemCount: items.length,
    totalQuantity: sum(items, ({ quantity }) => quantity),
    totalAmount: round(sum(items, ({ amount }) => amount)),
    items,
  };
}

const textsOf = (company: Company, document: StockDocument) => [
  documentNoOf(document),
  ...Object.values(partnerOf(company, document)),
  warehouseNameOf(company, document.warehouseId),
  ...document.items.flatMap((line) => {
    const { product, skuCode } = skuOf(company, line);
    return [product.name, skuCode];
  }),
];

/** Goods move until somebody counts them: the count is compared with the books that the counter has seen. */
function showBooks(company: Company, { warehouseId, items }: StockDocument) {
  for (const line of items) line.beforeQuantity = bookQuantity(company, warehouseId, line);
}

const documentsOf = (company: Company, kind?: StockDocumentKind) =>
  stockDocumentsOf(company).filter((document) => !kind || document.kind === kind);

const documentWith = (company: Company, id: unknown, kind?: StockDocumentKind) =>
  rowWith(documentsOf(company, kind), id);

/** The routes of a list of documents and of one of them. Without a kind the list holds all. */
const reads = (path: `/${string}`, who: `erp:${string}`, kind?: StockDocumentKind) => [
  get(path, who, ({ query, company }) =>
    mapPage(
      pageOf(newestFirst(documentsOf(company, kind)), query, {
        keyword: contains((document) => textsOf(company, document)),
      }),
      (document) => documentRecord(company, document),
    ),
  ),
  get(`${path}/:id`, who, ({ params, company }) => {
    const document = documentWith(company, params.id, kind);
    if (document.kind === 'check' && document.status === 'pending') showBooks(company, document);
    return documentRecord(company, document);
  }),
];

const print = (kind: 'inbound' | 'outbound' | 'transfer') =>
  post(`/warehouse/${kind}/:id/print`, `erp:stock-${kind}:print`, ({ params, company }) => {
    const document = documentWith(company, params.id, kind);
    document.printCount = (document.printCount ?? 0) + 1;
  });

/** A route that completes or cancels a document, as long as it is pending. */
const decide = (
  kind: 'check' | 'breakage',
  verb: 'cancel' | 'complete',
  run: (company: Company, document: StockDocument, body: Record<string, unknown>) => void,
) =>
  post(`/warehouse/${kind}/:id/${verb}`, `erp:stock-${kind}:${verb}`, ({ params, company, body }) => {
    const document = documentWith(company, params.id, kind);
    if (document.status !== 'pending') refuseChanged(documentNoOf(document));
    run(company, document, body);
  });

const cancel = (_: Company, document: StockDocument) => {
  document.status = 'cancelled';
};

/** Books the difference between what was counted and what the books say. */
function completeCheck(company: Company, document: StockDocument, body: Record<string, unknown>) {
  const counts = sentItems(body);
  const items = document.items.map((line) => {
    const { beforeQuantity = 0 } = line;
    const count = counts.find(
      (item) => numberOf(item.skuId) === line.skuId && textOf(item.batchNo) === textOf(line.batchNo),
    );
    if (!count) refuse(`Nobody has counted ${skuOf(company, line).product.name}.`);
    const actualQuantity = notNegative(count.actualQuantity);
    return { ...line, actualQuantity, quantity: round(actualQuantity - beforeQuantity, 3) };
  });
  const counted = { ...document, items };
  complete(company, counted);
  Object.assign(document, counted);
}

export const routes = [
  ...reads('/warehouse/documents', 'erp:stock-document:view'),
  ...reads('/warehouse/inbound', 'erp:stock-inbound:view', 'inbound'),
  ...reads('/warehouse/outbound', 'erp:stock-outbound:view', 'outbound'),
  ...reads('/warehouse/check', 'erp:stock-check:view', 'check'),
  ...reads('/warehouse/transfer', 'erp:stock-transfer:view', 'transfer'),
  ...reads('/warehouse/breakage', 'erp:stock-breakage:view', 'breakage'),
  ...reads('/warehouse/cost-adjustments', 'erp:cost-adjustment:view', 'cost-adjustment'),
  print('inbound'),
  print('outbound'),
  print('transfer'),
  decide('check', 'cancel', cancel),
  decide('check', 'complete', completeCheck),
  decide('breakage', 'cancel', cancel),
  decide('breakage', 'complete', complete),
];
