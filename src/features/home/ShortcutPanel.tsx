/*
 * Lays out the shortcuts as a wrapping row of icon tiles on one card. Each tile is an
 * `EntryButton`, so a shortcut without an address keeps its place but is dimmed and can't be
 * pressed.
 */
import { StyleSheet } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconTile } from '@/ui/IconTile';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing, white, widthForText } from '@/ui/theme';
import { EntryButton } from './EntryButton';
import type { Home } from './home';

/** The short way into each area. */
export function ShortcutPanel({ shortcuts }: Pick<Home, 'shortcuts'>) {
  const { t } = useI18n();
  return (
    <SurfaceCard style={styles.card}>
      {shortcuts.map(({ label, Icon, color, href }) => (
        <EntryButton
          key={label}
          href={href}
          style={[styles.tile, { minWidth: widthForText(60), maxWidth: widthForText(96) }]}
        >
          <IconTile Icon={Icon} color={white} fill={color} />
          <AppText size="xs" weight="medium" align="center">
            {t(label)}
          </AppText>
        </EntryButton>
      ))}
    </SurfaceCard>
  );
}

/**
 * Four tiles of 25% fill the row exactly, which is why the column gap must be 0: any gap would
 * push the fourth tile to the next line. The tile's maximum width is what lets more than four
 * share a wide row.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 0, rowGap: Spacing.four, paddingHorizontal: Spacing.two },
  // Four in a row on a phone, and all in one where there is room.
  tile: { width: '25%', alignItems: 'center', gap: Spacing.one },
});
