import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { Colors, Spacing, touchSize } from './theme';

type Props = {
  label: string;
  value: string;
  /** 0 shows all of it. */
  valueLines?: number;
};

/** One fact of a record, under the others. */
export function DetailRow({ label, value, valueLines = 2 }: Props) {
  return (
    <View style={styles.row}>
      <AppText size="sm" color="secondary">
        {label}
      </AppText>
      <AppText size="sm" weight="semibold" align="right" numberOfLines={valueLines} style={styles.value}>
        {value}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.four,
    paddingVertical: Spacing.two,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.light.backgroundSelected,
  },
  value: { flex: 1 },
});
