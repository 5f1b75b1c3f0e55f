import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Button, type ButtonTone } from './Button';
import { DetailActionBar } from './DetailActionBar';
import { errorText } from './errorText';
import { FailureText } from './FailureText';
import { SpokenText } from './SpokenText';
import type { Form } from './useForm';
import { useSendingState } from './useSendingState';

type Submit = {
  form: Form;
  label: string;
  /** Shown where sending failed without a reason from the server. */
  failure: string;
  tone?: ButtonTone;
  disabled?: boolean;
};

type Props = Submit & {
  /** The first thing that is wrong with the lines, with its product: the line itself may be far away. */
  problem?: string;
  /** The record that it changes is being read again. */
  reading?: boolean;
  /** A second button for the same values, such as one that keeps them for later. */
  other?: Submit;
  /** Other buttons, before these. */
  children?: ReactNode;
};

/** The last step of a form, within reach wherever one has scrolled to. */
export function SubmitBar(props: Props) {
  return (
    <DetailActionBar>
      <SubmitStep {...props} />
    </DetailActionBar>
  );
}

/** The same for the end of the page, so that nobody misses the fields above. It shows why it failed or waits, too. */
export function SubmitStep({ problem, reading, other, children, ...last }: Props) {
  const submits = other ? [other, last] : [last];
  const { height } = useWindowDimensions();
  const sending = useSendingState(submits.some(({ form }) => form.sending));
  // After an attempt the form's error says the same.
  const isTold = submits.some(({ form, failure }) => form.error && errorText(form.error, failure) === problem);
  return (
    <>
      {sending || problem || submits.some(({ form }) => form.error) ? (
        // A report may name forty products, which shouldn't hide the page that it is about.
        <ScrollView nestedScrollEnabled style={[styles.state, { maxHeight: height / 3 }]}>
          {submits.map(({ form, label, failure }) => (
            <FailureText key={label} error={form.error} fallback={failure} />
          ))}
          {problem && !isTold ? (
            <SpokenText role="status" size="sm" color="danger">
              {problem}
            </SpokenText>
          ) : null}
          {sending ? (
            <SpokenText role="status" size="sm" color="secondary">
              {sending}
            </SpokenText>
          ) : null}
        </ScrollView>
      ) : null}
      {children}
      {submits.map(({ form, label, tone, disabled }) => (
        <Button
          key={label}
          tone={tone}
          disabled={disabled || form.sent}
          loading={form.running || reading}
          onPress={form.submit}
          style={styles.button}
        >
          {label}
        </Button>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  state: { width: '100%', flexGrow: 0 },
  // A long name wraps on a small phone.
  button: { flexShrink: 1 },
});
