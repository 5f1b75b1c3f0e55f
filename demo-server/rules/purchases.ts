// Who supplies which product at what price, and how purchase orders are made and called off.

import { nextId, rowWith } from '../collection';
import type { Company } from '../company';
import { buyersOf, type Buyer } from '../data/buyers';
import type { Sku } from '../data/products';
import { purchaseOrdersOf, type PurchaseLine, type PurchaseOrder } from '../data/purchaseOrders';
import { purchaseTasksOf } from '../data/purchaseTasks';
import { suppliersOf, type Supplier } from '../data/suppliers';
import { warehousesOf, type Warehouse } from '../data/warehouses';
import { refuse } from '../router';
import { now, round } from '../values';

export const purchaseOrderWith = (company: Company, id: unknown): PurchaseOrder =>
  rowWith(purchaseOrdersOf(company), id);

export const supplierWith = (company: Company, id: unknown): Supplier => rowWith(suppliersOf(company), id);

export const buyerWith = (company: Company, id: unknown): Buyer => rowWith(buyersOf(company), id);

/** Who delivers a product: its own supplier, and for every third product a dearer one. */
export function supplierItemsOf(company: Company, sku: Sku) {
  const { product, purchasePrice } = sku;
  const others = suppliersOf(company).filter((supplier) => supplier !== product.supplier);
  const other = product.id % 3 ? undefined : others[(product.id / 3) % others.length];
  const item = (supplier: Supplier, isDefaultSupplier: 0 | 1, price: number) => ({
    id: sku.id * 100 + supplier.id,
    skuId: sku.id,
    supplierId: supplier.id,
    supplierName: supplier.name,
    // Few products have a buyer of their own; anybody may order the others.
    buyerId: product.id % 6 ? undefined : supplier.buyerIds[0],
    isDefaultSupplier,
    supplierPrice: price,
    lastSupplierPrice: price,
  });
  return [...(other ? [item(other, 0, round(purchasePrice * 1.06))] : []), item(product.supplier, 1, purchasePrice)];
}

type NewOrder = Pick<PurchaseOrder, 'supplierId' | 'buyerName' | 'warehouseId' | 'sourceType' | 'remark'> & {
  items: Pick<PurchaseLine, 'skuId' | 'taskItemId' | 'quantity' | 'unitPrice' | 'remark'>[];
};

export function addPurchaseOrder(company: Company, { items, ...facts }: NewOrder): PurchaseOrder {
  const orders = purchaseOrdersOf(company);
  const id = nextId(orders);
  const order: PurchaseOrder = {
    ...facts,
    id,
    status: 'confirmed',
    createdAt: now(),
    items: items.map((line, index) => ({
      ...line,
      id: id * 100 + index + 1,
      receivedQuantity: 0,
      returnedQuantity: 0,
    })),
  };
  orders.push(order);
  return order;
}

/** What a cancelled order doesn't bring has to be purchased again. */
export function askAgain(company: Company, { items }: PurchaseOrder) {
  for (const task of purchaseTasksOf(company)) {
    for (const line of task.items) {
      const cancelled = items.find(({ taskItemId }) => taskItemId === line.id);
      if (!cancelled) continue;
      line.purchasedQuantity = round(line.purchasedQuantity - cancelled.quantity, 3);
      task.status = 'pending';
    }
  }
}

/** The named warehouse, else the company's default. */
export const warehouseFor = (company: Company, id: number | undefined): Warehouse => {
  const warehouses = warehousesOf(company);
  return (
    warehouses.find((warehouse) => warehouse.id === id) ??
    warehouses.find(({ isDefault }) => isDefault === 1) ??
    refuse('Choose a warehouse.')
  );
};
