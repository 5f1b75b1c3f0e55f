import { onlineManager, QueryClient, type Query } from '@tanstack/react-query';
import { depthOf, freshMs } from '@/ui/PageReads';

// The library's own listener would go online by the browser's event, while the server is still out of reach.
onlineManager.setEventListener(() => undefined);

export function createQueryClient(): QueryClient {
  return new QueryClient({
    defaultOptions: {
      queries: {
        staleTime: freshMs,
        gcTime: 20 * 60_000,
        retry: 1,
        refetchOnWindowFocus: false,
        // Once the server answers again, `resumeCache` fetches everything on screen at once.
        refetchOnReconnect: false,
      },
      mutations: { retry: 0 },
    },
  });
}

/**
 * Lasts for the whole visit. Where a browser's Back leads over a reload, the router mounts the app anew: the writes that
 * wait for the network go out all the same.
 */
export const queryClient = createQueryClient();

/**
 * Going online has already sent the waiting writes; the reads don't wait for them. Pages out of sight follow when they
 * come to the front: a network that has just come back has enough to do.
 */
export function resumeCache(queryClient: QueryClient): void {
  queryClient.getQueryCache().onOnline();
  void queryClient.invalidateQueries({ type: 'active', refetchType: 'none' });
  const predicate = (query: Query) => depthOf(query) <= 1;
  void queryClient.refetchQueries({ type: 'active', predicate }, { cancelRefetch: false }).catch(() => undefined);
}
