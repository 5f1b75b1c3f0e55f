import {
  purchaseOrderLines,
  receivableQuantity,
  type PurchaseOrderLine,
  type PurchaseOrderRecord,
} from '@/frame/api/purchase/orders';
import type { PurchaseInboundRequest } from '@/frame/api/warehouse/stockDocuments';
import { firstPresent } from '@/frame/firstPresent';
import { numberOrZero, numberText, quantityOver, sumOf } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { display, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';

/** What was typed for a line, or that nothing of it has arrived. */
export type TypedLine = {
  quantity?: string;
  batchNo?: string;
  productionDate?: string;
  expiryDate?: string;
  removed?: true;
};

export type InboundDraft = {
  /** Until somebody chooses, the goods go where the order says. */
  warehouseId?: number;
  time: string;
  remark: string;
  /** By the line's key: they lie over the order, however often that is read again. */
  lines: { readonly [key: number]: TypedLine };
};

export const emptyInbound: InboundDraft = { time: '', remark: '', lines: {} };

export type InboundLine = {
  key: number;
  /** Absent where the server couldn't tell which line is meant. */
  itemId: number | undefined;
  line: PurchaseOrderLine;
  typed: TypedLine;
  receivable: number;
  arrived: { text: string; value: number };
};

/** What of the order may still arrive: all of it does, until somebody says otherwise. */
export const inboundLines = (order: PurchaseOrderRecord, draft: InboundDraft): InboundLine[] =>
  purchaseOrderLines(order).flatMap((line, place) => {
    const itemId = positiveId(firstPresent(line, 'id', 'purchaseOrderItemId'));
    const key = itemId ?? -1 - place;
    const typed = draft.lines[key] ?? {};
    const receivable = receivableQuantity(line);
    if (typed.removed || receivable === 0) return [];
    const arrived = quantityOver(receivable, numberText(receivable, 3), typed.quantity);
    return [{ key, itemId, line, typed, receivable, arrived }];
  });

export const lineAmount = ({ line, arrived }: InboundLine) => arrived.value * numberOrZero(line.unitPrice);

export const estimatedAmount = (lines: InboundLine[]) => sumOf(lines, lineAmount);

export const exceedsOrder = ({ arrived, receivable }: InboundLine) => arrived.value > receivable;

/** Nothing may arrive of a line, but nobody should believe that something was booked which wasn't. */
const isInvalid = (line: InboundLine) =>
  !(line.arrived.value >= 0) || exceedsOrder(line) || (line.arrived.value > 0 && !line.itemId);

/** The first thing that keeps the goods from being booked. */
export function inboundProblem(
  warehouseId: number | undefined,
  lines: InboundLine[],
  t: Translate,
): Notice | undefined {
  const invalid = lines.find(isInvalid);
  const message = !warehouseId
    ? t('details.purchaseInbound.validation.warehouseRequired')
    : invalid
      ? t('details.purchaseInbound.validation.invalidQuantity', { product: productNameOf(invalid) })
      : lines.some(({ arrived }) => arrived.value > 0)
        ? undefined
        : t('details.purchaseInbound.validation.keepPositiveItem');
  return message ? { title: t('details.purchaseInbound.alert.cannotInboundTitle'), message } : undefined;
}

export const productNameOf = ({ line }: InboundLine) => display(firstPresent(line, 'productName', 'name'));

export const inboundItems = (lines: InboundLine[]): PurchaseInboundRequest['items'] =>
  lines
    .filter(({ arrived }) => arrived.value > 0)
    .map(({ itemId = 0, arrived, typed }) => ({
      purchaseOrderItemId: itemId,
      quantity: arrived.value,
      batchNo: optionalText(typed.batchNo ?? ''),
      productionDate: optionalText(typed.productionDate ?? ''),
      expiryDate: optionalText(typed.expiryDate ?? ''),
    }));
