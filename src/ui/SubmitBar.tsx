import { StyleSheet, View } from 'react-native';
import { Button, type ButtonTone } from './Button';
import { DetailActionBar } from './DetailActionBar';
import { FailureText } from './FailureText';

type Props = {
  label: string;
  write: { running: boolean; error: unknown };
  /** Said where the write failed without a reason of its own. */
  failure: string;
  tone?: ButtonTone;
  disabled?: boolean;
  onPress: () => void;
};

/** The last step of a form. Why it failed stands with it, so that one reads it wherever one has scrolled to. */
export function SubmitBar({ label, write, failure, tone, disabled, onPress }: Props) {
  return (
    <DetailActionBar>
      {write.error ? (
        <View style={styles.failure}>
          <FailureText error={write.error} fallback={failure} />
        </View>
      ) : null}
      <Button tone={tone} disabled={disabled} loading={write.running} onPress={onPress} style={styles.button}>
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
