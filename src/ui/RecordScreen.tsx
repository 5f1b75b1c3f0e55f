import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { EmptyState } from './EmptyState';
import { useDrawn } from './firstPicture';
import { PageScreen, type PageScreenProps } from './PageScreen';
import { loadStateOf, QueryState } from './QueryState';
import { refetchAll } from './settlesOffline';
import type { FreshRecord } from './useFreshRecord';

type Props<Row extends object> = Omit<PageScreenProps, 'children' | 'footer'> & {
  query: FreshRecord<Row | null>;
  /** The page's other queries, with loading states of their own: a refresh reads them again, too. */
  reads?: Parameters<typeof refetchAll>;
  /** Shown when the server has no such record. Without it the page shows a record without any values. */
  notFound?: string;
  /** Actions on the record that was loaded, also while a later read of it fails. */
  footer?: (record: Row) => ReactNode;
  children: (record: Row) => ReactNode;
};

/** The page of one record: refusals, loading, failure, content and actions. */
export function RecordScreen<Row extends object>(props: Props<Row>) {
  const { query, reads = [], notFound, footer, children, ...page } = props;
  const record = query.data;
  return (
    <PageScreen onRefresh={() => refetchAll(query, ...reads)} {...page} footer={record ? footer?.(record) : undefined}>
      <QueryState {...loadStateOf(query)}>
        {record || !notFound ? <Parts>{children(record ?? ({} as Row))}</Parts> : <EmptyState description={notFound} />}
      </QueryState>
    </PageScreen>
  );
}

function Parts({ children }: { children: ReactNode }) {
  const isList = isValidElement<{ children?: ReactNode }>(children) && children.type === Fragment;
  return useDrawn(Children.toArray(isList ? children.props.children : children), 'parts');
}
