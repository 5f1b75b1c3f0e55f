import { StyleSheet, View } from 'react-native';
import { Colors, Radius } from './theme';

/** A bar for a share of a whole, in percent from 0 to 100. The figure itself stands beside it. */
export function ShareBar({ percent }: { percent: number }) {
  return (
    <View aria-hidden style={styles.track}>
      <View style={[styles.fill, { width: `${percent}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, borderRadius: Radius.full, backgroundColor: Colors.light.backgroundMuted, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: Radius.full, backgroundColor: Colors.light.accent },
});
