import { useState } from 'react';

/** New values, or what makes them of the newest ones; nothing where nothing is to change. */
export type DraftChange<Values> = Partial<Values> | ((values: Values) => Partial<Values> | undefined);

/**
 * What a person has typed, over the record that it belongs to. A record that is loaded again meanwhile reaches
 * the untouched fields only; the typed ones hold until their save.
 */
export function useDraft<Values extends object>(record: Values) {
  const [edits, setEdits] = useState<Partial<Values> | null>(null);
  return {
    values: { ...record, ...edits },
    /** Something would be lost. */
    changed: edits !== null,
    change: (next: DraftChange<Values>) =>
      setEdits((current) => {
        const change = typeof next === 'function' ? next({ ...record, ...current }) : next;
        return change ? { ...current, ...change } : current;
      }),
    /** The record holds it now. */
    saved: () => setEdits(null),
  };
}
