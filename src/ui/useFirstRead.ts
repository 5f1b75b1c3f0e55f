import { useState } from 'react';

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
