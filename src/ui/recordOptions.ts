import type { SelectOption } from './SelectField';
import { positiveId } from '@/frame/positiveId';

/** The records that can be chosen: one without an id can't be named to the server. */
export function recordOptions<Row extends { id?: unknown }>(
  rows: readonly Row[],
  textsOf: (row: Row) => Omit<SelectOption<number>, 'value'>,
): SelectOption<number>[] {
  return rows.flatMap((row) => {
    const value = positiveId(row);
    return value ? [{ value, ...textsOf(row) }] : [];
  });
}
