import { productNameOf, skuIdOf } from '@/frame/api/products/skus';
import type {
  CountedLine,
  MovedLine,
  RevaluedLine,
  StockOperationProduct,
} from '@/frame/api/warehouse/stockOperations';
import { firstPresent } from '@/frame/firstPresent';
import { addLine, type DraftLine, type LineRule } from '@/frame/draftLines';
import { exceeds, isUnreadable, numberText, quantityOver, readNumber, sumOf } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { display, joinedTexts, optionalText, quantity } from '@/frame/values';
import type { MessageKey } from '@/i18n/messages';

/** What the stock said of a product when it was added, and what was typed since. The `key` is the id of the SKU. */
export type WarehouseOperationDraftItem = DraftLine & {
  currentQuantity?: number;
  availableQuantity?: number;
  locationId?: number;
  /** The row of the stock that it was made from: an SKU has one for each batch and storage place. */
  stockKey: string;
  /** The stock no longer has that row. Perhaps nothing is left, but only a look at the shelf tells: count it. */
  isMissing?: boolean;
  quantityDraft: string;
  /** Absent until somebody has counted: the books hold more decimals than the field shows. */
  actualQuantityDraft?: string;
  unitCostDraft: string;
  latestUnitCostDraft: string;
  batchNoDraft: string;
  productionDateDraft: string;
  expiryDateDraft: string;
  remarkDraft: string;
};

export type Items = readonly WarehouseOperationDraftItem[];

const textOf = (value: unknown) => display(value, '');

function knownNumber(value: unknown): number | undefined {
  const number = value === null || value === undefined ? NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

export const codeOf = (record: StockOperationProduct) => firstPresent(record, 'skuCode', 'code', 'barcode');
export const availableOf = (record: StockOperationProduct) =>
  firstPresent(record, 'availableQuantity', 'canUseQuantity', 'currentQuantity', 'stockQuantity');
export const knownCostOf = (record: StockOperationProduct) =>
  firstPresent(record, 'unitCost', 'costPrice', 'latestUnitCost');

export const stockKeyOf = ({ batchNo, locationId }: StockOperationProduct) =>
  joinedTexts(' · ', batchNo, positiveId(locationId));

export const stockOf = (record: StockOperationProduct) => ({
  currentQuantity: knownNumber(firstPresent(record, 'currentQuantity', 'stockQuantity', 'quantity')),
  availableQuantity: knownNumber(availableOf(record)),
});

/** The lines with one more; a document has one line for each SKU. */
export function addItem(items: Items, record: StockOperationProduct): Items {
  const skuId = skuIdOf(record);
  if (!skuId) return items;
  return addLine(items, {
    key: skuId,
    name: productNameOf(record),
    code: textOf(codeOf(record)),
    unitName: textOf(record.unitName),
    ...stockOf(record),
    locationId: positiveId(record.locationId),
    stockKey: stockKeyOf(record),
    quantityDraft: '1',
    unitCostDraft: numberText(knownCostOf(record), 6),
    latestUnitCostDraft: numberText(firstPresent(record, 'latestUnitCost', 'unitCost', 'costPrice'), 6),
    batchNoDraft: textOf(record.batchNo),
    productionDateDraft: textOf(record.productionDate),
    expiryDateDraft: textOf(record.expiryDate),
    remarkDraft: '',
  });
}

export const bookedOf = ({ currentQuantity, availableQuantity }: WarehouseOperationDraftItem) =>
  currentQuantity ?? availableQuantity ?? 0;

/** The counted quantity: what the books say, until somebody types. */
export function countOf(item: WarehouseOperationDraftItem) {
  const booked = bookedOf(item);
  if (item.isMissing && !item.actualQuantityDraft) return { known: booked, text: '', value: NaN };
  return quantityOver(booked, quantity(booked), item.actualQuantityDraft);
}

/** An empty text counts as 0; one that can't be read gives NaN. */
const quantityOf = (item: WarehouseOperationDraftItem) => readNumber(item.quantityDraft) ?? 0;

type Rule = LineRule<WarehouseOperationDraftItem>;

const rule =
  (isBroken: (item: WarehouseOperationDraftItem) => boolean, fault: MessageKey): Rule =>
  (item, t) =>
    isBroken(item) ? t(fault, { product: item.name }) : undefined;

export const quantityRule = rule(
  (item) => !(quantityOf(item) > 0),
  'details.warehouseOperation.validation.invalidQuantity',
);

export const countRule = rule(
  (item) => !(countOf(item).value >= 0),
  'details.warehouseOperation.validation.invalidQuantity',
);

export const stockLimitRule = rule(
  (item) => item.availableQuantity !== undefined && exceeds(quantityOf(item), item.availableQuantity),
  'details.warehouseOperation.validation.quantityExceeded',
);

export const latestCostRule = rule(
  (item) => !((readNumber(item.latestUnitCostDraft) ?? NaN) >= 0),
  'details.warehouseOperation.validation.latestCostRequired',
);

/** Only for the kinds whose lines show the cost: nobody can correct a field that isn't there. */
export const unitCostRule =
  (field: MessageKey): Rule =>
  (item, t) =>
    isUnreadable(readNumber(item.unitCostDraft))
      ? `${item.name}: ${t('common.numberUnreadable', { field: t(field) })}`
      : undefined;

const optionalNumber = (text: string) => knownNumber(readNumber(text));

const lineOf = (item: WarehouseOperationDraftItem) => ({
  skuId: item.key,
  batchNo: optionalText(item.batchNoDraft),
  remark: optionalText(item.remarkDraft),
  locationId: item.locationId,
});

/** Also sends what the card doesn't show: goods that leave keep the cost and the dates of their stock. */
export const movedLine = (item: WarehouseOperationDraftItem): MovedLine => ({
  ...lineOf(item),
  quantity: quantityOf(item),
  unitCost: optionalNumber(item.unitCostDraft),
  latestUnitCost: optionalNumber(item.latestUnitCostDraft),
  productionDate: optionalText(item.productionDateDraft),
  expiryDate: optionalText(item.expiryDateDraft),
});

export const countedLine = (item: WarehouseOperationDraftItem): CountedLine => ({
  ...lineOf(item),
  actualQuantity: countOf(item).value,
});

export const revaluedLine = (item: WarehouseOperationDraftItem): RevaluedLine => ({
  ...lineOf(item),
  latestUnitCost: readNumber(item.latestUnitCostDraft) ?? 0,
});

/** The typed unit cost, else the latest one. */
export const costOf = (item: WarehouseOperationDraftItem) =>
  readNumber(item.unitCostDraft || item.latestUnitCostDraft) ?? 0;

/** The value of the goods that come in. */
export const estimatedAmount = (items: Items) => sumOf(items, (item) => quantityOf(item) * costOf(item));
