/*
 * Works out what is left to ship for each product and whether stock falls short, then totals a
 * page from those same figures.
 */
import type { OrderProductSummaryRow } from '@/frame/api/orders/orderedProducts';
import { remainder, sumOf } from '@/frame/numbers';

export function summaryFigures(row: OrderProductSummaryRow) {
  const summary = Number(row.summaryQuantity ?? 0);
  const stock = Number(row.stockQuantity ?? 0);
  const shipped = Number(row.shippedQuantity ?? 0);
  // The server's own figure wins, even a 0. A quantity that isn't a number stays NaN, and since
  // NaN > 0 is false, it doesn't count as short.
  const pending = Number(row.pendingShipQuantity ?? Math.max(0, remainder(summary, shipped)));
  return { summary, stock, shipped, pending, isShort: remainder(summary, stock) > 0 };
}

/** The totals of the rows of one page. */
export function summaryTotals(rows: OrderProductSummaryRow[]) {
  const figures = rows.map(summaryFigures);
  const total = (name: 'summary' | 'shipped' | 'pending') => sumOf(figures, (row) => row[name]);
  return {
    summary: total('summary'),
    shipped: total('shipped'),
    pending: total('pending'),
    shortages: figures.filter(({ isShort }) => isShort).length,
  };
}
