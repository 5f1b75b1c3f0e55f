import { Redirect, Stack } from 'expo-router';
import { useSessionStore } from '@/frame/session';
import { useAllMessages, useI18n } from '@/i18n/i18n';
import { FullScreenLoader } from '@/ui/FullScreenLoader';
import { PageReads } from '@/ui/PageReads';

/** A reload, a link or a push opens its screen over the tabs, so that there is always a way back. */
export const unstable_settings = { anchor: '(tabs)' };

/** The one way out of the signed-in area: whichever screen is open, it gives way once the session ends. */
export default function AppLayout() {
  const { t } = useI18n();
  const { initialized, token } = useSessionStore();
  const hasTexts = useAllMessages();
  if (initialized && !token) return <Redirect href="/(auth)/login" />;
  if (!initialized || !hasTexts) return <FullScreenLoader label={t('app.loading.restoreWorkbench')} />;

  return <Stack screenOptions={{ headerShown: false }} screenLayout={(page) => <PageReads {...page} />} />;
}
