import { router, type Href } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { SurfaceCard } from './SurfaceCard';
import { Spacing } from './theme';

type Props = {
  /** The page that the card's button opens; without it there is no button. */
  detail: Href | undefined;
  detailLabel: string;
  /** Other buttons, before that one. */
  actions?: ReactNode;
  children: ReactNode;
};

/** A record in a list, with buttons for its page and for what can be done at once. */
export function RecordCard({ detail, detailLabel, actions, children }: Props) {
  return (
    <SurfaceCard>
      {children}
      {detail || actions ? (
        <View style={styles.actions}>
          {actions}
          {detail ? (
            <Button tone="ghost" size="sm" onPress={() => router.push(detail)}>
              {detailLabel}
            </Button>
          ) : null}
        </View>
      ) : null}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: Spacing.two },
});
