import { part } from '../company';
import { ordersOf } from './sales';

/** What has been picked of an order, by those of its lines that somebody has begun. */
type Picking = { isDone: boolean; picked: Map<number, number> };

/** By the order's id. It holds only orders that somebody has begun to pick. */
export const pickingOf = part<Map<number, Picking>>({
  empty: () => new Map(),
  filled: (company) =>
    new Map(
      ordersOf(company)
        .filter(({ status }) => status === 'picking')
        .map(({ id, items }) => {
          // Half the lines lie in their boxes, and one is begun.
          const half = Math.floor(items.length / 2);
          const begun = items.slice(0, half + 1);
          const pickedOf = (quantity: number, index: number) => (index < half ? quantity : Math.floor(quantity / 2));
          return [
            id,
            { isDone: false, picked: new Map(begun.map((line, index) => [line.id, pickedOf(line.quantity, index)])) },
          ];
        }),
    ),
});
