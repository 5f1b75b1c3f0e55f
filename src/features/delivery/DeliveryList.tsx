import { useQuery } from '@tanstack/react-query';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { deliveryTaskLists, keptForTheDay, type DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { deliveryWorkbench } from '@/frame/api/warehouse/deliveryWorkbench';
import { firstPresent } from '@/frame/firstPresent';
import { refetchAll } from '@/ui/settlesOffline';
import { listPage, WorkList, type ListDefinition } from '@/ui/WorkList';
import { DeliveryTaskCard } from './DeliveryTaskCard';
import { DeliveryWorkbenchPanel } from './DeliveryWorkbenchPanel';

type Filter = { keyword: string; page: number };

const deliveries: Omit<ListDefinition<DeliveryTaskRecord, Filter>, 'view'> = {
  title: 'operations.warehouse.tab.delivery',
  empty: 'operations.empty.warehouse.pending',
  request: ({ keyword }, paging) =>
    warehouseApi.deliveryTasks({ customerName: keyword.trim(), orderNo: keyword.trim(), ...paging }),
  keyOf: (task) => firstPresent(task, 'id', 'deliveryNo'),
  card: (task) => <DeliveryTaskCard record={task} />,
};

/** All deliveries, below the day of whoever drives them. */
export function DeliveryList({ filter, onPage }: { filter: Filter; onPage: (page: number) => void }) {
  const rows = useQuery({ ...listPage(deliveryTaskLists, deliveries, filter), ...keptForTheDay });
  // Both are asked for at the same time: a day that comes later pushes the list away under the thumb.
  const workbench = useQuery(deliveryWorkbench);
  return (
    <WorkList
      list={deliveries}
      query={rows}
      page={filter.page}
      onPage={onPage}
      onRefresh={() => refetchAll(rows, workbench)}
    >
      {/* Hidden during a search, so that its records stand right below it. */}
      {filter.keyword.trim() ? null : <DeliveryWorkbenchPanel workbench={workbench} />}
    </WorkList>
  );
}
