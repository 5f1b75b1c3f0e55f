import {
  onlineManager,
  partialMatchKey,
  QueryClient,
  QueryClientContext,
  useQueryClient,
  type Query,
  type QueryKey,
} from '@tanstack/react-query';
import { useEffect, useState, type ReactNode } from 'react';
import { byWalking } from '@/frame/findPagedRecordById';

/** A page as the query cache knows it. Its depth is 0 in front, 1 where Back leads, and infinite in another tab. */
type Page = { depth: () => number };

declare module '@tanstack/react-query' {
  interface Register {
    /** The page that runs the query; none for queries of what stands around all pages. */
    queryMeta: { page?: Page };
  }
}

type Props = {
  route: { key: string };
  navigation: {
    getState: () => { type: string; index: number; routes: { key: string }[] };
    addListener: (event: 'focus', listener: () => void) => () => void;
  };
  children: ReactNode;
};

/**
 * Wraps each page of a navigator, as its `screenLayout`. Pages stay mounted under others and in other tabs, and a write
 * may outdate the queries of ten of them: each page refetches its own when it gets the focus, and not before. It
 * refetches its stale queries then as well.
 */
export function PageReads({ route, navigation, children }: Props) {
  const around = useQueryClient();
  // Each page has a client of its own over the shared cache: only its default options reach all queries of the page.
  const [{ client, page }] = useState(() => {
    const { queries, ...others } = around.getDefaultOptions();
    const outer = queries?.meta?.page;
    const page: Page = {
      depth: () => {
        const { type, index, routes } = navigation.getState();
        const steps = index - routes.findIndex(({ key }) => key === route.key);
        return (outer?.depth() ?? 0) + (type === 'stack' || steps === 0 ? steps : Infinity);
      },
    };
    const client = new QueryClient({
      queryCache: around.getQueryCache(),
      mutationCache: around.getMutationCache(),
      defaultOptions: { ...others, queries: { ...queries, meta: { page } } },
    });
    return { client, page };
  });

  useEffect(() => {
    const isOwn = (query: Query) => query.state.isInvalidated && readersOf(query).includes(page);
    return navigation.addListener('focus', () => {
      void client.refetchQueries({ type: 'active', predicate: isOwn }, { cancelRefetch: false });
      readAgain(client, (query) => isOld(query) && readersOf(query).includes(page));
    });
  }, [navigation, client, page]);

  // `QueryClientProvider` would also have each client send the writes that waited for the network.
  return <QueryClientContext value={client}>{children}</QueryClientContext>;
}

/** Queries are stale after this time: others may have changed the records. */
export const freshMs = 20_000;

const dayOf = (time: number) => new Date(time).toDateString();

function isOld(query: Query): boolean {
  const { queryKey, state } = query;
  const [area] = queryKey;
  // Messages keep the figures of the day fresh, but yesterday's aren't the day's any more.
  if (area === 'workbench') return state.dataUpdatedAt > 0 && dayOf(state.dataUpdatedAt) !== dayOf(Date.now());
  // What a form offers can be thousands of customers: a new page reads them again, not each way back to an open one.
  if (area === 'choices' || queryKey.includes(byWalking)) return false;
  return query.isStaleByTime(freshMs);
}

/** Refetches in the background: a query that fails keeps its data and status. */
function readAgain(queryClient: QueryClient, isWanted: (query: Query) => boolean): void {
  // When the network is back, all pages are read again anyway.
  if (!onlineManager.isOnline()) return;
  const idle = queryClient.getQueryCache().findAll({ type: 'active', fetchStatus: 'idle' });
  for (const query of idle.filter((query) => !query.isStatic() && isWanted(query))) {
    const { status, error, isInvalidated } = query.state;
    const meta = {};
    query.fetch(undefined, { meta }).catch(() => {
      // If somebody has pressed refresh meanwhile, the failure shows.
      if (query.state.fetchMeta === meta) query.setState({ status, error, isInvalidated });
    });
  }
}

const longAwayMs = 3 * 60_000;

/** Refetches, on the return to the app, what messages have outdated, and after some minutes all that is stale. */
export function readOnReturn(queryClient: QueryClient, awayMs: number): void {
  readAgain(
    queryClient,
    (query) =>
      readersOf(query).some((page) => page?.depth() === 0) &&
      (query.state.isInvalidated || (awayMs >= longAwayMs && isOld(query))),
  );
}

const readersOf = (query: Query) => query.observers.map(({ options }) => options.meta?.page);

/**
 * The depth of the nearest page that shows the query. One that is being fetched may bring old values, which would count
 * as new ones: it is refetched at once, as if right under the front.
 */
export function depthOf(query: Query): number {
  const depths = readersOf(query).map((page) => page?.depth() ?? 0);
  return Math.min(...depths, query.state.fetchStatus === 'fetching' ? 1 : Infinity);
}

type Change = {
  /** Beginnings of the cache keys that are out of date. */
  outdated: QueryKey[];
  /** Keys among these that nobody needs before the next visit. */
  ended: QueryKey[];
  /** The page in front is about to close, and the one underneath shows. */
  leaving: boolean;
};

const patienceMs = 10_000;

/** Settles when the page that is seen next shows the change, or after ten seconds in any case. */
export async function readOutdated(queryClient: QueryClient, { outdated, ended, leaving }: Change): Promise<void> {
  for (const queryKey of [...outdated, ...ended]) {
    void queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
  }
  const isOneOf = (keys: QueryKey[], query: Query) => keys.some((key) => partialMatchKey(query.queryKey, key));
  // A query without data shows no old values, and nobody waits for a figure that never comes.
  const isShown = (query: Query) =>
    query.state.data !== undefined && isOneOf(outdated, query) && !isOneOf(ended, query);
  const readAtDepth = (depth: number) =>
    queryClient.refetchQueries({ type: 'active', predicate: (query) => isShown(query) && depthOf(query) === depth });
  const inFront = readAtDepth(0);
  // This page shows next, and nobody should see old values there first.
  const underneath = readAtDepth(1);
  const shown = leaving ? Promise.all([inFront, underneath]) : inFront;
  await Promise.race([shown, new Promise((resolve) => setTimeout(resolve, patienceMs))]);
}
