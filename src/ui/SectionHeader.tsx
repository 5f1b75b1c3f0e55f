import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { Spacing, touchSize, widthForText } from './theme';

type Props = { title: string; action?: string; onPress?: () => void; ref?: Ref<View> };

/** The title of a part of a page or card, with a link where there is one. */
export function SectionHeader({ title, action, onPress, ref }: Props) {
  return (
    <View ref={ref} style={styles.header}>
      <AppText size="lg" weight="bold" role="heading" style={[styles.title, { flexBasis: widthForText(120) }]}>
        {title}
      </AppText>
      {action && onPress ? (
        <Pressable role="link" onPress={onPress} style={styles.action}>
          <AppText size="sm" weight="semibold" color="accent">
            {action}
          </AppText>
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.two,
    marginBottom: Spacing.two,
  },
  title: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
  // The touch area reaches beyond the text without making the row taller or moving the text from its edge.
  action: {
    // Below a long title, too, it ends where the text beside it does.
    marginLeft: 'auto',
    flexShrink: 1,
    minWidth: touchSize,
    minHeight: touchSize,
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginVertical: -Spacing.three,
    marginRight: -Spacing.two,
    paddingHorizontal: Spacing.two,
  },
});
