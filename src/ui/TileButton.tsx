import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import { IconTile } from './IconTile';
import { Spacing, touchSize } from './theme';

type Props = ComponentProps<typeof IconTile> & {
  label: string;
  onPress: () => void;
  /** Stays in its place, dimmed. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** An icon over its name, one of several ways on. */
export function TileButton({ label, onPress, disabled, style, ...icon }: Props) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, style, disabled && styles.disabled, pressed && styles.pressed]}
    >
      <IconTile {...icon} />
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
