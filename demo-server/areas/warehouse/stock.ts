import { contains, equal, mapPage, pageOf } from '../../collection';
import type { Company } from '../../company';
import { skusOf, skuTexts } from '../../data/products';
import { ordersOf } from '../../data/sales';
import { safetyStock, stockOf } from '../../data/stock';
import { locationPath, warehouseNameOf, warehousesOf } from '../../data/warehouses';
import { productRecord } from '../../records/products';
import { get } from '../../router';
import { batchIdOf, isOf, type Batch } from '../../rules/booking';
import { skuOf, unshippedQuantity } from '../../rules/sales';
import { round, sum } from '../../values';
import { appText } from '../../words';

/** One batch of a product in a warehouse, or all of them. */
function stockRecord(company: Company, batches: [Batch, ...Batch[]]) {
  const [{ skuId, warehouseId }] = batches;
  const sku = skuOf(company, { skuId });
  const currentQuantity = sum(batches, ({ quantity }) => quantity);
  const stockAmount = round(sum(batches, ({ quantity, unitCost }) => quantity * unitCost));
  return {
    ...productRecord(sku),
    warehouseId,
    warehouseName: warehouseNameOf(company, warehouseId),
    currentQuantity,
    availableQuantity: currentQuantity,
    reservedQuantity: 0,
    ...safetyStock,
    stockAmount,
    unitCost: currentQuantity ? round(stockAmount / currentQuantity) : batches[0].unitCost,
    latestUnitCost: batches.at(-1)!.unitCost,
  };
}

export const batchRecord = (company: Company, batch: Batch) => ({
  ...stockRecord(company, [batch]),
  id: batchIdOf(batch),
  batchNo: batch.batchNo,
  productionDate: batch.productionDate,
  expiryDate: batch.expiryDate,
  locationId: batch.locationId,
  locationPath: locationPath(company, batch.locationId),
});

/** What approved orders will still take from a warehouse. */
const reservedOf = (company: Company, { skuId, warehouseId }: Row): number =>
  sum(
    ordersOf(company)
      .filter((order) => order.warehouseId === warehouseId && ['confirmed', 'picking'].includes(order.status))
      .flatMap(({ items }) => items)
      .filter((line) => line.skuId === skuId),
    (line) => unshippedQuantity(company, line),
  );

/** All that a warehouse has of a product. */
export function balanceRecord(company: Company, row: Row) {
  const record = stockRecord(company, row.batches);
  const { product, barcode } = skuOf(company, row);
  const { currentQuantity, minQuantity } = record;
  const reservedQuantity = reservedOf(company, row);
  const [stockStatus, stockStatusText] =
    currentQuantity < minQuantity ? ['abnormal', lowStock] : ['active', appText('orders.label.inStock')];
  return {
    ...record,
    id: `${row.warehouseId}-${row.skuId}`,
    mainImage: product.image,
    skuBarcode: barcode,
    firstCategoryName: product.category.name,
    locationPath: locationPath(company, row.batches.at(-1)?.locationId),
    reservedQuantity,
    availableQuantity: Math.max(0, round(currentQuantity - reservedQuantity, 3)),
    stockStatus,
    stockStatusText,
    inventoryStatus: stockStatus,
    inventoryStatusText: stockStatusText,
    updatedAt: stockOf(company).moves.findLast(isOf(row.skuId, row.warehouseId))?.createdAt,
  };
}

const lowStock = {
  'zh-CN': '库存不足',
  'zh-TW': '庫存不足',
  'en-US': 'Low Stock',
  'id-ID': 'Stok Rendah',
  'ja-JP': '在庫不足',
  'de-DE': 'Niedriger Bestand',
};

type Row = { skuId: number; warehouseId: number; batches: [Batch, ...Batch[]] };

export const balancesOf = (company: Company): Row[] =>
  warehousesOf(company).flatMap(({ id: warehouseId }) => {
    const there = stockOf(company).batches.filter((batch) => batch.warehouseId === warehouseId);
    return skusOf(company).flatMap(({ id: skuId }): Row[] => {
      const [first, ...others] = there.filter((batch) => batch.skuId === skuId);
      return first ? [{ skuId, warehouseId, batches: [first, ...others] }] : [];
    });
  });

const filters = (company: Company) => ({
  warehouseId: equal((row: Row) => row.warehouseId),
  skuId: equal((row: Row) => row.skuId),
  keyword: contains((row: Row) => [
    ...skuTexts(skuOf(company, row)),
    ...row.batches.flatMap((batch) => [batch.batchNo, locationPath(company, batch.locationId)]),
  ]),
});

const byBatch = (path: `/${string}`, who: `erp:${string}`) =>
  get(path, who, ({ query, company }) => {
    const rows = stockOf(company)
      .batches.filter(({ quantity }) => quantity > 0)
      .map((batch): Row => ({ skuId: batch.skuId, warehouseId: batch.warehouseId, batches: [batch] }));
    const page = pageOf(rows, query, filters(company));
    return { ...page, items: page.items.map(({ batches: [batch] }) => batchRecord(company, batch)) };
  });

export const routes = [
  get('/warehouse/inventory', 'erp:inventory:view', ({ query, company }) =>
    mapPage(pageOf(balancesOf(company), query, filters(company)), (row) => balanceRecord(company, row)),
  ),
  byBatch('/warehouse/check/products', 'erp:stock-check:view'),
  byBatch('/warehouse/breakage/products', 'erp:stock-breakage:view'),
  byBatch('/warehouse/cost-adjustments/products', 'erp:cost-adjustment:view'),
];
