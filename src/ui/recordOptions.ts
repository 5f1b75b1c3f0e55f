import { warehouseName, type WarehouseRecord } from '@/frame/api/warehouse/warehouses';
import { eachOnce } from '@/frame/eachOnce';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, type PagedResult } from '@/frame/values';
import type { SelectOption } from './SelectField';

/** The records that can be chosen: the server couldn't identify one without an id. */
export function recordOptions<Row extends { id?: unknown }>(
  rows: readonly Row[],
  textsOf: (row: Row) => Omit<SelectOption<number>, 'value'>,
  idOf: (row: Row) => number | undefined = positiveId,
): SelectOption<number>[] {
  return eachOnce(rows, idOf).flatMap((row) => {
    const value = idOf(row);
    return value ? [{ value, ...textsOf(row) }] : [];
  });
}

export const warehouseOptions = (list: PagedResult<WarehouseRecord>) =>
  recordOptions(asArray(list), (row) => ({ label: warehouseName(row), description: display(row.code, '') }));

/**
 * A choice, as long as its list has it. The field shows no other, and nobody sends what isn't in sight: what a form has
 * proposed may have ended since the list was read first.
 */
export const offeredId = (id: number | undefined, list: PagedResult<{ id?: unknown }> | undefined) =>
  asArray(list).some((row) => positiveId(row) === id) ? id : undefined;
