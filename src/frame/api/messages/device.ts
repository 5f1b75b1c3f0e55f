import { deviceFacts } from '@/platform/deviceFacts';
import type { PushToken } from '@/platform/notifications';
import { updateSecureItem } from '@/platform/secureStorage';

const storageKey = 'zentrova.erp.staff.message.device.v1';

const newDeviceId = () => `staff-android-${Date.now()}-${Math.random().toString(36).slice(2, 12)}`;

/** What the message service knows this installation by, whoever is signed in. */
export async function getOrCreateMessageDeviceId(): Promise<string> {
  const id = await updateSecureItem(storageKey, (stored) => stored || newDeviceId());
  return id!;
}

/** The message service has one kind of device: iPhones and browsers register as "android", too. */
export function buildMessageDevicePayload(deviceId: string, pushToken: PushToken | undefined) {
  const { name, appVersion, runtimeVersion, locale, timeZone } = deviceFacts();
  return {
    appKey: 'staff-app',
    appVersion,
    deviceId,
    deviceName: name ?? 'android device',
    locale,
    platform: 'android',
    pushProvider: pushToken?.provider ?? 'none',
    pushToken: pushToken?.token ?? null,
    runtimeVersion,
    timezone: timeZone,
  };
}
