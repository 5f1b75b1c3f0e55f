import { StyleSheet } from 'react-native';
import { AppText } from './AppText';
import { InlineRow } from './InlineRow';
import { Colors, Spacing, touchSize } from './theme';

type Props = {
  label: string;
  value: string;
  /** 0 never cuts the text. */
  valueLines?: number;
  /** Draws no line below it. */
  last?: boolean;
};

/** One fact of a record, under the others; below its label where the two don't fit beside each other. */
export function DetailRow({ label, value, valueLines = 2, last }: Props) {
  return (
    <InlineRow accessible style={[styles.row, last && styles.last]}>
      <AppText size="sm" color="secondary" style={styles.text}>
        {label}
      </AppText>
      <AppText size="sm" weight="semibold" numberOfLines={valueLines} style={styles.text}>
        {value}
      </AppText>
    </InlineRow>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: touchSize,
    paddingVertical: Spacing.two,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.light.backgroundSelected,
  },
  last: { borderBottomWidth: 0 },
  text: { maxWidth: '100%' },
});
