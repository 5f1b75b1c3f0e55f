/*
 * Lays out summary figures as small cards in a wrapping grid. PageFigures is the grid and
 * PageFigure one card in it, which formats its own number.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { quantity } from '@/frame/values';
import { AppText, type TextColor } from '@/ui/AppText';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';

/** The figures above a page of products, two in a row. */
export function PageFigures({ children }: { children: ReactNode }) {
  return <View style={styles.grid}>{children}</View>;
}

export function PageFigure({ label, value, color }: { label: string; value: number; color?: TextColor }) {
  return (
    <SurfaceCard style={styles.figure}>
      <AppText size="xs" color="secondary">
        {label}
      </AppText>
      <AppText size="lg" weight="bold" color={color} style={styles.value}>
        {quantity(value)}
      </AppText>
    </SurfaceCard>
  );
}

/**
 * A basis of 40% lets two cards stand in a row, while a third would need 120% and wraps. Growing
 * fills the rest, so a last card without a neighbour takes the whole row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.three },
  figure: { flexGrow: 1, flexBasis: '40%', justifyContent: 'space-between', gap: Spacing.one },
  value: { fontVariant: ['tabular-nums'] },
});
