import type { MasterDataBody, MasterDataRecord, MasterKind } from '@/frame/api/settings/masterData';
import { isYes } from '@/frame/codes';
import { readNumber } from '@/frame/numbers';
import { display } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';
import { masterKinds, sort, type NumberField } from './masterKinds';

export type MasterDraft = Record<'code' | 'name' | 'remark' | NumberField['name'], string> & { status: 0 | 1 };

export const masterDraft = (record: MasterDataRecord): MasterDraft => ({
  code: display(record.code, ''),
  name: display(record.name, ''),
  parentId: display(record.parentId, ''),
  decimalPrecision: display(record.decimalPrecision, '0'),
  allowDecimal: display(record.allowDecimal, '0'),
  discountRate: display(record.discountRate, ''),
  deliveryFee: display(record.deliveryFee, '0'),
  sort: display(record.sort, '0'),
  remark: display(record.remark, ''),
  status: isYes(record.status) ? 1 : 0,
});

/** The first thing to correct. Only a record that came with neither code nor name may stay so (`mayBeNameless`). */
export function masterProblem(
  kind: MasterKind,
  draft: MasterDraft,
  mayBeNameless: boolean,
  t: Translate,
): Notice | undefined {
  const [code, name] = [draft.code.trim(), draft.name.trim()];
  if (code || name || !mayBeNameless) {
    if (!code) return { title: t('settings.master.validation.codeRequired') };
    if (!name) return { title: t('settings.master.validation.nameRequired') };
  }
  const wrong = [sort, ...masterKinds[kind].fields].find((field) => {
    const value = readNumber(draft[field.name]);
    return value !== null && !field.allows(value);
  });
  return wrong && { title: t(wrong.otherwise) };
}

export function masterBody(kind: MasterKind, draft: MasterDraft): MasterDataBody {
  const { fields, noRemark } = masterKinds[kind];
  const numbers = fields.map(({ name, blank }) => [name, readNumber(draft[name]) ?? blank]);
  return {
    code: draft.code.trim(),
    name: draft.name.trim(),
    sort: readNumber(draft.sort) ?? 0,
    status: draft.status,
    ...Object.fromEntries(numbers),
    remark: noRemark ? undefined : draft.remark.trim() || null,
  };
}
