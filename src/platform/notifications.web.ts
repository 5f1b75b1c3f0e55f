import type { PushToken } from './notifications';

// A browser gets its messages over the socket only.

export async function getPushTokenSafely(): Promise<PushToken | undefined> {
  return undefined;
}

export async function watchNotifications(): Promise<() => void> {
  return () => undefined;
}

export async function dropLastTap(): Promise<void> {}
