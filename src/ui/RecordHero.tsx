import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { IconDrawing } from './IconDrawing';
import { SurfaceCard } from './SurfaceCard';
import { Colors, Radius, Spacing } from './theme';

type Props = {
  title: string;
  number: string;
  /** How the record stands. */
  badge: ReactNode;
  iconColor?: string;
  /** The order's own page has its head in a tint. */
  tinted?: boolean;
};

/** Which record a page shows, and how it stands. */
export function RecordHero({ title, number, badge, iconColor = Colors.light.accent, tinted }: Props) {
  return (
    <SurfaceCard style={[styles.hero, tinted && styles.tinted]}>
      <View style={[styles.tile, tinted && styles.tintedTile]}>
        <IconDrawing of={ReceiptText} color={iconColor} size={22} />
      </View>
      <View style={styles.content}>
        <View style={styles.texts}>
          <AppText size="lg" weight="bold" numberOfLines={2}>
            {title}
          </AppText>
          <AppText size="sm" color="secondary" numberOfLines={1}>
            {number}
          </AppText>
        </View>
        {badge}
      </View>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  hero: { flexDirection: 'row' },
  tinted: { borderWidth: 1, borderColor: Colors.light.accentSoft, backgroundColor: Colors.light.backgroundMuted },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  tintedTile: { backgroundColor: Colors.light.accentSoft },
  // The status goes below a name that leaves it no room. On a phone no row wraps whose only flexible part may shrink.
  content: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  texts: { flexGrow: 1, maxWidth: '100%', gap: Spacing.half },
});
