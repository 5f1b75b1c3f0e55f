import type { ModuleRows } from '../moduleTask';

export const product: ModuleRows<'product'> = { tasks: {} };
