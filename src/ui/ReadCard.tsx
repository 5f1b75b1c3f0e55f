import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button } from './Button';
import { FailureText } from './FailureText';
import { loadStateOf } from './QueryState';
import { SurfaceCard } from './SurfaceCard';

type Props = { query: UseQueryResult; loadingText: string; failureText: string; children: ReactNode };

/** A card of figures above a list: while they load or fail, the list below stays in use. */
export function ReadCard({ query, loadingText, failureText, children }: Props) {
  const { t } = useI18n();
  const { loading, error, onRetry } = loadStateOf(query);
  if (loading) {
    return (
      <SurfaceCard>
        <AppText size="sm" color="secondary">
          {loadingText}
        </AppText>
      </SurfaceCard>
    );
  }
  if (!error) return <SurfaceCard>{children}</SurfaceCard>;
  return (
    <SurfaceCard>
      <FailureText error={error} fallback={failureText} />
      <Button tone="ghost" size="sm" onPress={() => onRetry?.()} style={styles.retry}>
        {t('common.retry')}
      </Button>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({ retry: { alignSelf: 'flex-start' } });
