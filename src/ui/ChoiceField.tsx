import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button } from './Button';
import { FailureText } from './FailureText';
import { firstLoadOf } from './QueryState';
import { SelectField, type SelectFieldProps } from './SelectField';
import { FieldLabel } from './TextField';
import { Colors, Radius, Spacing, widthForText } from './theme';

type Props<Value> = SelectFieldProps<Value> & {
  /** The query for the options. What it once brought stays, whatever a later read does. */
  list: Parameters<typeof firstLoadOf>[0];
  loadingText?: string;
  failureText?: string;
};

/** A choice from a short list of the server's, in the place of the field until the list is there. */
export function ChoiceField<Value extends string | number>({ list, loadingText, failureText, ...field }: Props<Value>) {
  const { t } = useI18n();
  const { loading, error, onRetry } = firstLoadOf(list);
  if (!loading && !error) return <SelectField {...field} />;

  const { label, required, optional } = field;
  return (
    <View style={styles.field}>
      <FieldLabel label={label} required={required} optional={optional} />
      <View style={styles.box}>
        {error ? (
          <>
            <View style={[styles.text, { flexBasis: widthForText(140) }]}>
              <FailureText
                error={error}
                fallback={failureText ?? t('orders.operation.error.loadResource', { label })}
              />
            </View>
            <Button tone="secondary" size="sm" loading={loading} onPress={() => onRetry?.()}>
              {t('common.retry')}
            </Button>
          </>
        ) : (
          <>
            <ActivityIndicator aria-hidden color={Colors.light.accent} />
            <AppText size="sm" color="secondary" style={styles.text}>
              {loadingText ?? t('orders.operation.loading.resource', { label })}
            </AppText>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  // As high as the field that takes its place. On a small phone the way to try again goes below the reason.
  box: {
    minHeight: 50,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.one,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
  },
  text: { flexGrow: 1, flexShrink: 1 },
});
