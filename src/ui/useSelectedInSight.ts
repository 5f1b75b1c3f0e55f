import { useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { Spacing } from './theme';

/**
 * A row that scrolls sideways shows its selected item when it opens, and when anything but a tap in the row selects
 * another; else it stays where one has put it. `strip` is the row's ref, `inStrip` gives an item what it needs.
 */
export function useSelectedInSight<Value>(selected: Value, onSelect: (value: Value) => void) {
  const strip = useRef<ScrollView>(null);
  const offsets = useRef(new Map<Value, number>());
  const inSight = useRef<Value>(undefined);
  const show = () => {
    const offset = offsets.current.get(selected);
    if (offset === undefined || inSight.current === selected) return;
    inSight.current = selected;
    // The item before it stays partly in sight: so one sees that there is more.
    strip.current?.scrollTo({ x: Math.max(0, offset - Spacing.eight), animated: false });
  };
  const showSelected = useEffectEvent(show);
  useEffect(() => showSelected(), [selected]);

  const inStrip = (value: Value) => ({
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      offsets.current.set(value, nativeEvent.layout.x);
      show();
    },
    onPress: () => {
      inSight.current = value;
      onSelect(value);
    },
  });
  return { strip, inStrip };
}
