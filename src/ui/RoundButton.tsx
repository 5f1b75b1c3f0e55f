import { Pressable, StyleSheet } from 'react-native';
import { IconDrawing, type IconShape } from './IconDrawing';
import { Colors, Radius, white } from './theme';

const tones = {
  plain: { fill: Colors.light.backgroundSelected, icon: Colors.light.accent },
  accent: { fill: Colors.light.accent, icon: white },
  danger: { fill: Colors.light.dangerSoft, icon: Colors.light.danger },
};

type Props = { Icon: IconShape; label: string; tone: keyof typeof tones; disabled?: boolean; onPress: () => void };

/** Large enough to hit without looking, with a customer on the phone. */
export function RoundButton({ Icon, label, tone, disabled, onPress }: Props) {
  const { fill, icon } = tones[tone];
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: fill },
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      <IconDrawing of={Icon} color={icon} size={20} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: Radius.full },
  pressed: { opacity: 0.74 },
  disabled: { opacity: 0.5 },
});
