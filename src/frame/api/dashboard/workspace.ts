import type { Amount } from '../fields';

type CountRow = { count?: Amount };

/** The figures of the day. */
export type Workspace = {
  realtime?: { salesAmount?: Amount; orderCount?: Amount; activeCustomerCount?: Amount };
  delivery?: { todayTaskCount?: Amount; abnormalTaskCount?: Amount; pendingCodAmount?: Amount };
  todos?: { customerFinance?: CountRow[]; orders?: CountRow[] };
};
