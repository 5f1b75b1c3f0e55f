import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, type TextColor } from '@/ui/AppText';
import { Colors, Radius, Spacing } from '@/ui/theme';

/** The figures of one product, three in a row. */
export function SummaryData({ children }: { children: ReactNode }) {
  return <View style={styles.grid}>{children}</View>;
}

export function SummaryDatum({ label, value, tone }: { label: string; value: string; tone?: TextColor }) {
  return (
    <View style={styles.datum}>
      <AppText size="xs" color="secondary">
        {label}
      </AppText>
      <AppText size="sm" weight="bold" color={tone} style={styles.value}>
        {value}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.one },
  datum: {
    flexGrow: 1,
    flexBasis: '30%',
    // The longest label keeps to its line: on the smallest phones there are two in a row.
    minWidth: 88,
    gap: Spacing.half,
    paddingHorizontal: 6,
    paddingVertical: Spacing.two,
    borderRadius: Radius.sm,
    backgroundColor: Colors.light.background,
  },
  value: { fontVariant: ['tabular-nums'] },
});
