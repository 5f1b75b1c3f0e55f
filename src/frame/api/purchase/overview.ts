import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { purchaseApi } from './calls';

/** How purchasing goes, over some days. */
export type PurchaseOverviewRecord = {
  dateRange?: { dateFrom?: Text; dateTo?: Text } | null;
  abnormal?: { count?: Amount; overdueTaskCount?: Amount; cancelledOrderCount?: Amount } | null;
  metrics?: PagedResult<PurchaseFigure>;
  trend?: PagedResult<PurchaseDay>;
  productTop5?: PagedResult<{
    productId?: Id;
    productName?: Text;
    quantity?: Amount;
    skuCount?: Amount;
    amount?: Amount;
  }>;
  supplierRatio?: PagedResult<PurchaseShare>;
  purchaserRatio?: PagedResult<PurchaseShare>;
};

/** A figure that the server chose, named and measured by it. */
export type PurchaseFigure = {
  key?: Text;
  label?: Text;
  value?: Amount;
  unit?: Text;
  valueUnit?: Text;
  type?: Text;
  valueType?: Text;
};

export type PurchaseDay = {
  date?: Text;
  payableAmount?: Amount;
  purchaseAmount?: Amount;
  purchaseCount?: Amount;
  returnAmount?: Amount;
};

/** The part of one supplier or buyer. */
export type PurchaseShare = { id?: Id; name?: Text; count?: Amount; amount?: Amount };

export const purchaseOverview = queryOptions({
  queryKey: ['purchase', 'overview'],
  queryFn: () => purchaseApi.overview(),
});
