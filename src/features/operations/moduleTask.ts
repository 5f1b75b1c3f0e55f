import type { ComponentType, ReactNode } from 'react';
import type { PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { ListDefinition } from '@/ui/WorkList';
import type { ModuleName, TaskName } from './taskOrder';

type TaskFilter = { keyword: string; page: number };
export type TaskContentProps = {
  filter: TaskFilter;
  onPage: (page: number) => void;
  /** What the module shows below each task. It waits for the task's content, so that nothing pushes it away. */
  below: ReactNode;
};

type TaskTexts = {
  view: PermissionCode;
  tab: MessageKey;
  /** The title of the list. */
  title: MessageKey;
  /** The title of the task's own page and card, where it isn't that of the list. */
  pageTitle?: MessageKey;
  description: MessageKey;
};

/** A task that is a list of records. */
export type ListTask<Row extends object = object> = TaskTexts &
  ListDefinition<Row, TaskFilter> & {
    /** Shown above the list, also while that loads or fails. */
    top?: ReactNode;
    /** Shown between the list's title and its records. */
    beforeRows?: ReactNode;
  };

/** A task with a content of its own. */
export type OwnTask = TaskTexts & { Content: ComponentType<TaskContentProps> };

export type ModuleTask = ListTask | OwnTask;

/** `task` is the open one, if the account may see it; `pinned` says that the page has no tabs to others. */
export type ModulePartProps = { task: string | undefined; pinned: boolean };

/** A module's tasks, and what it shows around each of them. */
export type ModuleRows<Module extends ModuleName> = ModuleParts & { tasks: Record<TaskName<Module>, ModuleTask> };

export type ModuleParts = {
  /** Shown above the open task, also where the account may see none. */
  Top?: ComponentType<ModulePartProps>;
  BeforeRows?: ComponentType<ModulePartProps>;
  AfterPages?: ComponentType<ModulePartProps>;
};
