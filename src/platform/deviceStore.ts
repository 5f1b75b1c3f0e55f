import * as SecureStore from 'expo-secure-store';
import { Platform, Settings } from 'react-native';

export type DeviceStore = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
};

// Readable from the first unlock on, so that a message that arrives on a locked phone finds its session; never on the
// next phone, which takes over an iPhone's other data.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/**
 * An iPhone keeps secrets when the app is deleted, and would hand them to whoever installs it next. The app's settings
 * go with it: they say which secrets this installation has stored.
 */
const isLeftBehind = (key: string) => Platform.OS === 'ios' && Settings.get(key) !== 1;

export const deviceStore: DeviceStore = {
  async get(key) {
    if (!isLeftBehind(key)) return SecureStore.getItemAsync(key, options);
    await SecureStore.deleteItemAsync(key, options);
    return null;
  },
  async set(key, value) {
    await SecureStore.setItemAsync(key, value, options);
    if (Platform.OS === 'ios') Settings.set({ [key]: 1 });
  },
  delete: (key) => SecureStore.deleteItemAsync(key, options),
};
