import type { ComponentType, ReactNode } from 'react';
import type { PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { ListDefinition } from '@/ui/WorkList';
import type { ModuleName, TaskName } from './taskOrder';

type TaskFilter = { keyword: string; page: number };
export type TaskContentProps = {
  filter: TaskFilter;
  onPage: (page: number) => void;
  /** What the module puts under each of its tasks. It waits for what stands above, so that nothing pushes it away. */
  below: ReactNode;
};

type TaskTexts = {
  view: PermissionCode;
  tab: MessageKey;
  /** Over the list. */
  title: MessageKey;
  /** Over the task's own page and on its card, where it isn't that of the list. */
  pageTitle?: MessageKey;
  description: MessageKey;
};

/** A task that is a list of records. */
export type ListTask<Row extends object = object> = TaskTexts &
  ListDefinition<Row, TaskFilter> & {
    /** Stands above the list, whatever becomes of that. */
    top?: ReactNode;
    /** Stands between the list's title and its records. */
    beforeRows?: ReactNode;
  };

/** A task that draws itself. */
export type OwnTask = TaskTexts & { Content: ComponentType<TaskContentProps> };

export type ModuleTask = ListTask | OwnTask;

/** `task` is the open one, if the account may see it; `pinned` on a page of its own. */
export type ModulePartProps = { task: string | undefined; pinned: boolean };

/** What a module puts on the table: its tasks, and what stands around each of them. */
export type ModuleRows<Module extends ModuleName> = ModuleParts & { tasks: Record<TaskName<Module>, ModuleTask> };

export type ModuleParts = {
  /** Above the open task, also where the account may see none. */
  Top?: ComponentType<ModulePartProps>;
  BeforeRows?: ComponentType<ModulePartProps>;
  AfterPages?: ComponentType<ModulePartProps>;
};
