import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { Colors, Radius, Spacing } from './theme';

const tones = StyleSheet.create({
  accent: { backgroundColor: Colors.light.accentSoft },
  danger: { backgroundColor: Colors.light.dangerSoft },
  muted: { backgroundColor: Colors.light.backgroundMuted },
  success: { backgroundColor: Colors.light.successSoft },
  warning: { backgroundColor: Colors.light.warningSoft },
});

export type PillTone = keyof typeof tones;

/** A word on a record's state, in the colour of what it means. */
export function Pill({ label, tone }: { label: string; tone: PillTone }) {
  return (
    <View style={[styles.pill, tones[tone]]}>
      <AppText size="xs" weight="semibold" color={tone === 'muted' ? 'secondary' : tone}>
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
