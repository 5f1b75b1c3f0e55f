/*
 * Draws one warehouse as a card that leads nowhere: name, code and status on top, then whether it
 * is a default and whom to contact, then phone, date, address and remark. The values come straight
 * from the record and pass through the display helpers, so the card keeps no state and makes no
 * requests.
 */
import Warehouse from 'lucide/dist/esm/icons/warehouse.mjs';
import type { WarehouseRecord } from '@/frame/api/warehouse/warehouses';
import { labelOf, usageTexts } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { numberOrZero } from '@/frame/numbers';
import { display, formatDateTime } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { knownFact } from '@/ui/FactsCard';
import { IconTile } from '@/ui/IconTile';
import { Metric, Metrics } from '@/ui/Metric';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';

export function WarehouseCard({ record }: { record: WarehouseRecord }) {
  // The translator is also handed to labelOf below, which needs it to turn the status code into a
  // text.
  const { t } = useI18n();
  // Here every region's default counts, not only that of the company.
  const isDefault = numberOrZero(record.isDefault) !== 0;
  // The date has an empty label and shows the last update, or the creation if there was no update.
  // The remark is spread in because knownFact returns a list of facts, which lets it add nothing
  // when there is no remark. For the default, a flag of 1 reads "yes", while 0 or a missing flag
  // reads "no".
  return (
    <SurfaceCard>
      <CardHead
        start={<IconTile Icon={Warehouse} />}
        title={display(record.name)}
        lines={[display(record.code)]}
        end={<StatusBadge status={record.status} label={labelOf(usageTexts, record.status, t)} />}
      />
      <Metrics>
        <Metric
          label={t('operations.warehouse.field.defaultWarehouse')}
          value={t(isDefault ? 'operations.warehouse.field.yes' : 'operations.warehouse.field.no')}
        />
        <Metric label={t('operations.warehouse.field.contact')} value={display(record.contactName)} />
      </Metrics>
      <FactPairs
        facts={[
          [t('operations.warehouse.field.phone'), display(record.contactPhone)],
          ['', formatDateTime(firstPresent(record, 'updatedAt', 'createdAt'))],
          [t('operations.warehouse.field.address'), display(record.address)],
          ...knownFact(t('operations.warehouse.field.remark'), record.remark),
        ]}
      />
    </SurfaceCard>
  );
}
