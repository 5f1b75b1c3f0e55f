import { hashKey, useMutationState, useQueryClient, type Mutation, type MutationKey } from '@tanstack/react-query';
import { useState } from 'react';

declare module '@tanstack/react-query' {
  interface Register {
    mutationMeta: {
      /** What the person did, and to which record. */
      about?: string;
      /** The server has replied: signing out loses nothing of the write any more. */
      replied?: boolean;
      /** The server hasn't replied, and may have carried out the write all the same. */
      unanswered?: boolean;
      /** Carried out once more, it would do the same twice. */
      mayDouble?: boolean;
    };
  }
}

/**
 * The attempts of a write that have ended without an answer. Those that could double something stay in the mutation
 * cache for as long as the session: a form that is opened anew has to know of them. The others end with their form, as
 * the next one reads what has become of the record.
 */
export function useUnanswered(name: MutationKey) {
  const queryClient = useQueryClient();
  // The key of a write that creates something holds its values, and those may have been changed since.
  const [sentAs, setSentAs] = useState(name);
  const [openedAt] = useState(Date.now);
  const isOwn = ({ meta, options, state }: Mutation) =>
    meta?.unanswered === true &&
    (meta.mayDouble || state.submittedAt >= openedAt) &&
    [name, sentAs].some((own) => hashKey(own) === hashKey(options.mutationKey ?? []));
  const attempts = useMutationState({ filters: { predicate: isOwn }, select: (attempt) => attempt });
  return {
    /** When the last attempt ended, else 0. */
    at: Math.max(0, ...attempts.map(({ state }) => state.submittedAt)),
    /** Forgets these attempts, as another one begins. */
    replace: () => {
      for (const attempt of attempts) queryClient.getMutationCache().remove(attempt);
      setSentAs(name);
    },
  };
}
