import { router, type Href } from 'expo-router';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from './AppText';
import { SurfaceCard } from './SurfaceCard';

type Props = {
  /** What a press anywhere on the card opens; a record without an id opens nothing. */
  detail: Href | undefined;
  /** Says so on the card, where it does. */
  detailLabel?: string;
  children: ReactNode;
};

export function PressableCard({ detail, detailLabel, children }: Props) {
  if (!detail) return <SurfaceCard>{children}</SurfaceCard>;
  return (
    <Pressable role="button" onPress={() => router.push(detail)} style={({ pressed }) => pressed && styles.pressed}>
      <SurfaceCard>
        {children}
        {detailLabel ? (
          <AppText size="sm" weight="semibold" color="accent">
            {detailLabel}
          </AppText>
        ) : null}
      </SurfaceCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.72, transform: [{ scale: 0.99 }] } });
