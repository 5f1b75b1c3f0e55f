import { useState } from 'react';

/**
 * What was read first, whatever later reads bring. A form takes from it what it offers for want of a choice, such as
 * the first warehouse: that one must not change while somebody types far below it. What belongs to a record that can be
 * chosen begins anew with it: `of` is its id.
 */
export function useFirstRead<Data>(data: Data | undefined, of?: number): Data | undefined {
  const [first, setFirst] = useState({ data, of });
  if (first.of === of && (first.data !== undefined || data === undefined)) return first.data;
  setFirst({ data, of });
  return data;
}
