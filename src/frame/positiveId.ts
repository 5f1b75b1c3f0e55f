type Value = number | string | boolean | null | undefined;

/** The id of a record, or one that an address, a field or a reply names: a whole number above 0. */
export function positiveId(value: Value | { id?: unknown }): number | undefined {
  const named = typeof value === 'object' && value !== null ? value.id : value;
  const id = typeof named === 'number' || typeof named === 'string' ? Number(named) : NaN;
  return Number.isInteger(id) && id > 0 ? id : undefined;
}
