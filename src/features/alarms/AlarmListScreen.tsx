/*
 * Lists the alarms of one kind, with tabs for the status and, for supply alarms, a search field.
 * The filter lives in the route's parameters: tabs, search and paging change it there, and the
 * query follows it. The list definition supplies the request, the row keys and the cards, while
 * the screen checks the right to view before anything is loaded.
 */
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { listAlarms, type AlarmFilter, type AlarmKind, type AlarmRecord } from '@/frame/api/alarms/alarms';
import { useI18n } from '@/i18n/i18n';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { listPage, WorkList, type ListDefinition } from '@/ui/WorkList';
import { AlarmCard } from './AlarmCard';
import { alarmKinds } from './alarmKinds';

const statusTabs = ['pending', 'processed', 'all'] as const;

/**
 * Built for each kind, because request, card and right all depend on it.
 */
const alarmList = (kind: AlarmKind): ListDefinition<AlarmRecord, AlarmFilter> => ({
  view: alarmKinds[kind].view,
  title: alarmKinds[kind].title,
  empty: 'operations.alarm.empty.noMatching',
  request: (filter, { pageSize }) => listAlarms(kind, filter, pageSize),
  // Falls back to the record's own id only when alarmMessageId is null or undefined; a 0 is kept.
  keyOf: (record) => record.alarmMessageId ?? record.id,
  card: (record) => <AlarmCard alarmType={kind} record={record} />,
});

export function AlarmListScreen({ kind }: { kind: AlarmKind }) {
  const { t } = useI18n();
  const list = alarmList(kind);
  const refusal = useRefusal([useCanAccess([list.view]), 'operations.alarm.permission.listAccess']);
  // A status that is no tab falls back to pending: status=Processed, with a capital, asks for the
  // pending alarms.
  const [filter, setFilter] = useRouteParams<AlarmFilter>({
    status: choiceParam(statusTabs, 'pending'),
    keyword: textParam,
    page: pageParam,
  });
  const alarms = useQuery({ ...listPage(['alarms', kind], list, filter), enabled: !refusal });

  return (
    <PageScreen title={t(list.title)} refusal={refusal}>
      <UnderlineTabs
        options={statusTabs.map((status) => ({ value: status, label: t(`operations.alarm.status.${status}`) }))}
        value={filter.status}
        onChange={(status) => setFilter({ status })}
      />
      {kind === 'supply' ? (
        <SearchFilterBar
          placeholder={t('operations.alarm.placeholder.searchProduct')}
          value={filter.keyword}
          onChangeText={(keyword) => setFilter({ keyword })}
        />
      ) : null}
      <WorkList list={list} query={alarms} page={filter.page} onPage={(page) => setFilter({ page })} />
    </PageScreen>
  );
}
