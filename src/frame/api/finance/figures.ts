import { summaryOf } from '../../values';
import type { Amount } from '../fields';

/** The totals of a list over all its pages; which ones there are differs from list to list. */
type FinanceFigures = { [name: string]: Amount | undefined };

/** The totals of a reply, whichever field holds them. */
export const figuresOf = (reply: unknown): FinanceFigures => summaryOf<FinanceFigures>(reply);
