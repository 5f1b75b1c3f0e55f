import type { PagedResult } from '../../values';
import type { Amount } from '../fields';

/** A row of a report, or its figures over all rows. Each report has fields of its own. */
export type ReportRecord = { [field: string]: Amount | undefined };

export type ReportReply =
  | (PagedResult<ReportRecord> & {
      /** The order report also tells how each day went. */
      trendItems?: PagedResult<ReportRecord>;
    })
  | null;
