import { router, type Href } from 'expo-router';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import { SurfaceCard } from './SurfaceCard';

type Props = {
  /** The page that a press anywhere on the card opens; a record without an id opens nothing. */
  detail: Href | undefined;
  /** The words on the card that say so, where it has any. */
  detailLabel?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A record in a list, with one thing to press: the whole card. With buttons of its own it is a `RecordCard`. */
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
