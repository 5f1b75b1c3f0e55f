/*
 * Opens one task of a module from its address, with a search bar where the module has a search.
 * The keyword and the page are kept in the route parameters and passed to the panel as its filter.
 */
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';
import { PageScreen } from '@/ui/PageScreen';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { useReadAnew } from '@/ui/settlesOffline';
import { pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { ModulePanel } from './ModulePanel';
import { modules, taskOf } from './modules';
import type { ModuleName, TaskName } from './taskOrder';

type Props = { module: ModuleName; task: string | string[] | undefined };

/** One task of a module on a page of its own. */
export function ModuleTaskScreen({ module, task: name }: Props) {
  const { t } = useI18n();
  const readAnew = useReadAnew([module]);
  const [filter, setFilter] = useRouteParams({ keyword: textParam, page: pageParam });
  const { name: moduleName, search } = modules[module];
  // This checks that the task exists, not that the account may see it; the panel checks the right.
  const task = taskOf(module, name);
  // The return stands after the hooks, which must run on every render. The cast of `name` further
  // down relies on the task having been found here.
  if (!task) return <InvalidBusinessTaskScreen title={t(moduleName)} />;

  return (
    <PageScreen
      title={t(task.pageTitle ?? task.title)}
      parent="/(app)/(tabs)/operations"
      onRefresh={readAnew}
      refreshLabel={t('operations.refresh.currentListPull')}
      refreshingLabel={t('operations.refresh.currentListSyncing')}
    >
      {search ? (
        <SearchFilterBar
          placeholder={t(search)}
          value={filter.keyword}
          onChangeText={(keyword) => setFilter({ keyword })}
        />
      ) : null}
      <ModulePanel module={module} task={name as TaskName} filter={filter} onPage={(page) => setFilter({ page })} />
    </PageScreen>
  );
}
