import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spacing } from './theme';

type Props = {
  sent: boolean;
  /** For a page that can be opened again while its write still waits: the new one hides the fields. */
  running?: boolean;
  children: ReactNode;
};

/** The fields of a form. Once they are `sent`, a change wouldn't reach the server, and they look like it. */
export function SentFields({ sent, running = false, children }: Props) {
  if (running && !sent) return null;
  // React Native's types don't know it; in the browser it keeps the keyboard out as well.
  const state = { inert: sent };
  return (
    <View {...state} style={[styles.fields, sent && styles.sent]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: Spacing.four },
  sent: { pointerEvents: 'none', opacity: 0.6 },
});
