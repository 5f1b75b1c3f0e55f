/*
 * Pins the texts and totals that the pricing queue shows, including missing prices, numbers that
 * come as text and groups beyond the third.
 */
import type { OrderPricingRow } from '@/frame/api/orders/orderedProducts';
import { translateApp } from '@/i18n/i18n';
import { orderGroupText, orderPriceText, pricingTotals, shopGroupText } from './pricingReview';

/** Amounts hold a space that doesn't break. */
const plain = (text: string) => text.replaceAll('\u00A0', ' ');

// In the second row 11.999 is rounded to 12.00, so both ends read the same and no range is shown.
test.each<[OrderPricingRow, string]>([
  [{ hasMixedOrderPrice: true, minOrderUnitPrice: 8, orderUnitPrice: 12 }, '¥ 8.00-¥ 12.00'],
  [{ hasMixedOrderPrice: 1, minOrderUnitPrice: 11.999, orderUnitPrice: '12' }, '¥ 12.00'],
  [{ hasMixedOrderPrice: false, minOrderUnitPrice: 8, orderUnitPrice: 12 }, '¥ 12.00'],
  // No lowest price isn't a price of 0.
  [{ hasMixedOrderPrice: true, orderUnitPrice: 12 }, '¥ 12.00'],
])('%j was ordered at %s', (row, text) => {
  expect(plain(orderPriceText(row))).toBe(text);
});

// A price of 0 is a price and stays. Canteens drops out before the cut to three, which lets
// Schools in and leaves Kiosks out as the fourth.
test('three shop groups are named, those without a price left out', () => {
  const groupPrices = [
    { name: 'Hotels', price: 0 },
    { name: 'Canteens', price: '' },
    { code: 'R', price: '9.5' },
    { name: 'Schools', price: 9 },
    { name: 'Kiosks', price: 8 },
  ];
  expect(plain(shopGroupText({ groupPrices }, translateApp))).toBe('Hotels ¥ 0.00；R ¥ 9.50；Schools ¥ 9.00');
  expect(shopGroupText({ groupPrices: [{ name: 'Hotels' }] }, translateApp)).toBe('None');
});

// Canteens has no range, so its price serves as both ends; Schools has equal ends and no quantity,
// which reads as 0.
test('the first three order groups are named with their prices and quantities', () => {
  const groupOrderPrices = {
    list: [
      { name: 'Hotels', price: 10, minPrice: 9, maxPrice: 11, quantity: 2.5 },
      { name: 'Canteens', price: 10, quantity: '4' },
      { name: 'Schools', minPrice: 7, maxPrice: 7 },
      { name: 'Kiosks', price: 8 },
    ],
  };
  expect(plain(orderGroupText({ groupOrderPrices }, translateApp))).toBe(
    'Hotels ¥ 9.00-¥ 11.00 · 2.50 items；Canteens ¥ 10.00 · 4 items；Schools ¥ 7.00 · 0 items',
  );
  expect(orderGroupText({}, translateApp)).toBe('None');
});

// The orders add up to 2 + 2 = 4 even if both rows hold the same ones.
test('an order counts in each product that it holds', () => {
  expect(
    pricingTotals([
      { orderCount: 2, orderQuantity: 0.1, hasMixedOrderPrice: true },
      { orderCount: '2', orderQuantity: 0.2, hasMixedOrderPrice: 0 },
      {},
    ]),
  ).toEqual({ skus: 3, orders: 4, quantity: 0.3, mixedPrices: 1 });
});
