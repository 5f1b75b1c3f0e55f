import { useQuery } from '@tanstack/react-query';
import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { useCanAccess } from '@/frame/access';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { PageScreen, useRefusal } from './PageScreen';
import { SearchFilterBar } from './SearchFilterBar';
import { refetchAll } from './settlesOffline';
import { pageParam, textParam, useRouteParams } from './useRouteParams';
import { listPage, WorkList, type ListDefinition } from './WorkList';

type Props<Row extends object> = {
  list: ListDefinition<Row, { keyword: string; page: number }>;
  /** The beginning of the cache keys of its pages. */
  cacheKey: string[];
  /** Shown to an account that may not see the list. */
  noRight: MessageKey;
  search: MessageKey;
  parent: Href;
  /** Shown at the end of the title bar. */
  right?: ReactNode;
  /** Shown between the search and the records. */
  children?: ReactNode;
};

/** A list on a page of its own, with its search. */
export function ListScreen<Row extends object>(props: Props<Row>) {
  const { list, cacheKey, noRight, search, parent, right, children } = props;
  const { t } = useI18n();
  const [filter, setFilter] = useRouteParams({ keyword: textParam, page: pageParam });
  const refusal = useRefusal([useCanAccess([list.view]), noRight]);
  const records = useQuery({ ...listPage(cacheKey, list, filter), enabled: !refusal });
  return (
    <PageScreen
      title={t(list.title)}
      parent={parent}
      right={right}
      refusal={refusal}
      onRefresh={() => refetchAll(records)}
    >
      <SearchFilterBar
        placeholder={t(search)}
        value={filter.keyword}
        onChangeText={(keyword) => setFilter({ keyword })}
      />
      {children}
      <WorkList list={list} query={records} page={filter.page} onPage={(page) => setFilter({ page })} />
    </PageScreen>
  );
}
