import { formatDate } from './values';

type Span = [firstDay: number, lastDay: number];

const sinceMonday = (today: Date) => (today.getDay() + 6) % 7;
const daysInMonth = (today: Date) => new Date(today.getFullYear(), today.getMonth() + 1, 0).getDate();

/** The days that a list can be narrowed to, counted from today. A week begins on Monday. */
const ranges = {
  all: () => undefined,
  yesterday: () => [-1, -1],
  today: () => [0, 0],
  tomorrow: () => [1, 1],
  /** This week and this month up to today: for what has happened. */
  week: (today) => [-sinceMonday(today), 0],
  month: (today) => [1 - today.getDate(), 0],
  /** This week and this month with the days to come: for what is planned. */
  wholeWeek: (today) => [-sinceMonday(today), 6 - sinceMonday(today)],
  wholeMonth: (today) => [1 - today.getDate(), daysInMonth(today) - today.getDate()],
  last7Days: () => [-6, 0],
  next7Days: () => [0, 6],
} satisfies Record<string, (today: Date) => Span | undefined>;

export type DayRange = keyof typeof ranges;

/**
 * The first and the last day of a range as "YYYY-MM-DD", by the device's calendar; none for "all". Ask when the request
 * is made, not before: a list may stay open overnight.
 */
export function datesOf(range: DayRange): { from?: string; to?: string } {
  const today = new Date();
  const span = ranges[range](today);
  if (!span) return {};
  const [from, to] = span.map((days) =>
    formatDate(new Date(today.getFullYear(), today.getMonth(), today.getDate() + days)),
  );
  return { from, to };
}

/** The same as local times, from the first second to the last, under the names that most lists take them by. */
export function timesOf(range: DayRange): { dateFrom?: string; dateTo?: string } {
  const { from, to } = datesOf(range);
  return from ? { dateFrom: `${from} 00:00:00`, dateTo: `${to} 23:59:59` } : {};
}
