import { router } from 'expo-router';
import { useCanAccess } from '@/frame/access';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { SurfaceCard } from '@/ui/SurfaceCard';

const texts = {
  vehicle: {
    title: 'operations.warehouse.resource.vehicleMaintenance',
    action: 'details.deliveryResource.title.newVehicle',
  },
  route: { title: 'operations.warehouse.resource.routeMaintenance', action: 'details.deliveryResource.title.newRoute' },
} as const;

/** Leads to a new vehicle or route. Drivers are people of the company, who aren't made here. */
export function NewDeliveryResourceCard({ kind }: { kind: keyof typeof texts }) {
  const { t } = useI18n();
  const canCreate = useCanAccess([Permissions.warehouseDeliveryResourceCreate]);
  if (!canCreate) return null;
  return (
    <SurfaceCard>
      <CardHead
        title={t(texts[kind].title)}
        lines={[t('operations.warehouse.resource.maintenanceDescription')]}
        end={
          <Button
            tone="secondary"
            size="sm"
            onPress={() =>
              router.push({ pathname: '/(app)/business/warehouse/resource/[kind]/create', params: { kind } })
            }
          >
            {t(texts[kind].action)}
          </Button>
        }
      />
    </SurfaceCard>
  );
}
