import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect } from 'react';
import { Platform } from 'react-native';
import { AppText, type AppTextProps } from './AppText';
import { say } from './say';

type Props = Omit<AppTextProps, 'role' | 'children'> & { role: 'alert' | 'status'; children: string };

/** Something that has happened. A screen reader says it at once, wherever its user is on the page. */
export function SpokenText({ children, ...text }: Props) {
  const page = use(NavigationContext);
  useEffect(() => {
    // A browser's does so for the role, a phone's only when told, also of a page that lies behind another.
    if (Platform.OS !== 'web' && page?.isFocused() !== false) say(children);
  }, [children, page]);
  return <AppText {...text}>{children}</AppText>;
}
