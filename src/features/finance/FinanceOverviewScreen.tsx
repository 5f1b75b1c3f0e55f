import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { NoPermissionState } from '@/ui/EmptyState';
import { Screen } from '@/ui/Screen';
import { useReadAnew } from '@/ui/settlesOffline';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, pageParam, useRouteParams } from '@/ui/useRouteParams';
import { TabHeader } from '../tabHeader/TabHeader';
import { FinanceModeContent } from './FinanceModeContent';
import { financeModes, permittedModes } from './financeModes';

/** The finance tab: every mode that the account may see. */
export function FinanceOverviewScreen() {
  const { t } = useI18n();
  const readAnew = useReadAnew(['finance']);
  const permitted = permittedModes(useSessionStore((session) => session.permissions));
  const [{ mode }, choose] = useRouteParams({ mode: choiceParam(permitted, permitted[0] ?? 'cod'), page: pageParam });

  if (permitted.length === 0) {
    return (
      <Screen>
        <TabHeader title={t('finance.overview.title')} />
        <NoPermissionState description={t('finance.access.noOverview')} />
      </Screen>
    );
  }
  return (
    <Screen
      onRefresh={readAnew}
      refreshLabel={t('finance.refresh.pull')}
      refreshingLabel={t('finance.refresh.syncing')}
    >
      <TabHeader title={t('finance.overview.title')} />
      <UnderlineTabs
        options={permitted.map((value) => ({ value, label: t(financeModes[value].tab) }))}
        value={mode}
        onChange={(next) => choose({ mode: next })}
      />
      <FinanceModeContent mode={mode} onMode={(next) => choose({ mode: next })} />
    </Screen>
  );
}
