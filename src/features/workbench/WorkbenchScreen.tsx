import { StyleSheet, View } from 'react-native';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { NoPermissionState } from '@/ui/EmptyState';
import { QueryState } from '@/ui/QueryState';
import { Screen } from '@/ui/Screen';
import { Spacing } from '@/ui/theme';
import { TabHeader } from '../tabHeader/TabHeader';
import { useWorkbench } from '../tabHeader/useWorkbench';
import { contentOf } from './content';
import { OverviewCard } from './OverviewCard';
import { PerspectivePanel } from './PerspectivePanel';
import { ShortcutPanel } from './ShortcutPanel';
import { WorkbenchListCard } from './WorkbenchListCard';

/** The first tab: the figures of the day, and from there everything that the account may do. */
export function WorkbenchScreen() {
  const { t } = useI18n();
  const { account, tenant, permissions } = useSessionStore();
  const workbench = useWorkbench();
  const content = contentOf(workbench, permissions);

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
        {content ? (
          <>
            <OverviewCard metrics={content.metrics} />
            <PerspectivePanel cards={content.perspectives} />
            <ShortcutPanel shortcuts={content.shortcuts} />
            <View style={styles.lists}>
              <WorkbenchListCard title={t('workbench.pendingTasks')} all={content.allTasks} rows={content.tasks} />
              <WorkbenchListCard title={t('workbench.alertSummary')} all={content.allAlerts} rows={content.alerts} />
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
