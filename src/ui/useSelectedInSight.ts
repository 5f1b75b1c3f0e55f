import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { Spacing } from './theme';

/**
 * A row that scrolls sideways opens at its selected item; later it stays where one has put it. `strip` is the row's
 * ref, `show` the `onLayout` of the selected item.
 */
export function useSelectedInSight() {
  const strip = useRef<ScrollView>(null);
  const shown = useRef(false);
  const show = ({ nativeEvent }: LayoutChangeEvent) => {
    if (shown.current) return;
    shown.current = true;
    // What lies before it peeks in, so that one sees that there is more.
    strip.current?.scrollTo({ x: Math.max(0, nativeEvent.layout.x - Spacing.eight), animated: false });
  };
  return { strip, show };
}
