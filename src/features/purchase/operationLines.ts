import { returnableQuantity, type PurchaseOrderLine, type PurchaseOrderRequest } from '@/frame/api/purchase/orders';
import type { PurchaseProductRecord, SupplierItemRecord } from '@/frame/api/purchase/products';
import type { PurchaseReturnRequest } from '@/frame/api/purchase/returns';
import type { PurchaseTaskRequest } from '@/frame/api/purchase/tasks';
import { firstPresent } from '@/frame/firstPresent';
import type { LineRule } from '@/frame/lineRules';
import { numberText, readNumber, sumOf } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { asArray, display } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';

/** One line of the document that is being written, with what was typed. */
export type PurchaseOperationDraftItem = {
  /** The purchase order's line that goes back; else the SKU. */
  key: number;
  skuId: number;
  code: string;
  name: string;
  unitName: string;
  supplierId?: number;
  buyerId?: number;
  /** Of a return: what of the line is still here. */
  returnableQuantity?: number;
  /** Of a task: what is planned. */
  quantityDraft: string;
  unitPriceDraft: string;
  batchNoDraft: string;
  reasonDraft: string;
  remarkDraft: string;
};

export type Items = readonly PurchaseOperationDraftItem[];
export type ChangeItems = (change: (items: Items) => Items) => void;

type Chosen = { supplierId?: number; buyerId?: number };

export const skuIdOf = (product: PurchaseProductRecord) => positiveId(firstPresent(product, 'skuId', 'id'));
export const nameOf = (record: PurchaseProductRecord) =>
  display(firstPresent(record, 'productName', 'name', 'skuName'));
export const codeOf = (product: PurchaseProductRecord) =>
  display(firstPresent(product, 'skuCode', 'code', 'skuBarcode'));
export const returnedNameOf = (line: PurchaseOrderLine) => display(firstPresent(line, 'productName', 'skuName'));

/** On whose terms a product is bought: the chosen supplier's, else those of its own one. */
export function supplierItemOf(
  product: PurchaseProductRecord,
  supplierId: number | undefined,
): SupplierItemRecord | undefined {
  const items = asArray(product.supplierItems);
  return (
    (supplierId && items.find((item) => positiveId(item.supplierId) === supplierId)) ||
    (items.find(({ isDefaultSupplier }) => Number(isDefaultSupplier) === 1) ?? items[0])
  );
}

export const supplierPriceOf = (item: SupplierItemRecord) => firstPresent(item, 'supplierPrice', 'lastSupplierPrice');

const blankLine = { batchNoDraft: '', reasonDraft: '', remarkDraft: '' };

const added = (items: Items, line: PurchaseOperationDraftItem): Items =>
  items.some(({ key }) => key === line.key) ? items : [...items, line];

/** The lines with a product, as the chosen supplier and buyer would have it; they stay the line's own. */
export function addProduct(items: Items, product: PurchaseProductRecord, { supplierId, buyerId }: Chosen): Items {
  const skuId = skuIdOf(product);
  if (!skuId) return items;
  const terms = supplierItemOf(product, supplierId);
  return added(items, {
    ...blankLine,
    key: skuId,
    skuId,
    code: codeOf(product),
    name: nameOf(product),
    unitName: display(product.unitName),
    supplierId: supplierId ?? positiveId(terms?.supplierId),
    buyerId: buyerId ?? positiveId(product.defaultBuyerId ?? terms?.buyerId),
    quantityDraft: '1',
    unitPriceDraft: numberText(terms && supplierPriceOf(terms), 2),
  });
}

/** What of a purchase order's line can go back; without its ids the server wouldn't know what is meant. */
export function returnableLine(line: PurchaseOrderLine) {
  const key = positiveId(line);
  const skuId = positiveId(line.skuId);
  const returnable = returnableQuantity(line);
  return key && skuId && returnable > 0 ? { key, skuId, returnable } : undefined;
}

/** The lines with all that can go back of a purchase order's line. */
export function addReturnItem(items: Items, line: PurchaseOrderLine): Items {
  const found = returnableLine(line);
  if (!found) return items;
  const { key, skuId, returnable } = found;
  return added(items, {
    ...blankLine,
    key,
    skuId,
    code: display(line.skuCode),
    name: returnedNameOf(line),
    unitName: display(line.unitName),
    returnableQuantity: returnable,
    quantityDraft: numberText(returnable, 3),
    unitPriceDraft: numberText(line.unitPrice, 2),
  });
}

export const updateItem = (items: Items, key: number, typed: Partial<PurchaseOperationDraftItem>): Items =>
  items.map((item) => (item.key === key ? { ...item, ...typed } : item));

export const removeItem = (items: Items, key: number): Items => items.filter((item) => item.key !== key);

/** Nothing counts as 0; what can't be read is no number. */
const quantityOf = (item: PurchaseOperationDraftItem) => readNumber(item.quantityDraft) ?? 0;

export const priceOf = (item: PurchaseOperationDraftItem) => readNumber(item.unitPriceDraft) ?? 0;
export const lineAmount = (item: PurchaseOperationDraftItem) => quantityOf(item) * priceOf(item);
export const estimatedAmount = (items: Items) => sumOf(items, lineAmount);

type Rule = (t: Translate) => LineRule<PurchaseOperationDraftItem>;

export const quantityRule: Rule = (t) => (item) =>
  quantityOf(item) > 0 ? undefined : t('details.purchaseOperation.validation.invalidQuantity', { product: item.name });

export const returnableRule: Rule = (t) => (item) =>
  item.returnableQuantity !== undefined && quantityOf(item) > item.returnableQuantity
    ? t('details.purchaseOperation.validation.returnQuantityExceeded', { product: item.name })
    : undefined;

const priceRule =
  (required: boolean): Rule =>
  (t) =>
  (item) =>
    (readNumber(item.unitPriceDraft) ?? (required ? NaN : 0)) >= 0
      ? undefined
      : t('details.purchaseOperation.validation.invalidUnitPrice', { product: item.name });

/** Without a price the supplier's own holds. */
export const optionalPriceRule = priceRule(false);
export const requiredPriceRule = priceRule(true);

const optional = (text: string) => text.trim() || undefined;

export const taskLine = (item: PurchaseOperationDraftItem, chosen: Chosen): PurchaseTaskRequest['items'][number] => ({
  skuId: item.skuId,
  plannedQuantity: quantityOf(item),
  purchaseQuantity: quantityOf(item),
  purchasePrice: readNumber(item.unitPriceDraft) ?? undefined,
  supplierId: item.supplierId ?? chosen.supplierId,
  buyerId: item.buyerId ?? chosen.buyerId,
  remark: optional(item.remarkDraft),
});

export const orderLine = (item: PurchaseOperationDraftItem): PurchaseOrderRequest['items'][number] => ({
  skuId: item.skuId,
  actualQuantity: quantityOf(item),
  unitPrice: readNumber(item.unitPriceDraft) ?? undefined,
  remark: optional(item.remarkDraft),
});

/** A return has no place for a line's remark. */
export const returnLine = (item: PurchaseOperationDraftItem): PurchaseReturnRequest['items'][number] => ({
  purchaseOrderItemId: item.key,
  quantity: quantityOf(item),
  batchNo: optional(item.batchNoDraft),
  reason: optional(item.reasonDraft),
});
