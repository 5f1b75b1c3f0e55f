import type { NotificationResponse } from 'expo-notifications';

export type PushToken = { provider: string; token: string };

/** What the sender put beside the notification's text. */
export type PushData = Record<string, unknown>;

const library = () => import('expo-notifications');

async function openChannel(): Promise<void> {
  const { AndroidImportance, setNotificationChannelAsync } = await library();
  await setNotificationChannelAsync('business-messages', {
    name: 'Business Messages',
    description: 'ERP business message reminders',
    importance: AndroidImportance.DEFAULT,
    lightColor: '#0054D0',
    vibrationPattern: [0, 250, 250, 250],
  });
}

/** Where push notifications reach this device. Nothing on an emulator, without the person's leave, or when it fails. */
export async function getPushTokenSafely(): Promise<PushToken | undefined> {
  try {
    const { isDevice } = await import('expo-device');
    if (!isDevice) return undefined;
    await openChannel();
    const { getExpoPushTokenAsync, getPermissionsAsync, requestPermissionsAsync } = await library();
    const allowed = (await getPermissionsAsync()).granted || (await requestPermissionsAsync()).granted;
    if (!allowed) return undefined;
    const { type, data } = await getExpoPushTokenAsync();
    return { provider: type, token: data };
  } catch {
    return undefined;
  }
}

let lastTap: string | undefined;

/**
 * Reports notifications that arrive while the app is in front, and each tap on one once: also the tap that opened the
 * app. Returns the function that stops this.
 */
export async function watchNotifications(onArrival: () => void, onTap: (data: PushData) => void): Promise<() => void> {
  await openChannel();
  const notifications = await library();
  notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: false,
      shouldSetBadge: false,
    }),
  });
  // The tap that opened the app is kept by the system, and may come to the listener as well.
  const handle = ({ notification: { request } }: NotificationResponse) => {
    notifications.clearLastNotificationResponse();
    if (request.identifier === lastTap) return;
    lastTap = request.identifier;
    onTap(request.content.data ?? {});
  };
  const arrivals = notifications.addNotificationReceivedListener(onArrival);
  const taps = notifications.addNotificationResponseReceivedListener(handle);
  const opening = notifications.getLastNotificationResponse();
  if (opening) handle(opening);
  return () => {
    arrivals.remove();
    taps.remove();
  };
}

/** A tap that nobody may follow, since nobody is signed in, isn't kept for the next person. */
export async function dropLastTap(): Promise<void> {
  const { clearLastNotificationResponse } = await library();
  clearLastNotificationResponse();
}
