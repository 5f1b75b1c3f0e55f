import { financeApi } from '@/frame/api/finance/calls';
import type { ReportRecord } from '@/frame/api/finance/reports';
import { numberOrZero, sumOf } from '@/frame/numbers';
import type { RequestParams } from '@/frame/restClient';
import { asArray, summaryOf } from '@/frame/values';

const orderFees = ['freightAmount', 'packageAmount', 'additionalFee', 'purchaseServiceFee'];

const transportOrderFeeTotal = (record: ReportRecord) => sumOf(orderFees, (fee) => record[fee]);

export const isOrderFee = ({ reportRowType }: ReportRecord) => reportRowType === 'transport-order';

export function transportRowFeeTotal(row: ReportRecord): number {
  if (isOrderFee(row)) return transportOrderFeeTotal(row);
  return numberOrZero(row.totalFee) || sumOf(['purchaseFreightFee', 'purchaseLaborFee'], (fee) => row[fee]);
}

/** What transport costs on the way in and on the way out, which are two lists of the server. */
export async function fetchTransportation(common: RequestParams, supplierName: string) {
  const [purchases, orders] = await Promise.all([
    financeApi.reportTransportationPurchaseFees({ ...common, supplierName }),
    financeApi.reportTransportationOrderFees(common),
  ]);
  const firstRows = (reply: typeof orders, reportRowType: string) =>
    asArray(reply)
      .slice(0, 5)
      .map((row) => ({ ...row, reportRowType }));
  const { totalFee, purchaseOrderCount } = summaryOf<ReportRecord>(purchases);
  const sold = summaryOf<ReportRecord>(orders);
  const orderFeeAmount = transportOrderFeeTotal(sold);
  return {
    items: [...firstRows(purchases, 'transport-purchase'), ...firstRows(orders, 'transport-order')],
    summary: {
      purchaseFeeAmount: totalFee,
      purchaseOrderCount,
      orderCount: sold.orderCount,
      orderFeeAmount,
      totalFee: sumOf([totalFee, orderFeeAmount], (fee) => fee),
    },
  };
}
