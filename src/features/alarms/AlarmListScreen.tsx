import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { alarmList, alarmPageSize, type AlarmFilter, type AlarmKind } from '@/frame/api/alarms/alarms';
import { useI18n } from '@/i18n/i18n';
import { PagedList } from '@/ui/PagedList';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { AlarmCard } from './AlarmCard';
import { alarmKinds } from './alarmKinds';

const statusTabs = ['pending', 'processed', 'all'] as const;

export function AlarmListScreen({ kind }: { kind: AlarmKind }) {
  const { t } = useI18n();
  const refusal = useRefusal([useCanAccess([alarmKinds[kind].view]), 'operations.alarm.permission.listAccess']);
  const [filter, setFilter] = useRouteParams<AlarmFilter>({
    status: choiceParam(statusTabs, 'pending'),
    keyword: textParam,
    page: pageParam,
  });
  const alarms = useQuery({ ...alarmList(kind, filter), enabled: !refusal });
  const title = t(alarmKinds[kind].title);

  return (
    <PageScreen title={title} refusal={refusal}>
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
      <PagedList
        query={alarms}
        page={filter.page}
        pageSize={alarmPageSize}
        onPage={(page) => setFilter({ page })}
        empty={t('operations.alarm.empty.noMatching')}
        keyOf={(record) => record.alarmMessageId ?? record.id}
        title={title}
      >
        {(record) => <AlarmCard alarmType={kind} record={record} />}
      </PagedList>
    </PageScreen>
  );
}
