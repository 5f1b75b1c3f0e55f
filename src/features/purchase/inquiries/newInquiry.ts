import type { PurchaseInquiryRecord, PurchaseInquiryRequest } from '@/frame/api/purchase/inquiries';
import { readNumber, typedPrice } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';

export type InquiryDraft = {
  source: 'supplier' | 'market';
  /** The SKU that the price is for. */
  sku: PurchaseInquiryRecord | undefined;
  supplierId: number | undefined;
  price: string;
  remark: string;
};

export const skuIdOf = (sku: PurchaseInquiryRecord | undefined) => positiveId(sku?.skuId);

export function inquiryProblem(draft: InquiryDraft, t: Translate): Notice | undefined {
  const price = readNumber(draft.price) ?? 0;
  const needsSupplier = draft.source === 'supplier' && !draft.supplierId;
  if (skuIdOf(draft.sku) && price >= 0 && !needsSupplier) return undefined;
  return {
    title: t('purchase.inquiry.validation.completeTitle'),
    message: t('purchase.inquiry.validation.completeDescription'),
  };
}

export function inquiryBody(draft: InquiryDraft): PurchaseInquiryRequest {
  const { source, sku, supplierId = 0 } = draft;
  const facts = { skuId: skuIdOf(sku) ?? 0, price: typedPrice(draft.price), remark: optionalText(draft.remark) };
  return source === 'supplier' ? { ...facts, inquirySource: source, supplierId } : { ...facts, inquirySource: source };
}

/** Whether leaving would lose something. The SKU that the page was opened for doesn't count. */
export const isInquiryBegun = (draft: InquiryDraft, openedFor: number | undefined) =>
  skuIdOf(draft.sku) !== openedFor ||
  draft.supplierId !== undefined ||
  draft.source === 'market' ||
  Boolean(draft.price.trim() || draft.remark.trim());
