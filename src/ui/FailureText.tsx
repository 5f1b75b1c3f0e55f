import { AppText } from './AppText';
import { errorText } from './errorText';

/** Why the last write failed; nothing while none has. */
export function FailureText({ error, fallback }: { error: unknown; fallback: string }) {
  if (!error) return null;
  return (
    <AppText role="alert" size="sm" color="danger">
      {errorText(error, fallback)}
    </AppText>
  );
}
