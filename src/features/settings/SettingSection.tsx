import { router } from 'expo-router';
import MapPinned from 'lucide/dist/esm/icons/map-pinned.mjs';
import Package from 'lucide/dist/esm/icons/package.mjs';
import Settings from 'lucide/dist/esm/icons/settings.mjs';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isPermitted } from '@/frame/access';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Spacing, widthForText } from '@/ui/theme';
import { TileButton } from '@/ui/TileButton';
import { panelAddress, settingPanels, type PanelArea, type SettingPanel, type TileGroup } from './settingPanels';

const groups: Record<TileGroup, { Watermark: IconShape; columns: number }> = {
  basicData: { Watermark: Package, columns: 3 },
  delivery: { Watermark: MapPinned, columns: 3 },
  business: { Watermark: Settings, columns: 4 },
};

/** The edges of the page and the card, less what the tiles reach into them. */
const aroundTiles = 2 * (Spacing.four + Spacing.four - Spacing.three);

type Props = {
  group: TileGroup;
  title: string;
  /** Shows only the panels of this area. */
  area?: PanelArea;
};

/** Links to the settings that the account may open, if there are any. */
export function SettingSection({ group, title, area }: Props) {
  const { t } = useI18n();
  const granted = useSessionStore((session) => session.permissions);
  const { Watermark, columns } = groups[group];
  const { width } = useWindowDimensions();
  const withRoom = Math.floor((width - aroundTiles) / widthForText(76));
  const perRow = Math.max(1, Math.min(columns, withRoom));
  const offered = (Object.keys(settingPanels) as SettingPanel[]).flatMap((panel) => {
    const { label, right, area: ownArea, tile } = settingPanels[panel];
    const belongs = tile?.group === group && (!area || ownArea === area);
    return belongs && isPermitted(granted, right ? [right] : []) ? [{ panel, label, ...tile }] : [];
  });
  if (offered.length === 0) return null;
  return (
    <SurfaceCard style={styles.card}>
      <View style={styles.watermark}>
        <IconDrawing of={Watermark} color={Colors.light.backgroundMuted} size={96} />
      </View>
      <AppText size="lg" weight="bold" role="heading">
        {title}
      </AppText>
      <View style={styles.tiles}>
        {offered.map(({ panel, label, Icon, color }) => (
          <TileButton
            key={panel}
            Icon={Icon}
            label={t(label)}
            color={color}
            fill={`${color}18`}
            small={columns > 3}
            onPress={() => router.push(panelAddress(panel))}
            // Four names in a row need all of it; of three the longest would run into each other.
            style={{ width: `${100 / perRow}%`, paddingHorizontal: columns > 3 ? 0 : Spacing.half }}
          />
        ))}
      </View>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  watermark: { position: 'absolute', right: -12, bottom: -12, pointerEvents: 'none' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Spacing.four, marginHorizontal: -Spacing.three },
});
