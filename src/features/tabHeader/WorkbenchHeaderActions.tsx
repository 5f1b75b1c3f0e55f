import { router } from 'expo-router';
import MessageSquareText from 'lucide/dist/esm/icons/message-square-text.mjs';
import ScanLine from 'lucide/dist/esm/icons/scan-line.mjs';
import SlidersHorizontal from 'lucide/dist/esm/icons/sliders-horizontal.mjs';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { scanPermissions } from '@/frame/api/warehouse/scan';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Radius, Shadow, Spacing, touchSize, white, widthForText } from '@/ui/theme';
import { alarmGroups, firstAlarmTarget, totalAlarmCount } from './alarmCounts';
import { useWorkbench } from './useWorkbench';

/** The end of every tab's header: the tools, and the alarm button with the number of business alarms. */
export function WorkbenchHeaderActions() {
  const { t } = useI18n();
  const { alarms } = useWorkbench();
  const permissions = useSessionStore((session) => session.permissions);
  const groups = alarmGroups(alarms, permissions);
  const target = firstAlarmTarget(groups);

  return (
    <View style={styles.row}>
      <ToolsMenu />
      <HeaderAction
        Icon={MessageSquareText}
        accessibilityLabel={t('workbench.alertMessages')}
        badge={totalAlarmCount(groups)}
        disabled={!target}
        onPress={() => target && router.push({ pathname: '/(app)/alarms/[type]', params: { type: target } })}
      />
    </View>
  );
}

function ToolsMenu() {
  const { t } = useI18n();
  const canScan = useCanAccess(scanPermissions);
  const [open, setOpen] = useState(false);
  const scan = () => {
    setOpen(false);
    router.push('/(app)/business/inventory-scan');
  };
  return (
    <View>
      <HeaderAction
        Icon={SlidersHorizontal}
        accessibilityLabel={t('workbench.tools.title')}
        expanded={open}
        onPress={() => setOpen(!open)}
      />
      {open ? (
        <View role="menu" style={[styles.menu, { width: widthForText(140) }]}>
          <ToolMenuItem
            Icon={ScanLine}
            label={t('workbench.access.scanInventory')}
            disabled={!canScan}
            onPress={scan}
          />
        </View>
      ) : null}
    </View>
  );
}

type ToolMenuItemProps = { Icon: IconShape; label: string; disabled: boolean; onPress: () => void };

function ToolMenuItem({ Icon, label, disabled, onPress }: ToolMenuItemProps) {
  return (
    <Pressable
      role="menuitem"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.item, disabled ? styles.disabled : pressed && styles.pressed]}
    >
      <IconDrawing of={Icon} color={disabled ? Colors.light.textTertiary : Colors.light.accent} size={20} />
      <AppText size="sm" weight="semibold" color={disabled ? 'tertiary' : 'primary'} numberOfLines={1}>
        {label}
      </AppText>
    </Pressable>
  );
}

type HeaderActionProps = {
  Icon: IconShape;
  accessibilityLabel: string;
  badge?: number;
  disabled?: boolean;
  /** For a button that opens a menu: whether that is open. */
  expanded?: boolean;
  onPress: () => void;
};

function HeaderAction({ Icon, accessibilityLabel, badge = 0, disabled, expanded, onPress }: HeaderActionProps) {
  const count = badge > 99 ? '99+' : String(badge);
  return (
    <Pressable
      role="button"
      aria-label={badge > 0 ? `${accessibilityLabel} (${count})` : accessibilityLabel}
      aria-expanded={expanded}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.action, disabled ? styles.disabled : pressed && styles.pressed]}
    >
      <IconDrawing of={Icon} color={Colors.light.text} size={22} />
      {badge > 0 ? (
        <View style={styles.badge}>
          <AppText size="xs" weight="bold" maxFontSizeMultiplier={1.2} style={styles.count}>
            {count}
          </AppText>
        </View>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.four },
  action: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  menu: {
    position: 'absolute',
    top: touchSize,
    // As far as the button beside it: at twice the size the menu is nearly as wide as a small phone.
    right: -(touchSize + Spacing.four),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  item: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    paddingHorizontal: Spacing.four,
  },
  disabled: { opacity: 0.42 },
  pressed: { opacity: 0.72, transform: [{ scale: 0.98 }] },
  badge: {
    position: 'absolute',
    top: 0,
    right: -2,
    minWidth: 18,
    alignItems: 'center',
    paddingHorizontal: Spacing.one,
    borderRadius: Radius.full,
    backgroundColor: Colors.light.accent,
  },
  count: { color: white, fontSize: 11, lineHeight: 17 },
});
