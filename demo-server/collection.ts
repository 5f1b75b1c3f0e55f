import { refuse } from './router';
import { numberOf } from './values';
import { formsOf, type Text } from './words';

type Filters<Row> = Record<string, (row: Row, value: string) => boolean>;

/** The filter of a field that has to equal the parameter. */
export const equal =
  <Row>(valueOf: (row: Row) => unknown) =>
  (row: Row, value: string): boolean =>
    String(valueOf(row)) === value;

/** The filter of a keyword that any of these texts may contain, in any language. */
export const contains =
  <Row>(textsOf: (row: Row) => (Text | undefined)[]) =>
  (row: Row, keyword: string): boolean =>
    textsOf(row)
      .flatMap(formsOf)
      .some((text) => text.toLowerCase().includes(keyword.trim().toLowerCase()));

/** The filters of a time that has to lie between two others. */
export const between = <Row>(timeOf: (row: Row) => string): Filters<Row> => ({
  dateFrom: (row, from) => timeOf(row) >= from,
  dateTo: (row, to) => timeOf(row) <= to,
});

export const newestFirst = <Row extends { createdAt: string; id: number }>(rows: Row[]): Row[] =>
  [...rows].sort((a, b) => b.createdAt.localeCompare(a.createdAt) || b.id - a.id);

/** The rows that pass the filters of all parameters that the query names. */
export const found = <Row>(rows: Row[], query: URLSearchParams, filters: Filters<Row>): Row[] =>
  rows.filter((row) =>
    Object.entries(filters).every(([name, passes]) => {
      const value = query.get(name);
      return !value || passes(row, value);
    }),
  );

/** The page that the query asks for, of the rows that pass its filters. */
export function pageOf<Row>(rows: Row[], query: URLSearchParams, filters: Filters<Row> = {}) {
  const page = Math.max(1, numberOf(query.get('page')));
  const pageSize = Math.min(200, Math.max(1, numberOf(query.get('pageSize')) || 20));
  const all = found(rows, query, filters);
  return { items: all.slice((page - 1) * pageSize, page * pageSize), total: all.length, page, pageSize };
}

/** The same page with its rows as the client reads them. */
export const mapPage = <Row, View>(page: { items: Row[]; total: number }, view: (row: Row) => View) => ({
  ...page,
  items: page.items.map(view),
});

/** A page with what all pages together come to. */
export const withSummary = <Page extends object, Figures extends object>(page: Page, summary: Figures) => ({
  ...page,
  summary,
});

export const nextId = (rows: { id: number }[], before = 0): number => Math.max(before, ...rows.map(({ id }) => id)) + 1;

/** What people read about a record that is no longer there. */
export const gone = {
  'zh-CN': '找不到该记录，可能已被删除。',
  'zh-TW': '找不到此筆紀錄，可能已被刪除。',
  'en-US': 'This record was not found. It may have been deleted.',
  'id-ID': 'Data ini tidak ditemukan. Mungkin sudah dihapus.',
  'ja-JP': 'このデータは見つかりません。削除された可能性があります。',
  'de-DE': 'Dieser Datensatz wurde nicht gefunden. Vielleicht wurde er gelöscht.',
};

/** The row that an address or a form names, or a refusal. */
export const rowWith = <Row extends { id: number }>(rows: Row[], id: unknown): Row =>
  rows.find((row) => row.id === Number(id)) ?? refuse(gone, 404);
