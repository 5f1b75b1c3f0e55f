import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import type { IconShape } from './IconDrawing';
import { IconTile } from './IconTile';
import { Colors, Radius, Shadow, Spacing, white, widthForText } from './theme';

type Props = {
  label: string;
  value: string;
  Icon?: IconShape;
  /** `Metrics` below the figure, which it is made of. */
  children?: ReactNode;
};

/** The one figure that a page is about. */
export function HeroCard({ label, value, Icon, children }: Props) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <AppText size="sm" style={styles.label}>
            {label}
          </AppText>
          <AppText size="2xl" weight="bold" style={styles.value}>
            {value}
          </AppText>
        </View>
        {/* Beside it a large amount in larger letters would break within its digits. */}
        {Icon && widthForText(1) < 1.15 ? <IconTile Icon={Icon} color={white} fill={`${white}29`} /> : null}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: Spacing.four,
    padding: Spacing.five,
    borderRadius: Radius.lg,
    backgroundColor: Colors.light.accent,
    overflow: 'hidden',
    ...Shadow.fab,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  texts: { flex: 1 },
  label: { color: Colors.light.accentSoft },
  value: { color: white, fontVariant: ['tabular-nums'] },
});
