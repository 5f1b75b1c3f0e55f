import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Spacing } from './theme';

type Props = {
  style?: StyleProp<ViewStyle>;
  /** A phone's screen reader reads it out as one. */
  accessible?: boolean;
  children: ReactNode;
};

/** What stands at the two ends of a line, or below each other where it doesn't fit. */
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
