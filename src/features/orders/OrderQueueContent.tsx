import { useQuery } from '@tanstack/react-query';
import RotateCw from 'lucide/dist/esm/icons/rotate-cw.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { orderOptions } from '@/frame/api/orders';
import { asArray } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { NoPermissionState } from '@/ui/EmptyState';
import { InlineRow } from '@/ui/InlineRow';
import { PagedList } from '@/ui/PagedList';
import { loadStateOf } from '@/ui/QueryState';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { Spacing } from '@/ui/theme';
import { useRouteParams } from '@/ui/useRouteParams';
import { ActiveFilterChips, ChoicePills } from './FilterPills';
import { activeFilters, filterOptions, orderParams, sheetFilterCount, type OrderFilter } from './orderFilter';
import { OrderFilterSheet } from './OrderFilterSheet';
import { orderQueueList, orderQueues, type OrderQueueMode } from './orderQueues';

/** A queue's search, filters and list. Who may not see the list still has the rest. */
export function OrderQueueContent({ mode }: { mode: OrderQueueMode }) {
  const { t } = useI18n();
  const { view, placeholder, pills, hasFilterSheet = false } = orderQueues[mode];
  const canView = useCanAccess([view]);
  const [filter, setFilter] = useRouteParams(orderParams);
  const offered = useQuery({ ...orderOptions, enabled: canView && hasFilterSheet });
  const [sheetOpen, setSheetOpen] = useState(false);
  const options = filterOptions(offered.data, t);
  const { warehouseId, payment, print, delivery } = filter;
  const applied = { warehouseId, payment, print, delivery };

  return (
    <>
      <View style={styles.filters}>
        <SearchFilterBar
          placeholder={t(placeholder)}
          value={filter.keyword}
          onChangeText={(keyword) => setFilter({ keyword })}
          onFilterPress={hasFilterSheet ? () => setSheetOpen(true) : undefined}
          filterCount={sheetFilterCount(applied)}
        />
        {pills ? (
          <ChoicePills
            // Each queue's row opens at its own choice.
            key={mode}
            choices={pills.choices}
            value={filter[pills.filter]}
            onChange={(value) => setFilter({ [pills.filter]: value })}
          />
        ) : null}
        {hasFilterSheet ? (
          <ActiveFilterChips
            filters={activeFilters(filter, options, t)}
            onRemove={(name) => setFilter({ [name]: 'all' })}
          />
        ) : null}
      </View>
      {canView ? (
        <OrderQueueList mode={mode} filter={filter} onPage={(page) => setFilter({ page })} />
      ) : (
        <NoPermissionState description={t('orders.access.noTask')} />
      )}
      {sheetOpen ? (
        <OrderFilterSheet
          applied={applied}
          options={options}
          loading={loadStateOf(offered).loading}
          onApply={(next) => {
            setFilter(next);
            setSheetOpen(false);
          }}
          onClose={() => setSheetOpen(false)}
        />
      ) : null}
    </>
  );
}

type ListProps = { mode: OrderQueueMode; filter: OrderFilter; onPage: (page: number) => void };

function OrderQueueList({ mode, filter, onPage }: ListProps) {
  const { t } = useI18n();
  const queue = orderQueues[mode];
  const list = useQuery(orderQueueList(mode, filter));
  const rows = asArray(list.data);
  return (
    <PagedList
      query={list}
      page={filter.page}
      onPage={onPage}
      empty={t(queue.empty)}
      keyOf={queue.keyOf}
      header={
        <>
          <InlineRow>
            <AppText size="lg" weight="bold" role="heading" style={styles.title}>
              {t(queue.title(filter))}
            </AppText>
            <Button tone="ghost" size="sm" Icon={RotateCw} onPress={() => void list.refetch()}>
              {t(list.isFetching ? 'orders.action.refreshing' : 'orders.action.refresh')}
            </Button>
          </InlineRow>
          {rows.length ? queue.summary?.(rows) : null}
        </>
      }
    >
      {queue.card}
    </PagedList>
  );
}

const styles = StyleSheet.create({
  filters: { gap: Spacing.one },
  title: { flexShrink: 1 },
});
