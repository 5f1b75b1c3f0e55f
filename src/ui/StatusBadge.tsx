import { StyleSheet, View } from 'react-native';
import { AppText, type TextColor } from './AppText';
import { Colors, Radius, Spacing } from './theme';

type Tone = { fill: string; text: TextColor; statuses: string[] };

const tones: Tone[] = [
  { fill: Colors.light.dangerSoft, text: 'danger', statuses: ['abnormal', 'rejected'] },
  { fill: Colors.light.successSoft, text: 'success', statuses: ['active', 'completed', 'paid', 'received'] },
  {
    fill: Colors.light.accentSoft,
    text: 'accent',
    statuses: ['approved', 'confirmed', 'delivering', 'pending_purchase', 'picking', 'processing', 'shipped'],
  },
  { fill: Colors.light.warningSoft, text: 'warning', statuses: ['pending', 'pending_inbound', 'unpaid'] },
];

const muted: Omit<Tone, 'statuses'> = { fill: Colors.light.backgroundMuted, text: 'secondary' };

type Props = {
  /** The record's own status: it gives the colour, and the text where there is no label. */
  status?: string | number | null;
  label?: string | null;
};

export function StatusBadge({ status, label }: Props) {
  const ownText = String(status ?? '');
  const tone = tones.find(({ statuses }) => statuses.includes(ownText.toLowerCase())) ?? muted;
  return (
    <View style={[styles.badge, { backgroundColor: tone.fill }]}>
      <AppText size="xs" weight="semibold" color={tone.text}>
        {label || ownText || '-'}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.one,
    borderRadius: Radius.sm,
  },
});
