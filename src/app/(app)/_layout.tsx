import { Redirect, Stack } from 'expo-router';
import { useSessionStore } from '@/frame/session';
import { PageErrorScreen } from '@/shell/ErrorScreen';
import { useAllMessages, useI18n } from '@/i18n/i18n';
import { FullScreenLoader } from '@/ui/FullScreenLoader';
import { PageReads } from '@/ui/PageReads';

/** A reload, a link or a push opens its screen over the tabs, so that there is always a way back. */
export const unstable_settings = { anchor: '(tabs)', screenErrorBoundary: PageErrorScreen };

/** The one way out of the signed-in area: whichever screen is open, it gives way once the session ends. */
export default function AppLayout() {
  const { initialized, token } = useSessionStore();
  const hasTexts = useAllMessages();
  if (initialized && !token) return <Redirect href="/(auth)/login" />;
  if (!initialized || !hasTexts) return <SuspenseFallback />;

  return <Stack screenOptions={{ headerShown: false }} screenLayout={(page) => <PageReads {...page} />} />;
}

/** Shown until the screens' texts, and in a browser their code, have come. */
export function SuspenseFallback() {
  const { t } = useI18n();
  return <FullScreenLoader label={t('app.loading.restoreWorkbench')} />;
}
