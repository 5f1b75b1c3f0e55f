import { useIsMutating } from '@tanstack/react-query';

/** How many writes wait for the network; they would be lost with the session or the page. */
export function useWaitingWrites(): number {
  return useIsMutating({ predicate: (write) => write.state.isPaused });
}
