import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button } from './Button';
import { errorText } from './errorText';
import { SpokenText } from './SpokenText';
import { Colors, Spacing } from './theme';

type LoadState = { loading: boolean; error?: unknown; onRetry?: () => void };

/** Shows that a query loads or why it failed, else the content. */
export function QueryState({ loading, error, onRetry, children }: LoadState & { children: ReactNode }) {
  const { t } = useI18n();
  if (loading) {
    return (
      <View style={styles.column}>
        <ActivityIndicator aria-hidden color={Colors.light.accent} />
        <AppText size="sm" color="secondary">
          {t('query.loading')}
        </AppText>
      </View>
    );
  }
  if (!error) return children;
  return (
    <View style={styles.column}>
      <SpokenText size="sm" color="danger" align="center" role="alert">
        {errorText(error, t('query.error'))}
      </SpokenText>
      {onRetry ? (
        <Button tone="secondary" size="sm" onPress={onRetry}>
          {t('common.retry')}
        </Button>
      ) : null}
    </View>
  );
}

type Read = {
  status: 'pending' | 'error' | 'success';
  fetchStatus: 'fetching' | 'paused' | 'idle';
  error: unknown;
  refetch: () => unknown;
};

/**
 * The state of one or several queries for `QueryState`: `<QueryState {...loadStateOf(orders, customers)}>`. A query
 * that has no data and waits for the network is loading; one that is switched off is not.
 */
export function loadStateOf(...reads: Read[]): LoadState {
  const failed = reads.filter((read) => read.status === 'error');
  return {
    loading: reads.some((read) => read.status !== 'success' && read.fetchStatus !== 'idle'),
    error: failed[0]?.error,
    onRetry: () => failed.forEach((read) => read.refetch()),
  };
}

/** The same for a form: once there is data, no later read takes the fields away while somebody types. */
export function firstLoadOf(...reads: (Read & { data: unknown })[]): LoadState {
  return loadStateOf(...reads.filter((read) => read.data === undefined));
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center', gap: Spacing.three, padding: Spacing.five },
});
