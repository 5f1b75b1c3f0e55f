import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { AppText, type AppTextProps } from './AppText';

type Props = Omit<AppTextProps, 'role' | 'children'> & { role: 'alert' | 'status'; children: string };

/** Something that has happened. A screen reader says it at once, wherever its user is on the page. */
export function SpokenText({ children, ...text }: Props) {
  useEffect(() => {
    // A browser's does so for the role, a phone's only when told; it says first what has the focus.
    if (Platform.OS !== 'web') AccessibilityInfo.announceForAccessibilityWithOptions(children, { queue: true });
  }, [children]);
  return <AppText {...text}>{children}</AppText>;
}
