import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Radius, Spacing } from '@/ui/theme';

type Props = { Icon: IconShape; title: string; description: string };

/** Heads a card of the wizard. */
export function SectionTitle({ Icon, title, description }: Props) {
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <IconDrawing of={Icon} color={Colors.light.accent} size={22} />
      </View>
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
  icon: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: Colors.light.accentSoft,
  },
  texts: { flex: 1, gap: Spacing.half },
});
