import type { PriceCell } from '@/frame/api/products/prices';
import { money } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';

export const priceTargets: Record<string, MessageKey> = {
  all: 'operations.product.priceTarget.shopPrice',
  customer_group: 'operations.product.priceTarget.customerGroup',
  customer: 'operations.product.priceTarget.customer',
  sku_default: 'operations.product.priceTarget.skuDefault',
};

export const quoteActions: Record<string, MessageKey> = {
  create: 'operations.product.quoteHistory.action.created',
  update: 'operations.product.quoteHistory.action.updated',
  disable: 'operations.product.quoteHistory.action.disabled',
  sync: 'operations.product.quoteHistory.action.synced',
};

export const quoteSources: Record<string, MessageKey> = {
  manual_rule: 'operations.product.quoteHistory.source.manualRule',
  quote_workbench: 'operations.product.quoteHistory.source.quoteWorkbench',
  order_price_adjustment: 'operations.product.quoteHistory.source.orderPrice',
};

const moneyIfAny = (value: unknown) => (value === undefined || value === null ? '' : money(value));

/** A price that may not exist, which isn't the same as one of 0. */
export const optionalPrice = (value: unknown) => moneyIfAny(value) || '—';

/** How many prices of one kind there are, and between which values. */
export function priceCellSummary(cell: unknown, t: Translate): string {
  const { count, minPrice, maxPrice }: PriceCell = typeof cell === 'object' && cell ? cell : {};
  const prices = Number(count ?? 0);
  if (!Number.isFinite(prices) || prices <= 0) return t('orders.label.none');
  const [low, high] = [moneyIfAny(minPrice), moneyIfAny(maxPrice)];
  return low && high && low !== high
    ? t('operations.product.priceCell.countRange', { count: prices, range: `${low}-${high}` })
    : t('operations.product.priceCell.countValue', { count: prices, value: low || high });
}
