import { useQuery } from '@tanstack/react-query';
import type { ReportRecord } from '@/frame/api/finance/reports';
import { timesOf } from '@/frame/dayRanges';
import { useSessionStore } from '@/frame/session';
import { asArray, summaryOf } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { PagedList } from '@/ui/PagedList';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { refetchAll } from '@/ui/settlesOffline';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { ReportHero } from './ReportHero';
import { permittedReports, reportOf, type ReportKind } from './reportKinds';
import { ReportRow } from './ReportRow';
import { TrendCard } from './TrendCard';

const ranges = ['today', 'week', 'month', 'all'] as const;
const pageSize = 10;

/** One business report, or all that the account may read, with tabs from one to the next. */
export function ReportScreen({ kind: pinned }: { kind?: ReportKind }) {
  const { t } = useI18n();
  const permitted = permittedReports(useSessionStore((session) => session.permissions));
  const [{ report: chosen, range, keyword, page }, choose] = useRouteParams({
    report: choiceParam(permitted, permitted[0] ?? 'orders'),
    range: choiceParam(ranges, 'today'),
    keyword: textParam,
    page: pageParam,
  });
  const kind = pinned ?? chosen;
  const { name, search, request, hasTrend } = reportOf(kind);
  const refusal = useRefusal([
    permitted.includes(kind),
    pinned ? 'reports.access.noReport' : 'reports.access.noReports',
  ]);
  const report = useQuery({
    queryKey: ['reports', kind, range, keyword, page],
    queryFn: () => request({ ...timesOf(range), page, pageSize }, keyword.trim()),
    enabled: !refusal,
  });
  const days = hasTrend ? asArray(report.data?.trendItems).slice(0, 7) : [];

  return (
    <PageScreen
      title={t(pinned ? `reports.mode.${name}` : 'reports.title.businessSummary')}
      refusal={refusal}
      onRefresh={() => refetchAll(report)}
    >
      {pinned ? null : (
        <UnderlineTabs
          options={permitted.map((value) => ({ value, label: t(`reports.mode.${reportOf(value).name}`) }))}
          value={kind}
          onChange={(next) => choose({ report: next })}
        />
      )}
      <UnderlineTabs
        options={ranges.map((value) => ({ value, label: t(`reports.range.${value}`) }))}
        value={range}
        onChange={(next) => choose({ range: next })}
      />
      {search ? (
        <SearchFilterBar placeholder={t(search)} value={keyword} onChangeText={(next) => choose({ keyword: next })} />
      ) : null}
      <QueryState {...loadStateOf(report)}>
        <ReportHero kind={kind} figures={summaryOf<ReportRecord>(report.data)} rows={asArray(report.data)} />
        {days.length > 0 ? <TrendCard days={days} /> : null}
        <PagedList
          query={report}
          page={page}
          pageSize={pageSize}
          onPage={(next) => choose({ page: next })}
          empty={t('reports.empty.noData')}
          keyOf={() => undefined}
          title={t(`reports.list.${name}`)}
        >
          {(row, index) => <ReportRow kind={kind} record={row} index={index} />}
        </PagedList>
      </QueryState>
    </PageScreen>
  );
}
