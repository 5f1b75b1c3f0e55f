import { productNameOf, skuIdOf } from '@/frame/api/products/skus';
import { returnableQuantity, type PurchaseOrderLine, type PurchaseOrderRequest } from '@/frame/api/purchase/orders';
import type { PurchaseProductRecord, SupplierItemRecord } from '@/frame/api/purchase/products';
import type { PurchaseReturnRequest } from '@/frame/api/purchase/returns';
import type { PurchaseTaskRequest } from '@/frame/api/purchase/tasks';
import { isYes } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { addLine, type ChangeLines, type DraftLine, type LineRule } from '@/frame/draftLines';
import { numberText, readNumber, sumOf } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, optionalText } from '@/frame/values';

/** The `key` is the id of the SKU; in a return, that of the purchase order's line. */
export type PurchaseOperationDraftItem = DraftLine & {
  supplierId?: number;
  buyerId?: number;
  /** For a return: the quantity that can still go back. */
  returnableQuantity?: number;
  /** For a task: the planned quantity. */
  quantityDraft: string;
  unitPriceDraft: string;
  batchNoDraft: string;
  reasonDraft: string;
  remarkDraft: string;
};

export type Items = readonly PurchaseOperationDraftItem[];
export type ChangeItems = ChangeLines<PurchaseOperationDraftItem>;

type Chosen = { supplierId?: number; buyerId?: number };

export const codeOf = (product: PurchaseProductRecord) =>
  display(firstPresent(product, 'skuCode', 'code', 'skuBarcode'));
export const returnedNameOf = (line: PurchaseOrderLine) => display(firstPresent(line, 'productName', 'skuName'));

/** The terms on which a product is bought: those of the chosen supplier, else of its default one. */
export function supplierItemOf(
  product: PurchaseProductRecord,
  supplierId: number | undefined,
): SupplierItemRecord | undefined {
  const items = asArray(product.supplierItems);
  return (
    (supplierId && items.find((item) => positiveId(item.supplierId) === supplierId)) ||
    (items.find(({ isDefaultSupplier }) => isYes(isDefaultSupplier)) ?? items[0])
  );
}

export const supplierPriceOf = (item: SupplierItemRecord) => firstPresent(item, 'supplierPrice', 'lastSupplierPrice');

const blankLine = { batchNoDraft: '', reasonDraft: '', remarkDraft: '' };

/**
 * The lines with one more product, on the terms of the chosen supplier and buyer. It keeps them when others are chosen.
 */
export function addProduct(items: Items, product: PurchaseProductRecord, { supplierId, buyerId }: Chosen): Items {
  const skuId = skuIdOf(product);
  if (!skuId) return items;
  const terms = supplierItemOf(product, supplierId);
  return addLine(items, {
    ...blankLine,
    key: skuId,
    code: codeOf(product),
    name: productNameOf(product),
    unitName: display(product.unitName),
    supplierId: supplierId ?? positiveId(terms?.supplierId),
    buyerId: buyerId ?? positiveId(product.defaultBuyerId ?? terms?.buyerId),
    quantityDraft: '1',
    unitPriceDraft: numberText(terms && supplierPriceOf(terms), 2),
  });
}

/** What can go back of a purchase order's line. The server couldn't identify a line without its ids. */
export function returnableLine(line: PurchaseOrderLine) {
  const key = positiveId(line);
  const returnable = returnableQuantity(line);
  return key && positiveId(line.skuId) && returnable > 0 ? { key, returnable } : undefined;
}

/** The lines with one more: all that can go back of a purchase order's line. */
export function addReturnItem(items: Items, line: PurchaseOrderLine): Items {
  const found = returnableLine(line);
  if (!found) return items;
  const { key, returnable } = found;
  return addLine(items, {
    ...blankLine,
    key,
    code: display(line.skuCode),
    name: returnedNameOf(line),
    unitName: display(line.unitName),
    returnableQuantity: returnable,
    quantityDraft: numberText(returnable, 6),
    unitPriceDraft: numberText(line.unitPrice, 2),
  });
}

/** An empty text counts as 0; one that can't be read gives NaN. */
const quantityOf = (item: PurchaseOperationDraftItem) => readNumber(item.quantityDraft) ?? 0;

export const priceOf = (item: PurchaseOperationDraftItem) => readNumber(item.unitPriceDraft) ?? 0;
export const lineAmount = (item: PurchaseOperationDraftItem) => quantityOf(item) * priceOf(item);
export const estimatedAmount = (items: Items) => sumOf(items, lineAmount);

type Rule = LineRule<PurchaseOperationDraftItem>;

export const quantityRule: Rule = (item, t) =>
  quantityOf(item) > 0 ? undefined : t('details.purchaseOperation.validation.invalidQuantity', { product: item.name });

export const returnableRule: Rule = (item, t) =>
  item.returnableQuantity !== undefined && quantityOf(item) > item.returnableQuantity
    ? t('details.purchaseOperation.validation.returnQuantityExceeded', { product: item.name })
    : undefined;

/** Where no price is required, an empty one means the supplier's own. */
export const priceRule =
  (required: boolean): Rule =>
  (item, t) =>
    (readNumber(item.unitPriceDraft) ?? (required ? NaN : 0)) >= 0
      ? undefined
      : t('details.purchaseOperation.validation.invalidUnitPrice', { product: item.name });

export const taskLine = (item: PurchaseOperationDraftItem, chosen: Chosen): PurchaseTaskRequest['items'][number] => ({
  skuId: item.key,
  plannedQuantity: quantityOf(item),
  purchaseQuantity: quantityOf(item),
  purchasePrice: readNumber(item.unitPriceDraft) ?? undefined,
  supplierId: item.supplierId ?? chosen.supplierId,
  buyerId: item.buyerId ?? chosen.buyerId,
  remark: optionalText(item.remarkDraft),
});

export const orderLine = (item: PurchaseOperationDraftItem): PurchaseOrderRequest['items'][number] => ({
  skuId: item.key,
  actualQuantity: quantityOf(item),
  unitPrice: readNumber(item.unitPriceDraft) ?? undefined,
  remark: optionalText(item.remarkDraft),
});

/** The server takes no remark for a line of a return. */
export const returnLine = (item: PurchaseOperationDraftItem): PurchaseReturnRequest['items'][number] => ({
  purchaseOrderItemId: item.key,
  quantity: quantityOf(item),
  batchNo: optionalText(item.batchNoDraft),
  reason: optionalText(item.reasonDraft),
});
