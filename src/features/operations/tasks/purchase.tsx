import type { ModuleRows } from '../moduleTask';

export const purchase: ModuleRows<'purchase'> = { tasks: {} };
