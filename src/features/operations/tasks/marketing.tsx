import type { ModuleRows } from '../moduleTask';

export const marketing: ModuleRows<'marketing'> = { tasks: {} };
