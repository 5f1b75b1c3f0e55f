import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import type { IconShape } from './IconDrawing';
import { IconTile } from './IconTile';
import { Spacing, touchSize } from './theme';

type Props = {
  Icon: IconShape;
  label: string;
  onPress: () => void;
  /** Stays in its place, dimmed. */
  disabled?: boolean;
  /** Of the icon, on a ground of the same hue. */
  color?: string;
  small?: boolean;
  /** Its place among the others. */
  style?: StyleProp<ViewStyle>;
};

/** An icon over its name, one of several ways on. */
export function TileButton({ Icon, label, onPress, disabled, color, small, style }: Props) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, style, disabled && styles.disabled, pressed && styles.pressed]}
    >
      <IconTile Icon={Icon} small={small} color={color} fill={color && `${color}18`} />
      <AppText size="xs" weight="medium" align="center" numberOfLines={2}>
        {label}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { minHeight: touchSize, alignItems: 'center', gap: Spacing.one },
  disabled: { opacity: 0.45 },
  pressed: { opacity: 0.74, transform: [{ scale: 0.98 }] },
});
