import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';

/** What the device and this build say about themselves; null where they don't know. */
export function deviceFacts() {
  const { version, runtimeVersion } = Constants.expoConfig ?? {};
  return {
    name: Device.deviceName,
    appVersion: version ?? null,
    runtimeVersion: typeof runtimeVersion === 'string' ? runtimeVersion : null,
    locale: getLocales()[0]?.languageTag ?? null,
    timeZone: getCalendars()[0]?.timeZone ?? null,
  };
}
