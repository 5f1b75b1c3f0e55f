/*
 * Two ways to show a state in words on a soft background, a larger pill and a compact chip. Both
 * tint themselves through fillOf, which OrderStatusChip uses as well, so a change to it shows in
 * all three.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, type TextColor } from '@/ui/AppText';
import { Colors, Radius, Spacing } from '@/ui/theme';

const fills: Partial<Record<TextColor, string>> = {
  success: Colors.light.successSoft,
  warning: Colors.light.warningSoft,
  danger: Colors.light.dangerSoft,
};
/**
 * Tones without an entry, 'accent' among them, get the soft accent fill, so there is always a
 * background.
 */
export const fillOf = (tone: TextColor) => ({ backgroundColor: fills[tone] ?? Colors.light.accentSoft });

type Props = { label: string; tone: TextColor };

/** The state of the whole record. */
export function StatusPill({ label, tone }: Props) {
  return (
    <View style={[styles.pill, fillOf(tone)]}>
      <AppText weight="bold" align="center" color={tone}>
        {label}
      </AppText>
    </View>
  );
}

/** One of several states beside each other. */
export function StatusChip({ label, tone }: Props) {
  return (
    <View style={[styles.chip, fillOf(tone)]}>
      <AppText size="xs" weight="bold" color={tone} numberOfLines={1}>
        {label}
      </AppText>
    </View>
  );
}

/**
 * The chip's minimum height holds without vertical padding, and its width stops at its parent's,
 * where the one-line label is cut.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    flexShrink: 1,
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.one,
    borderRadius: Radius.sm,
  },
  chip: {
    maxWidth: '100%',
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: Spacing.two,
    borderRadius: Radius.full,
  },
});
