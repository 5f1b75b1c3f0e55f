import { useState } from 'react';
import { useI18n } from '@/i18n/i18n';
import { currentPosition, type DevicePosition } from '@/platform/position';
import { notify } from '@/ui/dialogs';
import { errorText } from '@/ui/errorText';
import { offerSettings } from '@/ui/offerSettings';

/**
 * How long a device may look for its position: indoors, or while nobody answers the system's question, it never ends.
 */
const patienceMs = 30_000;

/** Finds the device's position when somebody asks for it. */
export function useDevicePosition(options?: { precise: boolean }) {
  const { t } = useI18n();
  const [position, setPosition] = useState<DevicePosition>();
  const [captured, setCaptured] = useState(false);
  const [locating, setLocating] = useState(false);

  const ask = async (refused: string) => {
    const tooLate = new Promise<never>((_, reject) => setTimeout(() => reject(new Error()), patienceMs));
    const reply = await Promise.race([currentPosition(options), tooLate]).catch((failure: unknown) => {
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
   * Fails with the text to show: `refused` where the person denies access to the position. Finds nothing where only the
   * phone's settings can allow it, and has said so.
   */
  const find = (refused: string) => {
    setLocating(true);
    return ask(refused).finally(() => setLocating(false));
  };
  /** For a button that only finds the position: a failure shows in a dialog. */
  const locate = () =>
    void find(t('details.deliveryOperation.validation.locationPermission')).then(
      (found) => setCaptured(captured || found !== undefined),
      (failure: unknown) =>
        notify({ title: t('details.deliveryOperation.error.locationFailed'), message: errorText(failure, '') }),
    );
  return {
    position,
    /** The person has asked for the position, so that leaving the page would lose it. */
    captured,
    locating,
    find,
    locate,
  };
}
