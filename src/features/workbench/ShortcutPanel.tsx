import { router } from 'expo-router';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing, white, widthForText } from '@/ui/theme';
import { TileButton } from '@/ui/TileButton';
import type { WorkbenchContent } from './content';

/** What the page and the card keep free beside the tiles. */
const aroundTiles = 2 * (Spacing.four + Spacing.two);

/** Links into each area. */
export function ShortcutPanel({ shortcuts }: Pick<WorkbenchContent, 'shortcuts'>) {
  const { t } = useI18n();
  const { width } = useWindowDimensions();
  const perRow = Math.max(1, Math.min(4, Math.floor((width - aroundTiles) / widthForText(72))));
  return (
    <SurfaceCard style={styles.card}>
      {shortcuts.map(({ label, Icon, color, href }) => (
        <TileButton
          key={label}
          Icon={Icon}
          color={white}
          fill={color}
          label={t(label)}
          disabled={!href}
          onPress={() => href && router.push(href)}
          style={{ width: `${100 / perRow}%`, maxWidth: widthForText(96) }}
        />
      ))}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 0, rowGap: Spacing.four, paddingHorizontal: Spacing.two },
});
