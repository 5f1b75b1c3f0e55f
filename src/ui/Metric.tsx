import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextColor } from './AppText';
import { LabelledValue } from './LabelledValue';
import { Colors, Radius, Spacing, widthForText } from './theme';

/** Figures that are read together, each a `Metric`. */
export function Metrics({ children }: { children: ReactNode }) {
  return <View style={styles.grid}>{children}</View>;
}

type Props = {
  label: string;
  value: string;
  color?: TextColor;
  valueLines?: number;
  /** Two figures in a row in place of three. */
  large?: boolean;
  /** Marks a figure that asks for attention, whatever its value. */
  tone?: keyof typeof tones;
};

const tones = {
  danger: { backgroundColor: Colors.light.dangerSoft, color: 'danger' },
  warning: { backgroundColor: Colors.light.warningSoft, color: 'primary' },
} as const;

/** One figure on a ground of its own. Without that ground it is a `LabelledValue`. */
export function Metric({ large, tone, ...figure }: Props) {
  // An amount that breaks within its digits reads as a smaller one.
  const unbroken = figure.value.includes(' ') ? 0 : Math.min(figure.value.length, 11);
  const minWidth = 2 * Spacing.two + widthForText(large ? Math.max(108, 10 * unbroken) : Math.max(72, 7.7 * unbroken));
  const { color, ...fill } = tone ? tones[tone] : {};
  return (
    <LabelledValue
      color={color}
      {...figure}
      size={large ? 'lg' : 'sm'}
      style={[styles.tile, large && styles.large, { minWidth }, fill]}
    />
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.one },
  tile: {
    flexGrow: 1,
    flexBasis: '30%',
    justifyContent: 'space-between',
    padding: Spacing.two,
    borderRadius: Radius.sm,
    backgroundColor: Colors.light.background,
  },
  large: { flexBasis: '45%' },
});
