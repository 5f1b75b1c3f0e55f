import { useIsMutating } from '@tanstack/react-query';

/** How the parts of a write run that follow the server's reply: nothing of it is lost any more. */
export const afterReply = { networkMode: 'always', meta: { replied: true } } as const;

/** How many writes wait for the network or for their reply; the end of the session or of the page would cut them. */
export function useWaitingWrites(): number {
  return useIsMutating({ predicate: ({ meta }) => meta !== afterReply.meta });
}
