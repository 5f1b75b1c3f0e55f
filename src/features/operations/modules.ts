/*
 * Joins each module's tasks and parts with its texts, and answers which modules and tasks an
 * account may see. The tables in `taskOrder` set the order and the grouping, while the tasks here
 * carry the rights. Tabs and grouped cards both go through `permittedOf`, so they judge a task by
 * the same right.
 */
import { isPermitted, operationModules } from '@/frame/access';
import { entryOf } from '@/frame/codes';
import type { MessageKey } from '@/i18n/messages';
import type { ModuleParts, ModuleTask } from './moduleTask';
import { taskGroups, taskTabs, type ModuleName, type TaskName } from './taskOrder';
import { marketing } from './tasks/marketing';
import { product } from './tasks/product';
import { purchase } from './tasks/purchase';
import { warehouse } from './tasks/warehouse';

/**
 * `tasks` is partial over the task names of all modules, so a name can be tried on a module that
 * lacks it and gives undefined.
 */
type Module = ModuleParts & {
  tasks: Partial<Record<TaskName, ModuleTask>>;
  name: MessageKey;
  noRight: MessageKey;
  /** The placeholder of the search, for a module whose lists can be searched. */
  search?: MessageKey;
};

/**
 * The texts follow the spread and would win over equal keys in it. Marketing has no `search`, so
 * its screens leave out the search bar.
 */
export const modules: Record<ModuleName, Module> = {
  product: {
    ...product,
    name: 'operations.module.product',
    noRight: 'operations.access.productFeature',
    search: 'operations.search.productSku',
  },
  purchase: {
    ...purchase,
    name: 'operations.module.purchase',
    noRight: 'operations.access.purchaseFeature',
    search: 'operations.search.purchaseTask',
  },
  marketing: {
    ...marketing,
    name: 'operations.module.marketing',
    noRight: 'operations.access.marketingFeature',
  },
  warehouse: {
    ...warehouse,
    name: 'operations.module.warehouse',
    noRight: 'operations.access.warehouseFeature',
    search: 'operations.search.warehouseTask',
  },
};

/**
 * The order of the keys in `taskTabs` becomes the order of the module tabs. `Object.keys` returns
 * plain strings, hence the cast.
 */
const moduleNames = Object.keys(taskTabs) as ModuleName[];
export const taskNames = moduleNames.flatMap<TaskName>((module) => taskTabs[module]);

export function permittedModules(granted: readonly string[]): ModuleName[] {
  return moduleNames.filter((module) => isPermitted(granted, operationModules[module]));
}

/** The task that an address names, if the module has it. */
export const taskOf = (module: ModuleName, name: string | string[] | undefined): ModuleTask | undefined =>
  entryOf<ModuleTask | undefined>(modules[module].tasks, name);

type NamedTask = { name: TaskName; task: ModuleTask };

/**
 * Keeps the order of `names` and drops those without a task or without the right: from `a`, `b`,
 * `c` with no right to `b` come `a` and `c`.
 */
function permittedOf(module: ModuleName, names: readonly TaskName[], granted: readonly string[]): NamedTask[] {
  return names.flatMap((name) => {
    const task = taskOf(module, name);
    return task && isPermitted(granted, [task.view]) ? [{ name, task }] : [];
  });
}

/** The tasks that the account may see, in the order of the tabs. */
export function permittedTasks(module: ModuleName, granted: readonly string[]) {
  return permittedOf(module, taskTabs[module], granted);
}

/** The same tasks in the groups of the module's own page. */
export function permittedGroups(module: ModuleName, granted: readonly string[]) {
  // The keys of `taskGroups` are the message keys of the headings. Groups are filtered after their
  // tasks, so no heading stands over an empty group.
  return Object.entries(taskGroups[module])
    .map(([title, names]) => ({ title: title as MessageKey, tasks: permittedOf(module, names, granted) }))
    .filter(({ tasks }) => tasks.length > 0);
}
