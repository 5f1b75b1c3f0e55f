import { useRef } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { OfferedAction } from './ActionBar';
import { AppText } from './AppText';
import { BottomSheet, SheetHeader, sheetStyles } from './BottomSheet';
import type { ButtonTone } from './Button';
import { IconDrawing } from './IconDrawing';
import { Colors, Radius, Spacing } from './theme';

type Props = {
  title: string;
  description?: string;
  actions: OfferedAction[];
  visible: boolean;
  onClose: () => void;
};

/** Actions to choose from, such as those that the bar has no room for. */
export function MoreActionsSheet({ title, description, actions, visible, onClose }: Props) {
  const chosen = useRef<OfferedAction>(null);
  const takeChosen = () => {
    chosen.current?.onPress();
    chosen.current = null;
  };
  return (
    <BottomSheet maxHeight={0.82} visible={visible} label={title} onClose={onClose} onClosed={takeChosen}>
      <SheetHeader title={title} description={description} onClose={onClose} />
      <ScrollView style={sheetStyles.scroll} contentContainerStyle={[sheetStyles.content, styles.rows]}>
        {actions.map((action) => (
          <ActionRow
            key={action.id}
            {...action}
            onPress={() => {
              chosen.current = action;
              onClose();
            }}
          />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const rowColors: Partial<Record<ButtonTone, 'danger' | 'success'>> = {
  danger: 'danger',
  dangerOutline: 'danger',
  success: 'success',
  successOutline: 'success',
};

function ActionRow({ label, Icon, tone = 'primary', disabled, locked, loading, onPress }: OfferedAction) {
  const color = rowColors[tone] ?? 'accent';
  const idle = disabled || locked || loading;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={loading}
      disabled={idle}
      onPress={onPress}
      style={({ pressed }) => [styles.row, { opacity: idle ? 0.5 : pressed ? 0.78 : 1 }]}
    >
      {Icon ? (
        <View style={styles.tile}>
          {loading ? (
            <ActivityIndicator size="small" color={Colors.light[color]} />
          ) : (
            <IconDrawing of={Icon} color={Colors.light[color]} size={20} />
          )}
        </View>
      ) : null}
      <AppText size="sm" weight="semibold" color={color} style={styles.label}>
        {label}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  rows: { gap: Spacing.two },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.two,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  tile: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
    backgroundColor: Colors.light.backgroundMuted,
  },
  label: { flex: 1 },
});
