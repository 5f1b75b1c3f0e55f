// On what terms goods are bought, and what becomes of them.

import type { Company } from './company';
import { buyersOf, type Buyer } from './data/buyers';
import type { Sku } from './data/products';
import { purchaseOrdersOf, type PurchaseOrder } from './data/purchaseOrders';
import { suppliersOf, type Supplier } from './data/suppliers';
import { refuse } from './router';
import { round } from './values';

/**
 * The id may come as text, since `Number` turns "12" into 12. Anything that isn't a number becomes
 * NaN, which equals no id and so ends in the 404.
 */
export const purchaseOrderWith = (company: Company, id: unknown): PurchaseOrder =>
  purchaseOrdersOf(company).find((order) => order.id === Number(id)) ?? refuse('There is no such purchase order.', 404);

export const supplierWith = (company: Company, id: unknown): Supplier =>
  suppliersOf(company).find((supplier) => supplier.id === Number(id)) ?? refuse('There is no such supplier.', 404);

export const buyerWith = (company: Company, id: unknown): Buyer =>
  buyersOf(company).find((buyer) => buyer.id === Number(id)) ?? refuse('There is no such buyer.', 404);

/** Who delivers a product: its own supplier, and for every third product a dearer one. */
export function supplierItemsOf(company: Company, sku: Sku) {
  const { product, purchasePrice } = sku;
  const suppliers = suppliersOf(company);
  // Products name their buyer by name only. If no buyer has it, `buyerId` stays undefined.
  const buyer = buyersOf(company).find(({ name }) => name === product.buyerName);
  // Products whose id is divisible by 3 also get the supplier that follows their own in the list.
  // The remainder leads from the last one back to the first: of 65 suppliers, position 64 is
  // followed by 0.
  const other = product.id % 3 ? undefined : suppliers[(suppliers.indexOf(product.supplier) + 1) % suppliers.length];
  const item = (supplier: Supplier, isDefaultSupplier: 0 | 1, price: number) => ({
    id: sku.id * 10 + supplier.id,
    skuId: sku.id,
    supplierId: supplier.id,
    supplierName: supplier.name,
    buyerId: buyer?.id,
    isDefaultSupplier,
    supplierPrice: price,
    lastSupplierPrice: price,
  });
  // The dearer offer comes first, so tell the product's own supplier by `isDefaultSupplier`, not
  // by its place. A purchase price of 10 gives 10.6 there and 10 here.
  return [...(other ? [item(other, 0, round(purchasePrice * 1.06))] : []), item(product.supplier, 1, purchasePrice)];
}
