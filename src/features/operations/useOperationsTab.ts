import { useState } from 'react';
import { choiceParam, pageParam, useRouteParams, type Reader } from '@/ui/useRouteParams';
import { taskNames } from './modules';
import type { ModuleName, TaskName } from './taskOrder';

const pageIfChosen: Reader<number | undefined> = (raw) => (raw === undefined ? undefined : pageParam(raw));

/**
 * What the operations tab shows. Other screens open it on a list, `subMode`, time and again, while the tab stays and
 * knows the word that was searched last. Every choice made here leaves a page in the address: one without has just come
 * from outside, and opens its list afresh.
 */
export function useOperationsTab(permitted: readonly ModuleName[]) {
  const [{ mode, subMode, list, page }, setAddress] = useRouteParams({
    mode: choiceParam(permitted, permitted[0] ?? 'product'),
    subMode: choiceParam(taskNames),
    /** The list that was chosen on the tab since. */
    list: choiceParam(taskNames),
    page: pageIfChosen,
  });
  const [searched, setSearched] = useState('');
  const keyword = page === undefined ? '' : searched;

  const choose = ({ keyword: next = keyword, ...choice }: { keyword?: string; list?: TaskName; page?: number }) => {
    setSearched(next);
    setAddress(choice);
  };
  /** Opens a module on its first list; the open module stays on the chosen list. */
  const openModule = (module: ModuleName) => {
    setSearched('');
    setAddress({ mode: module, subMode: undefined, list: module === mode && !subMode ? list : undefined });
  };

  return { module: mode, task: list ?? subMode, filter: { keyword, page: page ?? 1 }, choose, openModule };
}
