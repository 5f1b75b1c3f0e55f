import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, type Ref } from 'react';
import type { Text } from 'react-native';
import { enterPage } from './keptFocus.web';
import type { PageHeading } from './usePageHeading';

const appName = document.title;

/**
 * A browser takes all screens for one page. So the screen in front sets the document's title, and the focus, which went
 * with the screen before, comes to its heading or back to where it was left: keyboard and screen reader go on there.
 */
export function usePageHeading(title: string): PageHeading {
  const heading = useRef<HTMLElement>(null);
  const left = useRef<HTMLElement>(null);

  useFocusEffect(
    // A ref's callback runs again for each new function.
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
