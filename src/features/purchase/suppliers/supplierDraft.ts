import type { SupplierRecord, SupplierSaveBody } from '@/frame/api/purchase/suppliers';
import { readNumber } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { display, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';
import { supplierStatusOf } from '../SupplierStatus';

const text = (value: unknown) => display(value, '');

export const supplierDraft = (supplier: SupplierRecord) => ({
  code: text(supplier.code),
  name: text(supplier.name),
  contactName: text(supplier.contactName),
  phone: text(supplier.phone),
  categoryId: positiveId(supplier.categoryId),
  creditCode: text(supplier.creditCode),
  address: text(supplier.address),
  paymentCycleDays: display(supplier.paymentCycleDays, '0'),
  qualificationObjectKey: text(supplier.qualificationObjectKey),
  qualificationUrl: text(supplier.qualificationUrl),
  remark: text(supplier.remark),
  status: supplierStatusOf(supplier.status),
});

type SupplierDraft = ReturnType<typeof supplierDraft>;

const daysOf = ({ paymentCycleDays }: SupplierDraft) => readNumber(paymentCycleDays) ?? 0;

export function supplierProblem(draft: SupplierDraft, t: Translate): Notice | undefined {
  const days = daysOf(draft);
  const isNamed = [draft.name, draft.contactName, draft.phone].every((typed) => typed.trim());
  if (isNamed && Number.isInteger(days) && days >= 0) return undefined;
  return {
    title: t('purchase.supplier.validation.requiredTitle'),
    message: t('purchase.supplier.validation.requiredDescription'),
  };
}

/** The server clears what isn't sent. */
export const supplierBody = (draft: SupplierDraft): SupplierSaveBody => ({
  address: optionalText(draft.address),
  categoryId: draft.categoryId,
  code: optionalText(draft.code),
  contactName: draft.contactName.trim(),
  creditCode: optionalText(draft.creditCode),
  name: draft.name.trim(),
  paymentCycleDays: daysOf(draft),
  phone: draft.phone.trim(),
  qualificationObjectKey: optionalText(draft.qualificationObjectKey),
  qualificationUrl: optionalText(draft.qualificationUrl),
  remark: optionalText(draft.remark),
  status: draft.status,
});
