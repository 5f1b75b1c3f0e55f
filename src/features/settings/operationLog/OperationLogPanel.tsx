import { useQuery } from '@tanstack/react-query';
import ShieldCheck from 'lucide/dist/esm/icons/shield-check.mjs';
import {
  operationLogList,
  operationLogOptions,
  operationLogPageSize,
  type OperationLogFilter,
  type OperationLogRecord,
} from '@/frame/api/settings/operationLog';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, totalOf } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { ChoicePills, type Choices } from '@/ui/FilterPills';
import { IconTile } from '@/ui/IconTile';
import { ListTitle } from '@/ui/ListTitle';
import { Metric, Metrics } from '@/ui/Metric';
import { PagedList } from '@/ui/PagedList';
import { Pill } from '@/ui/Pill';
import { PressableCard } from '@/ui/PressableCard';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { hasSucceeded, logMeta } from './logTexts';

const ranges = [
  ['today', 'settings.operationLog.range.today'],
  ['week', 'settings.operationLog.range.week'],
  ['all', 'settings.notification.filter.all'],
] as const;

const results: Choices<OperationLogFilter['result']> = {
  all: 'settings.operationLog.result.all',
  success: 'settings.operationLog.result.success',
  fail: 'settings.operationLog.result.failed',
};

/** Who did what in the company, and how it ended. */
export function OperationLogPanel() {
  const { t } = useI18n();
  const [filter, setFilter] = useRouteParams<OperationLogFilter>({
    range: choiceParam(['today', 'week', 'all'], 'week'),
    result: choiceParam(['all', 'success', 'fail'], 'all'),
    keyword: textParam,
    page: pageParam,
  });
  const entries = useQuery(operationLogList(filter));
  const { data: options } = useQuery(operationLogOptions);

  return (
    <>
      <ListTitle title={t('settings.tile.operationLog')} query={entries} />
      <SurfaceCard>
        <CardHead
          large
          start={<IconTile Icon={ShieldCheck} />}
          title={t('settings.operationLog.audit.title')}
          lines={[t('settings.operationLog.audit.description')]}
        />
        <Metrics>
          <Metric label={t('settings.operationLog.metric.currentResults')} value={String(totalOf(entries.data))} />
          <Metric
            label={t('settings.operationLog.metric.categories')}
            value={String(asArray(options?.categories).length)}
          />
          <Metric
            label={t('settings.operationLog.metric.operators')}
            value={String(asArray(options?.operators).length)}
          />
        </Metrics>
      </SurfaceCard>
      <UnderlineTabs
        options={ranges.map(([value, label]) => ({ value, label: t(label) }))}
        value={filter.range}
        onChange={(range) => setFilter({ range })}
      />
      <ChoicePills choices={results} value={filter.result} onChange={(result) => setFilter({ result })} />
      <SearchFilterBar
        placeholder={t('settings.operationLog.search.placeholder')}
        value={filter.keyword}
        onChangeText={(keyword) => setFilter({ keyword })}
      />
      <PagedList
        query={entries}
        page={filter.page}
        pageSize={operationLogPageSize}
        onPage={(page) => setFilter({ page })}
        empty={t('settings.operationLog.empty.noMatching')}
        keyOf={({ id }) => id}
      >
        {(record) => <OperationLogRow record={record} />}
      </PagedList>
    </>
  );
}

function OperationLogRow({ record }: { record: OperationLogRecord }) {
  const { t } = useI18n();
  const id = positiveId(record);
  const succeeded = hasSucceeded(record);
  return (
    <PressableCard detail={id ? { pathname: '/(app)/settings/operation-log/[id]', params: { id } } : undefined}>
      <CardHead
        title={display(record.description)}
        lines={[logMeta(record)]}
        end={
          <Pill
            tone={succeeded ? 'success' : 'danger'}
            label={display(record.resultText, t(results[succeeded ? 'success' : 'fail']))}
          />
        }
      />
      <FactPairs
        facts={[
          ['IP', display(record.sourceIp)],
          ['User', display(record.operatorName)],
        ]}
      />
    </PressableCard>
  );
}
