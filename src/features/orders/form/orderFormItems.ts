import type { OrderItemRecord } from '@/frame/api/orders/orders';
import type { OrderSelectProductRow } from '@/frame/api/orders/selectProducts';
import { numberOr, numberOrZero, readNumber, steppedQuantity } from '@/frame/numbers';
import { asArray, display, type PagedResult } from '@/frame/values';

/** One line of the order that is being written: its product, and what was typed. */
export type OrderFormItem = Omit<OrderSelectProductRow, 'id' | 'skuId'> & {
  /** Tells the lines apart: an imported order can hold the same SKU twice. */
  key: number;
  skuId: number;
  quantityDraft: string;
  /**
   * The typed quantity as a number. It is read once: the reader asks the device how it writes numbers, which takes too
   * long for a hundred lines at every key press.
   */
  quantity: number | null;
  remarkDraft: string;
};

export type Items = readonly OrderFormItem[];
export type ChangeItems = (change: (items: Items) => Items) => void;

/** The least quantity that can be sold. */
const leastQuantity = 0.001;

export const skuIdOf = (row: { skuId?: unknown }) => Math.max(0, numberOrZero(row.skuId));

export function priceOf(row: OrderSelectProductRow): number {
  return numberOrZero(row.effectivePrice ?? row.unitPrice ?? row.salePrice);
}

// A field that was left empty in the product's form comes as 0: such a product is ordered by the piece.
const minimumOf = (row: OrderSelectProductRow) => Math.max(leastQuantity, numberOrZero(row.minOrderQuantity) || 1);
const stepOf = (row: OrderSelectProductRow) =>
  Math.max(leastQuantity, numberOrZero(row.stepQuantity) || minimumOf(row));

/** The ordered quantity; while none can be read, the least that can be ordered. */
export function quantityDraftAmount(item: OrderFormItem): number {
  return numberOr(item.quantity, minimumOf(item));
}

/** A typed quantity may be as small as the product allows, even where the buttons count whole pieces. */
export function isTooFew(item: OrderFormItem): boolean {
  return numberOrZero(item.quantity) < Math.max(leastQuantity, numberOr(item.minOrderQuantity, leastQuantity));
}

const withQuantity = (quantity: number) => ({ quantityDraft: String(quantity), quantity });

export function itemsOf(records: PagedResult<OrderItemRecord>): OrderFormItem[] {
  return asArray(records)
    .map((record, key) => ({
      ...record,
      key,
      skuId: skuIdOf(record),
      effectivePrice: record.unitPrice ?? record.effectivePrice ?? record.salePrice,
      ...withQuantity(numberOrZero(record.quantity)),
      remarkDraft: display(record.remark, ''),
    }))
    .filter((item) => item.skuId > 0);
}

export function addProduct(items: Items, row: OrderSelectProductRow): Items {
  const skuId = skuIdOf(row);
  if (skuId === 0) return items;
  const present = items.find((item) => item.skuId === skuId);
  if (present) return incrementItem(items, present.key);
  const key = Math.max(-1, ...items.map((item) => item.key)) + 1;
  return [...items, { ...row, key, skuId, ...withQuantity(minimumOf(row)), remarkDraft: '' }];
}

export function incrementItem(items: Items, key: number): Items {
  return changeItem(items, key, (item) => stepped(item, stepOf(item)));
}

export function decrementItem(items: Items, key: number): Items {
  return changeItem(items, key, (item) => stepped(item, -stepOf(item)));
}

const stepped = (item: OrderFormItem, step: number) =>
  withQuantity(steppedQuantity(item.quantity, step, minimumOf(item)));

type Typed = Partial<Pick<OrderFormItem, 'quantityDraft' | 'remarkDraft'>>;

export function updateItem(items: Items, key: number, typed: Typed): Items {
  const { quantityDraft } = typed;
  const change = quantityDraft === undefined ? typed : { ...typed, quantity: readNumber(quantityDraft) };
  return changeItem(items, key, () => change);
}

export function removeItem(items: Items, key: number): Items {
  return items.filter((item) => item.key !== key);
}

/** All other lines stay the same objects, so that a key press renders one card only. */
function changeItem(items: Items, key: number, change: (item: OrderFormItem) => Partial<OrderFormItem>): Items {
  return items.map((item) => (item.key === key ? { ...item, ...change(item) } : item));
}
