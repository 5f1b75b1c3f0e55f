import type { Href } from 'expo-router';
import ChevronLeft from 'lucide/dist/esm/icons/chevron-left.mjs';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { IconDrawing, type IconShape } from './IconDrawing';
import { Colors, Radius, Spacing, touchSize } from './theme';
import { useGoBack } from './useGoBack';
import { usePageHeading } from './usePageHeading';

type Props = { title: string; subtitle?: string; left?: ReactNode; right?: ReactNode };

/** The head of a page. A `PageScreen` has one. */
export function AppTopBar({ title, subtitle, left, right }: Props) {
  const heading = usePageHeading(title);
  return (
    <View style={styles.bar}>
      <View style={styles.slot}>{left}</View>
      <View style={styles.title}>
        <AppText size="lg" weight="bold" align="center" numberOfLines={2} {...heading}>
          {title}
        </AppText>
        {subtitle ? (
          <AppText size="xs" color="secondary" align="center" numberOfLines={2}>
            {subtitle}
          </AppText>
        ) : null}
      </View>
      <View style={[styles.slot, styles.right]}>{right}</View>
    </View>
  );
}

type HeaderIconButtonProps = { Icon: IconShape; onPress: () => void; accessibilityLabel: string };

export function HeaderIconButton({ Icon, onPress, accessibilityLabel }: HeaderIconButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      onPress={onPress}
      style={({ pressed }) => [styles.iconButton, pressed && styles.pressed]}
    >
      <IconDrawing of={Icon} color={Colors.light.textSecondary} size={21} strokeWidth={2.2} />
    </Pressable>
  );
}

/** `parent` is where a page leads that was opened by a link or a reload. */
export function BackButton({ parent }: { parent?: Href }) {
  const { t } = useI18n();
  return <HeaderIconButton Icon={ChevronLeft} accessibilityLabel={t('common.back')} onPress={useGoBack(parent)} />;
}

const styles = StyleSheet.create({
  bar: {
    // The menus of its buttons hang over what follows.
    zIndex: 1,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.light.background,
  },
  slot: { minWidth: touchSize, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  title: { flex: 1, minWidth: 0, gap: Spacing.half },
  iconButton: {
    width: touchSize,
    height: touchSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  pressed: { opacity: 0.74, transform: [{ scale: 0.98 }] },
});
