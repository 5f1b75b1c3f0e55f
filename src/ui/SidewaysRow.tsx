import type { Ref } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import { Spacing } from './theme';

type Props = Pick<ScrollViewProps, 'role' | 'children' | 'contentContainerStyle'> & { ref?: Ref<ScrollView> };

/** A page's row of controls that scrolls sideways, out to the edges of the screen. */
export function SidewaysRow({ contentContainerStyle, ...props }: Props) {
  return (
    <ScrollView
      {...props}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    />
  );
}

const styles = StyleSheet.create({
  // Above and below there is room for the ring around a focused control.
  row: { flexGrow: 0, marginHorizontal: -Spacing.four, marginVertical: -Spacing.one },
  content: { gap: Spacing.two, paddingHorizontal: Spacing.four, paddingVertical: Spacing.one },
});
