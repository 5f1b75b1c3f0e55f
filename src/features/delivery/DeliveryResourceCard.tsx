import {
  deliveryResourceKinds,
  type DeliveryResourceKind,
  type DeliveryResourceRecord,
} from '@/frame/api/warehouse/deliveryResources';
import { labelOf, usageTexts } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { knownFact } from '@/ui/FactsCard';
import { Metric, Metrics } from '@/ui/Metric';
import { RecordCard } from '@/ui/RecordCard';
import { StatusBadge } from '@/ui/StatusBadge';
import { resourceKinds } from './resourceKinds';

type Props = { kind: DeliveryResourceKind; record: DeliveryResourceRecord };

/** A driver, a vehicle or a route in a list. */
export function DeliveryResourceCard({ kind, record }: Props) {
  const { t } = useI18n();
  const id = positiveId(record);
  const { title, code } = deliveryResourceKinds[kind];
  const { figures, cardFacts } = resourceKinds[kind];
  return (
    <RecordCard
      detail={id ? { pathname: '/(app)/business/warehouse/resource/[kind]/[id]', params: { kind, id } } : undefined}
      detailLabel={t('details.deliveryResource.action.viewDetail')}
    >
      <CardHead
        title={display(title(record))}
        lines={[display(code(record))]}
        end={<StatusBadge status={record.status} label={labelOf(usageTexts, record.status, t)} />}
      />
      {figures ? (
        <Metrics>
          {figures(record, t).map(([label, value]) => (
            <Metric key={label} label={label} value={value} />
          ))}
        </Metrics>
      ) : null}
      <FactPairs
        facts={[...cardFacts(record, t), ...knownFact(t('operations.warehouse.field.remark'), record.remark)]}
      />
    </RecordCard>
  );
}
