import Constants from 'expo-constants';
import type { deviceFacts as phoneFacts } from './deviceFacts';

/** A browser tells its name to nobody. Expo's own way brings along a parser of all browsers' names. */
export function deviceFacts(): ReturnType<typeof phoneFacts> {
  const { version, runtimeVersion } = Constants.expoConfig ?? {};
  return {
    name: null,
    appVersion: version ?? null,
    runtimeVersion: typeof runtimeVersion === 'string' ? runtimeVersion : null,
    locale: navigator.language,
    timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
  };
}
