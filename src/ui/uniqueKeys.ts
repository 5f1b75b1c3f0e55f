/**
 * The React keys of a list whose rows come, go and move: with the index alone a field would keep the focus and take the
 * next digit for another row. Only rows without a key of their own go by it.
 */
export function uniqueKeys<Row>(rows: readonly Row[], keyOf: (row: Row) => unknown): string[] {
  const keys = new Set<string>();
  return rows.map((row, index) => {
    const key = String(keyOf(row) ?? `index-${index}`);
    const unique = keys.has(key) ? `${key}-${index}` : key;
    keys.add(unique);
    return unique;
  });
}
