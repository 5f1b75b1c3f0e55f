import type { ModuleRows } from '../moduleTask';
import { deliveryTasks } from './delivery';

export const warehouse: ModuleRows<'warehouse'> = { tasks: { ...deliveryTasks } };
