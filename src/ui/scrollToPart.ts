import type { RefObject } from 'react';
import type { ScrollView, View } from 'react-native';
import { Spacing } from './theme';

/** Scrolls the page to one of its parts. */
export function scrollToPart(page: RefObject<ScrollView | null>, part: RefObject<View | null>): void {
  const content = page.current?.getNativeScrollRef();
  if (!content) return;
  part.current?.measureLayout(content, (_left, top) => page.current?.scrollTo({ y: Math.max(0, top - Spacing.two) }));
}

/** Scrolls it only as far as it takes to show all of the part; what is taller than the page shows its beginning. */
export function scrollIntoSight(page: RefObject<ScrollView | null>, part: RefObject<View | null>): void {
  const content = page.current?.getNativeScrollRef();
  content?.measureInWindow((_left, top, _width, height) =>
    part.current?.measureInWindow((_partLeft, partTop, _partWidth, partHeight) => {
      if (partTop + partHeight <= top + height) return;
      const above = Math.max(Spacing.two, height - partHeight - Spacing.two);
      part.current?.measureLayout(content, (_x, y) => page.current?.scrollTo({ y: y - above }));
    }),
  );
}
