import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { useI18n } from '@/i18n/i18n';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { listPage, WorkList } from '@/ui/WorkList';
import { customerQueues, feedbackStatuses, type CustomerFilter, type CustomerQueueMode } from './customerQueues';

export function CustomerQueueScreen({ mode }: { mode: CustomerQueueMode }) {
  const { t } = useI18n();
  const queue = customerQueues[mode];
  const refusal = useRefusal([useCanAccess([queue.view]), 'customers.permission.businessTask']);
  const [filter, setFilter] = useRouteParams<CustomerFilter>({
    keyword: textParam,
    status: choiceParam(feedbackStatuses, 'pending'),
    page: pageParam,
  });
  const records = useQuery({ ...listPage(['customers', mode], queue, filter), enabled: !refusal });

  return (
    <PageScreen title={t(queue.title)} parent="/(app)/business/customer" refusal={refusal}>
      {queue.hasStatusTabs ? (
        <UnderlineTabs
          options={feedbackStatuses.map((status) => ({
            value: status,
            label: t(`customers.feedback.status.${status}`),
          }))}
          value={filter.status}
          onChange={(status) => setFilter({ status })}
        />
      ) : null}
      <SearchFilterBar
        placeholder={t('customers.placeholder.search')}
        value={filter.keyword}
        onChangeText={(keyword) => setFilter({ keyword })}
      />
      <WorkList list={queue} query={records} page={filter.page} onPage={(page) => setFilter({ page })} />
    </PageScreen>
  );
}
