import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing, white, widthForText } from '@/ui/theme';
import { TileButton } from '@/ui/TileButton';
import type { WorkbenchContent } from './content';

/** Links into each area. */
export function ShortcutPanel({ shortcuts }: Pick<WorkbenchContent, 'shortcuts'>) {
  const { t } = useI18n();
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
          style={[styles.tile, { minWidth: widthForText(60), maxWidth: widthForText(96) }]}
        />
      ))}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 0, rowGap: Spacing.four, paddingHorizontal: Spacing.two },
  // Four in a row on a phone, and all in one where there is room.
  tile: { width: '25%' },
});
