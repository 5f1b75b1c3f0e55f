import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { Colors, Radius, Spacing, white } from './theme';

type Props = { label: string; refreshingLabel: string; refreshing: boolean; pullDistance: Animated.Value };
type Progress = Animated.Value | Animated.AnimatedInterpolation<number>;

const useNativeDriver = Platform.OS !== 'web';

let stillPreferred = false;
void AccessibilityInfo.isReduceMotionEnabled().then((preferred) => (stillPreferred = preferred));

/** The indicator of a pull and of a refresh. Most pages are never pulled, and mount nothing of it. */
export function PullRefreshIndicator(props: Props) {
  const { refreshing, pullDistance } = props;
  const [needed, setNeeded] = useState(refreshing);
  if (refreshing && !needed) setNeeded(true);
  useEffect(() => {
    const listener = pullDistance.addListener(() => setNeeded(true));
    return () => pullDistance.removeListener(listener);
  }, [pullDistance]);
  return needed ? <Rings {...props} /> : null;
}

/** Everything moves by animated values alone, so a pull doesn't render again. */
function Rings({ label, refreshingLabel, refreshing, pullDistance }: Props) {
  const [active] = useState(() => new Animated.Value(refreshing ? 1 : 0));
  const [orbit] = useState(() => new Animated.Value(0));
  const [pulse] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!refreshing) return;
    move(active, 1).start();
    if (!stillPreferred) {
      Animated.loop(move(orbit, 1, 1100, Easing.linear)).start();
      Animated.loop(Animated.sequence([move(pulse, 1, 760), move(pulse, 0, 760)])).start();
    }
    // A new animation of a number ends the one before, the endless ones too.
    return () => {
      move(active, 0).start();
      move(pulse, 0).start();
      Animated.spring(orbit, { toValue: 0, damping: 16, stiffness: 150, useNativeDriver }).start();
    };
  }, [refreshing, active, orbit, pulse]);

  const pulled = pullDistance.interpolate({ inputRange: [8, 96], outputRange: [0, 1], extrapolate: 'clamp' });
  const visibility = larger(
    pullDistance.interpolate({ inputRange: [4, 96], outputRange: [0, 1], extrapolate: 'clamp' }),
    active,
  );
  // The pull turns the rings by 210 degrees; what is left of a refresh's turn springs back.
  const turn = refreshing ? orbit : Animated.add(orbit, Animated.multiply(pulled, 210 / 360));

  return (
    <Animated.View
      aria-hidden={!refreshing}
      style={[
        styles.strip,
        {
          opacity: between(visibility, [0, 1], [0, 0.16]),
          transform: [{ translateY: between(visibility, [-18, 8]) }, { scale: between(visibility, [0.86, 1]) }],
        },
      ]}
    >
      <Animated.View
        style={[
          styles.halo,
          {
            transform: [
              { scale: Animated.add(between(larger(pulled, active), [0.92, 1]), Animated.multiply(pulse, 0.06)) },
            ],
          },
        ]}
      >
        <Animated.View style={[styles.orbitRing, { transform: [{ rotate: degrees(turn, 360) }] }]}>
          <View style={[styles.dot, { left: 28, top: -1, backgroundColor: Colors.light.accent }]} />
          <View style={[styles.dot, { left: 2, top: 35, backgroundColor: '#22C987' }]} />
          <View style={[styles.dot, { right: 9, bottom: 5, backgroundColor: '#FF982F' }]} />
        </Animated.View>
        <Animated.View style={[styles.counterRing, { transform: [{ rotate: degrees(turn, -360) }] }]}>
          <View style={styles.counterDot} />
        </Animated.View>
        <View style={styles.core}>
          <Animated.View
            style={[
              styles.beam,
              {
                opacity: refreshing ? between(pulse, [0.38, 0.9]) : 0.36,
                transform: [{ translateX: between(pulse, [-10, 10]) }, { rotate: '-18deg' }],
              },
            ]}
          />
          <View style={styles.coreDot} />
        </View>
      </Animated.View>
      <View style={styles.label}>
        <AppText size="xs" weight="semibold" color="secondary" numberOfLines={1} aria-live="polite">
          {refreshing ? refreshingLabel : label}
        </AppText>
      </View>
    </Animated.View>
  );
}

function move(value: Animated.Value, toValue: number, duration = 180, easing = Easing.inOut(Easing.ease)) {
  return Animated.timing(value, { toValue, duration, easing, useNativeDriver });
}

function between(progress: Progress, outputRange: [number, number], inputRange: [number, number] = [0, 1]) {
  return progress.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
}

/** Animated numbers know no maximum: the second, and what the first has above it. */
function larger(one: Progress, other: Progress) {
  return Animated.add(other, between(Animated.subtract(one, other), [0, 1]));
}

function degrees(turn: Progress, full: number) {
  return turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', `${full}deg`] });
}

const accent = (opacity: number) => `rgba(0, 84, 208, ${opacity})`;
const whiteAt = (opacity: number) => `rgba(255, 255, 255, ${opacity})`;
const circle = (size: number) => ({ width: size, height: size, borderRadius: Radius.full });

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    left: 0,
    right: 0,
    height: 104,
    paddingTop: Spacing.one,
    gap: Spacing.one,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  halo: {
    ...circle(68),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: whiteAt(0.92),
    borderWidth: 1,
    borderColor: accent(0.1),
  },
  orbitRing: { ...circle(68), position: 'absolute', borderWidth: 1, borderColor: accent(0.18) },
  dot: { ...circle(12), position: 'absolute', borderWidth: 2, borderColor: white },
  counterRing: {
    ...circle(58),
    position: 'absolute',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: accent(0.12),
  },
  counterDot: {
    ...circle(10),
    position: 'absolute',
    top: -5,
    borderWidth: 2,
    borderColor: '#8B5CF6',
    backgroundColor: white,
  },
  core: {
    ...circle(40),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 3,
    borderColor: white,
    backgroundColor: Colors.light.accent,
  },
  beam: {
    position: 'absolute',
    top: 15,
    left: 4,
    right: 4,
    height: 9,
    borderRadius: Radius.full,
    backgroundColor: whiteAt(0.8),
  },
  coreDot: { ...circle(14), backgroundColor: whiteAt(0.9) },
  label: {
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.half,
    borderRadius: Radius.full,
    borderWidth: 1,
    borderColor: accent(0.08),
    backgroundColor: whiteAt(0.82),
  },
});
