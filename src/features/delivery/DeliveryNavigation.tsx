import Navigation from 'lucide/dist/esm/icons/navigation.mjs';
import { useState, type ReactNode } from 'react';
import { deliveryNavigationTarget, type DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { useI18n, type Translate } from '@/i18n/i18n';
import type { MapLink, MapPlace } from '@/platform/mapPlace';
import { mapsTo, openMap } from '@/platform/maps';
import { Button, type ButtonTone } from '@/ui/Button';
import { notify } from '@/ui/dialogs';
import { MoreActionsSheet } from '@/ui/MoreActionsSheet';

type Props = {
  task: DeliveryTaskRecord;
  /** Renders the button: `navigate` opens the map, or the choice of maps. */
  children: (navigate: () => void, place: MapPlace) => ReactNode;
};

export const notifyMapFailure = (t: Translate) =>
  notify({ title: t('details.delivery.map.errorTitle'), message: t('details.delivery.map.errorMessage') });

/** The way to a task's customer, by the map that the person chooses. Nothing where the task has no address. */
export function DeliveryNavigation({ task, children }: Props) {
  const { t } = useI18n();
  const [maps, setMaps] = useState<MapLink[]>([]);
  const [choosing, setChoosing] = useState(false);
  const place = deliveryNavigationTarget(task);
  if (!place) return null;

  const tellFailure = () => notifyMapFailure(t);
  const navigate = async () => {
    try {
      setMaps(await mapsTo(place));
      setChoosing(true);
    } catch {
      void tellFailure();
    }
  };
  return (
    <>
      {children(() => void navigate(), place)}
      <MoreActionsSheet
        title={t('details.delivery.navigation.chooseMapTitle')}
        description={t('details.delivery.navigation.chooseMapMessage')}
        actions={maps.map((link) => ({
          id: link.map,
          label: t(`details.delivery.navigation.map.${link.map}`),
          Icon: Navigation,
          onPress: () => void openMap(link).catch(tellFailure),
        }))}
        visible={choosing}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}

type ButtonProps = { task: DeliveryTaskRecord; size?: 'sm' | 'md'; tone?: ButtonTone };

export function DeliveryNavigationButton({ task, size = 'sm', tone = 'secondary' }: ButtonProps) {
  const { t } = useI18n();
  return (
    <DeliveryNavigation task={task}>
      {(navigate) => (
        <Button size={size} tone={tone} Icon={Navigation} onPress={navigate}>
          {t('details.delivery.action.navigate')}
        </Button>
      )}
    </DeliveryNavigation>
  );
}
