import { useRef } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { BottomSheet, SheetHeader, sheetStyles } from '@/ui/BottomSheet';
import { IconDrawing } from '@/ui/IconDrawing';
import { Colors, Radius, Spacing } from '@/ui/theme';
import { actionVariants, type OrderActionItem } from './orderActions';

type Props = { actions: OrderActionItem[]; visible: boolean; onClose: () => void };

/** The actions that the bar has no room for. */
export function OrderMoreActionSheet({ actions, visible, onClose }: Props) {
  const { t } = useI18n();
  const title = t('details.order.section.moreActions');
  const chosen = useRef<OrderActionItem>(null);
  const takeChosen = () => {
    chosen.current?.onPress();
    chosen.current = null;
  };
  return (
    <BottomSheet maxHeight={0.82} visible={visible} label={title} onClose={onClose} onClosed={takeChosen}>
      <SheetHeader title={title} onClose={onClose} />
      <ScrollView style={sheetStyles.scroll} contentContainerStyle={styles.rows}>
        {actions.map((action) => (
          <MoreActionRow
            key={action.id}
            action={action}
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

function MoreActionRow({ action, onPress }: { action: OrderActionItem; onPress: () => void }) {
  const { label, Icon, disabled, loading } = action;
  const color = actionVariants[action.variant].text;
  const idle = disabled || loading;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={loading}
      disabled={idle}
      onPress={onPress}
      style={({ pressed }) => [styles.row, { opacity: idle ? 0.5 : pressed ? 0.78 : 1 }]}
    >
      <View style={styles.tile}>
        {loading ? (
          <ActivityIndicator size="small" color={Colors.light[color]} />
        ) : (
          <IconDrawing of={Icon} color={Colors.light[color]} size={20} />
        )}
      </View>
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
