import { router, type Href } from 'expo-router';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { SurfaceCard } from './SurfaceCard';

type Props = {
  /** What a press anywhere on the card opens; a record without an id opens nothing. */
  detail: Href | undefined;
  children: ReactNode;
};

export function PressableCard({ detail, children }: Props) {
  if (!detail) return <SurfaceCard>{children}</SurfaceCard>;
  return (
    <Pressable role="button" onPress={() => router.push(detail)} style={({ pressed }) => pressed && styles.pressed}>
      <SurfaceCard>{children}</SurfaceCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.72, transform: [{ scale: 0.99 }] } });
