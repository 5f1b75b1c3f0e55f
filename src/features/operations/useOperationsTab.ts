import { useState } from 'react';
import { choiceParam, pageParam, useRouteParams, type Reader } from '@/ui/useRouteParams';
import { taskNames } from './modules';
import type { ModuleName, TaskName } from './taskOrder';

const pageIfChosen: Reader<number | undefined> = (raw) => (raw === undefined ? undefined : pageParam(raw));

/**
 * What the operations tab shows. The tab stays mounted, with its last search, while other screens lead to one of its
 * lists (`subMode`). A choice made on the tab itself always puts a page into the address. An address without one comes
 * from outside, so its list opens without that search.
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
