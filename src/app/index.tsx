import { Redirect } from 'expo-router';
import { getDefaultPrimaryTabRoute } from '@/frame/access';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { FullScreenLoader } from '@/ui/FullScreenLoader';

export default function IndexRoute() {
  const { t } = useI18n();
  const { initialized, token, permissions } = useSessionStore();
  if (!initialized) return <FullScreenLoader label={t('app.loading.workspace')} />;
  return <Redirect href={token ? getDefaultPrimaryTabRoute(permissions) : '/(auth)/login'} />;
}
