import { onlineManager, useQueryClient, type QueryKey } from '@tanstack/react-query';

/** A read that waits for the network would hold the refresh's indicator for as long. */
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

/** What a pull does on a page with several reads: those that are switched off stay so. */
export function refetched(...reads: Read[]): Promise<unknown> {
  return settlesOffline(Promise.all(reads.filter((read) => read.isEnabled !== false).map((read) => read.refetch())));
}

/** A pull that reads everything below these keys anew. */
export function useReadAnew(...queryKeys: QueryKey[]): () => Promise<unknown> {
  const queryClient = useQueryClient();
  return () => settlesOffline(Promise.all(queryKeys.map((queryKey) => queryClient.invalidateQueries({ queryKey }))));
}
