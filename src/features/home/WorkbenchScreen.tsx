/*
 * Builds the first tab from the workbench query and the account's permissions. `homeOf` turns both
 * into one object, and the panels below only draw the parts of it that they are handed. When it
 * gives nothing, a notice about the missing permission takes their place. The header stands
 * outside `QueryState`, so the title doesn't depend on how the query fares.
 */
import { StyleSheet, View } from 'react-native';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { NoPermissionState } from '@/ui/EmptyState';
import { QueryState } from '@/ui/QueryState';
import { Screen } from '@/ui/Screen';
import { Spacing } from '@/ui/theme';
import { TabHeader } from '../tabHeader/TabHeader';
import { useWorkbench } from '../tabHeader/useWorkbench';
import { homeOf } from './home';
import { OverviewCard } from './OverviewCard';
import { PerspectivePanel } from './PerspectivePanel';
import { ShortcutPanel } from './ShortcutPanel';
import { WorkbenchListCard } from './WorkbenchListCard';

/** The first tab: the figures of the day, and from there everything that the account may do. */
export function WorkbenchScreen() {
  const { t } = useI18n();
  // The tenant may be missing here; the subtitle then falls back to a text with the account's
  // tenant id, and to "-" for the id if there is no account either.
  const { account, tenant, permissions } = useSessionStore();
  const workbench = useWorkbench();
  // Worked out on every render, before `QueryState` gets its say, so `homeOf` has to cope with a
  // workbench that is still loading.
  const home = homeOf(workbench, permissions);

  return (
    <Screen
      onRefresh={workbench.refetch}
      refreshLabel={t('workbench.refresh.pull')}
      refreshingLabel={t('workbench.refresh.syncing')}
    >
      <TabHeader
        title={t('workbench.title')}
        subtitle={tenant?.name ?? t('workbench.tenantFallback', { tenantId: account?.tenantId ?? '-' })}
      />
      <QueryState {...workbench.state}>
        {home ? (
          <>
            <OverviewCard metrics={home.metrics} />
            <PerspectivePanel cards={home.perspectives} />
            <ShortcutPanel shortcuts={home.shortcuts} />
            <View style={styles.lists}>
              <WorkbenchListCard title={t('workbench.pendingTasks')} all={home.allTasks} rows={home.tasks} />
              <WorkbenchListCard title={t('workbench.alertSummary')} all={home.allAlerts} rows={home.alerts} />
            </View>
          </>
        ) : (
          <NoPermissionState description={t('workbench.access.noBusinessPermission')} />
        )}
      </QueryState>
    </Screen>
  );
}

const styles = StyleSheet.create({
  lists: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.four },
});
