import type { RefObject } from 'react';

export function scrollToPart(_page: unknown, part: RefObject<unknown>): void {
  // In the browser a view is an element of the page.
  (part.current as HTMLElement | null)?.scrollIntoView({ block: 'start', behavior: 'smooth' });
}

export function scrollIntoSight(_page: unknown, part: RefObject<unknown>): void {
  (part.current as HTMLElement | null)?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
}
