import { useCurrentRouteInfo, useLocalSearchParams } from 'expo-router';
import { useEffect, useRef, useState, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** The scroll offset at which each page was left, for as long as the app runs. */
const offsets = new Map<string, number>();

export function scrollKey(path: string, parameters: Record<string, unknown>): string {
  const query = Object.entries(parameters)
    .filter(([, value]) => value != null)
    .sort(([one], [other]) => one.localeCompare(other))
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`);
  return `${path}?${query.join('&')}`;
}

/**
 * Scrolls the page to the offset at which it was left. Returns whether that is its top, and the function that remembers
 * the offset. The key is the address of the screen itself: the one in front changes while a list waits under its
 * detail. Without a route nothing is kept.
 */
export function useScrollMemory(scrollView: RefObject<ScrollView | null>, partParameters: string[] = []) {
  const path = useCurrentRouteInfo()?.pathname;
  const parameters = Object.entries(useLocalSearchParams()).filter(([name]) => !partParameters.includes(name));
  const key = path !== undefined ? scrollKey(path, Object.fromEntries(parameters)) : undefined;
  const [startsAtTop] = useState(() => key === undefined || !offsets.get(key));
  // The browser reports the end of a scroll late, through the handler of the page before.
  const shownKey = useRef(key);

  useEffect(() => {
    shownKey.current = key;
    if (key === undefined) return;
    // Read now: a shorter page moves the view before the next frame, and that would be remembered.
    const offset = offsets.get(key) ?? 0;
    const frame = requestAnimationFrame(() => scrollView.current?.scrollTo({ y: offset, animated: false }));
    return () => cancelAnimationFrame(frame);
  }, [key, scrollView]);

  const rememberOffset = (offset: number) => {
    if (shownKey.current !== undefined && offset >= 0) offsets.set(shownKey.current, offset);
  };
  return { startsAtTop, rememberOffset };
}
