import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

jest.mock('expo-secure-store');

const settings: Record<string, unknown> = {};
jest.mock('react-native/Libraries/Settings/Settings', () => ({
  default: {
    get: (key: string) => settings[key],
    set: (values: object) => Object.assign(settings, values),
  },
}));

it.each([
  ['ios', null],
  ['android', 'old'],
] as const)('on %s a secret from before the app was installed reads as %j', async (system, expected) => {
  jest.replaceProperty(Platform, 'OS', system);
  const secrets = new Map([['session', 'old']]);
  jest.mocked(SecureStore.getItemAsync).mockImplementation(async (key) => secrets.get(key) ?? null);
  jest.mocked(SecureStore.setItemAsync).mockImplementation(async (key, value) => void secrets.set(key, value));
  jest.mocked(SecureStore.deleteItemAsync).mockImplementation(async (key) => void secrets.delete(key));

  const { deviceStore } = jest.requireActual<typeof import('./deviceStore')>('./deviceStore');
  expect(await deviceStore.get('session')).toBe(expected);
  expect(secrets.get('session')).toBe(expected ?? undefined);
  await deviceStore.set('session', 'new');
  expect(await deviceStore.get('session')).toBe('new');
});
