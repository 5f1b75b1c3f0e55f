import { useQuery } from '@tanstack/react-query';
import { activeDeliveryResources, deliveryResourceKinds } from '@/frame/api/warehouse/deliveryResources';
import {
  deliveryTaskDetail,
  outdatedByDelivery,
  type DeliveryDispatchMode,
  type DeliveryDispatchRequest,
} from '@/frame/api/warehouse/deliveryTasks';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { asArray, display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ChoiceField } from '@/ui/ChoiceField';
import { recordOptions } from '@/ui/recordOptions';
import { RecordScreen } from '@/ui/RecordScreen';
import { SentFields } from '@/ui/SentFields';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { useRecordToChange } from '@/ui/useRecordToChange';
import { DeliverySummary } from './DeliverySummary';
import { dispatchBody, dispatchDraft, dispatchModes, dispatchProblem } from './dispatchModes';

/** The office changes who or what carries out a delivery, or its fee. `id` is 0 where the address names none. */
export function DeliveryDispatchScreen({ id, mode }: { id: number; mode: DeliveryDispatchMode }) {
  const { t } = useI18n();
  const { title, field, run, resource } = dispatchModes[mode];
  const { enabled, screen, page, filled, back } = useRecordToChange({
    id,
    read: deliveryTaskDetail(id),
    writes: ['delivery-task', id],
    rights: [Permissions.warehouseDeliveryView, Permissions.warehouseDeliveryUpdate],
    texts: {
      noRight: 'details.deliveryOperation.permission.dispatch',
      noRecord: 'details.deliveryOperation.empty.invalidTaskId',
    },
    page: { pathname: '/(app)/business/delivery/[id]', params: { id } },
    list: { pathname: '/(app)/business/warehouse/[task]', params: { task: 'delivery' } },
  });
  const kind = resource?.kind ?? 'driver';
  const list = useQuery({ ...activeDeliveryResources(kind), enabled: enabled && resource !== undefined });

  const form = useForm({
    filled: dispatchDraft(mode, filled ?? {}),
    question: {
      title: t('details.deliveryOperation.action.confirmDispatchSave'),
      message: t('details.deliveryOperation.confirm.dispatchSave'),
      confirmLabel: t('details.deliveryResource.action.save'),
      cancelLabel: t('details.common.review'),
    },
    lateCheck: (draft) => dispatchProblem(mode, draft, t),
    body: (draft) => dispatchBody(mode, draft),
    name: ['delivery-task', id, 'dispatch', mode],
    inOrder: ['delivery-task', id],
    run: (body: DeliveryDispatchRequest) => run(id, body),
    refresh: outdatedByDelivery,
    success: { title: t('details.deliveryOperation.message.dispatchSaved'), message: t(title) },
    about: [t(title), filled?.deliveryNo],
    whereToLook: { title: t('details.delivery.title.detail'), address: page },
    finish: () => ({ label: t('details.deliveryOperation.action.backToTask'), go: back }),
  });

  return (
    <RecordScreen
      title={t(title)}
      {...screen}
      reads={[list]}
      footer={() => (
        <SubmitBar
          form={form}
          label={t('details.deliveryOperation.action.saveDispatch')}
          failure={t('details.deliveryOperation.error.dispatchSaveFailed')}
        />
      )}
    >
      {(task) => (
        <>
          <DeliverySummary task={task} />
          <SentFields sent={form.sent}>
            <SurfaceCard>
              {resource ? (
                <ChoiceField
                  {...form.choice('resourceId')}
                  label={t(field)}
                  required
                  list={list}
                  placeholder={t('common.select')}
                  emptyText={t('details.deliveryOperation.empty.noResources')}
                  options={recordOptions(asArray(list.data), (row) => ({
                    label: display(deliveryResourceKinds[kind].label(row)),
                    description: display(firstPresent(row, 'phone', 'vehicleType', 'regionNames'), ''),
                  }))}
                />
              ) : (
                <TextField {...form.field('fee')} label={t(field)} required placeholder="0.00" {...numberInput} />
              )}
              <TextField
                {...form.field('remark')}
                label={t('details.deliveryOperation.field.dispatchRemark')}
                placeholder={t('details.deliveryOperation.placeholder.dispatchRemark')}
                optional
                multiline
              />
            </SurfaceCard>
          </SentFields>
        </>
      )}
    </RecordScreen>
  );
}
