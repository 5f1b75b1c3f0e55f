import { router, type Href } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/Button';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors } from '@/ui/theme';

type Props = {
  /** What the card's button opens; without it there is no button. */
  detail: Href | undefined;
  detailLabel: string;
  children: ReactNode;
};

/** The frame of every card in the order queues. */
export function QueueCard({ detail, detailLabel, children }: Props) {
  return (
    <SurfaceCard style={styles.card}>
      {children}
      {detail ? (
        <View style={styles.actions}>
          <Button tone="neutral" size="sm" onPress={() => router.push(detail)}>
            {detailLabel}
          </Button>
        </View>
      ) : null}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: StyleSheet.hairlineWidth, borderColor: Colors.light.border },
  actions: { flexDirection: 'row', justifyContent: 'flex-end' },
});
