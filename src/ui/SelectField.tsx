import ChevronDown from 'lucide/dist/esm/icons/chevron-down.mjs';
import X from 'lucide/dist/esm/icons/x.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { EmptyState } from './EmptyState';
import { IconDrawing } from './IconDrawing';
import { OptionMenu, OptionRow, OptionTrigger } from './OptionMenu';
import { FieldLabel } from './TextField';
import { Colors, Radius, Spacing } from './theme';

export type SelectOption<T> = { value: T; label: string; description?: string };

export type SelectFieldProps<T> = {
  label: string;
  options: readonly SelectOption<T>[];
  /** Compared as text: a record may hold 1 where the option holds "1". */
  value: string | number | null | undefined;
  /** Only the row that clears the field gives null. */
  onChange: (value: T | null) => void;
  placeholder?: string;
  required?: boolean;
  optional?: boolean;
  allowClear?: boolean;
  clearLabel?: string;
  emptyText?: string;
};

export function SelectField<T extends string | number>({
  label,
  options,
  value,
  onChange,
  placeholder,
  required,
  optional,
  allowClear,
  clearLabel,
  emptyText,
}: SelectFieldProps<T>) {
  const { t } = useI18n();
  const [open, setOpen] = useState(false);
  if (options.length === 0) return <EmptyState description={emptyText ?? t('common.noOptions', { label })} />;

  const selected = options.find((option) => String(option.value) === String(value));
  const choose = (choice: T | null) => {
    setOpen(false);
    onChange(choice);
  };

  return (
    <View style={styles.field}>
      <FieldLabel label={label} required={required} optional={optional} />
      <OptionTrigger
        label={label}
        choice={selected?.label}
        open={open}
        onPress={() => setOpen(!open)}
        style={styles.trigger}
      >
        <View style={styles.choice}>
          <AppText
            weight={selected ? 'semibold' : 'medium'}
            color={selected ? 'primary' : 'tertiary'}
            numberOfLines={1}
          >
            {selected?.label ?? placeholder ?? t('common.select')}
          </AppText>
          {selected?.description ? (
            <AppText size="xs" color="tertiary" numberOfLines={1}>
              {selected.description}
            </AppText>
          ) : null}
        </View>
        <IconDrawing of={ChevronDown} color={Colors.light.textTertiary} size={19} />
      </OptionTrigger>
      {open ? (
        <OptionMenu options={options} selected={selected} onChoose={choose} maxHeight={284}>
          {allowClear ? (
            <OptionRow
              label={clearLabel ?? t('common.none')}
              icon={
                <View style={styles.clear}>
                  <IconDrawing of={X} color={Colors.light.textTertiary} size={15} />
                </View>
              }
              onPress={() => choose(null)}
            />
          ) : null}
        </OptionMenu>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  trigger: { minHeight: 50, paddingHorizontal: Spacing.four, paddingVertical: Spacing.two },
  choice: { flex: 1, gap: Spacing.one },
  clear: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: Colors.light.backgroundMuted,
  },
});
