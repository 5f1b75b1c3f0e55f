import { useState } from 'react';

/** New values, or a function that makes them from the latest ones; it returns nothing where nothing is to change. */
export type DraftChange<Values> = Partial<Values> | ((values: Values) => Partial<Values> | undefined);

type Draft<Values> = { edits: Partial<Values>; saves: { values: Partial<Values>; at: number }[] };

/**
 * What a person has typed, over the record that it belongs to. A record that is loaded again meanwhile reaches
 * the untouched fields only; the typed ones hold until their save.
 *
 * Where one goes on typing after a save, `readAt` says when the record was read (`dataUpdatedAt`): what was saved since
 * then still lies over it, or the next save would send the old values.
 */
export function useDraft<Values extends object>(record: Values, readAt = Infinity) {
  const [draft, setDraft] = useState<Draft<Values>>({ edits: {}, saves: [] });
  const valuesOf = ({ edits, saves }: Draft<Values>): Values => {
    const unread = saves.filter(({ at }) => readAt < at);
    return Object.assign({}, record, ...unread.map(({ values }) => values), edits);
  };
  const { edits } = draft;
  return {
    values: valuesOf(draft),
    /** What was touched, over a newer state of the record: also what was put back, as a save may lie between. */
    over: (newer: Values): Values => ({ ...newer, ...edits }),
    /** Somebody has typed something that leaving would lose. */
    changed: Object.keys(edits).length > 0,
    change: (next: DraftChange<Values>) =>
      setDraft((current) => {
        const change = typeof next === 'function' ? next(valuesOf(current)) : next;
        return change ? { ...current, edits: { ...current.edits, ...change } } : current;
      }),
    /**
     * The record holds these edits now, and only these: called by the write that was started with them, it leaves alone
     * what was typed since.
     */
    markSaved: () =>
      setDraft((current) => {
        const later = Object.entries(current.edits).filter(([name, value]) => value !== edits[name as keyof Values]);
        const saves = [...current.saves, { values: edits, at: Date.now() }];
        return { edits: Object.fromEntries(later) as Partial<Values>, saves };
      }),
  };
}
