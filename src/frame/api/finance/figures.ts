import type { Amount } from '../fields';

/** What a list comes to on all its pages; which figures there are differs from list to list. */
export type FinanceFigures = { [name: string]: Amount | undefined };

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** The figures of a reply: below its `summary`, else beside its rows. */
export function figuresOf(reply: unknown): FinanceFigures {
  if (!isObject(reply)) return {};
  const figures = 'summary' in reply && isObject(reply.summary) ? reply.summary : reply;
  return figures as FinanceFigures;
}
