import type { ModuleRows } from '../moduleTask';

type DeliveryTask = 'delivery' | 'delivery-driver' | 'delivery-vehicle' | 'delivery-route';

/** Deliveries and their drivers, vehicles and routes, among the tasks of the warehouse. */
export const deliveryTasks: Pick<ModuleRows<'warehouse'>['tasks'], DeliveryTask> = {};
