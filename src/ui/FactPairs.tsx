import { StyleSheet, View } from 'react-native';
import { display } from '@/frame/values';
import { AppText } from './AppText';
import type { Fact } from './FactsCard';
import { InlineRow } from './InlineRow';
import { Colors, Spacing } from './theme';

/** Smaller facts on a card, two in a row. One without a label says by itself what it is. */
export function FactPairs({ facts }: { facts: Fact[] }) {
  const pairs = facts.flatMap((_, index) => (index % 2 ? [] : [facts.slice(index, index + 2)]));
  return (
    <View style={styles.pairs}>
      {pairs.map((pair, row) => (
        <InlineRow key={row}>
          {pair.map(([label, value], index) => (
            <AppText key={index} size="xs" color="secondary" style={styles.fact}>
              {label ? `${label}: ${display(value)}` : value}
            </AppText>
          ))}
        </InlineRow>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pairs: {
    gap: Spacing.one,
    paddingTop: Spacing.two,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.light.border,
  },
  fact: { maxWidth: '100%' },
});
