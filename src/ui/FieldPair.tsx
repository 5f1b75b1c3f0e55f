import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spacing, widthForText } from './theme';

type PairProps = {
  children: [ReactNode, ReactNode];
  /** The width that the labels need in the longest language. */
  widths?: [number, number];
};

/** Two fields side by side, on a narrow phone one above the other. */
export function FieldPair({ children, widths = [156, 156] }: PairProps) {
  return (
    <View style={styles.pair}>
      {children.map((field, index) => (
        <View key={index} style={[styles.field, { flexBasis: widthForText(widths[index]!) }]}>
          {field}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // The inputs stay in line where one of the labels takes a second one.
  pair: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: Spacing.three },
  field: { flexGrow: 1, maxWidth: '100%' },
});
