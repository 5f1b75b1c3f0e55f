// These read what the form of a document sends, and refuse what can't be right.

import { refuse } from './router';
import { numberOf } from './values';

type Item = Record<string, unknown>;

export const sentItems = ({ items }: Record<string, unknown>): Item[] => (Array.isArray(items) ? items : []);

/** The lines of a document that needs at least one. */
export function neededItems(body: Record<string, unknown>): Item[] {
  const items = sentItems(body);
  return items.length ? items : refuse('Choose at least one product.');
}

export function quantityFrom(value: unknown): number {
  const quantity = numberOf(value);
  return quantity > 0 ? quantity : refuse('A quantity has to be above 0.');
}

/** A price, a cost or a count, which may be 0. */
export function notNegative(value: unknown): number {
  const number = numberOf(value);
  return number >= 0 ? number : refuse('It can’t be below 0.');
}
