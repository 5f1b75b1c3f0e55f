import * as SecureStore from 'expo-secure-store';

export type DeviceStore = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
};

// Readable from the first unlock on, so that a message that arrives on a locked phone finds its session.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

export const deviceStore: DeviceStore = {
  get: (key) => SecureStore.getItemAsync(key, options),
  set: (key, value) => SecureStore.setItemAsync(key, value, options),
  delete: (key) => SecureStore.deleteItemAsync(key, options),
};
