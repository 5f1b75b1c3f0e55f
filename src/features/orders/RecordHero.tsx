/*
 * Draws the head of a record page: an icon tile, a title with the number below it, and a status
 * badge. It takes the status as plain values and builds the badge itself.
 * OrderReceivedConfirmDetailScreen imports a component of the same name from '@/ui/RecordHero',
 * which is given a finished badge instead, so check the import before changing either.
 */
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import { StyleSheet, View } from 'react-native';
import { display } from '@/frame/values';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Radius, Spacing } from '@/ui/theme';

type Props = {
  title: string;
  number?: string | null;
  /** Gives the badge its colour. */
  status?: string | null;
  /**
   * The words are passed in already translated, and are required even where no status is known.
   */
  statusLabel: string;
  iconColor?: string;
};

/** Whose order, return or difference a page shows, and how it stands. */
export function RecordHero({ title, number, status, statusLabel, iconColor = Colors.light.accent }: Props) {
  return (
    <SurfaceCard style={styles.hero}>
      <View style={styles.tile}>
        <IconDrawing of={ReceiptText} color={iconColor} size={22} />
      </View>
      <View style={styles.content}>
        <View style={styles.texts}>
          <AppText size="lg" weight="bold" numberOfLines={2}>
            {title}
          </AppText>
          <AppText size="sm" color="secondary" numberOfLines={1}>
            {display(number)}
          </AppText>
        </View>
        <StatusBadge status={status} label={statusLabel} />
      </View>
    </SurfaceCard>
  );
}

/**
 * The texts can both grow and shrink, so a long title wraps to its two lines within the card
 * instead of running out of it.
 */
const styles = StyleSheet.create({
  hero: { flexDirection: 'row' },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  // The status goes below a name that leaves it no room.
  content: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  texts: { flexGrow: 1, flexShrink: 1, gap: Spacing.half },
});
