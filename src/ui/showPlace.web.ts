import type { RefObject } from 'react';

export function showPlace(_page: unknown, place: RefObject<unknown>): void {
  // In the browser a view is an element of the page.
  (place.current as HTMLElement | null)?.scrollIntoView({ block: 'start', behavior: 'smooth' });
}
