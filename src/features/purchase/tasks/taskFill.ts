import {
  quantityToPurchase,
  type PurchaseTaskFillItem,
  type PurchaseTaskLine,
  type PurchaseTaskRecord,
} from '@/frame/api/purchase/tasks';
import { eachOnce } from '@/frame/eachOnce';
import { isUnreadable, numberText, readNumber } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, exactQuantity } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';

/** The values that are filled in for a line. */
export type LineFill = {
  supplierId: number | undefined;
  buyerId: number | undefined;
  purchaseQuantity: string;
  purchasePrice: string;
  remark: string;
};

/** The changed values by the line's id, kept outside the task: reading it again doesn't lose them. */
export type FillEdits = { readonly [lineId: number]: Partial<LineFill> };

type FilledLine = { lineId: number; line: PurchaseTaskLine; fill: LineFill };

export const lineFill = (line: PurchaseTaskLine, edits?: Partial<LineFill>): LineFill => ({
  supplierId: positiveId(line.supplierId),
  buyerId: positiveId(line.buyerId),
  purchaseQuantity: numberText(line.purchaseQuantity, 6),
  purchasePrice: numberText(line.purchasePrice, 6),
  remark: display(line.remark, ''),
  ...edits,
});

/** The lines that can be filled: the server couldn't identify one without an id. */
export const filledLines = (task: PurchaseTaskRecord, edits: FillEdits): FilledLine[] =>
  eachOnce(asArray(task.items)).flatMap((line) => {
    const lineId = positiveId(line);
    return lineId ? [{ lineId, line, fill: lineFill(line, edits[lineId]) }] : [];
  });

/** Whether the quantity and the price are settled. A price of 0 is one, too. */
export function isPriced({ line, fill }: FilledLine): boolean {
  const count = readNumber(fill.purchaseQuantity) ?? 0;
  const price = readNumber(fill.purchasePrice) ?? NaN;
  return count > 0 && count <= quantityToPurchase(line) && price >= 0;
}

/** Whether a line has all that a purchase order needs. */
export const isReady = (line: FilledLine) => line.fill.supplierId !== undefined && isPriced(line);

const isAmount = (typed: number | null) => !isUnreadable(typed) && (typed ?? 0) >= 0;

/** What is wrong with the numbers of a line, by their fields. */
export function fillFaults(line: PurchaseTaskLine, fill: LineFill, t: Translate) {
  const product = display(line.productName);
  const count = readNumber(fill.purchaseQuantity);
  const left = quantityToPurchase(line);
  const noAmount = (): Notice => ({
    title: t('details.purchaseTask.validation.nonNegativeNumber'),
    message: product,
  });
  const tooMany = (): Notice => ({
    title: t('details.purchaseTask.validation.quantityExceeded', { product, quantity: exactQuantity(left) }),
  });
  return {
    purchasePrice: isAmount(readNumber(fill.purchasePrice)) ? undefined : noAmount(),
    purchaseQuantity: !isAmount(count) ? noAmount() : (count ?? 0) > left ? tooMany() : undefined,
  };
}

/** The first thing that keeps the lines from being saved. */
export function fillProblem(lines: readonly FilledLine[], t: Translate): Notice | undefined {
  if (lines.length === 0) return { title: t('details.purchaseTask.validation.noProcessableItems') };
  for (const { line, fill } of lines) {
    const { purchasePrice, purchaseQuantity } = fillFaults(line, fill, t);
    const fault = purchasePrice ?? purchaseQuantity;
    if (fault) return fault;
  }
  return undefined;
}

/** The same for purchase orders: at least one line must be ready. It names the line that lacks its supplier only. */
export function generationProblem(lines: readonly FilledLine[], t: Translate): Notice | undefined {
  const problem = fillProblem(lines, t);
  if (problem || lines.some(isReady)) return problem;
  const nearest = lines.find(isPriced)?.line.productName;
  return { title: t('details.purchaseTask.validation.needReadyItem'), message: display(nearest, '') };
}

/** Sends every line, also an empty one: that clears what an earlier fill has left. */
export const fillItems = (lines: readonly FilledLine[]): PurchaseTaskFillItem[] =>
  lines.map(({ lineId, fill }) => ({
    id: lineId,
    supplierId: fill.supplierId ?? null,
    buyerId: fill.buyerId ?? null,
    purchaseQuantity: readNumber(fill.purchaseQuantity),
    purchasePrice: readNumber(fill.purchasePrice),
    remark: fill.remark.trim() || null,
  }));
