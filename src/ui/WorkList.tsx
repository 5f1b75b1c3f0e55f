import { queryOptions, type UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import type { PermissionCode } from '@/frame/permissions';
import { asArray, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { PagedList } from './PagedList';

/** What a list is narrowed to. */
export type ListFilter = { page: number };
type Paging = { page: number; pageSize: number };

/**
 * One list of records, as a table's row says it. What takes a record is written as a method, so that lists of different
 * records can stand in one table: the screens hand back only records that came from the same list.
 */
export type ListDefinition<Row extends object = object, Filter extends ListFilter = ListFilter> = {
  view: PermissionCode;
  title: MessageKey | ((filter: Filter) => MessageKey);
  /** Said when no record matches. */
  empty: MessageKey;
  pageSize?: number;
  request: (filter: Filter, paging: Paging) => Promise<PagedResult<Row>>;
  /** What tells the records apart; those without it go by their place. */
  keyOf(row: Row): unknown;
  card(row: Row, place: number): ReactNode;
  /** Figures above the records, where there are any. */
  summary?(rows: Row[]): ReactNode;
};

const pageSizeOf = ({ pageSize = 20 }: { pageSize?: number }) => pageSize;

/** The read of one page of a list, kept below `key`. */
export const listPage = <Row extends object, Filter extends ListFilter>(
  key: string[],
  list: ListDefinition<Row, Filter>,
  filter: Filter,
) =>
  queryOptions({
    queryKey: [...key, filter],
    queryFn: () => list.request(filter, { page: filter.page, pageSize: pageSizeOf(list) }),
  });

export function listTitle<Filter extends ListFilter>({ title }: ListDefinition<object, Filter>, filter: Filter) {
  return typeof title === 'function' ? title(filter) : title;
}

type Props<Row extends object, Filter extends ListFilter> = {
  list: ListDefinition<Row, Filter>;
  filter: Filter;
  /** What `listPage` reads. Switched off, it shows nothing: the right to the list is the screen's to test. */
  query: UseQueryResult<PagedResult<Row>>;
  onPage: (page: number) => void;
};

/** A titled list with its refresh link, figures, records and pages. Search and filters stand above it, on the screen. */
export function WorkList<Row extends object, Filter extends ListFilter>({
  list,
  filter,
  query,
  onPage,
}: Props<Row, Filter>) {
  const { t } = useI18n();
  return (
    <PagedList
      query={query}
      page={filter.page}
      pageSize={pageSizeOf(list)}
      onPage={onPage}
      empty={t(list.empty)}
      keyOf={list.keyOf}
      title={t(listTitle(list, filter))}
      figures={list.summary?.(asArray(query.data))}
    >
      {list.card}
    </PagedList>
  );
}
