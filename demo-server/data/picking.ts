import { part } from '../company';
import { ordersOf } from './sales';

/** What has been picked of an order, by its lines. */
export type Picking = { isDone: boolean; picked: Map<number, number> };

/** By the order: those that somebody has begun to pick. */
export const pickingOf = part<Map<number, Picking>>({
  empty: () => new Map(),
  filled: (company) =>
    new Map(
      ordersOf(company)
        .filter(({ status }) => status === 'picking')
        .map(({ id, items }) => {
          // Half the lines lie in their boxes, and one is begun.
          const half = Math.floor(items.length / 2);
          const pickedOf = (quantity: number, place: number) =>
            place < half ? quantity : place === half ? Math.floor(quantity / 2) : 0;
          return [
            id,
            { isDone: false, picked: new Map(items.map((line, place) => [line.id, pickedOf(line.quantity, place)])) },
          ];
        }),
    ),
});
