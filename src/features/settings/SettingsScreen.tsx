/*
 * Draws the account card on top and three sections of settings below it. The account and tenant
 * come from the session store, and profileFacts turns them into the texts of the card, so no
 * wording is worked out here. Presses on the card or its actions push the address of a panel,
 * while logging out is left to useLogout, whose running flag comes back as the busy state of its
 * button. Pulling the screen down refetches the workbench query.
 */
import { router } from 'expo-router';
import ChevronRight from 'lucide/dist/esm/icons/chevron-right.mjs';
import KeyRound from 'lucide/dist/esm/icons/key-round.mjs';
import LogOut from 'lucide/dist/esm/icons/log-out.mjs';
import UserRound from 'lucide/dist/esm/icons/user-round.mjs';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Pill } from '@/ui/Pill';
import { RowGroup } from '@/ui/RowGroup';
import { Screen } from '@/ui/Screen';
import { Colors, Spacing, touchSize, widthForText } from '@/ui/theme';
import { TabHeader } from '../tabHeader/TabHeader';
import { useWorkbench } from '../tabHeader/useWorkbench';
import { Avatar } from './Avatar';
import { profileFacts } from './profileCard';
import { panelAddress, type SettingPanel } from './settingPanels';
import { SettingSection } from './SettingSection';
import { useLogout } from './useLogout';

export function SettingsScreen() {
  const { t } = useI18n();
  // The account may be missing, which is why the avatar's address is read with `?.` below.
  const { account, tenant } = useSessionStore();
  const { name, roleBadge, roleSummary, tenantLine } = profileFacts(account, tenant, t);
  const workbench = useWorkbench();
  const logout = useLogout();
  // Takes the panel first and returns the press handler, so calling it while rendering only builds
  // a function. The navigation happens when that function runs.
  const open = (panel: SettingPanel) => () => router.push(panelAddress(panel));

  return (
    <Screen
      onRefresh={workbench.refetch}
      refreshLabel={t('settings.refresh.pull')}
      refreshingLabel={t('settings.refresh.syncing')}
    >
      <TabHeader title={t('settings.title.me')} subtitle={t('settings.slogan')} />
      <RowGroup>
        <Pressable
          role="button"
          aria-label={t('settings.actions.openProfile')}
          onPress={open('profile')}
          style={({ pressed }) => [styles.person, pressed && styles.pressed]}
        >
          <Avatar name={name} uri={account?.avatar} />
          <View style={styles.facts}>
            <View style={styles.nameRow}>
              <AppText size="lg" weight="bold" numberOfLines={1} style={styles.name}>
                {name}
              </AppText>
              <Pill tone="accent" label={roleBadge} />
            </View>
            <AppText size="sm" color="secondary" numberOfLines={2}>
              {tenantLine}
            </AppText>
            <AppText size="xs" color="tertiary" numberOfLines={2}>
              {roleSummary}
            </AppText>
          </View>
          <IconDrawing of={ChevronRight} color={Colors.light.textTertiary} />
        </Pressable>
        <View style={styles.actions}>
          <ProfileAction Icon={UserRound} label={t('settings.profile.profile')} onPress={open('profile')} />
          <ProfileAction Icon={KeyRound} label={t('settings.profile.password')} onPress={open('password')} />
          <ProfileAction
            Icon={LogOut}
            label={t('settings.actions.logout')}
            danger
            busy={logout.running}
            onPress={logout.start}
          />
        </View>
      </RowGroup>
      <SettingSection group="basicData" title={t('settings.groups.basicData')} />
      <SettingSection group="delivery" title={t('settings.groups.deliveryManagement')} />
      <SettingSection group="business" title={t('settings.groups.businessSettings')} />
    </Screen>
  );
}

/**
 * Only the label and the icon tell the actions apart; danger and busy default to false, so a plain
 * link to a panel leaves both out.
 */
type ActionProps = { Icon: IconShape; label: string; danger?: boolean; busy?: boolean; onPress: () => void };

/**
 * One button under the card. While busy it is disabled, so a second press can't start the action
 * again, and a spinner of the icon's size takes the icon's place, which keeps the label where it
 * was.
 */
function ProfileAction({ Icon, label, danger = false, busy = false, onPress }: ActionProps) {
  // The icon and the spinner need the colour value itself, while AppText takes the name of a
  // colour. Both choices hang on the same flag and must change together.
  const color = danger ? Colors.light.danger : Colors.light.accent;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [styles.action, { minWidth: widthForText(88) }, pressed && styles.pressed]}
    >
      {busy ? <ActivityIndicator size={16} color={color} /> : <IconDrawing of={Icon} color={color} size={16} />}
      <AppText size="xs" weight="semibold" color={danger ? 'danger' : 'accent'} numberOfLines={1}>
        {label}
      </AppText>
    </Pressable>
  );
}

/**
 * Holds the colour alone. The row of actions draws it along its top and each action along its
 * left, so each sets its own border width.
 */
const divider = { borderColor: Colors.light.backgroundSelected };

/**
 * The facts take the width left between avatar and chevron. The name may shrink, so a long one is
 * cut to its single line instead of pushing the pill out. Actions that don't fit side by side
 * wrap, and flexGrow then fills each line.
 */
const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three, padding: Spacing.four },
  facts: { flex: 1, gap: Spacing.half },
  nameRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Spacing.two,
    rowGap: Spacing.half,
  },
  name: { flexShrink: 1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', borderTopWidth: 1, ...divider },
  action: {
    // Each action is as wide as its own label needs: a third of a small phone is too little for some.
    flexGrow: 1,
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.one,
    paddingHorizontal: Spacing.one,
    // The divider before the first action lies under the card's edge.
    marginLeft: -1,
    borderLeftWidth: 1,
    ...divider,
  },
  pressed: { opacity: 0.74, transform: [{ scale: 0.98 }] },
});
