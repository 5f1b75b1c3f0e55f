// How a document moves goods into, out of and within the stock.

import type { Company } from '../company';
import { skusOf } from '../data/products';
import { warehousesOf } from '../data/warehouses';
import { refuse } from '../router';
import { now, round, sum } from '../values';
import { withValues, type Text } from '../words';

/** What a warehouse has of one batch of a product, in one place. */
export type Batch = {
  skuId: number;
  warehouseId: number;
  locationId?: number;
  batchNo: string;
  productionDate?: string;
  expiryDate?: string;
  unitCost: number;
  quantity: number;
};

/** One line of the stock's history. The quantities before and after are those of all batches in the warehouse. */
export type StockMove = Batch & {
  id: number;
  documentNo: string;
  type: Text;
  createdAt: string;
  beforeQuantity: number;
  afterQuantity: number;
};

/** A quantity above 0 comes in, one below 0 goes out, and 0 only gives the batches another cost. */
export type StockLine = Pick<Batch, 'skuId' | 'warehouseId' | 'quantity'> & Partial<Batch>;

export type Booking = { documentNo: string; type: Text; createdAt?: string; lines: StockLine[] };

export type Stock = { batches: Batch[]; moves: StockMove[] };

/** Batch numbers alone aren't unique: a document that names no batch gives its own number to all of its products. */
export const batchIdOf = ({ warehouseId, skuId, batchNo }: Batch): string => `${warehouseId}-${skuId}-${batchNo}`;

export const isOf =
  (skuId: number, warehouseId: number) =>
  (row: { skuId: number; warehouseId: number }): boolean =>
    row.skuId === skuId && row.warehouseId === warehouseId;

/** Moves all lines of a document, or none where something is missing. */
export function book(company: Company, stock: Stock, { documentNo, type, createdAt = now(), lines }: Booking) {
  const batches = stock.batches.map((batch) => ({ ...batch }));
  const moves: StockMove[] = [];
  const move = (batch: Batch, quantity: number) => {
    const beforeQuantity = sum(batches.filter(isOf(batch.skuId, batch.warehouseId)), (other) => other.quantity);
    batch.quantity = round(batch.quantity + quantity, 3);
    const afterQuantity = round(beforeQuantity + quantity, 3);
    const id = stock.moves.length + moves.length + 1;
    moves.push({ ...batch, id, documentNo, type, createdAt, quantity, beforeQuantity, afterQuantity });
  };

  for (const line of lines) {
    const there = batches.filter(isOf(line.skuId, line.warehouseId));
    const meant = there.filter(
      ({ batchNo, locationId }) =>
        (!line.batchNo || line.batchNo === batchNo) && (!line.locationId || line.locationId === locationId),
    );
    if (line.quantity > 0) {
      // What keeps for another time is a batch of its own, with a number of its own.
      const same = meant.findLast(({ expiryDate }) => !line.expiryDate || line.expiryDate === expiryDate);
      const batchNo = meant.length ? documentNo : line.batchNo;
      const batch = same ?? newBatch(company, { ...line, batchNo }, documentNo, there[0]);
      if (!same) batches.push(batch);
      const { unitCost = batch.unitCost, quantity } = line;
      batch.unitCost = round((batch.unitCost * batch.quantity + unitCost * quantity) / (batch.quantity + quantity));
      move(batch, quantity);
    } else if (line.quantity < 0) {
      refuseMissing(
        company,
        line,
        sum(meant, ({ quantity }) => quantity),
      );
      let missing = -line.quantity;
      for (const batch of meant.toSorted((a, b) => (a.expiryDate ?? '9').localeCompare(b.expiryDate ?? '9'))) {
        const taken = Math.min(missing, batch.quantity);
        if (taken > 0) move(batch, -taken);
        missing = round(missing - taken, 3);
      }
    } else if (line.unitCost !== undefined) {
      for (const batch of meant.filter(({ quantity }) => quantity > 0)) {
        batch.unitCost = line.unitCost;
        move(batch, 0);
      }
    }
  }
  stock.batches = batches;
  stock.moves.push(...moves);
  return moves;
}

const newBatch = (company: Company, line: StockLine, documentNo: string, neighbour?: Batch): Batch => ({
  skuId: line.skuId,
  warehouseId: line.warehouseId,
  locationId: line.locationId ?? neighbour?.locationId,
  batchNo: line.batchNo || documentNo,
  productionDate: line.productionDate,
  expiryDate: line.expiryDate,
  unitCost: line.unitCost ?? skusOf(company).find(({ id }) => id === line.skuId)?.purchasePrice ?? 0,
  quantity: 0,
});

const tooLittle = {
  'zh-CN': '{warehouse}的{product}只剩 {left} {unit}，需要 {needed}。',
  'zh-TW': '{warehouse}的{product}只剩 {left} {unit}，需要 {needed}。',
  'en-US': '{warehouse} has {left} {unit} of {product}, and {needed} are needed.',
  'id-ID': '{warehouse} hanya punya {left} {unit} {product}, sedangkan yang dibutuhkan {needed}.',
  'ja-JP': '{warehouse}の{product}は残り{left} {unit}ですが、{needed}必要です。',
  'de-DE': '{warehouse} hat {left} {unit} {product}, gebraucht werden {needed}.',
};

function refuseMissing(company: Company, { skuId, warehouseId, quantity }: StockLine, left: number) {
  if (-quantity <= left) return;
  const sku = skusOf(company).find(({ id }) => id === skuId);
  const warehouse = warehousesOf(company).find(({ id }) => id === warehouseId);
  refuse(
    withValues(tooLittle, {
      warehouse: warehouse?.name ?? '',
      product: sku?.product.name ?? '',
      unit: sku?.unit.name ?? '',
      left,
      needed: -quantity,
    }),
  );
}
