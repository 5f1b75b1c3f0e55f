import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors, Radius, Shadow, Spacing } from './theme';

type Props = { style?: StyleProp<ViewStyle>; children: ReactNode };

export function SurfaceCard({ style, children }: Props) {
  return <View style={[styles.surface, style]}>{children}</View>;
}

/** The headline card of a page; its texts are drawn in white. */
export function HeroCard({ style, children }: Props) {
  return <View style={[styles.hero, style]}>{children}</View>;
}

/** Holds stacked rows that draw their own dividers. */
export function RowGroup({ children }: { children: ReactNode }) {
  return <View style={styles.rows}>{children}</View>;
}

const styles = StyleSheet.create({
  surface: {
    gap: Spacing.three,
    padding: Spacing.four,
    borderRadius: Radius.lg,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  hero: {
    gap: Spacing.four,
    padding: Spacing.five,
    overflow: 'hidden',
    borderRadius: Radius.lg,
    backgroundColor: Colors.light.accent,
    ...Shadow.fab,
  },
  rows: {
    overflow: 'hidden',
    borderRadius: Radius.lg,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
});
