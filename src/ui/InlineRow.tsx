import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Spacing } from './theme';

type Props = {
  style?: StyleProp<ViewStyle>;
  /** A phone's screen reader reads out the row as one. */
  accessible?: boolean;
  children: ReactNode;
};

/** Two parts at the ends of a line, one below the other where they don't fit. */
export function InlineRow({ style, accessible, children }: Props) {
  return (
    <View accessible={accessible} style={[styles.row, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: Spacing.three,
    rowGap: Spacing.one,
  },
});
