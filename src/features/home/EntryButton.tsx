import { router, type Href } from 'expo-router';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

type Props = {
  /** Without it the entry stays in its place, dimmed. */
  href: Href | undefined;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Leads from the first page to another. */
export function EntryButton({ href, style, children }: Props) {
  return (
    <Pressable
      role="button"
      disabled={!href}
      onPress={() => href && router.push(href)}
      style={({ pressed }) => [style, !href && styles.disabled, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  disabled: { opacity: 0.42 },
  pressed: { opacity: 0.76, transform: [{ scale: 0.98 }] },
});
