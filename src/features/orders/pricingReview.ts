/*
 * Words the prices of one product row for its card and adds up the rows of a page. Missing values
 * fall back step by step, and prices are compared as formatted text, so what the reader sees
 * decides whether a range is shown.
 */
import type { GroupPrice, OrderPricingRow } from '@/frame/api/orders/orderedProducts';
import { sumOf } from '@/frame/numbers';
import { asArray, display, money, quantity } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';

const shownGroups = 3;

/** Prices that read the same are one price. */
function priceRange(lowest: unknown, highest: unknown): string {
  const [low, high] = [money(lowest), money(highest)];
  return low === high ? high : `${low}-${high}`;
}

export function orderPriceText({ hasMixedOrderPrice, minOrderUnitPrice, orderUnitPrice }: OrderPricingRow): string {
  // Without a lowest price the row's own price is both ends, giving a single price instead of a
  // range from 0.
  return hasMixedOrderPrice ? priceRange(minOrderUnitPrice ?? orderUnitPrice, orderUnitPrice) : money(orderUnitPrice);
}

const groupName = ({ name, code }: GroupPrice) => display(name ?? code);

export function shopGroupText({ groupPrices }: OrderPricingRow, t: Translate): string {
  // Filtered before the cut, so a group without a price takes none of the three places. A price of
  // 0 is kept.
  const priced = asArray(groupPrices).filter(({ price }) => display(price, '') !== '');
  const texts = priced.slice(0, shownGroups).map((group) => `${groupName(group)} ${money(group.price)}`);
  return texts.join('；') || t('orders.label.none');
}

export function orderGroupText({ groupOrderPrices }: OrderPricingRow, t: Translate): string {
  const texts = asArray(groupOrderPrices)
    .slice(0, shownGroups)
    .map((group) => {
      // Each end falls back on its own: a price of 10 with only a `minPrice` of 9 gives 9 to 10.
      const price = priceRange(group.minPrice ?? group.price, group.maxPrice ?? group.price);
      return `${groupName(group)} ${price} · ${quantity(group.quantity)}${t('orders.unit.itemSuffix')}`;
    });
  return texts.join('；') || t('orders.label.none');
}

/** The totals of the rows of one page. */
export function pricingTotals(rows: OrderPricingRow[]) {
  // Orders are added per product, so one order holding two products counts twice.
  const total = (name: 'orderCount' | 'orderQuantity') => sumOf(rows, (row) => row[name]);
  return {
    skus: rows.length,
    orders: total('orderCount'),
    quantity: total('orderQuantity'),
    mixedPrices: rows.filter(({ hasMixedOrderPrice }) => hasMixedOrderPrice).length,
  };
}
