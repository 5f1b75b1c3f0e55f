/*
 * Types and fetches the summary of a driver's day: counts, money and next tasks, each of which may
 * be missing.
 */
import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Text } from '../fields';
import { warehouseApi } from './calls';
import { keptForTheDay, type DeliveryTaskRecord } from './deliveryTasks';

/** A driver's day, as the server counts it for whoever asks. */
export type DeliveryWorkbenchSummary = {
  date?: Text;
  stats?: {
    todayTaskCount?: Amount;
    pendingLoadCount?: Amount;
    deliveringCount?: Amount;
    abnormalCount?: Amount;
  } | null;
  finance?: { codAmount?: Amount; collectedCodAmount?: Amount; pendingReceiptAmount?: Amount } | null;
  nextTasks?: PagedResult<DeliveryTaskRecord>;
};

/**
 * The key names no driver, so one cache entry serves whoever asks; once unused, it stays for 16
 * hours.
 */
export const deliveryWorkbench = queryOptions({
  ...keptForTheDay,
  queryKey: ['warehouse', 'delivery-workbench'],
  queryFn: warehouseApi.deliveryWorkbench,
});
