import { useState } from 'react';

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
    change: (next: Partial<Values>) => setEdits((current) => ({ ...current, ...next })),
    /** The record holds it now. */
    saved: () => setEdits(null),
  };
}
