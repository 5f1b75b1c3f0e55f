import { part } from '../company';
import { appText } from '../words';
import { ordersOf } from './sales';
import { addHistory } from './stock';

export type StockDocument = {
  id: number;
  kind: 'outbound';
  orderId: number;
  warehouseId: number;
  createdAt: string;
  remark?: string;
  items: { skuId: number; quantity: number }[];
};

export const documentNoOf = ({ id }: { id: number }): string => `OUT-${id}`;

export const outboundText = appText('operations.warehouse.tab.outbound');

export const stockDocumentsOf = part<StockDocument[]>({
  empty: () => [],
  filled: (company) =>
    ordersOf(company)
      .filter(({ outboundStatus }) => outboundStatus !== 'pending')
      .map((order, index) => ({
        id: 20_001 + index,
        kind: 'outbound',
        orderId: order.id,
        warehouseId: order.warehouseId,
        // What has been delivered left the warehouse that morning.
        createdAt: [order.updatedAt, `${order.deliveryDate} 05:30:00`].sort()[0]!,
        items: order.items
          .filter(({ shippedQuantity }) => shippedQuantity > 0)
          .map(({ skuId, shippedQuantity }) => ({ skuId, quantity: shippedQuantity })),
      })),
});

addHistory((company) =>
  stockDocumentsOf(company).map((document) => ({
    documentNo: documentNoOf(document),
    type: outboundText,
    createdAt: document.createdAt,
    lines: document.items.map(({ skuId, quantity }) => ({
      skuId,
      warehouseId: document.warehouseId,
      quantity: -quantity,
    })),
  })),
);
