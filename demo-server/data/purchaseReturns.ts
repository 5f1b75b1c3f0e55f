import { part } from '../company';
import { at, round, sum } from '../values';
import { purchaseOrdersOf } from './purchaseOrders';

type PurchaseReturnLine = {
  id: number;
  purchaseOrderItemId: number;
  skuId: number;
  quantity: number;
  unitPrice: number;
  batchNo?: string;
  reason?: string;
};

export type PurchaseReturn = {
  id: number;
  purchaseOrderId: number;
  warehouseId: number;
  returnType: 'normal' | 'quality' | 'price' | 'other';
  status: 'completed';
  /** The document with which the goods left the warehouse. */
  stockDocumentNo?: string;
  returnTime: string;
  createdAt: string;
  remark?: string;
  items: PurchaseReturnLine[];
};

export const returnNoOf = ({ id }: { id: number }): string => `PR-${id}`;

export const purchaseReturnAmount = ({ items }: PurchaseReturn): number =>
  round(sum(items, (line) => round(line.quantity * line.unitPrice)));

export const purchaseReturnsOf = part<PurchaseReturn[]>({
  empty: () => [],
  // Of what the orders say that it went back.
  filled: (company) =>
    purchaseOrdersOf(company)
      .filter(({ items }) => items.some(({ returnedQuantity }) => returnedQuantity > 0))
      .map((order, index) => {
        const returnTime = order.receivedAt ?? at(-1, 10);
        return {
          id: 7101 + index,
          purchaseOrderId: order.id,
          warehouseId: order.warehouseId,
          returnType: index % 2 ? 'quality' : 'normal',
          status: 'completed',
          returnTime,
          createdAt: returnTime,
          items: order.items
            .filter(({ returnedQuantity }) => returnedQuantity > 0)
            .map(({ id, skuId, returnedQuantity, unitPrice }) => ({
              id: id * 10 + 1,
              purchaseOrderItemId: id,
              skuId,
              quantity: returnedQuantity,
              unitPrice,
            })),
        };
      }),
});
