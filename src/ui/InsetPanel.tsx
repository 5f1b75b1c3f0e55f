import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors, Radius, Spacing } from './theme';

type Props = {
  /** Drawn with a border in place of a fill: for one of several records on the card. */
  outlined?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A part of a card that is read by itself. */
export function InsetPanel({ outlined, style, children }: Props) {
  return <View style={[styles.panel, outlined ? styles.outlined : styles.filled, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  panel: { gap: Spacing.two, padding: Spacing.three, borderRadius: Radius.md },
  filled: { backgroundColor: Colors.light.background },
  outlined: { borderWidth: StyleSheet.hairlineWidth, borderColor: Colors.light.border },
});
