import { AccessibilityInfo } from 'react-native';

/** A screen reader says it as soon as it has said what has the focus. */
export function say(text: string): void {
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}
