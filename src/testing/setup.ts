import { configure } from '@testing-library/react-native';
import { useI18nStore } from '@/i18n/i18n';
import { loadMessages } from '@/i18n/messages';

process.env.EXPO_PUBLIC_API_BASE_URL = 'https://server.invalid/';

// A test that waits in real time says what must come, not how fast the machine is.
configure({ asyncUtilTimeout: 20_000 });

// The device writes numbers with a point, whatever the language of the machine that tests.
const { toLocaleString } = Number.prototype;
// eslint-disable-next-line no-extend-native
Number.prototype.toLocaleString = function (locales = 'en-US', options) {
  return toLocaleString.call(this, locales, options);
};

// The phone's secure store, in memory and empty before each test file.
jest.mock('@/platform/deviceStore', () => {
  const values = new Map<string, string>();
  return {
    deviceStore: {
      get: async (key: string) => values.get(key) ?? null,
      set: async (key: string, value: string) => void values.set(key, value),
      delete: async (key: string) => void values.delete(key),
    },
  };
});

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock.js'),
);

// Push and the message service are reached by nobody but the tests that are about them.
jest.mock('@/platform/notifications', () => ({
  getPushTokenSafely: jest.fn(async () => undefined),
  watchNotifications: jest.fn(async () => () => undefined),
  dropLastTap: jest.fn(async () => undefined),
}));
jest.mock('@/platform/socket', () => ({ openSocket: jest.fn(() => new Promise(() => undefined)) }));

// Screens are tested by what an English reader sees.
beforeAll(async () => {
  // The app itself tries for ever; a text that can't be read has to fail here.
  await loadMessages('en-US', ['core', 'rest']);
  await useI18nStore.getState().setLocale('en-US');
  await useI18nStore.getState().loadRest();
});

// The preset's clock is a mock that notes down every call, and React asks for the time at every step.
globalThis.performance.now = () => Date.now();
