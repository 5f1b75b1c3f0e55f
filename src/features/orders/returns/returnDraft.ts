import type { OrderItemRecord, OrderRecord } from '@/frame/api/orders/orders';
import type { OrderReturnRequest, OrderReturnType } from '@/frame/api/orders/returns';
import { eachOnce } from '@/frame/eachOnce';
import { readNumber } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { asArray, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';
import { availableReturnQuantity } from '../orderRecord';

/** The texts as they are typed. */
export type ReturnLineDraft = { quantity?: string; costPrice?: string; remark?: string };

export type ReturnDraft = {
  returnType: OrderReturnType;
  reason: string;
  remark: string;
  /** The drafts by the id of the order's line; an untouched line has none. */
  lines: Record<number, ReturnLineDraft>;
};

export const emptyReturn: ReturnDraft = { returnType: 'after_sale', reason: '', remark: '', lines: {} };

/** Whether leaving would lose something. A line counts once it was touched, also when it was emptied again. */
export function isReturnBegun({ returnType, reason, remark, lines }: ReturnDraft): boolean {
  return (
    returnType !== emptyReturn.returnType || Boolean(reason.trim() || remark.trim()) || Object.keys(lines).length > 0
  );
}

export type ReturnableLine = OrderItemRecord & { id: number; available: number };

/** The lines of which something may still come back. The server couldn't identify a line without an id. */
export function returnableLines(order: OrderRecord): ReturnableLine[] {
  return eachOnce(asArray(order.items)).flatMap((line) => {
    const id = positiveId(line);
    const available = availableReturnQuantity(line);
    return id && available > 0 ? [{ ...line, id, available }] : [];
  });
}

const isAmount = (number: number) => Number.isFinite(number) && number >= 0;

/** The first thing that is wrong with what was typed, line by line. */
export function validateDrafts(lines: ReturnableLine[], draft: ReturnDraft): MessageKey | undefined {
  for (const { id, available } of lines) {
    const { quantity = '', costPrice = '' } = draft.lines[id] ?? {};
    const returned = readNumber(quantity) ?? 0;
    if (!isAmount(returned)) return 'details.returnCreate.validation.quantityNumber';
    if (returned > available) return 'details.returnCreate.validation.quantityExceeded';
    if (!isAmount(readNumber(costPrice) ?? 0)) return 'details.returnCreate.validation.costNumber';
  }
  return lines.some(({ id }) => readNumber(draft.lines[id]?.quantity ?? ''))
    ? undefined
    : 'details.returnCreate.validation.requireItemQuantity';
}

/** The same as a message. */
export function returnProblem(lines: ReturnableLine[], draft: ReturnDraft, t: Translate): Notice | undefined {
  const problem = validateDrafts(lines, draft);
  return problem && { title: t('details.returnCreate.validation.cannotSubmit'), message: t(problem) };
}

/** The request of a valid draft: the lines of which something comes back. */
export function returnRequest(orderId: number, lines: ReturnableLine[], draft: ReturnDraft): OrderReturnRequest {
  return {
    orderId,
    returnType: draft.returnType,
    returnReason: optionalText(draft.reason),
    remark: optionalText(draft.remark),
    items: lines.flatMap(({ id }) => {
      const { quantity = '', costPrice = '', remark = '' } = draft.lines[id] ?? {};
      const returned = readNumber(quantity);
      if (!returned) return [];
      return [
        {
          orderItemId: id,
          quantity: returned,
          costPrice: readNumber(costPrice) ?? 0,
          remark: optionalText(remark),
        },
      ];
    }),
  };
}
