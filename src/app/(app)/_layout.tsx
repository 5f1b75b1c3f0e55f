import { Redirect, Stack } from 'expo-router';
import { useSessionStore } from '@/frame/session';
import { PageErrorScreen } from '@/shell/ErrorScreen';
import { PageLoader, SignedInPage } from '@/shell/SignedInPage';

/** A reload, a link or a push opens its screen over the tabs, so that there is always a way back. */
export const unstable_settings = { anchor: '(tabs)', screenErrorBoundary: PageErrorScreen };

/** Shown until the screens' texts, and in a browser their code, have come. */
export const SuspenseFallback = PageLoader;

/** The one way out of the signed-in area: whichever screen is open, it gives way once the session ends. */
export default function AppLayout() {
  const { initialized, token } = useSessionStore();
  if (initialized && !token) return <Redirect href="/(auth)/login" />;

  return <Stack screenOptions={{ headerShown: false }} screenLayout={(page) => <SignedInPage {...page} />} />;
}
