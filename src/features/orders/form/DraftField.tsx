import { useI18n } from '@/i18n/i18n';
import { TextField, type TextFieldProps } from '@/ui/TextField';
import type { OrderFormDraft } from './orderFormDraft';

export type DraftProps = { draft: OrderFormDraft; patchDraft: (change: Partial<OrderFormDraft>) => void };

type Props = DraftProps & Omit<TextFieldProps, 'label'> & { name: keyof OrderFormDraft };

/** A text field for one of the order's own fields. */
export function DraftField({ name, draft, patchDraft, ...input }: Props) {
  const { t } = useI18n();
  return (
    <TextField
      label={t(`orders.form.field.${name}`)}
      optional={!input.required}
      value={draft[name]}
      onChangeText={(text) => patchDraft({ [name]: text })}
      {...input}
    />
  );
}
