/*
 * Turns an SKU record into editable text, checks that text and builds the settings sent back. The
 * order is skuSettingDraft, then skuSettingProblem, then skuSettingBody. Switches are kept as 0 or
 * 1 throughout, so the same value can index the text tables and go into the body unchanged.
 */
import type { Flag } from '@/frame/api/fields';
import { isOnShelf, salePriceOf } from '@/frame/api/products/products';
import type { SkuRecord, SkuSetting } from '@/frame/api/products/skus';
import { isYes } from '@/frame/codes';
import { isUnreadable, numberText, readNumber, typedPrice } from '@/frame/numbers';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';

export type Switch = 0 | 1;

/**
 * A missing flag counts as 0, like one that isYes does not accept.
 */
export const switchOf = (flag: Flag | undefined): Switch => (isYes(flag) ? 1 : 0);

export const shelfStatusOf = (sku: SkuRecord): Switch => (isOnShelf(sku) ? 1 : 0);

export const shelfTexts: Record<Switch, MessageKey> = {
  1: 'details.productMaintenance.status.onShelf',
  0: 'details.productMaintenance.status.offShelf',
};
export const stockModeTexts: Record<Switch, MessageKey> = {
  0: 'details.productMaintenance.stockMode.manual',
  1: 'details.productMaintenance.stockMode.auto',
};

/** How an SKU is sold, as it is typed. */
export type SkuSettingDraft = { salePrice: string; availableQuantity: string; status: Switch; autoStock: Switch };

/**
 * Numbers become text so that a half-typed entry can be held as it is. The 3 given for the
 * quantity matches the rounding in skuSettingBody.
 */
export const skuSettingDraft = (sku: SkuRecord): SkuSettingDraft => ({
  salePrice: numberText(salePriceOf(sku), 2),
  availableQuantity: numberText(sku.availableQuantity, 3),
  status: shelfStatusOf(sku),
  autoStock: switchOf(sku.autoStockEnabled),
});

export function skuSettingProblem(draft: SkuSettingDraft, t: Translate): Notice | undefined {
  const price = readNumber(draft.salePrice);
  const quantity = readNumber(draft.availableQuantity);
  // A price is required, a quantity is not: a null price fails at once, while a null quantity
  // counts as 0 and passes. So price 0 with no quantity is accepted, and price 5 with quantity -1
  // is refused.
  if (price !== null && [price, quantity].every((typed) => !isUnreadable(typed) && (typed ?? 0) >= 0)) return undefined;
  return {
    title: t('details.productMaintenance.error.invalidInputTitle'),
    message: t('details.productMaintenance.validation.priceQuantityNonNegative'),
  };
}

/** `null` tells the server that there is no quantity: one left out would stay as it was. */
export function skuSettingBody({ salePrice, availableQuantity, status, autoStock }: SkuSettingDraft): SkuSetting {
  // Nothing is checked here, so call this only for a draft in which skuSettingProblem found
  // nothing. Rounding goes through text and back: 2.3456 becomes "2.346", then 2.346.
  const quantity = readNumber(availableQuantity);
  return {
    salePrice: typedPrice(salePrice),
    availableQuantity: quantity === null ? null : Number(quantity.toFixed(3)),
    status,
    autoStockEnabled: autoStock,
  };
}
