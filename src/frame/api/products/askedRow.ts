import { asArray, type PagedResult } from '../../values';

/**
 * The record that a list was asked for by its id. A row may lack the id; one with another id is another record, and a
 * write would change it unseen.
 */
export function askedRow<Row>(reply: PagedResult<Row>, id: number, idOf: (row: Row) => number | undefined): Row | null {
  const rows = asArray(reply);
  const nameless = rows.slice(0, 1).find((row) => idOf(row) === undefined);
  return rows.find((row) => idOf(row) === id) ?? nameless ?? null;
}
