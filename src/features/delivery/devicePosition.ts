import { useState } from 'react';
import { translateApp } from '@/i18n/i18n';
import { currentPosition, type DevicePosition } from '@/platform/position';
import { notify } from '@/ui/dialogs';
import { errorText } from '@/ui/errorText';

/** Where the device is. Fails with the text to show: `refused` where the person doesn't let the app know. */
export async function findPosition(refused: string): Promise<DevicePosition> {
  const reply = await currentPosition().catch((failure: unknown) => {
    throw new Error(errorText(failure, translateApp('details.deliveryOperation.error.currentLocationUnavailable')));
  });
  if (reply.outcome === 'refused') throw new Error(refused);
  return reply.position;
}

/** For a button that finds the position and nothing else: what keeps it from that shows in a dialog. */
export function useLocating(onFound: (position: DevicePosition) => void) {
  const [locating, setLocating] = useState(false);
  const locate = async () => {
    setLocating(true);
    try {
      onFound(await findPosition(translateApp('details.deliveryOperation.validation.locationPermission')));
    } catch (failure) {
      const title = translateApp('details.deliveryOperation.error.locationFailed');
      void notify({ title, message: errorText(failure, '') });
    }
    setLocating(false);
  };
  return { locating, locate: () => void locate() };
}
