import type { Amount } from '@/frame/api/fields';
import {
  deliveryResourceKinds,
  type DeliveryResourceKind,
  type DeliveryResourceRecord,
} from '@/frame/api/warehouse/deliveryResources';
import type { usageTexts } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { readNumber } from '@/frame/numbers';
import { display, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';
import { resourceKinds, type NumberField } from './resourceKinds';

type ResourceDraft = Record<'code' | 'name' | 'categoryName' | 'regions' | 'remark' | NumberField, string> & {
  status: keyof typeof usageTexts;
};

export function resourceDraft(kind: DeliveryResourceKind, record: DeliveryResourceRecord): ResourceDraft {
  const { code, title } = deliveryResourceKinds[kind];
  return {
    code: display(code(record), ''),
    name: display(title(record), ''),
    categoryName: display(record.categoryName, ''),
    regions: display(firstPresent(record, 'regionNames', 'extra'), ''),
    capacity: numberDraft(record.capacity),
    volume: numberDraft(record.volume),
    regionCount: numberDraft(record.regionCount),
    customerCount: numberDraft(record.customerCount),
    status: record.status === 'inactive' ? 'inactive' : 'active',
    remark: display(record.remark, ''),
  };
}

/** The server may send an empty value for 0. Only what it leaves out is unknown. */
function numberDraft(value: Amount | undefined): string {
  const number = value === undefined ? NaN : Number(value);
  return Number.isFinite(number) ? String(number) : '';
}

export function resourceProblem(kind: DeliveryResourceKind, draft: ResourceDraft, t: Translate): Notice | undefined {
  const { fields } = resourceKinds[kind];
  if (!fields) return undefined;
  if (!draft.code.trim() || !draft.name.trim()) {
    return { title: t('details.deliveryResource.validation.codeNameRequired') };
  }
  const areValid = fields.numbers.every(({ name, whole }) => {
    const number = readNumber(draft[name]) ?? 0;
    return number >= 0 && (!whole || Number.isInteger(number));
  });
  return areValid ? undefined : { title: t('details.deliveryResource.validation.numericNonNegative') };
}

/** Leaves blank fields out. The server takes other names than it gives back. */
export function resourceBody(kind: DeliveryResourceKind, draft: ResourceDraft): object {
  const { fields } = resourceKinds[kind];
  const remark = optionalText(draft.remark);
  if (!fields) return { categoryName: optionalText(draft.categoryName), remark };
  return {
    code: draft.code.trim(),
    name: draft.name.trim(),
    remark,
    status: draft.status,
    extra: fields.regions && optionalText(draft.regions),
    ...Object.fromEntries(fields.numbers.map(({ name }) => [name, readNumber(draft[name]) ?? undefined])),
  };
}
