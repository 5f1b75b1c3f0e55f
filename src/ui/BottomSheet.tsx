import X from 'lucide/dist/esm/icons/x.mjs';
import { use } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { IconDrawing } from './IconDrawing';
import { SheetLayer, type SheetLayerProps } from './SheetLayer';
import { Colors, Radius, Shadow, Spacing, touchSize } from './theme';

/** `maxHeight` is the share of the screen that the sheet may take. */
export function BottomSheet({ maxHeight, children, ...layer }: SheetLayerProps & { maxHeight: number }) {
  const insets = use(SafeAreaInsetsContext);
  const { height } = useWindowDimensions();
  const paddingBottom = Math.max(Spacing.four, insets?.bottom ?? 0);
  return (
    <SheetLayer {...layer}>
      <View style={[styles.sheet, { maxHeight: height * maxHeight, paddingBottom }]}>
        <View style={styles.grabber} />
        {children}
      </View>
    </SheetLayer>
  );
}

type SheetHeaderProps = { title: string; description?: string; closeLabel?: string; onClose: () => void };

export function SheetHeader({ title, description, closeLabel, onClose }: SheetHeaderProps) {
  const { t } = useI18n();
  return (
    <View style={styles.header}>
      {/* A phone's screen reader begins here, and says both in one go. */}
      <View accessible={!!description} style={styles.heading}>
        <AppText size="lg" weight="bold" role="heading">
          {title}
        </AppText>
        {description ? (
          <AppText size="sm" color="secondary">
            {description}
          </AppText>
        ) : null}
      </View>
      <Pressable
        role="button"
        aria-label={closeLabel ?? t('common.close')}
        onPress={onClose}
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
      >
        <View style={styles.closeShape}>
          <IconDrawing of={X} color={Colors.light.textSecondary} size={20} />
        </View>
      </Pressable>
    </View>
  );
}

/** What scrolls in a sheet, and the buttons below it. */
export const sheetStyles = StyleSheet.create({
  // Reaches to the edges of the sheet, as rows that scroll sideways do, and leaves room for the ring around a focused field.
  scroll: { flexGrow: 0, flexShrink: 1, marginHorizontal: -Spacing.four, marginVertical: -Spacing.one },
  content: { gap: Spacing.four, paddingHorizontal: Spacing.four, paddingVertical: Spacing.one },
  buttons: { flexDirection: 'row', gap: Spacing.two },
  button: { flex: 1 },
});

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 560,
    flexShrink: 1,
    gap: Spacing.four,
    padding: Spacing.four,
    borderTopLeftRadius: Radius.xl,
    borderTopRightRadius: Radius.xl,
    backgroundColor: Colors.light.background,
    ...Shadow.fab,
  },
  grabber: {
    alignSelf: 'center',
    width: 42,
    height: 4,
    borderRadius: Radius.full,
    backgroundColor: Colors.light.border,
  },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.three },
  heading: { flex: 1, gap: Spacing.one },
  close: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  closeShape: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
  },
  pressed: { opacity: 0.76 },
});
