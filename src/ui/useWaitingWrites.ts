import { useIsMutating, type QueryClient } from '@tanstack/react-query';

/** How many writes wait for the network or for their reply; the end of the session or of the page would cut them. */
export function useWaitingWrites(): number {
  return useIsMutating({ predicate: ({ meta }) => !meta?.replied });
}

/** What they are about, in the order in which they were made. */
export const waitingWrites = (queryClient: QueryClient): string[] =>
  queryClient
    .getMutationCache()
    .findAll({ status: 'pending' })
    .flatMap(({ meta }) => meta?.about ?? []);
