import { numberOrZero, numberText } from './numbers';

/** The `data` of a list reply; which of the names it uses differs from call to call. */
export type PagedResult<T> =
  | T[]
  | {
      items?: T[];
      resultList?: T[];
      records?: T[];
      list?: T[];
      totalItems?: number | string | null;
      total?: number | string | null;
      totalCount?: number | string | null;
      count?: number | string | null;
    }
  | null
  | undefined;

/** The rows of a reply. One that holds nothing would take the whole screen down, so it is left out. */
export function asArray<T>(value: PagedResult<T>): T[] {
  const rows = rowsOf(value);
  return rows.some((row) => row === null) ? rows.filter((row) => row !== null) : rows;
}

function rowsOf<T>(value: PagedResult<T>): T[] {
  if (Array.isArray(value)) return value;
  if (typeof value !== 'object' || value === null) return [];
  return [value.items, value.resultList, value.records, value.list].find(Array.isArray) ?? [];
}

export function totalOf(value: PagedResult<unknown>): number {
  return statedTotalOf(value) ?? asArray(value).length;
}

/** How many rows all pages hold together, where the reply says so itself. */
export function statedTotalOf(value: PagedResult<unknown>): number | undefined {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return undefined;
  return readableTotal(value.total ?? value.totalCount ?? value.count);
}

/** The same for the few lists that count all their rows as `totalItems` and only those of the page as `total`. */
export function pageTotalOf(value: PagedResult<unknown>): number | undefined {
  return readableTotal(Array.isArray(value) ? undefined : value?.totalItems) ?? statedTotalOf(value);
}

function readableTotal(total: number | string | null | undefined): number | undefined {
  const rows = Number(total ?? NaN);
  return Number.isFinite(rows) ? rows : undefined;
}

/** The figures of a list over all its pages; some replies hold them beside the rows. */
export function summaryOf<Summary extends object>(reply: unknown): Partial<Summary> {
  if (typeof reply !== 'object' || reply === null) return {};
  const { summary } = reply as { summary?: unknown };
  return typeof summary === 'object' && summary !== null ? summary : reply;
}

/** An amount in yuan. */
export function money(value: unknown): string {
  return `¥\u00A0${twoDecimals(numberOrZero(value))}`;
}

/** A count or a measure. */
export function quantity(value: unknown): string {
  const amount = numberOrZero(value);
  return Number.isInteger(amount) ? String(amount) : twoDecimals(amount);
}

/** The same with all its decimals, where it limits what somebody types: the figure itself must not be refused. */
export function exactQuantity(value: unknown): string {
  const exact = numberText(numberOrZero(value), 6);
  const rounded = quantity(value);
  return Number(rounded) === Number(exact) ? rounded : exact;
}

function twoDecimals(value: number): string {
  const text = value.toFixed(2);
  // What is left of a sum that comes out even.
  return text === '-0.00' ? '0.00' : text;
}

/** Records in place of a text say nothing that a person could read. */
export function display(value: unknown, fallback = '-'): string {
  const isRecord = typeof value === 'object' && value !== null && String(value).includes('[object Object]');
  return value === undefined || value === null || value === '' || isRecord ? fallback : String(value);
}

/** The texts that aren't empty, in one line. */
export const joinedTexts = (separator: string, ...texts: unknown[]): string =>
  texts
    .map((text) => display(text, ''))
    .filter(Boolean)
    .join(separator);

/** Several facts in one line, where a missing one keeps its place. */
export const joined = (...facts: unknown[]): string => facts.map((fact) => display(fact)).join(' · ');

/** A text as it is sent: nothing for a blank one. */
export const optionalText = (text: string): string | undefined => text.trim() || undefined;

export function formatDate(value: unknown, fallback = '-'): string {
  return formatMoment(value, fallback).replace(/^(\d{4}-\d{2}-\d{2}) \d{2}:\d{2}:\d{2}$/, '$1');
}

/** Times with a zone show in the device's own; all others show as the server wrote them. */
export function formatDateTime(value: unknown, fallback = '-'): string {
  return formatMoment(value, fallback).replace(/^(\d{4}-\d{2}-\d{2} \d{2}:\d{2}):\d{2}$/, '$1');
}

/** The same to the second, as money is recorded. */
export function formatDateTimeDisplay(value: unknown): string {
  return formatMoment(value, '-');
}

function formatMoment(value: unknown, fallback: string): string {
  if (value instanceof Date || typeof value === 'number') return localMoment(new Date(value)) ?? fallback;
  const text = display(value, '').trim();
  if (!text) return fallback;
  const [, date, time, seconds = ':00'] = /^(\d{4}-\d{2}-\d{2})[ T](\d{2}:\d{2})(:\d{2})?/.exec(text) ?? [];
  const [, zone] = /^\S{10}T.+(Z|[+-]\d{2}:?\d{2})$/.exec(text) ?? [];
  // Of the ways to write it, engines agree on this one only: no split seconds, and a colon in the zone.
  const written = zone && `${date}T${time}${seconds}${zone.replace(/(\d{2})(\d{2})$/, '$1:$2')}`;
  const moment = written ? localMoment(new Date(written)) : undefined;
  return moment ?? (date ? `${date} ${time}${seconds}` : text);
}

function localMoment(date: Date): string | undefined {
  if (Number.isNaN(date.getTime())) return undefined;
  const two = (part: number) => String(part).padStart(2, '0');
  const day = [String(date.getFullYear()).padStart(4, '0'), two(date.getMonth() + 1), two(date.getDate())].join('-');
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':')}`;
}
