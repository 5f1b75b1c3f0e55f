import { Platform, StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { SpokenText } from './SpokenText';
import { Colors, Radius, Spacing } from './theme';

type LabelProps = { label: string; required?: boolean; optional?: boolean };

export type TextFieldProps = TextInputProps &
  LabelProps & {
    /** What is wrong with the value; `true` only marks the field, where the page says it elsewhere. */
    error?: string | boolean;
  };

/** A tap selects the whole number, so that the first digit replaces it. */
export const numberInput = { keyboardType: 'decimal-pad', selectTextOnFocus: true } as const;

/**
 * Names and codes: an iPhone would turn them into words that it knows. Android leaves them alone, and would take the
 * request for one to suggest nothing at all.
 */
export const exactInput: TextInputProps = Platform.OS === 'android' ? {} : { autoCorrect: false };

export function TextField({ label, required, optional, error, style, ...input }: TextFieldProps) {
  // React Native's types don't know them; the browser's screen readers do.
  const state = { 'aria-required': required, 'aria-invalid': Boolean(error) };
  return (
    <View style={styles.field}>
      <FieldLabel label={label} required={required} optional={optional} />
      <TextInput
        accessibilityLabel={label}
        autoCapitalize="none"
        {...(input.multiline ? undefined : exactInput)}
        placeholderTextColor={Colors.light.textTertiary}
        {...state}
        {...input}
        style={[
          styles.input,
          input.multiline && styles.lines,
          input.editable === false && styles.fixed,
          error ? styles.failed : null,
          style,
        ]}
      />
      <FieldError error={error} />
    </View>
  );
}

export function FieldError({ error }: Pick<TextFieldProps, 'error'>) {
  if (typeof error !== 'string' || !error) return null;
  return (
    <SpokenText size="xs" color="danger" role="alert">
      {error}
    </SpokenText>
  );
}

export function FieldLabel({ label, required, optional }: LabelProps) {
  const { t } = useI18n();
  return (
    <View style={styles.label}>
      <AppText size="sm" weight="semibold">
        {label}
      </AppText>
      {required ? (
        <AppText size="xs" weight="bold" color="danger">
          {t('common.required')}
        </AppText>
      ) : optional ? (
        <AppText size="xs" weight="medium" color="secondary">
          {t('common.optional')}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  // In a phone's large type the second word goes below the label.
  label: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.two },
  input: {
    minHeight: 48,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.three,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
    color: Colors.light.text,
    fontSize: 16,
    textOverflow: 'ellipsis',
  },
  lines: { minHeight: 96, textAlignVertical: 'top' },
  fixed: { backgroundColor: Colors.light.backgroundMuted },
  failed: { borderColor: Colors.light.danger },
});
