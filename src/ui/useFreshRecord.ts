import { useIsMutating, type MutationKey, type UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';

export type FreshRecord<Row> = Pick<UseQueryResult<Row>, 'status' | 'fetchStatus' | 'error' | 'refetch'> & {
  data: Row | undefined;
  dataUpdatedAt: number;
};

/**
 * The record that fills a form, as a query result. A form saves the whole record: an old copy from the cache would undo
 * what colleagues have changed since, or the person's own last save. So it counts as loading until the server has been
 * asked again and no write runs whose name begins with `writes`. What it has given once stays, whatever later reads
 * bring.
 *
 * The query needs a `staleTime` of 0, or a copy of a moment ago counts as new. `opensOffline` is for a form that sends
 * only what is typed: it takes a copy where there is no network, and waits for no write. A form for another record
 * needs another `key`.
 */
export function useFreshRecord<Row>(
  query: UseQueryResult<Row>,
  writes: MutationKey,
  opensOffline = false,
): FreshRecord<Row> {
  const { status, fetchStatus, error, refetch, dataUpdatedAt } = query;
  const writing = useIsMutating({ mutationKey: writes }) > 0;
  const [given, setGiven] = useState<{ data: Row; dataUpdatedAt: number }>();
  const settled = opensOffline ? fetchStatus !== 'fetching' : fetchStatus === 'idle' && !writing;
  if (!given && status === 'success' && query.isEnabled && settled) setGiven({ data: query.data, dataUpdatedAt });

  if (given) return { status: 'success', fetchStatus: 'idle', error: null, refetch, ...given };
  if (status === 'success')
    return { status: 'pending', fetchStatus: 'fetching', error, refetch, data: undefined, dataUpdatedAt };
  return { status, fetchStatus, error, refetch, data: undefined, dataUpdatedAt };
}
