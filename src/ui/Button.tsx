import { ActivityIndicator, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import { IconDrawing, type IconShape } from './IconDrawing';
import { Colors, Radius, Shadow, Spacing, touchSize, white } from './theme';

const tones = {
  primary: { fill: { backgroundColor: Colors.light.accent, ...Shadow.fab }, label: white },
  secondary: { fill: { backgroundColor: Colors.light.accentSoft }, label: Colors.light.accent },
  ghost: {
    fill: { borderWidth: StyleSheet.hairlineWidth, borderColor: Colors.light.border },
    label: Colors.light.accent,
  },
  danger: { fill: { backgroundColor: Colors.light.danger }, label: white },
  success: { fill: { backgroundColor: Colors.light.success }, label: white },
  dangerOutline: { fill: { borderWidth: 1, borderColor: `${Colors.light.danger}66` }, label: Colors.light.danger },
  successOutline: { fill: { borderWidth: 1, borderColor: `${Colors.light.success}66` }, label: Colors.light.success },
} satisfies Record<string, { fill: ViewStyle; label: string }>;

export type ButtonTone = keyof typeof tones;

type Props = {
  onPress: () => void;
  children: string;
  /** What the label changes to and back: the button is as wide as the longer of both, and moves nothing beside it. */
  otherLabel?: string;
  tone?: ButtonTone;
  size?: 'md' | 'sm';
  loading?: boolean;
  disabled?: boolean;
  Icon?: IconShape;
  /** The label is only said by screen readers. */
  iconOnly?: boolean;
  /** The button's place in its row or column. */
  style?: StyleProp<ViewStyle>;
};

export function Button({
  onPress,
  children,
  otherLabel,
  tone = 'primary',
  size = 'md',
  loading,
  disabled,
  Icon,
  iconOnly,
  style,
}: Props) {
  const { fill, label } = tones[tone];
  const idle = disabled || loading;
  const iconSize = size === 'sm' ? 16 : 18;
  return (
    <Pressable
      role="button"
      aria-label={children}
      aria-busy={loading}
      disabled={idle}
      onPress={onPress}
      style={({ pressed }) => [styles.touch, idle ? styles.idle : pressed && styles.pressed, style]}
    >
      <View style={[styles.shape, styles[size], fill]}>
        {loading ? <ActivityIndicator size="small" color={label} /> : null}
        {Icon && !loading ? <IconDrawing of={Icon} color={label} size={iconSize} /> : null}
        {iconOnly ? null : (
          <AppText size={size} weight="semibold" align="center" style={[styles.label, { color: label }]}>
            {children}
          </AppText>
        )}
      </View>
      {otherLabel ? (
        <View aria-hidden style={[styles.shape, styles[size], fill, styles.room]}>
          {Icon ? <View style={{ width: iconSize }} /> : null}
          <AppText size={size} weight="semibold" style={styles.label}>
            {otherLabel}
          </AppText>
        </View>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touch: { minHeight: touchSize, justifyContent: 'center' },
  idle: { opacity: 0.5 },
  pressed: { opacity: 0.78 },
  shape: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
    borderRadius: Radius.md,
  },
  md: { minHeight: 46, paddingHorizontal: Spacing.four, paddingVertical: Spacing.three },
  sm: { minHeight: 34, paddingHorizontal: Spacing.three, paddingVertical: Spacing.two },
  label: { flexShrink: 1 },
  // As wide as the shape above it, borders included, and nothing to see or to press.
  room: {
    height: 0,
    minHeight: 0,
    paddingVertical: 0,
    borderTopWidth: 0,
    borderBottomWidth: 0,
    opacity: 0,
    overflow: 'hidden',
  },
});
