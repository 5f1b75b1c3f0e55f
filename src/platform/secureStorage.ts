import { deviceStore } from './deviceStore';
import { withoutOtherTabs } from './otherTabs';

/**
 * The only way by which the app keeps data on the device.
 * The operations on one key run in the order in which they were asked for: a session stored just
 * before a sign-out must not be written after its deletion.
 */
const running = new Map<string, Promise<unknown>>();

function enqueue<T>(key: string, operation: () => Promise<T>): Promise<T> {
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

const runAlone = <T>(key: string, operation: () => Promise<T>) => enqueue(key, () => withoutOtherTabs(key, operation));

export function getSecureItem(key: string): Promise<string | null> {
  return enqueue(key, () => deviceStore.get(key));
}

export function setSecureItem(key: string, value: string): Promise<void> {
  return runAlone(key, () => deviceStore.set(key, value));
}

export function deleteSecureItem(key: string): Promise<void> {
  return runAlone(key, () => deviceStore.delete(key));
}

/** Replaces what is stored by what `change` makes of it, or deletes it for null. Nothing else can write in between. */
export function updateSecureItem(
  key: string,
  change: (stored: string | null) => string | null,
): Promise<string | null> {
  return runAlone(key, async () => {
    const stored = await deviceStore.get(key);
    const next = change(stored);
    if (next === null) await deviceStore.delete(key);
    else if (next !== stored) await deviceStore.set(key, next);
    return next;
  });
}
