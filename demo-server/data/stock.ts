import { part, type Company } from '../company';
import { book, isOf, type Stock, type Booking, type StockLine, type StockMove } from '../rules/booking';
import { ago, at, day, round, sum } from '../values';
import { appText } from '../words';
import { skusOf, type Sku } from './products';
import { locationsOf, warehousesOf } from './warehouses';

/** How much there should be of any product in any warehouse. */
export const safetyStock = { minQuantity: 20, maxQuantity: 220 };

const histories: ((company: Company) => Required<Booking>[])[] = [];

/**
 * Adds the documents that a company has from the start to the history of its stock. Today's stock stays as it is: what
 * there was in the beginning is reckoned back from it.
 */
export const addHistory = (read: (typeof histories)[number]) => void histories.push(read);

export const stockOf = part<Stock>({ empty: () => ({ batches: [], moves: [] }), filled: createStock });

/** What a warehouse has of a product, or all of them together. */
export const stockQuantity = (company: Company, skuId: number, warehouseId?: number): number =>
  sum(
    stockOf(company).batches.filter(
      (batch) => batch.skuId === skuId && (!warehouseId || batch.warehouseId === warehouseId),
    ),
    ({ quantity }) => quantity,
  );

/**
 * The one way to move stock, for a document of any kind. It is refused as a whole where something is missing. Goods leave
 * from the batch that expires first, unless the line names one; they join the newest batch, or the named one, which may
 * be new. Gives what was moved, batch by batch: a transfer sends that on into the other warehouse.
 */
export const moveStock = (company: Company, document: Booking): StockMove[] =>
  book(company, stockOf(company), document);

function createStock(company: Company): Stock {
  const stock: Stock = { batches: [], moves: [] };
  const history = histories.flatMap((read) => read(company)).sort((a, b) => a.createdAt.localeCompare(b.createdAt));
  const moved = history.flatMap(({ lines }) => lines);
  const surplus: StockLine[] = [];
  for (const { id: warehouseId } of warehousesOf(company)) {
    const lines = skusOf(company).flatMap((sku) => {
      const today = sku.startStock[warehouseId] ?? 0;
      let change = 0;
      let lowest = 0;
      for (const { quantity } of moved.filter(isOf(sku.id, warehouseId))) {
        change = round(change + quantity, 3);
        lowest = Math.min(lowest, change);
      }
      const first = Math.max(round(today - change, 3), -lowest);
      surplus.push({ skuId: sku.id, warehouseId, quantity: round(today - first - change, 3) });
      return firstBatches(company, sku, warehouseId, first);
    });
    const type = appText('operations.warehouse.field.beginningStock');
    book(company, stock, { documentNo: `QC-${warehouseId}`, type, createdAt: at(-60, 7), lines });
  }
  for (const document of history) book(company, stock, document);
  // Where the documents brought in more than there is today, the last count found less.
  const type = appText('operations.warehouse.tab.check');
  book(company, stock, { documentNo: 'PD-1', type, createdAt: ago(1), lines: surplus });
  return stock;
}

/** One product in three lies in two batches, of which the fresher one is still whole. */
function firstBatches(company: Company, sku: Sku, warehouseId: number, quantity: number): StockLine[] {
  const fresh = sku.product.id % 3 ? 0 : Math.min(quantity, Math.floor((sku.startStock[warehouseId] ?? 0) / 3));
  // One product in nine has no place yet.
  const bins = locationsOf(company).filter(
    (location) => location.warehouseId === warehouseId && location.type === 'bin',
  );
  const locationId = sku.product.id % 9 ? bins[sku.id % bins.length]?.id : undefined;
  // Dry goods and drinks keep for long.
  const life = sku.product.category.id > 10 ? 300 : 1 + (sku.product.id % 12);
  return [
    { quantity: round(quantity - fresh, 3), productionDate: day(-61), expiryDate: day(life) },
    { quantity: fresh, productionDate: day(-60), expiryDate: day(life + 9) },
  ]
    .filter((batch) => batch.quantity > 0)
    .map((batch, index) => ({
      ...batch,
      skuId: sku.id,
      warehouseId,
      locationId,
      batchNo: `L${sku.id}-${warehouseId}${index + 1}`,
    }));
}
