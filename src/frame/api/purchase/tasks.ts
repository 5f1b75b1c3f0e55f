import type { Amount } from '../fields';

export type PurchaseTaskSummary = { pendingCount?: Amount };
