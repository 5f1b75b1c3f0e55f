import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useI18n } from '@/i18n/i18n';
import { useWhole, WholePage } from './firstPicture';
import { showFocusedField } from './focusedField';
import { pageScroller } from './pageScroller';
import { PullRefreshIndicator } from './PullRefreshIndicator';
import { PullToRefresh, RefreshButton } from './PullToRefresh';
import { PageScroller } from './scrollContext';
import { useScrollMemory } from './scrollMemory';
import { Colors, MaxContentWidth, Spacing } from './theme';

export type ScreenProps = {
  children?: ReactNode;
  /** Stays in sight below the scrolling content. */
  footer?: ReactNode;
  /** Settles when the refresh is done. A failure is for the screen's data to show. */
  onRefresh?: () => Promise<unknown>;
  refreshLabel?: string;
  refreshingLabel?: string;
  /** Parameters of the address that change only a part of the page: the page doesn't scroll then. */
  partParameters?: string[];
  /** The current step, for a page that leads through several: each begins at the top. */
  step?: string;
};

/** The container of every page. */
export function Screen({
  children,
  footer,
  onRefresh,
  refreshLabel,
  refreshingLabel,
  partParameters,
  step,
}: ScreenProps) {
  const { t } = useI18n();
  const insets = use(SafeAreaInsetsContext);
  const navigation = use(NavigationContext);
  const scrollView = useRef<ScrollView>(null);
  const { startsAtTop, rememberOffset } = useScrollMemory(scrollView, partParameters);
  const whole = useWhole(startsAtTop);
  useEffect(() => {
    if (step) scrollView.current?.scrollTo({ y: 0, animated: false });
  }, [step]);
  const [pullDistance] = useState(() => new Animated.Value(0));
  const seen = useRef({ offset: 0, height: 0 });
  const { refreshing, refresh } = useRefresh(onRefresh);

  const label = refreshLabel ?? t('refresh.pullDefault');

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.y;
    rememberOffset(offset);
    const pull = Math.max(0, -offset);
    if (pull !== Math.max(0, -seen.current.offset)) pullDistance.setValue(pull);
    seen.current.offset = offset;
  };
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    const isLower = height < seen.current.height;
    seen.current.height = height;
    if (isLower) showFocusedField(scrollView.current, seen.current);
  };

  return (
    <View
      // On a phone the second tap of a glove still reaches the page that the first has covered with another.
      onStartShouldSetResponderCapture={() => navigation?.isFocused() === false}
      style={[styles.screen, { paddingTop: insets?.top }]}
    >
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        {onRefresh ? (
          <PullRefreshIndicator
            label={label}
            refreshingLabel={refreshingLabel ?? t('refresh.syncingDefault')}
            refreshing={refreshing}
            pullDistance={pullDistance}
          />
        ) : null}
        <PageScroller value={scrollView}>
          <ScrollView
            ref={scrollView}
            style={pageScroller}
            contentContainerStyle={[styles.column, footer ? styles.aboveFooter : null]}
            keyboardShouldPersistTaps="handled"
            onScroll={onScroll}
            onLayout={onLayout}
            scrollEventThrottle={16}
            refreshControl={
              onRefresh && <PullToRefresh refreshing={refreshing} onRefresh={refresh} pullDistance={pullDistance} />
            }
          >
            <WholePage value={whole}>{children}</WholePage>
            {onRefresh && whole ? <RefreshButton label={label} refreshing={refreshing} onPress={refresh} /> : null}
          </ScrollView>
          {whole ? footer : null}
        </PageScroller>
      </KeyboardAvoidingView>
    </View>
  );
}

/** A quick refresh stays in sight for this long, so that one sees that it has happened. */
const leastRefreshTime = 640;

function useRefresh(onRefresh?: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const running = useRef(false);

  const refresh = async () => {
    if (!onRefresh || running.current) return;
    running.current = true;
    setRefreshing(true);
    const seen = new Promise((resolve) => setTimeout(resolve, leastRefreshTime));
    try {
      await onRefresh();
    } catch {
      // The screen shows the failure with its data.
    }
    await seen;
    running.current = false;
    setRefreshing(false);
  };

  return { refreshing, refresh };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.light.background },
  fill: { flex: 1 },
  column: {
    minHeight: '100%',
    marginHorizontal: 'auto',
    width: '100%',
    maxWidth: MaxContentWidth,
    gap: Spacing.four,
    paddingHorizontal: Spacing.four,
    paddingTop: Spacing.two,
    paddingBottom: Spacing.eight + Spacing.six,
  },
  aboveFooter: { paddingBottom: 2 * Spacing.eight },
});
