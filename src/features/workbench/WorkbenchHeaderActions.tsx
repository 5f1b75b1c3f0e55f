import { router } from 'expo-router';
import MessageSquareText from 'lucide/dist/esm/icons/message-square-text.mjs';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Radius, Spacing, touchSize, white } from '@/ui/theme';
import { alarmGroups, firstAlarmTarget, totalAlarmCount } from './alarmCounts';
import { useWorkbench } from './useWorkbench';

/** At the end of every tab's header: how many business alarms wait, and the way to them. */
export function WorkbenchHeaderActions() {
  const { t } = useI18n();
  const { alarms } = useWorkbench();
  const permissions = useSessionStore((session) => session.permissions);
  const groups = alarmGroups(alarms, permissions);
  const target = firstAlarmTarget(groups);

  return (
    <View style={styles.row}>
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

type HeaderActionProps = {
  Icon: IconShape;
  accessibilityLabel: string;
  badge?: number;
  disabled?: boolean;
  onPress: () => void;
};

function HeaderAction({ Icon, accessibilityLabel, badge = 0, disabled = false, onPress }: HeaderActionProps) {
  const count = badge > 99 ? '99+' : String(badge);
  return (
    <Pressable
      role="button"
      aria-label={badge > 0 ? `${accessibilityLabel} (${count})` : accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.action, disabled ? styles.disabled : pressed && styles.pressed]}
    >
      <IconDrawing of={Icon} color={Colors.light.text} size={22} />
      {badge > 0 ? (
        <View style={styles.badge}>
          <AppText size="xs" weight="bold" style={styles.count}>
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
