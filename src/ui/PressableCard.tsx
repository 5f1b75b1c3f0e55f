import { router, type Href } from 'expo-router';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import { SurfaceCard } from './SurfaceCard';

type Props = {
  /** What a press anywhere on the card opens; a record without an id opens nothing. */
  detail: Href | undefined;
  /** Says so on the card, where it does. */
  detailLabel?: string;
  /** Of the card itself. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A record in a list that has one thing to press: itself. With buttons of its own it is a `RecordCard`. */
export function PressableCard({ detail, detailLabel, style, children }: Props) {
  if (!detail) return <SurfaceCard style={style}>{children}</SurfaceCard>;
  return (
    <Pressable role="button" onPress={() => router.push(detail)} style={({ pressed }) => pressed && styles.pressed}>
      <SurfaceCard style={style}>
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
