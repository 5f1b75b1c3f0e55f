import { useIsMutating, type MutationKey, type UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';

export type FreshRecord<Row> = Pick<UseQueryResult<Row>, 'status' | 'fetchStatus' | 'error' | 'refetch'> & {
  data: Row | undefined;
  dataUpdatedAt: number;
};

/**
 * The read that fills a form, for `loadStateOf` and `.data`. A form saves the whole record, so an old one from the
 * cache would undo what colleagues have changed since, and one from before the person's own last save would undo that:
 * it counts as loading until the server has been asked again and no write runs whose name begins with `writes`. Its
 * `staleTime` has to be 0, or a copy of a moment ago counts as new. With `opensOffline`, for a form that sends only what is
 * typed, a copy has to do where there is no network, and its own write that still runs is the form's to show. What was
 * given once stays, whatever later reads bring. A form for another record needs another `key`.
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
