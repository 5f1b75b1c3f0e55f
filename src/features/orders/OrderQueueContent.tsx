/*
 * Runs one order queue: its search field, choice pills, filter sheet and paged list. The filter
 * lives in the route's parameters, and each control writes its change there through setFilter; the
 * list query is built from the result. Only whether the sheet is open is local state. What differs
 * between queues comes from the orderQueues entry for the mode, so the code here has no branch on
 * a particular queue.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { orderOptions } from '@/frame/api/orders/options';
import { useI18n } from '@/i18n/i18n';
import { NoPermissionState } from '@/ui/EmptyState';
import { ActiveFilterChips, ChoicePills } from '@/ui/FilterPills';
import { loadStateOf } from '@/ui/QueryState';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { Spacing } from '@/ui/theme';
import { useRouteParams } from '@/ui/useRouteParams';
import { listPage, WorkList } from '@/ui/WorkList';
import { activeFilters, filterOptions, orderParams, sheetFilterCount } from './orderFilter';
import { OrderFilterSheet } from './OrderFilterSheet';
import { orderQueues, type OrderQueueMode } from './orderQueues';

/** A queue's search, filters and list. An account that may not see the list still gets the rest. */
export function OrderQueueContent({ mode }: { mode: OrderQueueMode }) {
  const { t } = useI18n();
  const queue = orderQueues[mode];
  const { pills, hasFilterSheet = false } = queue;
  // Gates both queries and the list below, so an account without the right sends neither request
  // from here.
  const canView = useCanAccess([queue.view]);
  const [filter, setFilter] = useRouteParams(orderParams);
  // The mode is part of the key, which keeps the pages of different queues apart. `enabled`
  // follows the spread so that it has the last word.
  const list = useQuery({ ...listPage(['orders', mode], queue, filter), enabled: canView });
  const [sheetOpen, setSheetOpen] = useState(false);
  const { warehouseId, payment, print, delivery } = filter;
  // Just the four filters that the sheet edits, which are also the ones counted on the filter
  // button. Keyword and page stay out.
  const applied = { warehouseId, payment, print, delivery };
  // All customers come with them: they are read for the sheet, or for a chip that needs its name.
  const needsOptions = sheetOpen || warehouseId !== 'all' || payment !== 'all';
  // With the sheet closed, a chosen warehouse or payment is enough to load the options, whereas a
  // print or delivery filter alone is not.
  const offered = useQuery({ ...orderOptions, enabled: canView && hasFilterSheet && needsOptions });
  // The data is undefined until the options have loaded, and stays so while the query is disabled,
  // so filterOptions has to accept that.
  const options = filterOptions(offered.data, t);

  return (
    <>
      <View style={styles.filters}>
        <SearchFilterBar
          placeholder={t(queue.placeholder)}
          value={filter.keyword}
          onChangeText={(keyword) => setFilter({ keyword })}
          onFilterPress={hasFilterSheet ? () => setSheetOpen(true) : undefined}
          filterCount={sheetFilterCount(applied)}
        />
        {pills ? (
          <ChoicePills
            // The row of choices scrolls to the queue's own one when it mounts.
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
        <WorkList
          list={queue}
          title={queue.titles?.(filter).list}
          query={list}
          page={filter.page}
          onPage={(page) => setFilter({ page })}
        />
      ) : (
        <NoPermissionState description={t('orders.access.noTask')} />
      )}
      {sheetOpen ? (
        <OrderFilterSheet
          applied={applied}
          options={options}
          loading={loadStateOf(offered).loading}
          onApply={(next) => {
            // The sheet hands back its choices in one go, so they reach the route as a single
            // change.
            setFilter(next);
            // Closing unmounts the sheet; the next opening mounts a new one from the filters
            // applied by then.
            setSheetOpen(false);
          }}
          onClose={() => setSheetOpen(false)}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  filters: { gap: Spacing.one },
});
