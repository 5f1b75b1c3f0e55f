import { useState } from 'react';
import { choiceParam, pageParam, useRouteParams, type Reader } from '@/ui/useRouteParams';
import { taskNames } from './modules';
import type { ModuleName, TaskName } from './taskOrder';

const pageIfChosen: Reader<number | undefined> = (raw) => (raw === undefined ? undefined : pageParam(raw));

/**
 * What the operations tab shows. Other screens open it on a list by its address, time and again, while the tab stays
 * and knows what was chosen last. Every choice made here leaves a page in the address: one without has just come from
 * outside, and opens its list afresh.
 */
export function useOperationsTab(permitted: readonly ModuleName[]) {
  const [{ mode, subMode, page }, setAddress] = useRouteParams({
    mode: choiceParam(permitted, permitted[0] ?? 'product'),
    subMode: choiceParam(taskNames),
    page: pageIfChosen,
  });
  const [chosen, setChosen] = useState<{ task?: TaskName; keyword: string }>({ keyword: '' });
  const { task = subMode, keyword } = page === undefined ? { keyword: '' } : chosen;

  const choose = (next: { task?: TaskName; keyword?: string; page?: number }) => {
    setChosen({ task, keyword, ...next });
    setAddress({ page: next.page ?? 1 });
  };
  /** Opens a module on its first list; the open one, once a list was chosen there, stays on it. */
  const openModule = (module: ModuleName) => {
    setChosen({ task: module === mode && !subMode ? task : undefined, keyword: '' });
    setAddress({ mode: module, subMode: undefined });
  };

  return { module: mode, task, filter: { keyword, page: page ?? 1 }, choose, openModule };
}
