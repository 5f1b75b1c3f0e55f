import { part, type Company } from '../company';
import { at, day, now, round } from '../values';
import { buyersOf } from './buyers';
import type { Order } from './orders';
import { skusOf, type Sku } from './products';
import { purchaseOrdersOf } from './purchaseOrders';
import { ordersOf } from './sales';
import { safetyStock, stockQuantity } from './stock';
import { warehousesOf } from './warehouses';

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

/** What somebody has to purchase: since customers ordered it, since there is too little of it, or since a buyer says so. */
export type PurchaseTask = {
  id: number;
  sourceType: 'order_summary' | 'low_stock' | 'manual';
  status: 'pending' | 'completed';
  supplierId?: number;
  buyerId?: number;
  warehouseId?: number;
  expectedDate?: string;
  remark?: string;
  createdAt: string;
  items: PurchaseTaskLine[];
};

export const taskNoOf = ({ id }: Pick<PurchaseTask, 'id'>): string => `PT-${id}`;

export const purchaseTasksOf = part<PurchaseTask[]>({
  empty: () => [],
  filled: (company) => {
    const tasks: PurchaseTask[] = [];
    const approved = ordersOf(company).filter(({ status }) => status !== 'pending' && status !== 'cancelled');
    for (const order of approved) {
      if (order.deliveryDate > day(-9)) purchaseForOrder(company, tasks, order);
    }
    for (const task of tasks) {
      const { expectedDate = '' } = task;
      task.createdAt = `${expectedDate < day(0) ? expectedDate : day(-1)} 05:${10 + (task.id % 50)}:00`;
      // What was due has been purchased, but for one task in eleven.
      if (expectedDate >= day(0) || task.id % 11 === 0) continue;
      task.status = 'completed';
      for (const line of task.items) line.purchasedQuantity = line.plannedQuantity;
    }
    purchaseLowStock(company, tasks, at(-1, 18));
    return tasks;
  },
});

/** What an approved order needs has to be there on the day of its delivery. */
export function purchaseForOrder(company: Company, tasks: PurchaseTask[], order: Order) {
  for (const { skuId, quantity } of order.items) {
    const sku = skusOf(company).find(({ id }) => id === skuId);
    if (sku) plan(company, tasks, { sku, quantity, expectedDate: order.deliveryDate, sourceType: 'order_summary' });
  }
}

/** Fills up whatever has fallen below its least quantity, unless that is being purchased already. */
export function purchaseLowStock(company: Company, tasks: PurchaseTask[], createdAt = now()) {
  for (const { id: warehouseId } of warehousesOf(company)) {
    const open = [
      ...tasks.filter((task) => task.status === 'pending' && task.warehouseId === warehouseId),
      ...purchaseOrdersOf(company).filter((order) => order.status === 'confirmed' && order.warehouseId === warehouseId),
    ];
    const awaited = new Set(open.flatMap(({ items }) => items.map(({ skuId }) => skuId)));
    for (const sku of skusOf(company)) {
      const stock = stockQuantity(company, sku.id, warehouseId);
      if (stock >= safetyStock.minQuantity || awaited.has(sku.id)) continue;
      const quantity = round(3 * safetyStock.minQuantity - stock, 3);
      plan(company, tasks, { sku, quantity, warehouseId, expectedDate: day(1), sourceType: 'low_stock', createdAt });
    }
  }
}

type Need = Pick<PurchaseTask, 'sourceType' | 'expectedDate' | 'warehouseId'> & {
  sku: Sku;
  quantity: number;
  createdAt?: string;
};

/** Joins what its supplier is asked for on that day, or begins a new task. */
function plan(company: Company, tasks: PurchaseTask[], { sku, quantity, createdAt = now(), ...need }: Need) {
  const { supplier, buyerName } = sku.product;
  const buyerId = buyersOf(company).find(({ name }) => name === buyerName)?.id;
  const facts = { ...need, supplierId: supplier.id };
  let task = tasks.find(
    (open) =>
      open.status === 'pending' &&
      Object.entries(facts).every(([name, value]) => open[name as keyof typeof facts] === value),
  );
  if (!task) {
    task = {
      ...facts,
      id: Math.max(400, ...tasks.map(({ id }) => id)) + 1,
      status: 'pending',
      buyerId,
      createdAt,
      items: [],
    };
    tasks.push(task);
  }
  const line = task.items.find(({ skuId }) => skuId === sku.id);
  if (line) line.plannedQuantity = round(line.plannedQuantity + quantity, 3);
  else {
    task.items.push({
      id: task.id * 100 + task.items.length + 1,
      skuId: sku.id,
      plannedQuantity: quantity,
      purchasedQuantity: 0,
      supplierId: supplier.id,
      buyerId,
    });
  }
}
