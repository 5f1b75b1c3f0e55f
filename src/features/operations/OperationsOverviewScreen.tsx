/*
 * Shows the permitted modules as tabs, with the search and the task panel of the chosen one below.
 * `useOperationsTab` supplies the module, task and filter, and the tabs, search and paging report
 * back through its `choose` and `openModule`. An account without a permitted module gets the
 * header and a notice instead.
 */
import { keysOf } from '@/frame/api/areas';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { NoPermissionState } from '@/ui/EmptyState';
import { Screen } from '@/ui/Screen';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { useReadAnew } from '@/ui/settlesOffline';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { TabHeader } from '../tabHeader/TabHeader';
import { ModulePanel } from './ModulePanel';
import { modules, permittedModules } from './modules';
import { useOperationsTab } from './useOperationsTab';

/** The cache keys of the modules' lists. */
const roots = keysOf('product', 'purchase', 'marketing', 'warehouse');

/** The operations tab: the work lists of every module that the account may open. */
export function OperationsOverviewScreen() {
  const { t } = useI18n();
  const readAnew = useReadAnew(...roots);
  const permitted = permittedModules(useSessionStore((session) => session.permissions));
  const { module, task, filter, choose, openModule } = useOperationsTab(permitted);
  // Looked up before the check for an empty `permitted`, so `module` has to name an existing
  // module even then; otherwise the destructuring would throw.
  const { search } = modules[module];
  const topBar = <TabHeader title={t('tabs.business')} />;

  // Has to come after the hooks above, so that their order stays the same when permissions change.
  if (permitted.length === 0) {
    return (
      <Screen>
        {topBar}
        <NoPermissionState description={t('operations.access.noModules')} />
      </Screen>
    );
  }
  // Module tabs need at least two modules to choose from. Unlike a task's own page, this one
  // passes `onTask`, so the panel shows task tabs and falls back to the first permitted task.
  return (
    <Screen
      onRefresh={readAnew}
      refreshLabel={t('operations.refresh.pull')}
      refreshingLabel={t('operations.refresh.syncing')}
    >
      {topBar}
      {permitted.length > 1 ? (
        <UnderlineTabs
          options={permitted.map((name) => ({ value: name, label: t(modules[name].name) }))}
          value={module}
          onChange={openModule}
        />
      ) : null}
      {search ? (
        <SearchFilterBar
          placeholder={t(search)}
          value={filter.keyword}
          onChangeText={(keyword) => choose({ keyword })}
        />
      ) : null}
      <ModulePanel
        module={module}
        task={task}
        onTask={(list) => choose({ list })}
        filter={filter}
        onPage={(page) => choose({ page })}
      />
    </Screen>
  );
}
