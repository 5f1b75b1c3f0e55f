// How the documents of the warehouse are made and completed.

import { nextId } from '../collection';
import type { Company } from '../company';
import { moveStock, stockOf } from '../data/stock';
import {
  documentNoOf,
  documentText,
  stockDocumentsOf,
  stockLines,
  type StockDocument,
  type StockDocumentLine,
} from '../data/stockDocuments';
import { now, sum } from '../values';

export type NewDocument = Pick<StockDocument, 'kind' | 'warehouseId'> &
  Partial<Omit<StockDocument, 'id' | 'items'>> & { items: Omit<StockDocumentLine, 'id'>[] };

/** What the books say of a batch, or of all batches where the line names none. */
export const bookQuantity = (
  company: Company,
  warehouseId: number,
  { skuId, batchNo, locationId }: Omit<StockDocumentLine, 'id'>,
) =>
  sum(
    stockOf(company).batches.filter(
      (batch) =>
        batch.skuId === skuId &&
        batch.warehouseId === warehouseId &&
        (!batchNo || batch.batchNo === batchNo) &&
        (!locationId || batch.locationId === locationId),
    ),
    ({ quantity }) => quantity,
  );

/** A new document. It moves its goods at once, unless it is `pending`: somebody has to look at it first. */
export function addDocument(company: Company, facts: NewDocument): StockDocument {
  const documents = stockDocumentsOf(company);
  const id = nextId(documents, 20_000);
  const document: StockDocument = {
    createdAt: now(),
    ...facts,
    id,
    status: 'pending',
    items: facts.items.map((line, index) => ({ ...line, id: id * 100 + index + 1 })),
  };
  if (facts.status !== 'pending') complete(company, document);
  documents.push(document);
  return document;
}

/** Moves the goods of a document, or is refused as a whole where something is missing. */
export function complete(company: Company, document: StockDocument) {
  const booking = { documentNo: documentNoOf(document), type: documentText(document) };
  const moved = moveStock(company, { ...booking, lines: stockLines(document) });
  const { toWarehouseId } = document;
  if (toWarehouseId) {
    const lines = moved.map((move) => ({
      ...move,
      quantity: -move.quantity,
      warehouseId: toWarehouseId,
      locationId: undefined,
    }));
    moveStock(company, { ...booking, lines });
  }
  document.status = 'completed';
  document.completedAt ??= now();
}
