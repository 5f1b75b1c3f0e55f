import { useQueryClient } from '@tanstack/react-query';
import type { ErrorBoundaryProps } from 'expo-router';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { Colors, MaxContentWidth, Spacing } from '@/ui/theme';
import { useGoBack } from '@/ui/useGoBack';
import { queryClient } from './queryCache';

/**
 * Stands in place of what failed to draw. It is loaded with the sign-in screen, so it uses none of the parts of pages.
 */
function ErrorScreen({ retry, children }: Pick<ErrorBoundaryProps, 'retry'> & { children?: ReactNode }) {
  const { t } = useI18n();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.column}>
      <AppText role="heading" aria-level={1} size="2xl" weight="bold" align="center">
        {t('app.error.title')}
      </AppText>
      <AppText size="sm" color="secondary" align="center">
        {t('app.error.description')}
      </AppText>
      <Button onPress={() => void retry()}>{t('app.error.reload')}</Button>
      {children}
    </ScrollView>
  );
}

/** For the whole app, which starts anew without what it has read. Writes that wait are kept. */
export function AppErrorScreen({ retry }: ErrorBoundaryProps) {
  const readAnew = () => {
    queryClient.getQueryCache().clear();
    return retry();
  };
  return <ErrorScreen retry={readAnew} />;
}

/** For one page of the signed-in area: the others stay as they are, with all that was typed there. */
export function PageErrorScreen({ retry }: ErrorBoundaryProps) {
  const { t } = useI18n();
  const queryClient = useQueryClient();
  const goBack = useGoBack();
  const readAnew = () => {
    // The record that can't be drawn would come from the cache again.
    queryClient.removeQueries({ type: 'inactive' });
    return retry();
  };
  return (
    <ErrorScreen retry={readAnew}>
      <Button tone="ghost" onPress={goBack}>
        {t('common.back')}
      </Button>
    </ErrorScreen>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.light.background },
  column: {
    flexGrow: 1,
    justifyContent: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: MaxContentWidth,
    gap: Spacing.four,
    padding: Spacing.four,
  },
});
