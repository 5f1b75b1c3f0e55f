import { part } from '../company';
import { customersOf } from './customers';

/** By product: the customers whose storefront hides it. */
export const blockedCustomersOf = part<Map<number, number[]>>({
  empty: () => new Map(),
  filled: (company) => {
    const ids = customersOf(company).map(({ id }) => id);
    return new Map([
      [301, ids.slice(-120)],
      [305, ids.slice(2, 7)],
      [316, ids.slice(0, 1)],
    ]);
  },
});
