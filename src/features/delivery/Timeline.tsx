import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors, Radius, Spacing } from '@/ui/theme';

/** The colour of an entry, by whom or what it is about. */
const tones = {
  customer: Colors.light.success,
  driver: Colors.light.accent,
  waypoint: Colors.light.amber,
  money: Colors.light.amber,
  failure: Colors.light.danger,
};

export type TimelineTone = keyof typeof tones;

export function Timeline({ children }: { children: ReactNode }) {
  return (
    <View style={styles.timeline}>
      <View style={styles.line} />
      {children}
    </View>
  );
}

export function TimelineEntry({ tone, children }: { tone: TimelineTone; children: ReactNode }) {
  return (
    <View style={styles.entry}>
      <TimelineDot tone={tone} />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

export function TimelineDot({ tone }: { tone: TimelineTone }) {
  return <View style={[styles.dot, { backgroundColor: tones[tone] }]} />;
}

const dotSize = 10;

const styles = StyleSheet.create({
  timeline: { gap: Spacing.four },
  line: {
    position: 'absolute',
    top: Spacing.two,
    bottom: Spacing.two,
    left: dotSize / 2 - 0.5,
    width: 1,
    backgroundColor: Colors.light.border,
  },
  entry: { flexDirection: 'row', gap: Spacing.three },
  dot: { width: dotSize, height: dotSize, marginTop: 5, borderRadius: Radius.full },
  content: { flex: 1, gap: Spacing.one },
});
