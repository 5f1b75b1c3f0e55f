/*
 * Works out which task of a module is open and draws it with the module's own parts around it. The
 * permitted tasks decide the tabs and the open task; that task then brings either its own content
 * or a list definition, which `TaskList` queries and shows. The filter and the page belong to the
 * caller, who hears of changes through callbacks.
 */
import { useQuery } from '@tanstack/react-query';
import { Fragment, type ReactNode } from 'react';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { NoPermissionState } from '@/ui/EmptyState';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { listPage, WorkList } from '@/ui/WorkList';
import { modules, permittedTasks } from './modules';
import type { ListTask, TaskContentProps } from './moduleTask';
import type { ModuleName, TaskName } from './taskOrder';

/**
 * `below` is left out because the panel builds it itself from the module's `AfterPages`.
 */
type Props = Omit<TaskContentProps, 'below'> & {
  module: ModuleName;
  /** The task to open. Where there are tabs, a task without a right gives way to the first that the account may see. */
  task: TaskName | undefined;
  /** Opens another task. Without it there are no tabs. */
  onTask?: (task: TaskName) => void;
};

/** One task of a module, with tabs to the others. */
export function ModulePanel({ module, task: asked, onTask, filter, onPage }: Props) {
  const { t } = useI18n();
  const { noRight, Top, BeforeRows, AfterPages } = modules[module];
  const permitted = permittedTasks(
    module,
    useSessionStore((session) => session.permissions),
  );
  // If `b` is asked for but just `a` and `c` are permitted, a panel with tabs opens `a`; one
  // without tabs opens nothing and shows the missing right.
  const open = permitted.find(({ name }) => name === asked) ?? (onTask ? permitted[0] : undefined);
  const partProps = { task: open?.name, pinned: !onTask };
  // Handed down to the task instead of drawn here, so that it can appear after the task's content
  // has come.
  const below = AfterPages ? <AfterPages {...partProps} /> : null;

  // The key by task name mounts the content anew on a switch, so no state passes from one task to
  // the next.
  return (
    <>
      {onTask && open ? (
        <UnderlineTabs
          options={permitted.map(({ name, task }) => ({ value: name, label: t(task.tab) }))}
          value={open.name}
          onChange={onTask}
        />
      ) : null}
      {Top ? <Top {...partProps} /> : null}
      {!open ? (
        <NoPermissionState description={t(noRight)} />
      ) : 'Content' in open.task ? (
        <open.task.Content key={open.name} filter={filter} onPage={onPage} below={below} />
      ) : (
        <Fragment key={open.name}>
          {open.task.top}
          <TaskList path={[module, open.name]} list={open.task} filter={filter} onPage={onPage} below={below}>
            {BeforeRows ? <BeforeRows {...partProps} /> : null}
            {open.task.beforeRows}
          </TaskList>
        </Fragment>
      )}
    </>
  );
}

type TaskListProps = TaskContentProps & { path: string[]; list: ListTask; children: ReactNode };

/**
 * A component of its own, so that the list query runs only for tasks that are lists; a hook
 * couldn't be skipped inside the panel. `below` is held back while the query is pending or has
 * failed.
 */
function TaskList({ path, list, filter, onPage, below, children }: TaskListProps) {
  const records = useQuery(listPage(path, list, filter));
  return (
    <>
      <WorkList list={list} query={records} page={filter.page} onPage={onPage}>
        {children}
      </WorkList>
      {records.isSuccess ? below : null}
    </>
  );
}
