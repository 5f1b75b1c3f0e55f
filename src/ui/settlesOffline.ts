import { onlineManager, useQueryClient, type QueryKey } from '@tanstack/react-query';

/** Settles when the refresh has ended or the network is gone: the indicator would turn until it is back. */
export function settlesOffline(refresh: Promise<unknown>): Promise<unknown> {
  if (!onlineManager.isOnline()) return Promise.resolve();
  let stop = () => {};
  const offline = new Promise<void>((resolve) => {
    stop = onlineManager.subscribe((online) => {
      if (!online) resolve();
    });
  });
  return Promise.race([refresh, offline]).finally(stop);
}

type Read = { isEnabled?: boolean; refetch: () => Promise<unknown> };

/** Refreshes a page with several queries: those that are switched off stay so. */
export function refetchAll(...reads: Read[]): Promise<unknown> {
  return settlesOffline(Promise.all(reads.filter((read) => read.isEnabled !== false).map((read) => read.refetch())));
}

/** A refresh of all queries whose cache keys begin with these. */
export function useReadAnew(...queryKeys: QueryKey[]): () => Promise<unknown> {
  const queryClient = useQueryClient();
  return () => settlesOffline(Promise.all(queryKeys.map((queryKey) => queryClient.invalidateQueries({ queryKey }))));
}
