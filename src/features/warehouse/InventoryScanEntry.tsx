/*
 * Draws a card with a title, an explanation and a small button that opens the inventory scan; it
 * checks no permission itself, so whoever places it decides who sees it.
 */
import ScanLine from 'lucide/dist/esm/icons/scan-line.mjs';
import { router } from 'expo-router';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { IconTile } from '@/ui/IconTile';
import { SurfaceCard } from '@/ui/SurfaceCard';

/** The button that finds stock by its code. */
export function InventoryScanEntry() {
  const { t } = useI18n();
  // The button uses `push`, which keeps the current screen in the stack to come back to.
  return (
    <SurfaceCard>
      <CardHead
        start={<IconTile Icon={ScanLine} />}
        title={t('operations.warehouse.scan.title')}
        end={
          <Button tone="secondary" size="sm" onPress={() => router.push('/(app)/business/inventory-scan')}>
            {t('details.inventoryScan.action.scan')}
          </Button>
        }
      />
      <AppText size="xs" color="secondary">
        {t('operations.warehouse.scan.description')}
      </AppText>
    </SurfaceCard>
  );
}
