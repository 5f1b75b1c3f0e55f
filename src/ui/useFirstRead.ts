import { useState } from 'react';
import { positiveId } from '@/frame/positiveId';
import { asArray, type PagedResult } from '@/frame/values';

/**
 * The first data of a query, whatever later reads bring. A form takes its defaults from it, such as the first
 * warehouse: that one must not change while somebody types far below it. Where the data belong to a record that can be
 * chosen, `of` is its id: another record begins anew.
 */
export function useFirstRead<Data>(data: Data | undefined, of?: number): Data | undefined {
  const [first, setFirst] = useState({ data, of });
  if (first.of === of && (first.data !== undefined || data === undefined)) return first.data;
  setFirst({ data, of });
  return data;
}

/** The same for a list that a field offers, without the rows that a later read no longer has. */
export function useFirstRows<Row extends { id?: unknown }>(data: PagedResult<Row> | undefined): Row[] {
  const first = asArray(useFirstRead(data));
  const offered = new Set(asArray(data).map(positiveId));
  return first.filter((row) => offered.has(positiveId(row)));
}

/** A choice, as long as its list has it: the field shows no other, and nobody sends what isn't in sight. */
export const offeredId = (id: number | undefined, list: PagedResult<{ id?: unknown }> | undefined) =>
  asArray(list).some((row) => positiveId(row) === id) ? id : undefined;
