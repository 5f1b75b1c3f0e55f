/** The first of the fields that is neither absent nor null; an empty text and 0 are present. */
export function firstPresent<Row extends object, Name extends keyof Row>(
  row: Row,
  ...names: Name[]
): Row[Name] | undefined {
  const name = names.find((candidate) => row[candidate] !== undefined && row[candidate] !== null);
  return name && row[name];
}
