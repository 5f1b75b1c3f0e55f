import {
  deliveryResourceKinds,
  type DeliveryResourceKind,
  type DeliveryResourceRecord,
} from '@/frame/api/warehouse/deliveryResources';
import { labelOf } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { whenBuilt } from '@/frame/routes';
import { display, formatDateTime, quantity } from '@/frame/values';
import { useI18n, type Translate } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import type { Fact } from '@/ui/FactsCard';
import { Metric, Metrics } from '@/ui/Metric';
import { RecordCard } from '@/ui/RecordCard';
import { StatusBadge } from '@/ui/StatusBadge';

const statusTexts = {
  active: 'operations.common.status.active',
  inactive: 'operations.common.status.inactive',
} as const;

type Facts = (record: DeliveryResourceRecord, t: Translate) => Fact[];

/** What a card tells of each kind: its figures, and smaller facts below them. */
const contents: Record<DeliveryResourceKind, { figures: Facts; facts: Facts }> = {
  driver: {
    figures: () => [],
    facts: (driver, t) => [
      [t('details.deliveryResource.field.account'), display(driver.account)],
      [t('details.deliveryResource.field.phone'), display(driver.phone)],
      [t('operations.warehouse.field.category'), display(driver.categoryName)],
      ['', display(firstPresent(driver, 'roleName', 'identityName'))],
    ],
  },
  vehicle: {
    figures: (vehicle, t) => [
      [t('details.deliveryResource.field.capacity'), `${quantity(vehicle.capacity)}t`],
      [t('details.deliveryResource.field.volume'), `${quantity(vehicle.volume)}m³`],
    ],
    facts: (vehicle, t) => [
      [t('operations.warehouse.field.driver'), display(vehicle.driverName)],
      ['', formatDateTime(firstPresent(vehicle, 'updatedAt', 'createdAt'))],
    ],
  },
  route: {
    figures: (route, t) => [
      [t('details.deliveryResource.field.regionCount'), quantity(route.regionCount)],
      [t('details.deliveryResource.field.customerCount'), quantity(route.customerCount)],
    ],
    facts: (route, t) => [
      [t('operations.warehouse.field.defaultDriver'), display(route.defaultDriverName)],
      [t('operations.warehouse.field.vehicle'), display(route.plateNo)],
      [t('operations.warehouse.field.regions'), display(route.regionNames)],
    ],
  },
};

type Props = { kind: DeliveryResourceKind; record: DeliveryResourceRecord };

/** A driver, a vehicle or a route in a list. */
export function DeliveryResourceCard({ kind, record }: Props) {
  const { t } = useI18n();
  const id = positiveId(record);
  const { title, code } = deliveryResourceKinds[kind];
  const figures = contents[kind].figures(record, t);
  const remark: Fact[] = record.remark ? [[t('operations.warehouse.field.remark'), record.remark]] : [];
  return (
    <RecordCard
      detail={id ? whenBuilt('/(app)/business/warehouse/resource/[kind]/[id]', { kind, id }) : undefined}
      detailLabel={t('details.deliveryResource.action.viewDetail')}
    >
      <CardHead
        title={display(title(record))}
        lines={[display(code(record))]}
        end={<StatusBadge status={record.status} label={labelOf(statusTexts, record.status, t)} />}
      />
      {figures.length ? (
        <Metrics>
          {figures.map(([label, value]) => (
            <Metric key={label} label={label} value={value} />
          ))}
        </Metrics>
      ) : null}
      <FactPairs facts={[...contents[kind].facts(record, t), ...remark]} />
    </RecordCard>
  );
}
