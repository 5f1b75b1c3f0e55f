import Check from 'lucide/dist/esm/icons/check.mjs';
import ChevronDown from 'lucide/dist/esm/icons/chevron-down.mjs';
import X from 'lucide/dist/esm/icons/x.mjs';
import { useId, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { EmptyState } from './EmptyState';
import { IconDrawing } from './IconDrawing';
import { FieldLabel } from './TextField';
import { Colors, Radius, Shadow, Spacing } from './theme';

export type SelectOption<T> = { value: T; label: string; description?: string };

type Props<T> = {
  label: string;
  options: readonly SelectOption<T>[];
  /** Compared as text: a record may hold 1 where the option holds "1". */
  value: string | number | null | undefined;
  /** Given null by the clear row only. */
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
}: Props<T>) {
  const { t } = useI18n();
  const [open, setOpen] = useState(false);
  const choiceId = useId();
  if (options.length === 0) return <EmptyState description={emptyText ?? t('common.noOptions', { label })} />;

  const selected = options.find((option) => String(option.value) === String(value));
  // Screen readers say the choice after the name: a phone's reads the value, a browser's the text it is shown by.
  const choiceProps = { accessibilityValue: { text: selected?.label }, 'aria-describedby': choiceId };
  const choose = (choice: T | null) => {
    setOpen(false);
    onChange(choice);
  };

  return (
    <View style={styles.field}>
      <FieldLabel label={label} required={required} optional={optional} />
      <Pressable
        role="button"
        aria-label={label}
        aria-expanded={open}
        {...choiceProps}
        onPress={() => setOpen(!open)}
        style={({ pressed }) => [styles.trigger, open && styles.open, pressed && styles.pressed]}
      >
        <View style={[styles.text, styles.spaced]}>
          <AppText
            id={choiceId}
            weight={selected ? 'semibold' : 'medium'}
            color={selected ? 'primary' : 'tertiary'}
            numberOfLines={1}
          >
            {selected?.label ?? placeholder ?? t('common.select')}
          </AppText>
          <Description text={selected?.description} />
        </View>
        <IconDrawing of={ChevronDown} color={Colors.light.textTertiary} size={19} />
      </Pressable>
      {open ? (
        <View style={styles.menu}>
          <ScrollView
            nestedScrollEnabled
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            style={styles.list}
          >
            {allowClear ? (
              <Pressable
                role="button"
                onPress={() => choose(null)}
                style={({ pressed }) => [styles.row, pressed && styles.pressed]}
              >
                <View style={styles.clear}>
                  <IconDrawing of={X} color={Colors.light.textTertiary} size={15} />
                </View>
                <AppText size="sm" weight="medium" color="secondary" style={styles.text}>
                  {clearLabel ?? t('common.none')}
                </AppText>
              </Pressable>
            ) : null}
            {options.map((option, index) => {
              const current = option === selected;
              return (
                <Pressable
                  key={index}
                  role="button"
                  aria-selected={current}
                  onPress={() => choose(option.value)}
                  style={({ pressed }) => [styles.row, current && styles.current, pressed && styles.pressed]}
                >
                  <View style={styles.text}>
                    <AppText
                      size="sm"
                      weight={current ? 'bold' : 'medium'}
                      color={current ? 'accent' : 'primary'}
                      numberOfLines={1}
                    >
                      {option.label}
                    </AppText>
                    <Description text={option.description} />
                  </View>
                  {current ? <IconDrawing of={Check} color={Colors.light.accent} size={18} /> : null}
                </Pressable>
              );
            })}
          </ScrollView>
        </View>
      ) : null}
    </View>
  );
}

function Description({ text }: { text?: string }) {
  if (!text) return null;
  return (
    <AppText size="xs" color="tertiary" numberOfLines={1}>
      {text}
    </AppText>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  trigger: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.two,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  open: { borderColor: Colors.light.accent },
  pressed: { opacity: 0.76 },
  text: { flex: 1 },
  spaced: { gap: Spacing.one },
  menu: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  list: { maxHeight: 284 },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.three,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.light.backgroundSelected,
  },
  current: { backgroundColor: Colors.light.backgroundSelected },
  clear: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: Colors.light.backgroundMuted,
  },
});
