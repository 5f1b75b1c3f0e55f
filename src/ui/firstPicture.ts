import { createContext, use, useEffect, useState } from 'react';

/** How many parts of a page, or cards of a list, fill a phone's screen at least. */
const inSight = { parts: 2, cards: 5 };

const Whole = createContext(true);

/** Gives the value of `useWhole` to the content of a page. */
export const WholePage = Whole.Provider;

/**
 * A page is drawn in two steps, so that a tap shows its record at once: first what fills the screen, and right after
 * that has been seen, what lies below. One that opens in its middle is drawn whole.
 */
export function useWhole(atTop: boolean): boolean {
  const [whole, setWhole] = useState(!atTop);
  useEffect(() => {
    if (whole) return;
    let timer: ReturnType<typeof setTimeout>;
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setWhole(true));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [whole]);
  return whole;
}

/** The parts to render by now. */
export function useDrawn<Part>(parts: Part[], kind: keyof typeof inSight): Part[] {
  return use(Whole) ? parts : parts.slice(0, inSight[kind]);
}
