import { useState } from 'react';
import { useI18n } from '@/i18n/i18n';
import { currentPosition, type DevicePosition } from '@/platform/position';
import { notify } from '@/ui/dialogs';
import { errorText } from '@/ui/errorText';
import { offerSettings } from '@/ui/offerSettings';

/** Where the device is, from when somebody asks for it. */
export function useDevicePosition(options?: { precise: boolean }) {
  const { t } = useI18n();
  const [position, setPosition] = useState<DevicePosition>();
  const [locating, setLocating] = useState(false);

  const ask = async (refused: string) => {
    const reply = await currentPosition(options).catch((failure: unknown) => {
      throw new Error(errorText(failure, t('details.deliveryOperation.error.currentLocationUnavailable')));
    });
    if (reply.outcome === 'refused') throw new Error(refused);
    if (reply.outcome === 'found') {
      setPosition(reply.position);
      return reply.position;
    }
    void offerSettings({ title: t('details.deliveryOperation.error.locationFailed'), message: refused });
    return undefined;
  };
  /**
   * Fails with the text to show: `refused` where the person doesn't let the app know. Finds nothing where that takes the
   * phone's settings, and has told so.
   */
  const find = (refused: string) => {
    setLocating(true);
    return ask(refused).finally(() => setLocating(false));
  };
  /** For a button that does nothing else: a failure shows in a dialog. */
  const locate = () =>
    void find(t('details.deliveryOperation.validation.locationPermission')).catch((failure: unknown) =>
      notify({ title: t('details.deliveryOperation.error.locationFailed'), message: errorText(failure, '') }),
    );
  return { position, locating, find, locate };
}
