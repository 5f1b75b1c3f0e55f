import { use, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Colors, MaxContentWidth, Shadow, Spacing } from './theme';

/**
 * The buttons of a page, in the footer of its `Screen`; what doesn't fit beside the others goes on a second line. A
 * record's are `RecordActions`, a form's a `SubmitBar`: both bring it along.
 */
export function DetailActionBar({ children }: { children: ReactNode }) {
  const insets = use(SafeAreaInsetsContext);
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(Spacing.four, insets?.bottom ?? 0) }]}>
      <View style={styles.row}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: Spacing.three,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.light.border,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  row: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: MaxContentWidth,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
  },
});
