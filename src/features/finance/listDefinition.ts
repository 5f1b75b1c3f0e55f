import type { DayRange } from '@/frame/dayRanges';
import type { PagedResult } from '@/frame/values';
import type { MessageKey } from '@/i18n/messages';
import { choiceParam, pageParam, textParam } from '@/ui/useRouteParams';
import type { ListDefinition } from '@/ui/WorkList';

export const financeRanges = ['today', 'week', 'month', 'all'] as const satisfies DayRange[];
export type FinanceRange = (typeof financeRanges)[number];

/** What somebody has chosen stays when another list takes the page; without a choice, each shows its own days. */
export const financeParams = { keyword: textParam, range: choiceParam(financeRanges), page: pageParam };

type FinanceFilter = { keyword: string; range: FinanceRange; page: number };

/** What the records come to, above them: one figure, and others below it. */
export type FinanceHero = { label: MessageKey; value: string; metrics: [label: MessageKey, value: string][] };

/** One list of finance. */
export type FinanceListDefinition<Row extends object = object> = Omit<
  ListDefinition<Row, FinanceFilter>,
  'view' | 'summary'
> & {
  /** Tells its pages from those of the other lists. */
  key: string;
  /** Its name where a mode has several. */
  tab?: MessageKey;
  placeholder: MessageKey;
  /** The days that it shows until others are chosen. Without them it has no choice of days. */
  range?: FinanceRange;
  hero?(rows: Row[], reply: PagedResult<Row>): FinanceHero;
  /** What all records come to goes before the search for one. */
  heroFirst?: true;
};
