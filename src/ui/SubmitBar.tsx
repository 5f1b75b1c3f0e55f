import { StyleSheet, View } from 'react-native';
import { Button, type ButtonTone } from './Button';
import { DetailActionBar } from './DetailActionBar';
import { FailureText } from './FailureText';
import type { Form } from './useForm';

type Props = {
  form: Form;
  label: string;
  /** Said where the form wasn't sent and nobody gave a reason. */
  failure: string;
  tone?: ButtonTone;
  disabled?: boolean;
};

/** The last step of a form. Why it failed stands with it, so that one reads it wherever one has scrolled to. */
export function SubmitBar({ form, label, failure, tone, disabled }: Props) {
  return (
    <DetailActionBar>
      {form.error ? (
        <View style={styles.failure}>
          <FailureText error={form.error} fallback={failure} />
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
  failure: { width: '100%' },
  // A long name wraps on a small phone.
  button: { flexShrink: 1 },
});
