import { StyleSheet, View } from 'react-native';
import type { ReactNode } from 'react';
import { useI18n } from '@/i18n/i18n';
import { TextField, type TextFieldProps } from '@/ui/TextField';
import { Spacing } from '@/ui/theme';
import type { OrderFormDraft } from './orderFormDraft';

export type DraftProps = { draft: OrderFormDraft; patchDraft: (change: Partial<OrderFormDraft>) => void };

type Props = DraftProps & Omit<TextFieldProps, 'label'> & { name: keyof OrderFormDraft };

/** One of the order's own fields. */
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

/** A tap selects the whole number, so that the first digit replaces it. */
export const numberInput = { keyboardType: 'decimal-pad', selectTextOnFocus: true } as const;

type PairProps = {
  children: [ReactNode, ReactNode];
  /** The room that their labels need in the longest language. */
  widths?: [number, number];
};

/** Two fields side by side, on a narrow phone one above the other. */
export function FieldPair({ children, widths = [156, 156] }: PairProps) {
  return (
    <View style={styles.pair}>
      {children.map((field, place) => (
        <View key={place} style={[styles.field, { flexBasis: widths[place] }]}>
          {field}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.three },
  field: { flexGrow: 1 },
});
