import { useI18nStore } from '@/i18n/i18n';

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

// Screens are tested by what an English reader sees.
beforeAll(async () => {
  await useI18nStore.getState().loadRest();
  await useI18nStore.getState().setLocale('en-US');
});
