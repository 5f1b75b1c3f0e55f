import type { RefObject } from 'react';
import type { ScrollView, View } from 'react-native';
import { Spacing } from './theme';

/** Scrolls the page to one of its parts. */
export function scrollToPart(page: RefObject<ScrollView | null>, part: RefObject<View | null>): void {
  const content = page.current?.getNativeScrollRef();
  if (!content) return;
  part.current?.measureLayout(content, (_left, top) => page.current?.scrollTo({ y: Math.max(0, top - Spacing.two) }));
}
