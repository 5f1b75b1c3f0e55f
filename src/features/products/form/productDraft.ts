import {
  isOnShelf,
  salePriceOf,
  skusOf,
  type ProductRecord,
  type ProductSaveBody,
} from '@/frame/api/products/products';
import type { SkuRecord } from '@/frame/api/products/skus';
import { firstPresent } from '@/frame/firstPresent';
import { isUnreadable, numberText, readNumber } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { display, joinedTexts, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';
import { switchOf, type Switch } from '../skus/skuRules';

/** An SKU as it is typed; one without an id is new. */
export type SkuDraft = {
  /** Tells the lines of one form apart. */
  key: number;
  id?: number;
  skuName: string;
  skuCode: string;
  unitName: string;
  specValue: string;
  barcode: string;
  salePrice: string;
  marketPrice: string;
  minOrderQuantity: string;
  availableQuantity: string;
  sort: string;
  status: Switch;
  autoStockEnabled: Switch;
  isWeight: Switch;
};

export type ProductDraft = {
  name: string;
  code: string;
  alias: string;
  unit: string;
  barcode: string;
  categoryId?: number;
  taxRate: string;
  sort: string;
  status: Switch;
  isTimePrice: Switch;
  isPackage: Switch;
  isBom: Switch;
  description: string;
  mainImage: string;
  skus: readonly SkuDraft[];
};

const text = (value: unknown) => display(value, '');
const number = (value: unknown, otherwise: string) => numberText(value, 3) || otherwise;

const newSku = (key: number, index: number, skuName = ''): SkuDraft => ({
  key,
  skuName,
  skuCode: '',
  unitName: '',
  specValue: '',
  barcode: '',
  salePrice: '0',
  marketPrice: '',
  minOrderQuantity: '1',
  availableQuantity: '0',
  sort: String(index),
  status: 1,
  autoStockEnabled: 0,
  isWeight: 0,
});

const skuDraft = (sku: SkuRecord, index: number): SkuDraft => ({
  // Counts down, as new SKUs count up from 1: an added one never gets the key of one that was there before.
  key: -index,
  id: positiveId(firstPresent(sku, 'id', 'skuId')),
  skuName: text(firstPresent(sku, 'skuName', 'name')),
  skuCode: text(firstPresent(sku, 'skuCode', 'code')),
  unitName: text(sku.unitName),
  specValue: text(sku.specValue),
  barcode: text(firstPresent(sku, 'barcode', 'skuBarcode')),
  salePrice: number(salePriceOf(sku), '0'),
  marketPrice: number(sku.marketPrice, '0'),
  minOrderQuantity: number(sku.minOrderQuantity, '1'),
  availableQuantity: number(sku.availableQuantity, '0'),
  sort: number(sku.sort, String(index)),
  status: isOnShelf(sku) ? 1 : 0,
  autoStockEnabled: switchOf(sku.autoStockEnabled),
  isWeight: switchOf(sku.isWeight),
});

/** A product as its form shows it. One without SKUs gets its first, named `defaultSkuName`. */
export function productDraft(product: ProductRecord, defaultSkuName: string): ProductDraft {
  const skus = skusOf(product).map(skuDraft);
  return {
    name: text(firstPresent(product, 'name', 'productName')),
    code: text(firstPresent(product, 'code', 'productCode')),
    alias: text(product.alias),
    unit: text(firstPresent(product, 'unit', 'unitName')),
    barcode: text(product.barcode),
    categoryId: positiveId(product.categoryId),
    taxRate: number(product.taxRate, '0'),
    sort: number(product.sort, '0'),
    status: isOnShelf(product) ? 1 : 0,
    isTimePrice: switchOf(product.isTimePrice),
    isPackage: switchOf(product.isPackage),
    isBom: switchOf(product.isBom),
    description: text(product.description),
    mainImage: text(firstPresent(product, 'mainImage', 'imageUrl')),
    skus: skus.length > 0 ? skus : [newSku(0, 0, defaultSkuName)],
  };
}

type Skus = ProductDraft['skus'];

export const addSku = (skus: Skus): Skus => [
  ...skus,
  newSku(1 + Math.max(0, ...skus.map(({ key }) => key)), skus.length),
];

/** A product keeps at least one SKU. */
export const removeSku = (skus: Skus, key: number): Skus =>
  skus.length > 1 ? skus.filter((sku) => sku.key !== key) : skus;

export const changeSku = (skus: Skus, key: number, change: Partial<SkuDraft>): Skus =>
  skus.map((sku) => (sku.key === key ? { ...sku, ...change } : sku));

/** The lowest sale price of the SKUs. */
export const lowestPrice = (skus: Skus) => Math.min(...skus.map(({ salePrice }) => readNumber(salePrice) || 0));

const isBelowZero = (typed: number | null) => isUnreadable(typed) || (typed ?? 0) < 0;

export function productProblem({ name, code, taxRate, skus }: ProductDraft, t: Translate): Notice | undefined {
  // A product may have sixty SKUs: which one is meant?
  const problem = (message: string, sku = ''): Notice => ({
    title: t('details.productForm.title.cannotSave'),
    message: joinedTexts('\n', message, sku),
  });
  const unreadable = (field: MessageKey, sku?: string) =>
    problem(t('common.numberUnreadable', { field: t(field) }), sku);

  if (!name.trim() || !code.trim()) return problem(t('details.productForm.validation.productNameCode'));
  const index = skus.findIndex((sku) => ![sku.skuName, sku.skuCode, sku.unitName].every((typed) => typed.trim()));
  if (index >= 0) {
    const sku = skus[index]?.skuName.trim() || t('details.productForm.label.skuFallback', { index: index + 1 });
    return problem(t('details.productForm.validation.skuBaseFields'), sku);
  }
  const unpriced = skus.find(({ salePrice }) => !salePrice.trim() || isBelowZero(readNumber(salePrice)));
  if (unpriced) return problem(t('details.productForm.validation.invalidSalePrice', { sku: unpriced.skuName }));
  const uncounted = skus.find((sku) =>
    [sku.minOrderQuantity, sku.availableQuantity].some((quantity) => isBelowZero(readNumber(quantity))),
  );
  if (uncounted) return problem(t('details.productForm.validation.invalidQuantity', { sku: uncounted.skuName }));
  const unread = skus.find(({ marketPrice }) => isUnreadable(readNumber(marketPrice)));
  if (unread) return unreadable('details.productForm.field.marketPrice', unread.skuName);
  if (isUnreadable(readNumber(taxRate))) return unreadable('details.productForm.field.taxRate');
  return undefined;
}

const amount = (typed: string) => readNumber(typed) ?? 0;
const wholeNumber = (typed: string, otherwise: number) => (Number.isInteger(amount(typed)) ? amount(typed) : otherwise);

/** The whole product with all its SKUs. Optional texts that are empty are left out. */
export const productBody = ({ skus, ...product }: ProductDraft): ProductSaveBody => ({
  ...product,
  name: product.name.trim(),
  code: product.code.trim(),
  alias: optionalText(product.alias),
  unit: optionalText(product.unit),
  barcode: optionalText(product.barcode),
  taxRate: amount(product.taxRate),
  sort: wholeNumber(product.sort, 0),
  description: optionalText(product.description),
  mainImage: optionalText(product.mainImage),
  skus: skus.map(({ key: _, ...sku }, index) => ({
    ...sku,
    skuName: sku.skuName.trim(),
    skuCode: sku.skuCode.trim(),
    unitName: sku.unitName.trim(),
    specValue: optionalText(sku.specValue),
    barcode: optionalText(sku.barcode),
    salePrice: amount(sku.salePrice),
    marketPrice: readNumber(sku.marketPrice) ?? undefined,
    minOrderQuantity: amount(sku.minOrderQuantity),
    availableQuantity: amount(sku.availableQuantity),
    sort: wholeNumber(sku.sort, index),
  })),
});
