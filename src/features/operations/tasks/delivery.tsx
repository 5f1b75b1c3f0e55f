/*
 * Describes the delivery tasks of the warehouse for the operations screens. Drivers, vehicles and
 * routes share one list definition that varies by kind, while the deliveries bring a component of
 * their own as `Content`. Vehicles and routes get a card for a new entry above their rows; drivers
 * don't.
 */
import {
  deliveryResourceKinds,
  type DeliveryResourceKind,
  type DeliveryResourceRecord,
} from '@/frame/api/warehouse/deliveryResources';
import { Permissions } from '@/frame/permissions';
import { DeliveryList } from '../../delivery/DeliveryList';
import { DeliveryResourceCard } from '../../delivery/DeliveryResourceCard';
import { NewDeliveryResourceCard } from '../../delivery/NewDeliveryResourceCard';
import type { ListTask, OwnTask } from '../moduleTask';

/** The list of drivers, vehicles or routes; `name` is the one in the keys of its texts. */
const resources = (
  kind: DeliveryResourceKind,
  name: 'deliveryDriver' | 'deliveryVehicle' | 'deliveryRoute',
): ListTask<DeliveryResourceRecord> => ({
  view: Permissions.warehouseDeliveryResourceView,
  tab: `operations.warehouse.tab.${name}`,
  title: `operations.warehouse.tab.${name}`,
  description: `operations.taskDescription.warehouse.${name}`,
  empty: `operations.empty.warehouse.${name}`,
  // The kind picks the API call. Trimming turns a word of blanks into an empty one, and the paging
  // is spread last, so its fields win should names ever clash.
  request: ({ keyword }, paging) => deliveryResourceKinds[kind].list({ keyword: keyword.trim(), ...paging }),
  keyOf: (record) => record.id,
  top: kind === 'driver' ? undefined : <NewDeliveryResourceCard kind={kind} />,
  // The kind is passed along from the enclosing function, so the card needn't work it out from the
  // record.
  card: (record) => <DeliveryResourceCard kind={kind} record={record} />,
});

/** Deliveries and their drivers, vehicles and routes, among the tasks of the warehouse. */
export const deliveryTasks = {
  delivery: {
    view: Permissions.warehouseDeliveryView,
    tab: 'operations.warehouse.tab.delivery',
    title: 'operations.warehouse.tab.delivery',
    description: 'operations.taskDescription.warehouse.delivery',
    Content: DeliveryList,
  } satisfies OwnTask,
  'delivery-driver': resources('driver', 'deliveryDriver'),
  'delivery-vehicle': resources('vehicle', 'deliveryVehicle'),
  'delivery-route': resources('route', 'deliveryRoute'),
};
