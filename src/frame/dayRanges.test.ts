import { datesOf, timesOf, type DayRange } from './dayRanges';

afterEach(() => jest.useRealTimers());

const on = (time: string) => jest.useFakeTimers({ now: new Date(time) });

test.each<[DayRange, string, string, string]>([
  ['today', '2026-03-01T23:59:59.900', '2026-03-01', '2026-03-01'],
  ['yesterday', '2026-01-01T00:00', '2025-12-31', '2025-12-31'],
  ['tomorrow', '2026-01-31T12:00', '2026-02-01', '2026-02-01'],
  ['week', '2026-03-02T12:00', '2026-03-02', '2026-03-02'],
  // A Sunday ends its week.
  ['week', '2026-03-01T12:00', '2026-02-23', '2026-03-01'],
  ['wholeWeek', '2026-12-31T12:00', '2026-12-28', '2027-01-03'],
  ['month', '2026-07-15T12:00', '2026-07-01', '2026-07-15'],
  ['wholeMonth', '2028-02-10T12:00', '2028-02-01', '2028-02-29'],
  ['last7Days', '2026-11-03T12:00', '2026-10-28', '2026-11-03'],
  ['next7Days', '2026-12-28T12:00', '2026-12-28', '2027-01-03'],
])('%s on %s is %s to %s', (range, now, from, to) => {
  on(now);
  expect(datesOf(range)).toEqual({ from, to });
  expect(timesOf(range)).toEqual({ dateFrom: `${from} 00:00:00`, dateTo: `${to} 23:59:59` });
});

test('all days send no dates', () => {
  expect({ ...datesOf('all'), ...timesOf('all') }).toEqual({});
});
