import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Colors, Radius, Spacing, touchSize, white } from '@/ui/theme';

const { accent, backgroundElement, border, danger, text } = Colors.light;

const variants = {
  neutral: { fill: backgroundElement, border, label: text, spinner: accent },
  primary: { fill: accent, border: accent, label: white, spinner: white },
  danger: { fill: backgroundElement, border: danger, label: danger, spinner: accent },
};

type Props = {
  children: string;
  variant: keyof typeof variants;
  onPress: () => void;
  disabled?: boolean;
  loading?: boolean;
};

/** The outlined button of the queue cards. */
export function TemplateActionButton({ children, variant, onPress, disabled, loading }: Props) {
  const look = variants[variant];
  const idle = disabled || loading;
  return (
    <Pressable
      role="button"
      aria-busy={loading}
      disabled={idle}
      onPress={onPress}
      style={({ pressed }) => [styles.touch, idle ? styles.idle : pressed && styles.pressed]}
    >
      <View style={[styles.shape, { backgroundColor: look.fill, borderColor: look.border }]}>
        {loading ? <ActivityIndicator size="small" color={look.spinner} /> : null}
        <AppText size="sm" weight="medium" align="center" style={{ color: look.label }}>
          {children}
        </AppText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touch: { minHeight: touchSize, justifyContent: 'center' },
  shape: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
    borderWidth: 1,
    borderRadius: Radius.md,
  },
  idle: { opacity: 0.5 },
  pressed: { opacity: 0.76, transform: [{ scale: 0.985 }] },
});
