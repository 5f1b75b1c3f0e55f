import { deviceStore } from './deviceStore';

/**
 * The only way by which the app keeps data on the device.
 * The operations on one key run in the order in which they were asked for: a session stored just
 * before a sign-out must not be written after its deletion.
 */
const running = new Map<string, Promise<unknown>>();

function inOrder<T>(key: string, operation: () => Promise<T>): Promise<T> {
  const before = running.get(key) ?? Promise.resolve();
  const result = before.then(operation, operation);
  const settled = result
    .catch(() => undefined)
    .then(() => {
      if (running.get(key) === settled) running.delete(key);
    });
  running.set(key, settled);
  return result;
}

export function getSecureItem(key: string): Promise<string | null> {
  return inOrder(key, () => deviceStore.get(key));
}

export function setSecureItem(key: string, value: string): Promise<void> {
  return inOrder(key, () => deviceStore.set(key, value));
}

export function deleteSecureItem(key: string): Promise<void> {
  return inOrder(key, () => deviceStore.delete(key));
}
