import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { IconDrawing, type IconShape } from './IconDrawing';
import { SurfaceCard } from './SurfaceCard';
import { Colors, Spacing } from './theme';

export function DetailPanel({ Icon, title, children }: { Icon: IconShape; title: string; children: ReactNode }) {
  return (
    <SurfaceCard>
      <View style={styles.title}>
        <IconDrawing of={Icon} color={Colors.light.accent} size={20} />
        <AppText size="lg" weight="bold" role="heading" style={styles.titleText}>
          {title}
        </AppText>
      </View>
      {children}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  titleText: { flex: 1 },
});
