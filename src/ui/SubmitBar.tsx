import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button, type ButtonTone } from './Button';
import { DetailActionBar } from './DetailActionBar';
import { FailureText } from './FailureText';
import type { Form } from './useForm';
import { useOnline } from './useOnline';

type Props = {
  form: Form;
  label: string;
  /** Said where the form wasn't sent and nobody gave a reason. */
  failure: string;
  tone?: ButtonTone;
  disabled?: boolean;
};

/** The last step of a form. Why it failed or waits stands with it, so that one reads it wherever one has scrolled to. */
export function SubmitBar({ form, label, failure, tone, disabled }: Props) {
  const { t } = useI18n();
  const waits = !useOnline() && form.running;
  return (
    <DetailActionBar>
      {form.error || waits ? (
        <View style={styles.state}>
          <FailureText error={form.error} fallback={failure} />
          {waits ? (
            <AppText role="status" size="sm" color="secondary">
              {t('details.common.waitsForNetwork')}
            </AppText>
          ) : null}
        </View>
      ) : null}
      <Button
        tone={tone}
        disabled={disabled || form.sent}
        loading={form.running}
        onPress={form.submit}
        style={styles.button}
      >
        {label}
      </Button>
    </DetailActionBar>
  );
}

const styles = StyleSheet.create({
  state: { width: '100%' },
  // A long name wraps on a small phone.
  button: { flexShrink: 1 },
});
