import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors, Radius, Shadow } from './theme';

/** Rows in one card, from edge to edge. Each draws its own divider. */
export function RowGroup({ children }: { children: ReactNode }) {
  return <View style={styles.group}>{children}</View>;
}

const styles = StyleSheet.create({
  group: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.lg,
    backgroundColor: Colors.light.backgroundElement,
    overflow: 'hidden',
    ...Shadow.card,
  },
});
