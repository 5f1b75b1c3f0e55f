import { useEffect } from 'react';
import { Platform } from 'react-native';
import { AppText, type AppTextProps } from './AppText';
import { say } from './say';

type Props = Omit<AppTextProps, 'role' | 'children'> & { role: 'alert' | 'status'; children: string };

/** Something that has happened. A screen reader says it at once, wherever its user is on the page. */
export function SpokenText({ children, ...text }: Props) {
  useEffect(() => {
    // A browser's does so for the role, a phone's only when told.
    if (Platform.OS !== 'web') say(children);
  }, [children]);
  return <AppText {...text}>{children}</AppText>;
}
