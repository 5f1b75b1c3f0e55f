import { StyleSheet, View } from 'react-native';
import { numberOrZero } from '@/frame/numbers';
import { money } from '@/frame/values';
import { AppText } from './AppText';
import { InlineRow } from './InlineRow';
import { ShareBar } from './ShareBar';
import { Spacing } from './theme';

type Props = {
  rows: { label: string; amount: unknown; note?: string }[];
  /** How long the shortest bar is, in percent of the longest: also a day without any amount has one. */
  least: number;
};

export function AmountBars({ rows, least }: Props) {
  const longest = Math.max(1, ...rows.map(({ amount }) => numberOrZero(amount)));
  return rows.map(({ label, amount, note }, index) => {
    const percent = Math.max(least, Math.round((numberOrZero(amount) / longest) * 100));
    return (
      <View key={index} style={styles.row}>
        <InlineRow>
          <AppText size="sm">{label}</AppText>
          <AppText size="sm" weight="bold" style={styles.amount}>
            {money(amount)}
          </AppText>
        </InlineRow>
        <ShareBar percent={percent} />
        {note ? (
          <AppText size="xs" color="tertiary">
            {note}
          </AppText>
        ) : null}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { gap: Spacing.one },
  amount: { fontVariant: ['tabular-nums'] },
});
