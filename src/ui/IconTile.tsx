import { StyleSheet, View } from 'react-native';
import { IconDrawing, type IconShape } from './IconDrawing';
import { Colors, Radius } from './theme';

type Props = { Icon: IconShape; color?: string; fill?: string; small?: boolean };

/** The icon at the beginning of a card or a line. */
export function IconTile({ Icon, color = Colors.light.accent, fill = Colors.light.backgroundMuted, small }: Props) {
  return (
    <View style={[styles.tile, small && styles.small, { backgroundColor: fill }]}>
      <IconDrawing of={Icon} color={color} size={small ? 18 : 22} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: Radius.md },
  small: { width: 32, height: 32, borderRadius: Radius.sm },
});
