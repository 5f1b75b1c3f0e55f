import { Redirect, useLocalSearchParams } from 'expo-router';
import { getDefaultPrimaryTabRoute } from '@/frame/access';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { FullScreenLoader } from '@/ui/FullScreenLoader';
import { LoginScreen } from './LoginScreen';

/** Shows the sign-in screen until there is a session, then leads to the first tab. */
export function SignInGate({ loading }: { loading: MessageKey }) {
  const { t } = useI18n();
  const params = useLocalSearchParams<{ t?: string | string[]; tenantCode?: string | string[] }>();
  const { initialized, token, permissions } = useSessionStore();
  if (!initialized) return <FullScreenLoader label={t(loading)} />;
  if (token) return <Redirect href={getDefaultPrimaryTabRoute(permissions)} />;
  // A link may name the company; `t` goes first, also when it holds blanks only.
  const tenantCode = ([params.t].flat()[0] || [params.tenantCode].flat()[0] || '').trim();
  return <LoginScreen key={tenantCode} linkedTenantCode={tenantCode} />;
}
