import { Redirect, useLocalSearchParams } from 'expo-router';
import { LoginScreen } from '@/features/sign-in/LoginScreen';
import { getDefaultPrimaryTabRoute } from '@/frame/access';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { FullScreenLoader } from '@/ui/FullScreenLoader';

/** Signing in only sets the session; this gate then leads to the first tab. */
export default function LoginRoute() {
  const { t } = useI18n();
  const params = useLocalSearchParams<{ t?: string | string[]; tenantCode?: string | string[] }>();
  const { initialized, token, permissions } = useSessionStore();
  if (!initialized) return <FullScreenLoader label={t('app.loading.session')} />;
  if (token) return <Redirect href={getDefaultPrimaryTabRoute(permissions)} />;
  // A link may name the company; `t` goes first, also when it holds blanks only.
  const tenantCode = ([params.t].flat()[0] || [params.tenantCode].flat()[0] || '').trim();
  return <LoginScreen key={tenantCode} linkedTenantCode={tenantCode} />;
}
