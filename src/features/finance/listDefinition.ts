import type { DayRange } from '@/frame/dayRanges';
import type { PagedResult } from '@/frame/values';
import type { MessageKey } from '@/i18n/messages';
import { choiceParam, pageParam, textParam } from '@/ui/useRouteParams';
import type { ListDefinition } from '@/ui/WorkList';

export const financeRanges = ['today', 'week', 'month', 'all'] as const satisfies DayRange[];
export type FinanceRange = (typeof financeRanges)[number];

/** The chosen days stay when another list takes the page; without a choice, each list shows its own. */
export const financeParams = { keyword: textParam, range: choiceParam(financeRanges), page: pageParam };

type FinanceFilter = { keyword: string; range: FinanceRange; page: number };

/** The total above the records: one figure, and others below it. `ofPage`: it counts the records of this page only. */
export type FinanceHero = {
  label: MessageKey;
  value: string;
  metrics: [label: MessageKey, value: string][];
  ofPage?: true;
};

export type FinanceListDefinition<Row extends object = object> = Omit<
  ListDefinition<Row, FinanceFilter>,
  'view' | 'summary'
> & {
  /** The list's part of the cache key. */
  key: string;
  /** The tab of the list, where a mode has several. */
  tab?: MessageKey;
  placeholder: MessageKey;
  /** The days that the list shows until others are chosen. Without them it has no choice of days. */
  range?: FinanceRange;
  hero?(rows: Row[], reply: PagedResult<Row>): FinanceHero;
  /** Shows the total above the search. */
  heroFirst?: true;
};
