import type { UseQueryResult } from '@tanstack/react-query';
import { Fragment, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { asArray, totalOf, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from './EmptyState';
import { useDrawn } from './firstPicture';
import { ListTitle } from './ListTitle';
import { pagePosition, PaginationFooter } from './PaginationFooter';
import { loadStateOf, QueryState } from './QueryState';
import { uniqueKeys } from './uniqueKeys';
import { useSpokenChange } from './useSpokenChange';

type Props<Row> = {
  query: UseQueryResult<PagedResult<Row>>;
  page: number;
  pageSize?: number;
  onPage: (page: number) => void;
  /** Said when no record matches. */
  empty: string;
  /** The React key of a row. Rows without one go by their index. */
  keyOf: (row: Row) => unknown;
  /** Shown above the rows, with a link that refreshes them. */
  title?: string;
  /** What that link does, where it refreshes more than the rows. */
  onRefresh?: () => unknown;
  /** Shown between title and rows. */
  header?: ReactNode;
  children: (row: Row, index: number) => ReactNode;
};

/** A page of records with its states, its empty text and the way to the other pages. */
export function PagedList<Row>({
  query,
  page,
  pageSize = 20,
  onPage,
  empty,
  keyOf,
  title,
  onRefresh = query.refetch,
  header,
  children,
}: Props<Row>) {
  const { t } = useI18n();
  const rows = asArray(query.data);
  // The page buttons stay while the page that they have led to loads or fails, with the total of the page before.
  const [turned, setTurned] = useState<{ page: number; total?: number }>();
  const hasTurned = turned?.page === page;
  const isRead = query.data !== undefined;
  if (isRead && hasTurned) setTurned(undefined);
  const total = isRead ? totalOf(query.data) || rows.length : hasTurned ? turned.total : undefined;
  useStepBack(query.isSuccess ? rows.length : undefined, page, onPage);
  const found =
    rows.length > 0 && total !== undefined ? t('pagination.summary', pagePosition(page, pageSize, total)) : empty;
  useSpokenChange(isRead ? found : undefined, rows.map(keyOf).join());

  const drawn = useDrawn(rows, 'cards');

  const keys = uniqueKeys(drawn, keyOf);

  return (
    <>
      <QueryState {...loadStateOf(query)}>
        {title ? <ListTitle title={title} query={{ isFetching: query.isFetching, refetch: onRefresh }} /> : null}
        {header}
        {rows.length === 0 ? <EmptyState description={empty} /> : null}
        {drawn.map((row, index) => (
          <Fragment key={keys[index]}>{children(row, index)}</Fragment>
        ))}
      </QueryState>
      {drawn.length < rows.length || (total === undefined && page === 1) ? null : (
        <PaginationFooter
          page={page}
          pageSize={pageSize}
          total={total}
          // A page that is refetched in the background stops nobody from turning it.
          loading={query.isFetching && !isRead}
          onChange={(next) => {
            setTurned({ page: next, total });
            onPage(next);
          }}
        />
      )}
    </>
  );
}

/** A page that loses its last record while it is open gives way to the one before; one opened empty stays. */
function useStepBack(rowCount: number | undefined, page: number, onPage: (page: number) => void) {
  const last = useRef({ page, rowCount });
  const stepBack = useEffectEvent(() => onPage(page - 1));
  useEffect(() => {
    const { page: lastPage, rowCount: lastCount } = last.current;
    if (rowCount !== undefined) last.current = { page, rowCount };
    if (page > 1 && page === lastPage && rowCount === 0 && lastCount) stepBack();
  }, [page, rowCount]);
}
