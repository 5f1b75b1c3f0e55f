import { DefaultTheme, Stack, ThemeProvider, type ErrorBoundaryProps } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { AppProvider } from '@/shell/AppProvider';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { Screen } from '@/ui/Screen';
import { Colors, Spacing } from '@/ui/theme';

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

/** Shown in place of all screens when one of them fails to draw. */
export function ErrorBoundary({ error, retry }: ErrorBoundaryProps) {
  const { t } = useI18n();
  return (
    <Screen>
      <View style={styles.error}>
        <AppText role="heading" aria-level={1} size="2xl" weight="bold" align="center">
          {t('app.error.title')}
        </AppText>
        <AppText size="sm" color="secondary" align="center">
          {error.message || t('app.error.description')}
        </AppText>
        <Button onPress={() => void retry()}>{t('app.error.reload')}</Button>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  error: { marginTop: Spacing.eight, gap: Spacing.four },
});
