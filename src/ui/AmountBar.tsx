import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { InlineRow } from './InlineRow';
import { Colors, Radius, Spacing } from './theme';

type Props = {
  label: string;
  value: string;
  /** Of the track's length. */
  percent: number;
};

/** One of several amounts that are compared, such as those of some days. */
export function AmountBar({ label, value, percent }: Props) {
  return (
    <View style={styles.row}>
      <InlineRow>
        <AppText size="sm">{label}</AppText>
        <AppText size="sm" weight="bold" style={styles.value}>
          {value}
        </AppText>
      </InlineRow>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${percent}%` }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: Spacing.one },
  value: { fontVariant: ['tabular-nums'] },
  track: { height: 8, borderRadius: Radius.full, backgroundColor: Colors.light.backgroundMuted, overflow: 'hidden' },
  bar: { height: '100%', borderRadius: Radius.full, backgroundColor: Colors.light.accent },
});
