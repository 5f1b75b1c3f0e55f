import type { Href } from 'expo-router';
import {
  deliveryResourceDetail,
  outdatedByDeliveryResource,
  type DeliveryResourceKind,
} from '@/frame/api/warehouse/deliveryResources';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { FieldPair } from '@/ui/FieldPair';
import { RecordScreen } from '@/ui/RecordScreen';
import { SegmentedControl } from '@/ui/SegmentedControl';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { resourceBody, resourceDraft, resourceProblem } from './resourceForm';
import { resourceKinds, type NumberFieldRow } from './resourceKinds';

/** Makes a new vehicle or route, or changes the resource with this `id`: 0 where the address names none. */
export function DeliveryResourceFormScreen({ kind, id }: { kind: DeliveryResourceKind; id?: number }) {
  const { t } = useI18n();
  const { title, fields, create, update } = resourceKinds[kind];
  const isNew = id === undefined;
  const heading = t((isNew && title.create) || title.edit);
  const list: Href = { pathname: '/(app)/business/warehouse/[task]', params: { task: `delivery-${kind}` } };
  const page: Href = isNew
    ? list
    : { pathname: '/(app)/business/warehouse/resource/[kind]/[id]', params: { kind, id } };
  const { screen, filled, back } = useRecordToChange({
    id,
    read: deliveryResourceDetail(kind, id ?? 0),
    writes: ['delivery-resource', kind, id],
    rights: [
      Permissions.warehouseDeliveryResourceView,
      isNew ? Permissions.warehouseDeliveryResourceCreate : Permissions.warehouseDeliveryResourceUpdate,
    ],
    texts: {
      noRight: 'details.deliveryResource.permission.maintain',
      noRecord: 'details.deliveryResource.empty.invalidId',
    },
    page,
    list,
  });

  const form = useForm({
    filled: resourceDraft(kind, filled ?? {}),
    question: {
      title: t('details.deliveryResource.action.confirmSave'),
      message: t('details.deliveryResource.confirm.saveDescription'),
      confirmLabel: t('details.deliveryResource.action.save'),
      cancelLabel: t('details.common.review'),
    },
    lateCheck: (draft) => resourceProblem(kind, draft, t),
    body: (draft) => resourceBody(kind, draft),
    name: (body) => (isNew ? ['delivery-resource', kind, 'create', body] : ['delivery-resource', kind, id, 'edit']),
    run: async (body: object) => (isNew ? create?.(body) : update(id, body)),
    refresh: outdatedByDeliveryResource,
    success: { title: t('details.common.saved'), message: heading },
    about: [heading, filled?.name],
    whereToLook: { title: t('operations.route.title.deliveryResource'), address: page },
    finish: () => ({
      label: t(
        isNew ? 'details.deliveryResource.action.backToResources' : 'details.deliveryResource.action.viewDetail',
      ),
      go: back,
    }),
  });

  const numberField = ({ name, label }: NumberFieldRow) => (
    <TextField {...form.field(name)} label={t(label)} optional {...numberInput} />
  );

  return (
    <RecordScreen
      {...screen}
      title={heading}
      notFound={t('details.deliveryResource.error.notFound')}
      footer={() => (
        <SubmitBar
          form={form}
          label={t('details.deliveryResource.action.saveResource')}
          failure={t('details.deliveryResource.error.saveFailed')}
        />
      )}
    >
      {() => (
        <SentFields sent={form.sent}>
          <SurfaceCard>
            {fields ? (
              <>
                <TextField {...form.field('code')} label={t(fields.code)} required />
                <TextField {...form.field('name')} label={t(fields.name)} required />
                {fields.regions ? (
                  <TextField
                    {...form.field('regions')}
                    label={t(fields.regions)}
                    placeholder={t('details.deliveryResource.placeholder.regions')}
                    optional
                    multiline
                  />
                ) : null}
                <FieldPair>
                  {numberField(fields.numbers[0])}
                  {numberField(fields.numbers[1])}
                </FieldPair>
                <SegmentedControl
                  titled
                  label={t('details.deliveryResource.field.status')}
                  options={[
                    { value: 'active', label: t('details.deliveryResource.status.active') },
                    { value: 'inactive', label: t('details.deliveryResource.status.inactive') },
                  ]}
                  value={form.values.status}
                  onChange={(status) => form.change({ status })}
                />
              </>
            ) : (
              <TextField
                {...form.field('categoryName')}
                label={t('details.deliveryResource.field.driverCategory')}
                placeholder={t('details.deliveryResource.placeholder.driverCategory')}
                optional
              />
            )}
            <TextField {...form.field('remark')} label={t('details.field.remark')} optional multiline />
          </SurfaceCard>
        </SentFields>
      )}
    </RecordScreen>
  );
}
