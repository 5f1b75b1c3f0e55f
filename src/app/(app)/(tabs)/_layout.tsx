import { Tabs } from 'expo-router';
import BriefcaseBusiness from 'lucide/dist/esm/icons/briefcase-business.mjs';
import CircleDollarSign from 'lucide/dist/esm/icons/circle-dollar-sign.mjs';
import House from 'lucide/dist/esm/icons/house.mjs';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import UserRound from 'lucide/dist/esm/icons/user-round.mjs';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { canAccessPrimaryTab, primaryTabScenes, type PrimaryTab } from '@/frame/access';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { Messages } from '@/shell/messages/Messages';
import { SignedInPage, useIsReady } from '@/shell/SignedInPage';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Shadow, touchSize } from '@/ui/theme';

const tabs: Record<PrimaryTab, { label: MessageKey; icon: IconShape }> = {
  workbench: { label: 'tabs.workbench', icon: House },
  orders: { label: 'tabs.orders', icon: ReceiptText },
  operations: { label: 'tabs.business', icon: BriefcaseBusiness },
  finance: { label: 'tabs.finance', icon: CircleDollarSign },
  settings: { label: 'tabs.me', icon: UserRound },
};

const itemHeight = 56;

export default function AppTabsLayout() {
  const { t } = useI18n();
  const permissions = useSessionStore((session) => session.permissions);
  const isReady = useIsReady();
  const insets = useSafeAreaInsets();
  // Above a phone's own bar at the bottom edge there must be room for the icon and its label.
  const height = Math.max(76, insets.bottom + itemHeight);
  const isAllowed = (tab: PrimaryTab) => canAccessPrimaryTab(permissions, tab);

  return (
    <>
      <Tabs
        // Back from a link leads here; without a name it would be the first file, allowed or not.
        initialRouteName={primaryTabScenes.find(isAllowed)}
        screenLayout={(page) => <SignedInPage {...page} />}
        tabBar={isReady ? undefined : () => null}
        screenOptions={{
          headerShown: false,
          tabBarActiveTintColor: Colors.light.accent,
          tabBarInactiveTintColor: Colors.light.textTertiary,
          tabBarStyle: [styles.bar, { height }],
          // The longer a label, the wider its tab: "Arbeitsplatz" has no room in a fifth of a phone.
          tabBarItemStyle: { flex: undefined, flexGrow: 1, flexShrink: 1, flexBasis: 'auto', minWidth: touchSize },
          tabBarIconStyle: { marginTop: (height - insets.bottom - itemHeight) / 2 },
          tabBarLabelPosition: 'below-icon',
          tabBarLabel: ({ color, children }) => (
            // As wide as the screen is, five labels have no room to grow.
            <AppText
              size="xs"
              weight="semibold"
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
              adjustsFontSizeToFit
              style={{ color }}
            >
              {children}
            </AppText>
          ),
        }}
      >
        {primaryTabScenes.map((tab) => (
          <Tabs.Screen
            key={tab}
            name={tab}
            options={{
              title: t(tabs[tab].label),
              // Without it an iPhone reads out "tab, 1 of 2" in English.
              tabBarAccessibilityLabel: t(tabs[tab].label),
              // Only hidden from the bar: the address still works, and its screen checks the right itself.
              href: isAllowed(tab) ? undefined : null,
              tabBarIcon: ({ color, focused }) => (
                <IconDrawing of={tabs[tab].icon} color={String(color)} size={24} filled={focused} />
              ),
            }}
          />
        ))}
      </Tabs>
      {/* The tabs lie under every page. */}
      {isReady ? <Messages /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 0, elevation: 0, backgroundColor: Colors.light.backgroundElement, ...Shadow.card },
});
