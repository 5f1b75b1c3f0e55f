/*
 * Checks the figures of a product row and the totals of a page, with numbers as text, more shipped
 * than ordered and decimal fractions.
 */
import type { OrderProductSummaryRow } from '@/frame/api/orders/orderedProducts';
import { summaryFigures, summaryTotals } from './productSummary';

// The second row shipped 12 of 10, which leaves 0, not -2. In the third the server's 3 wins over
// the calculated 1.
test.each<[OrderProductSummaryRow, number, boolean]>([
  [{ summaryQuantity: 10, shippedQuantity: 4, stockQuantity: 10 }, 6, false],
  [{ summaryQuantity: '10', shippedQuantity: '12', stockQuantity: '9' }, 0, true],
  [{ summaryQuantity: 10, shippedQuantity: 9, pendingShipQuantity: 3, stockQuantity: 10 }, 3, false],
  // To a computer 0.1 and 0.2 are a little more than 0.3.
  [{ summaryQuantity: 0.1 + 0.2, shippedQuantity: 0.3, stockQuantity: 0.3 }, 0, false],
  [{ summaryQuantity: 'many', stockQuantity: 1 }, NaN, false],
])('%j leaves %d to ship; short of stock: %s', (row, pending, isShort) => {
  expect(summaryFigures(row)).toMatchObject({ pending, isShort });
});

// Pending is 6.1 + 0.2 + 0 = 6.3, and the first two products are short.
test('the totals count the products that are short, not how much is missing', () => {
  expect(
    summaryTotals([
      { summaryQuantity: 10.1, shippedQuantity: 4, stockQuantity: 0 },
      { summaryQuantity: '0.2', pendingShipQuantity: 0.2, stockQuantity: 0.1 },
      { summaryQuantity: 5, shippedQuantity: 5, stockQuantity: 5 },
    ]),
  ).toEqual({ summary: 15.3, shipped: 9, pending: 6.3, shortages: 2 });
});
