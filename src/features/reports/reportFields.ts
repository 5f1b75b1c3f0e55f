import type { ReportRecord } from '@/frame/api/finance/reports';
import { firstPresent } from '@/frame/firstPresent';
import { numberOrZero, sumOf } from '@/frame/numbers';
import { display, money, quantity } from '@/frame/values';

/** The text of one field. */
export type Field = (record: ReportRecord) => string;
/** The text of a report's figure: where the server sends none, the rows of the page may have to do. */
export type Figure = (figures: ReportRecord, rows: ReportRecord[]) => string;

type Format = (value: unknown) => string;

const countText: Format = (value) => display(value, '0');

/** Up to 1 the server's rate is a fraction, above it a percentage. */
const percentText: Format = (value) => {
  const rate = numberOrZero(value);
  const percent = Math.abs(rate) <= 1 ? rate * 100 : rate;
  return `${percent.toFixed(2).replace('.00', '')}%`;
};

/** The first of the named fields that is there. */
const field =
  (format: Format) =>
  (...names: string[]): Field =>
  (record) =>
    format(firstPresent(record, ...names));

export const text = field((value) => display(value));
export const count = field(countText);
export const amount = field(money);
export const measure = field(quantity);
export const rate = field(percentText);

const orSum =
  (format: Format) =>
  (name: string): Figure =>
  (figures, rows) =>
    format(figures[name] ?? sumOf(rows, (row) => row[name]));

export const amountOrSum = orSum(money);
export const countOrSum = orSum(countText);
export const countOrRows =
  (name: string): Figure =>
  (figures, rows) =>
    countText(figures[name] ?? rows.length);
