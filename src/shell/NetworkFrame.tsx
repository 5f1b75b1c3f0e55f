import RefreshCw from 'lucide/dist/esm/icons/refresh-cw.mjs';
import WifiOff from 'lucide/dist/esm/icons/wifi-off.mjs';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { AccessibilityInfo, ActivityIndicator, Platform, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { Colors, Radius, Shadow, Spacing, touchSize, white } from '@/ui/theme';
import type { NetworkStatus } from './connectivity';

type Props = { status: NetworkStatus; onRetry: () => void };

/**
 * Says above the screens that the server can't be reached. They begin below it: lying over them, it would cover their
 * way back for as long as the network is gone.
 */
export function NetworkFrame({ children, ...props }: Props & { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const [bannerHeight, setBannerHeight] = useState(0);
  const top = Math.max(insets.top, bannerHeight);
  return (
    <View style={styles.frame}>
      <View
        // The banner's box is there before its text: a screen reader says only what changes.
        aria-live="polite"
        onLayout={({ nativeEvent }) => setBannerHeight(nativeEvent.layout.height)}
        style={styles.overlay}
      >
        {props.status === 'online' ? null : <NetworkBanner {...props} />}
      </View>
      <SafeAreaInsetsContext.Provider value={{ top, bottom: insets.bottom, left: 0, right: 0 }}>
        <View
          role="main"
          // A phone held sideways has its camera or its buttons at these edges.
          style={[styles.screens, { paddingLeft: insets.left, paddingRight: insets.right }]}
        >
          {children}
        </View>
      </SafeAreaInsetsContext.Provider>
    </View>
  );
}

function NetworkBanner({ status, onRetry }: Props) {
  const { t } = useI18n();
  const insets = useSafeAreaInsets();
  const checking = status === 'checking';
  const announce = useEffectEvent(() => AccessibilityInfo.announceForAccessibility(t('network.offline')));
  useEffect(() => {
    // Other screen readers say by themselves what changes in the box.
    if (Platform.OS === 'ios') announce();
  }, []);

  return (
    <View style={[styles.margin, { paddingTop: insets.top + Spacing.two }]}>
      <View style={[styles.banner, { backgroundColor: checking ? Colors.light.accent : Colors.light.danger }]}>
        {checking ? (
          <ActivityIndicator aria-hidden size="small" color={white} />
        ) : (
          <IconDrawing of={WifiOff} color={white} size={18} />
        )}
        <AppText size="xs" weight="semibold" style={styles.text}>
          {t(checking ? 'network.checking' : 'network.offline')}
        </AppText>
        <Pressable
          role="button"
          disabled={checking}
          onPress={onRetry}
          style={({ pressed }) => [styles.touch, { opacity: checking ? 0.72 : pressed ? 0.78 : 1 }]}
        >
          <View style={styles.button}>
            {checking ? null : <IconDrawing of={RefreshCw} color={white} size={14} />}
            <AppText size="xs" weight="bold" style={styles.white}>
              {t(checking ? 'network.checkingAction' : 'network.retry')}
            </AppText>
          </View>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: Colors.light.background },
  screens: { flex: 1 },
  overlay: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  margin: { alignItems: 'center', paddingHorizontal: Spacing.four, pointerEvents: 'box-none' },
  banner: {
    width: '100%',
    maxWidth: 420,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.one,
    borderRadius: Radius.sm,
    ...Shadow.fab,
  },
  text: { flex: 1, color: white },
  white: { color: white },
  touch: { minHeight: touchSize, justifyContent: 'center' },
  button: {
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    paddingHorizontal: Spacing.two,
    borderRadius: Radius.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 255, 255, 0.5)',
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
});
