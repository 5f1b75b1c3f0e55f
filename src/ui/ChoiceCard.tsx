import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Colors, Radius, Spacing } from './theme';

type Props = {
  /** `radio` where only one can be chosen, `checkbox` where any number can. */
  role: 'radio' | 'checkbox';
  checked: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Something to choose by a press anywhere on it, such as a record that a document takes. */
export function ChoiceCard({ role, checked, onPress, style, children }: Props) {
  return (
    <Pressable
      role={role}
      aria-checked={checked}
      onPress={onPress}
      style={({ pressed }) => [styles.card, checked && styles.checked, pressed && styles.pressed, style]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: Spacing.two,
    padding: Spacing.three,
    borderWidth: 1,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  checked: { borderColor: Colors.light.accent, backgroundColor: Colors.light.backgroundSelected },
  pressed: { opacity: 0.76 },
});
