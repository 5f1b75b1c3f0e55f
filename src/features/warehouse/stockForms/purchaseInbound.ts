import {
  purchaseOrderLines,
  receivableQuantity,
  type PurchaseOrderLine,
  type PurchaseOrderRecord,
} from '@/frame/api/purchase/orders';
import type { PurchaseInboundRequest } from '@/frame/api/warehouse/stockDocuments';
import { eachOnce } from '@/frame/eachOnce';
import { firstPresent } from '@/frame/firstPresent';
import { exceeds, numberOrZero, numberText, quantityOver, sumOf } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { display, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';

/** What was typed for a line. `removed` says that nothing of it has arrived. */
export type TypedLine = {
  quantity?: string;
  batchNo?: string;
  productionDate?: string;
  expiryDate?: string;
  removed?: true;
};

export type InboundDraft = {
  warehouseId?: number;
  time: string;
  remark: string;
  /** The typed lines by their keys, kept outside the order: reading it again doesn't lose them. */
  lines: { readonly [key: number]: TypedLine };
};

export const emptyInbound: InboundDraft = { time: '', remark: '', lines: {} };

export type InboundLine = ReturnType<typeof inboundLine>;

/** A line with what may still arrive. All of it counts as arrived until somebody types another quantity. */
export function inboundLine(key: number, line: PurchaseOrderLine, typed: TypedLine) {
  const receivable = receivableQuantity(line);
  return { key, line, typed, receivable, arrived: quantityOver(receivable, numberText(receivable, 6), typed.quantity) };
}

const untouched: TypedLine = {};

const lineIdOf = (line: PurchaseOrderLine) => positiveId(firstPresent(line, 'id', 'purchaseOrderItemId'));

/** A line without an id gets a key below 0, and can't be booked: the server couldn't identify it. */
export const inboundLines = (order: PurchaseOrderRecord, { lines }: InboundDraft): InboundLine[] =>
  eachOnce(purchaseOrderLines(order), lineIdOf)
    .map((line, index) => {
      const key = lineIdOf(line) ?? -1 - index;
      return inboundLine(key, line, lines[key] ?? untouched);
    })
    .filter(({ typed, receivable }) => !typed.removed && receivable > 0);

export const lineAmount = ({ line, arrived }: InboundLine) => arrived.value * numberOrZero(line.unitPrice);

export const estimatedAmount = (lines: InboundLine[]) => sumOf(lines, lineAmount);

export const exceedsOrder = ({ arrived, receivable }: InboundLine) => exceeds(arrived.value, receivable);

/** A quantity of 0 is fine. A line without an id can't be booked, and nobody should believe that it was. */
const isInvalid = (line: InboundLine) =>
  !(line.arrived.value >= 0) || exceedsOrder(line) || (line.arrived.value > 0 && line.key < 0);

/** The first thing that keeps the goods from being booked. */
export function inboundProblem(
  warehouseId: number | undefined,
  lines: InboundLine[],
  t: Translate,
): Notice | undefined {
  const problem = (message: string) => ({ title: t('details.purchaseInbound.alert.cannotInboundTitle'), message });
  if (!warehouseId) return problem(t('details.purchaseInbound.validation.warehouseRequired'));
  const invalid = lines.find(isInvalid);
  if (invalid) {
    return problem(t('details.purchaseInbound.validation.invalidQuantity', { product: arrivedNameOf(invalid) }));
  }
  if (lines.some(({ arrived }) => arrived.value > 0)) return undefined;
  return problem(t('details.purchaseInbound.validation.keepPositiveItem'));
}

export const arrivedNameOf = ({ line }: InboundLine) => display(firstPresent(line, 'productName', 'name'));

/** A line as `namingZeros` takes it. */
export const arrivedLine = (line: InboundLine) => ({
  name: arrivedNameOf(line),
  code: display(firstPresent(line.line, 'skuCode', 'code'), ''),
  amount: line.arrived,
});

export const inboundItems = (lines: InboundLine[]): PurchaseInboundRequest['items'] =>
  lines
    .filter(({ arrived }) => arrived.value > 0)
    .map(({ key, arrived, typed }) => ({
      purchaseOrderItemId: key,
      quantity: arrived.value,
      batchNo: optionalText(typed.batchNo ?? ''),
      productionDate: optionalText(typed.productionDate ?? ''),
      expiryDate: optionalText(typed.expiryDate ?? ''),
    }));
