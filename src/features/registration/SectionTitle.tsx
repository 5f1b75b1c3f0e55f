import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import type { IconShape } from '@/ui/IconDrawing';
import { IconTile } from '@/ui/IconTile';
import { Colors, Spacing } from '@/ui/theme';

type Props = { Icon: IconShape; title: string; description: string };

export function SectionTitle({ Icon, title, description }: Props) {
  return (
    <View style={styles.row}>
      <IconTile Icon={Icon} fill={Colors.light.accentSoft} />
      <View style={styles.texts}>
        <AppText weight="bold" role="heading">
          {title}
        </AppText>
        <AppText size="xs" color="secondary">
          {description}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Spacing.three },
  texts: { flex: 1, gap: Spacing.half },
});
