import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import ScanLine from 'lucide/dist/esm/icons/scan-line.mjs';
import Truck from 'lucide/dist/esm/icons/truck.mjs';
import { hasDriverRole, useCanAccess } from '@/frame/access';
import { deliveryMap, deliveryProofs, deliveryWaypoints } from '@/frame/api/warehouse/deliveryTrack';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { useSessionStore } from '@/frame/session';
import { asArray, display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { HeaderIconButton } from '@/ui/AppTopBar';
import { DetailItems } from '@/ui/DetailItems';
import { ListTitle } from '@/ui/ListTitle';
import { useRecordRefusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { refetchAll } from '@/ui/settlesOffline';
import { StatusBadge } from '@/ui/StatusBadge';
import { DispatchActions, FieldOperations, LocationActions } from './DeliveryTaskActions';
import { CustomerNavigation, DeliveryFacts } from './DeliveryFacts';
import { DeliveryProofTimeline } from './DeliveryProofTimeline';
import { DeliveryTrackPanel } from './DeliveryTrackPanel';
import { useDeliveryTask } from './useDeliveryTask';
import { useDriverReport } from './useDriverReport';

/** One delivery, for the driver and for the office. `id` is 0 where the address names none. */
export function DeliveryTaskDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const isDriver = useSessionStore((session) => hasDriverRole(session.account));
  const followsDrivers = useCanAccess([Permissions.warehouseDeliveryResourceView]) && !isDriver;
  const refusal = useRecordRefusal(useCanAccess([Permissions.warehouseDeliveryView]), id, {
    noRight: 'details.delivery.permission.view',
  });
  const task = useDeliveryTask(id, !refusal);
  const proofs = useQuery({ ...deliveryProofs(id), enabled: !refusal });
  const map = useQuery({ ...deliveryMap(id), enabled: !refusal && followsDrivers });
  const waypoints = useQuery({ ...deliveryWaypoints(id), enabled: !refusal && followsDrivers });
  useDriverReport(id, task.data);
  const track = { isFetching: map.isFetching || waypoints.isFetching, refetch: () => refetchAll(map, waypoints) };

  return (
    <RecordScreen
      title={t('details.delivery.title.detail')}
      parent={{ pathname: '/(app)/business/warehouse/[task]', params: { task: 'delivery' } }}
      right={
        <HeaderIconButton
          Icon={ScanLine}
          accessibilityLabel={t('details.inventoryScan.action.scan')}
          onPress={() => router.push('/(app)/business/inventory-scan')}
        />
      }
      refusal={refusal}
      query={task}
      reads={[proofs, map, waypoints]}
    >
      {(record) => (
        <>
          <RecordHero
            Icon={Truck}
            title={display(firstPresent(record, 'routeName', 'customerName', 'deliveryNo'))}
            number={display(firstPresent(record, 'deliveryNo', 'taskNo', 'id'))}
            badge={<StatusBadge status={record.status} label={record.statusText} />}
          />
          <DeliveryFacts task={record} />
          <CustomerNavigation task={record} />
          {isDriver ? null : <DispatchActions id={id} />}
          <LocationActions id={id} />
          <FieldOperations id={id} task={record} />
          <ListTitle title={t('details.delivery.section.proofTimeline')} query={proofs} />
          <QueryState {...loadStateOf(proofs)}>
            <DeliveryProofTimeline proofs={asArray(proofs.data)} />
          </QueryState>
          {followsDrivers ? (
            <>
              <ListTitle title={t('details.delivery.section.track')} query={track} />
              <QueryState {...loadStateOf(map, waypoints)}>
                <DeliveryTrackPanel task={record} map={map.data} waypoints={waypoints.data ?? []} />
              </QueryState>
            </>
          ) : null}
          <DetailItems
            title={t('details.delivery.section.items')}
            items={asArray(firstPresent(record, 'items', 'orderItems', 'details', 'orders'))}
            emptyText={t('details.delivery.empty.items')}
          />
        </>
      )}
    </RecordScreen>
  );
}
