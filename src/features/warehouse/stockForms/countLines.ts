import { stockDocumentLines, type StockDocumentRecord } from '@/frame/api/warehouse/stockDocuments';
import type { CountedLine } from '@/frame/api/warehouse/stockOperations';
import { eachOnce } from '@/frame/eachOnce';
import { firstPresent } from '@/frame/firstPresent';
import { numberOrZero, quantityOver } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { display, joinedTexts, quantity } from '@/frame/values';

/** The typed counts by the line's key, kept outside the check: reading it again doesn't lose them. */
export type TypedCounts = { readonly [lineKey: string]: string };

type LineToCount = ReturnType<typeof linesToCount>[number];

/** The lines to count: each starts from the last count, or from what the books say. */
export const linesToCount = (check: StockDocumentRecord, typed: TypedCounts) =>
  eachOnce(stockDocumentLines(check)).map((line) => {
    const { id, skuId, batchNo, locationId } = line;
    const key = String(id ?? [skuId ?? 'sku', batchNo ?? 'batch', locationId ?? 'location'].join('-'));
    const known = numberOrZero(firstPresent(line, 'actualQuantity', 'afterQuantity', 'beforeQuantity'));
    return {
      line,
      key,
      name: display(firstPresent(line, 'productName', 'skuName', 'name')),
      // There may be several batches of one SKU on the shelf.
      code: joinedTexts(' · ', firstPresent(line, 'skuCode', 'productCode'), batchNo),
      amount: quantityOver(known, quantity(known), typed[key]),
    };
  });

/** A line without an SKU is shown, but the server couldn't book its count. */
export const countable = (lines: LineToCount[]) => lines.filter(({ line }) => positiveId(line.skuId));

export const isMiscounted = ({ line, amount }: LineToCount) => Boolean(positiveId(line.skuId)) && !(amount.value >= 0);

export const countedLines = (lines: LineToCount[]): CountedLine[] =>
  countable(lines).map(({ line, amount }) => ({
    skuId: positiveId(line.skuId) ?? 0,
    actualQuantity: amount.value,
    batchNo: display(line.batchNo, '') || undefined,
    locationId: positiveId(line.locationId),
    remark: display(line.remark, '') || undefined,
  }));
