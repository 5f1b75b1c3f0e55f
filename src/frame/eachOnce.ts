import { positiveId } from './positiveId';

/**
 * Each record once, and all without an id. A server may list one several times, and what is typed for a line would be
 * booked as often.
 */
export function eachOnce<Row extends { id?: unknown }>(
  rows: readonly Row[],
  idOf: (row: Row) => number | undefined = positiveId,
): Row[] {
  const seen = new Set<number>();
  return rows.filter((row) => {
    const id = idOf(row);
    if (id === undefined) return true;
    const isNew = !seen.has(id);
    seen.add(id);
    return isNew;
  });
}
