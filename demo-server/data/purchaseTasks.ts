import { part } from '../company';
import { at, day } from '../values';
import { skusOf, type Sku } from './products';

export type PurchaseTaskLine = {
  id: number;
  skuId: number;
  plannedQuantity: number;
  purchasedQuantity: number;
  supplierId?: number;
  buyerId?: number;
  /** What was filled in last, and isn't purchased yet. */
  purchaseQuantity?: number;
  purchasePrice?: number;
  remark?: string;
};

/** What somebody has to purchase: since customers ordered it, or since a buyer says so. */
export type PurchaseTask = {
  id: number;
  sourceType: 'order_summary' | 'manual';
  status: 'pending' | 'completed';
  supplierId?: number;
  buyerId?: number;
  warehouseId?: number;
  expectedDate?: string;
  remark?: string;
  createdAt: string;
  items: PurchaseTaskLine[];
};

export const taskNoOf = ({ id }: { id: number }): string => `PT-${id}`;

export const purchaseTasksOf = part<PurchaseTask[]>({
  empty: () => [],
  filled: (company) => createTasks(skusOf(company)),
});

const createTasks = (skus: Sku[]): PurchaseTask[] =>
  skus
    .filter((sku, index) => index % 5 === 0)
    .map((sku, index): PurchaseTask => {
      const id = 401 + index;
      const status = index < 14 ? 'pending' : 'completed';
      const { supplier } = sku.product;
      const needed = skus.filter(({ product }) => product.supplier === supplier).slice(index % 4, (index % 4) + 2);
      return {
        id,
        sourceType: index % 4 ? 'order_summary' : 'manual',
        status,
        expectedDate: day(index < 14 ? 1 + (index % 3) : -(index % 9)),
        createdAt: at(-1 - (index % 14), 8, (index * 7) % 60),
        items: [...new Set([sku, ...needed])].map((each, place) => {
          const plannedQuantity = 10 + (((index + place) * 7) % 40);
          return {
            id: id * 100 + place + 1,
            skuId: each.id,
            plannedQuantity,
            purchasedQuantity: status === 'completed' ? plannedQuantity : 0,
            supplierId: supplier.id,
          };
        }),
      };
    });
