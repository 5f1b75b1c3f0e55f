import type { ReactNode } from 'react';
import { EmptyState } from './EmptyState';
import { PageScreen, type PageScreenProps } from './PageScreen';
import { loadStateOf, QueryState } from './QueryState';
import { settlesOffline } from './settlesOffline';
import type { FreshRecord } from './useFreshRecord';

type Props<Row> = Omit<PageScreenProps, 'children' | 'footer'> & {
  query: FreshRecord<Row | null>;
  /** Said when the server has no such record. */
  notFound: string;
  /** Actions on the record that was loaded, also while a later read of it fails. */
  footer?: (record: Row) => ReactNode;
  children: (record: Row) => ReactNode;
};

/** The page of one record: refusals, loading, failure, content and actions. */
export function RecordScreen<Row>({ query, notFound, footer, children, ...page }: Props<Row>) {
  const record = query.data;
  return (
    <PageScreen
      onRefresh={() => settlesOffline(query.refetch())}
      {...page}
      footer={record ? footer?.(record) : undefined}
    >
      <QueryState {...loadStateOf(query)}>
        {record ? children(record) : <EmptyState description={notFound} />}
      </QueryState>
    </PageScreen>
  );
}
