import { DefaultTheme, Stack, ThemeProvider } from 'expo-router';
import { AppProvider } from '@/shell/AppProvider';
import { useI18n } from '@/i18n/i18n';
import { FullScreenLoader } from '@/ui/FullScreenLoader';
import { Colors } from '@/ui/theme';

/** What shows behind a page before it is drawn. */
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: Colors.light.background } };

export default function RootLayout() {
  return (
    <AppProvider>
      <ThemeProvider value={theme}>
        <Stack screenOptions={{ headerShown: false }}>
          <Stack.Screen name="index" />
          <Stack.Screen name="(auth)" />
          <Stack.Screen name="(app)" />
        </Stack>
      </ThemeProvider>
    </AppProvider>
  );
}

export { AppErrorScreen as ErrorBoundary } from '@/shell/ErrorScreen';

/** Shown until the code of a screen has come, which a browser loads after the sign-in screen's. */
export function SuspenseFallback() {
  const { t } = useI18n();
  return <FullScreenLoader label={t('app.loading.workspace')} />;
}
