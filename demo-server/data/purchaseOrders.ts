import { part } from '../company';
import { at, round, sum } from '../values';
import { skusOf, type Sku } from './products';
import { regularSuppliersOf } from './suppliers';
import { warehousesOf } from './warehouses';

export type PurchaseLine = {
  id: number;
  skuId: number;
  /** The line of the purchase task that asked for it. */
  taskItemId?: number;
  /** What was bought; of it, what has arrived; and of that, what went back. */
  quantity: number;
  receivedQuantity: number;
  returnedQuantity: number;
  unitPrice: number;
  remark?: string;
};

export type PurchaseOrder = {
  id: number;
  supplierId: number;
  warehouseId: number;
  buyerName: string;
  /** A temporary purchase is made where a supplier's terms don't hold. */
  sourceType: 'manual' | 'temp' | 'task';
  remark?: string;
  status: 'confirmed' | 'received' | 'cancelled';
  createdAt: string;
  /** When the last of its goods arrived. */
  receivedAt?: string;
  /** When the purchase was complete, where somebody says that it was another time. */
  completedAt?: string;
  isPrinted?: 0 | 1;
  cancelReason?: string;
  items: PurchaseLine[];
};

export const purchaseNoOf = ({ id }: { id: number }): string => `PO-${id}`;

/** What was bought, whether it has arrived or not. */
export const purchaseAmount = ({ items }: PurchaseOrder): number =>
  round(sum(items, (line) => round(line.quantity * line.unitPrice)));

/** What the supplier gets: for the goods that arrived and stayed. */
export const payableAmount = ({ items }: PurchaseOrder): number =>
  round(sum(items, (line) => round((line.receivedQuantity - line.returnedQuantity) * line.unitPrice)));

export const purchaseOrdersOf = part<PurchaseOrder[]>({
  empty: () => [],
  filled: (company) => {
    const suppliers = regularSuppliersOf(company);
    const warehouses = warehousesOf(company);
    const skus = suppliers.map((supplier) => skusOf(company).filter(({ product }) => product.supplier === supplier));
    // One every eighteen hours; the goods of the last eight are still on their way, and one order was cancelled.
    return Array.from({ length: 45 }, (_, index): PurchaseOrder => {
      const age = Math.floor((index * 3) / 4);
      const status = index === 11 ? 'cancelled' : index < 8 ? 'confirmed' : 'received';
      const offered = skus[index % suppliers.length]!;
      return {
        id: 6045 - index,
        supplierId: suppliers[index % suppliers.length]!.id,
        warehouseId: warehouses[index % warehouses.length]!.id,
        sourceType: index % 3 ? 'task' : 'manual',
        buyerName: offered[index % offered.length]!.product.buyerName,
        status,
        createdAt: at(-1 - age, 7 + (index % 9), (index * 13) % 60),
        receivedAt: status === 'received' ? at(-age, 5, (index * 7) % 60) : undefined,
        items: purchaseLines(6045 - index, offered, status === 'received'),
      };
    });
  },
});

function purchaseLines(orderId: number, offered: Sku[], arrived: boolean): PurchaseLine[] {
  return Array.from({ length: 2 + (orderId % 4) }, (_, index) => {
    const sku = offered[(orderId * 5 + index * 3) % offered.length]!;
    const quantity = 10 + ((orderId + index * 7) % 5) * 5;
    // Of one order in nine a little is missing, of one in eight a case went back.
    const missing = index === 0 && orderId % 9 === 0 ? 0.1 : 0;
    return {
      id: orderId * 100 + index + 1,
      skuId: sku.id,
      quantity,
      receivedQuantity: arrived ? round(quantity - missing, 3) : 0,
      returnedQuantity: arrived && index === 1 && orderId % 8 === 0 ? 1 : 0,
      unitPrice: sku.purchasePrice,
    };
  });
}
