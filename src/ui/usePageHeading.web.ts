import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, type Ref } from 'react';
import type { Text } from 'react-native';
import { enterPage } from './keptFocus.web';
import type { PageHeading } from './usePageHeading';

const appName = document.title;

/**
 * To a browser all screens are one page. So the one in front names it, and the focus, which went with the screen
 * before, comes to its heading or back to where it was left: keyboards and screen readers go on from there.
 */
export function usePageHeading(title: string): PageHeading {
  const heading = useRef<HTMLElement>(null);
  const left = useRef<HTMLElement>(null);

  useFocusEffect(
    // It runs for each new function.
    useCallback(() => {
      const ownTitle = `${title} · ${appName}`;
      document.title = ownTitle;
      enterPage(heading.current, left.current);
      return () => {
        left.current = document.activeElement as HTMLElement;
        if (document.title === ownTitle) document.title = appName;
      };
    }, [title]),
  );
  return { role: 'heading', 'aria-level': 1, ref: heading as unknown as Ref<Text> };
}
