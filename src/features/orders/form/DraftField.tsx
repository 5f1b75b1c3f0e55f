import { useI18n } from '@/i18n/i18n';
import { TextField, type TextFieldProps } from '@/ui/TextField';
import type { OrderFormDraft } from './orderFormDraft';

export type DraftProps = { field: (name: keyof OrderFormDraft) => Pick<TextFieldProps, 'value' | 'onChangeText'> };

type Props = DraftProps & Omit<TextFieldProps, 'label'> & { name: keyof OrderFormDraft };

/** A text field for one of the order's own fields. */
export function DraftField({ name, field, ...input }: Props) {
  const { t } = useI18n();
  return <TextField {...field(name)} label={t(`orders.form.field.${name}`)} optional={!input.required} {...input} />;
}
