import { useIsMutating, type QueryClient } from '@tanstack/react-query';
import { translateApp } from '@/i18n/i18n';
import { notify } from './dialogs';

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

/** Names the writes that the end of the session has cut off. */
export const reportCutOff = (writes: string[]) =>
  notify({
    title: translateApp('details.unanswered.signedOut'),
    message: [translateApp('details.unanswered.cutOff'), ...writes].join('\n'),
  });
