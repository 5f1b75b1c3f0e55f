import { summaryOf } from '../../values';
import type { Amount } from '../fields';

/** What a list comes to on all its pages; which figures there are differs from list to list. */
type FinanceFigures = { [name: string]: Amount | undefined };

/** The figures of a reply, whatever they are kept under. */
export const figuresOf = (reply: unknown): FinanceFigures => summaryOf<FinanceFigures>(reply);
