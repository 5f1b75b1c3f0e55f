import { queryOptions, type UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import type { PermissionCode } from '@/frame/permissions';
import { asArray, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { PagedList } from './PagedList';

type ListFilter = { page: number };
type Paging = { page: number; pageSize: number };

/**
 * One list of records. `keyOf`, `card` and `summary` are written as methods, whose parameters TypeScript compares less
 * strictly: so lists of different records fit into one table. Screens hand back only records of the same list.
 */
export type ListDefinition<Row extends object = object, Filter extends ListFilter = ListFilter> = {
  view: PermissionCode;
  title: MessageKey;
  /** Said when no record matches. */
  empty: MessageKey;
  pageSize?: number;
  request: (filter: Filter, paging: Paging) => Promise<PagedResult<Row>>;
  /** The React key of a record. Records without one go by their index. */
  keyOf(row: Row): unknown;
  card(row: Row, index: number): ReactNode;
  /** Figures above the records. */
  summary?(rows: Row[], reply: PagedResult<Row>): ReactNode;
};

const pageSizeOf = ({ pageSize = 20 }: { pageSize?: number }) => pageSize;

/** The query for one page of a list. Its cache key begins with `key`. */
export const listPage = <Row extends object, Filter extends ListFilter>(
  key: string[],
  list: Pick<ListDefinition<Row, Filter>, 'request' | 'pageSize'>,
  filter: Filter,
) =>
  queryOptions({
    queryKey: [...key, filter],
    queryFn: () => list.request(filter, { page: filter.page, pageSize: pageSizeOf(list) }),
  });

type Props<Row extends object> = {
  list: Omit<ListDefinition<Row>, 'view' | 'request'>;
  /** The result of `listPage`. The screen has to check the right to the list. */
  query: UseQueryResult<PagedResult<Row>>;
  page: number;
  onPage: (page: number) => void;
  /** Replaces the list's own title, where a filter names it. */
  title?: MessageKey;
  /** Runs when the refresh link is pressed, where the page reads more than the list. */
  onRefresh?: () => unknown;
  /** Shown between title and figures. */
  children?: ReactNode;
};

/** A titled list with its refresh link, figures, records and pages. Search and filters stand above it, on the screen. */
export function WorkList<Row extends object>(props: Props<Row>) {
  const { list, query, page, onPage, title = list.title, onRefresh, children } = props;
  const { t } = useI18n();
  return (
    <PagedList
      query={query}
      page={page}
      pageSize={pageSizeOf(list)}
      onPage={onPage}
      empty={t(list.empty)}
      keyOf={list.keyOf}
      title={t(title)}
      onRefresh={onRefresh}
      header={
        <>
          {children}
          {list.summary?.(asArray(query.data), query.data)}
        </>
      }
    >
      {list.card}
    </PagedList>
  );
}
