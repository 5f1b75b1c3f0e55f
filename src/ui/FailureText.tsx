import { errorText } from './errorText';
import { SpokenText } from './SpokenText';

/** Why the last write failed, if it did. */
export function FailureText({ error, fallback }: { error: unknown; fallback: string }) {
  if (!error) return null;
  return (
    <SpokenText role="alert" size="sm" color="danger">
      {errorText(error, fallback)}
    </SpokenText>
  );
}
