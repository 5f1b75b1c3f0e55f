import { StyleSheet, View } from 'react-native';
import { AppText, type TextColor } from './AppText';
import { Colors, Radius, Spacing } from './theme';

const tones = {
  accent: { fill: Colors.light.accentSoft, text: 'accent' },
  danger: { fill: Colors.light.dangerSoft, text: 'danger' },
  muted: { fill: Colors.light.backgroundMuted, text: 'secondary' },
  success: { fill: Colors.light.successSoft, text: 'success' },
  warning: { fill: Colors.light.warningSoft, text: 'warning' },
} satisfies Record<string, { fill: string; text: TextColor }>;

export type PillTone = keyof typeof tones;

/** A word on how something stands, in the colour of what it means. */
export function Pill({ label, tone }: { label: string; tone: PillTone }) {
  const { fill, text } = tones[tone];
  return (
    <View style={[styles.pill, { backgroundColor: fill }]}>
      <AppText size="xs" weight="semibold" color={text}>
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.one,
    borderRadius: Radius.sm,
  },
});
