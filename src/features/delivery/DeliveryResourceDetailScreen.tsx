import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import {
  deliveryResourceDetail,
  deliveryResourceKinds,
  type DeliveryResourceKind,
} from '@/frame/api/warehouse/deliveryResources';
import { labelOf, usageTexts } from '@/frame/codes';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { resourceKinds } from './resourceKinds';

/** A driver, a vehicle or a route. `id` is 0 where the address names none. */
export function DeliveryResourceDetailScreen({ kind, id }: { kind: DeliveryResourceKind; id: number }) {
  const { t } = useI18n();
  const { title, facts } = resourceKinds[kind];
  const refusal = useRecordRefusal(useCanAccess([Permissions.warehouseDeliveryResourceView]), id, {
    noRight: 'details.deliveryResource.permission.view',
    noRecord: 'details.deliveryResource.empty.invalidId',
  });
  const resource = useQuery({ ...deliveryResourceDetail(kind, id), enabled: !refusal });

  return (
    <RecordScreen
      title={t(title.detail)}
      parent={{ pathname: '/(app)/business/warehouse/[task]', params: { task: `delivery-${kind}` } }}
      refusal={refusal}
      query={resource}
      notFound={t('details.deliveryResource.error.notFound')}
      footer={() => (
        <RecordActions
          record={['delivery-resource', kind, id]}
          actions={{
            edit: {
              label: t('details.deliveryResource.action.editResource'),
              right: Permissions.warehouseDeliveryResourceUpdate,
              href: { pathname: '/(app)/business/warehouse/resource/[kind]/edit/[id]', params: { kind, id } },
            },
          }}
        />
      )}
    >
      {(record) => (
        <FactsCard
          title={display(deliveryResourceKinds[kind].title(record), '')}
          facts={[
            [t('details.deliveryResource.field.code'), display(deliveryResourceKinds[kind].code(record), '')],
            ...facts(record, t),
            [
              t('details.deliveryResource.field.status'),
              display(record.statusText, labelOf(usageTexts, record.status, t)),
            ],
            [t('details.field.remark'), display(record.remark)],
          ]}
          valueLines={0}
        />
      )}
    </RecordScreen>
  );
}
