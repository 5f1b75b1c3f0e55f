import { useState, type ReactNode } from 'react';
import { loadStateOf } from './QueryState';

type Props = { lists: Parameters<typeof loadStateOf>; children: ReactNode };

/**
 * What follows a list on the page of a form. It is drawn when the first load has ended, well or badly, so that no list
 * pushes away what somebody types in, and stays from then on.
 */
export function AfterLists({ lists, children }: Props) {
  const [drawn, setDrawn] = useState(false);
  if (!drawn && !loadStateOf(...lists).loading) setDrawn(true);
  return drawn ? children : null;
}
