import { router } from 'expo-router';
import { useCanAccess } from '@/frame/access';
import { useI18n } from '@/i18n/i18n';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { useReadAnew } from '@/ui/settlesOffline';
import { FinanceModeContent } from './FinanceModeContent';
import { financeModes, type FinanceMode } from './financeModes';

/** One mode of finance on a page of its own. */
export function FinanceModuleScreen({ mode }: { mode: FinanceMode }) {
  const { t } = useI18n();
  const readAnew = useReadAnew(['finance']);
  const { view, title } = financeModes[mode];
  const canView = useCanAccess(view);
  return (
    <PageScreen
      title={t(title)}
      parent="/(app)/(tabs)/finance"
      refusal={useRefusal([canView, 'finance.access.noPage'])}
      onRefresh={readAnew}
      refreshLabel={t('finance.refresh.pull')}
      refreshingLabel={t('finance.refresh.syncing')}
    >
      <FinanceModeContent mode={mode} onMode={openFinanceModePage} />
    </PageScreen>
  );
}

const openFinanceModePage = (mode: FinanceMode) => router.push(financeModes[mode].path);
