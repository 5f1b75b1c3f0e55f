import { useRouter, type Href } from 'expo-router';
import { useState } from 'react';
import { useCanAccessAll } from '@/frame/access';
import {
  outdatedByDelivery,
  type DeliveryAction,
  type DeliveryActionRequest,
  type DeliveryTaskRecord,
} from '@/frame/api/warehouse/deliveryTasks';
import { Permissions } from '@/frame/permissions';
import { withinSession } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { PageScreen, useRecordRefusal } from '@/ui/PageScreen';
import { firstLoadOf, QueryState } from '@/ui/QueryState';
import { SentFields } from '@/ui/SentFields';
import { refetchAll } from '@/ui/settlesOffline';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { actionBody, actionDraft, actionProblem, deliveryActions, isDeliveryActionOpen } from './deliveryActions';
import { DeliverySummary } from './DeliverySummary';
import { addressesOf, EvidenceCard, useEvidence, type ProofFile } from './Evidence';
import { useDeliveryTask } from './useDeliveryTask';

type Sent = { body: DeliveryActionRequest; files: ProofFile[] };

/** One step of a driver with a delivery. `id` is 0 where the address names none. */
export function DeliveryActionScreen({ id, action }: { id: number; action: DeliveryAction }) {
  const { t } = useI18n();
  const router = useRouter();
  const {
    label,
    title = label,
    right,
    question,
    run,
    reason,
    amount,
    withoutEvidence,
    isFailure,
  } = deliveryActions[action];
  const page: Href = { pathname: '/(app)/business/delivery/[id]', params: { id } };
  const refusal = useRecordRefusal(useCanAccessAll([Permissions.warehouseDeliveryView, right]), id, {
    noRight: 'details.deliveryOperation.permission.action',
    noRecord: 'details.deliveryOperation.empty.invalidTaskId',
  });
  const task = useDeliveryTask(id, !refusal);
  const record = task.data ?? {};

  const [opened, setOpened] = useState<{ task: DeliveryTaskRecord; readAt: number }>();

  const evidence = useEvidence();
  const { position, files } = evidence;
  const isOpen = isDeliveryActionOpen(record, action);
  const form = useForm({
    filled: actionDraft(action, opened?.task ?? record),
    begun: (_, changed) => isOpen && (changed || position !== undefined || files.length > 0),
    question: {
      title: t(title),
      message: t(question ?? 'details.deliveryOperation.confirm.defaultAction'),
      confirmLabel: t('details.warehouseOperation.action.confirmSubmit'),
      cancelLabel: t('details.common.review'),
      destructive: isFailure,
    },
    lateCheck: (draft) => actionProblem(action, draft, t),
    body: (draft): Sent => ({ body: actionBody(action, draft, position), files }),
    name: ['delivery-task', id, action],
    inOrder: ['delivery-task', id],
    run: async (sent: Sent) => {
      const proofImages = await withinSession(addressesOf(sent.files));
      return run(id, proofImages.length ? { ...sent.body, proofImages } : sent.body);
    },
    refresh: outdatedByDelivery,
    success: { title: t('details.warehouseOperation.alert.submittedTitle'), message: t(title) },
    about: [t(title), record.deliveryNo],
    whereToLook: { title: t('details.delivery.title.detail'), address: page },
    finish: () => ({
      label: t('details.deliveryOperation.action.backToTask'),
      go: () => router.dismissTo(page),
    }),
  });
  // On a road without a network an older copy will do. But a payment whose answer was lost may have been booked: then
  // the delivery has to be read again first.
  const isKnown = !amount || task.dataUpdatedAt >= form.unansweredAt;
  const isOutdated = !opened || (amount !== undefined && opened.readAt < form.unansweredAt);
  if (isOutdated && task.data && !task.isFetching && isKnown) {
    setOpened({ task: task.data, readAt: task.dataUpdatedAt });
  }
  // Once it is done it can't be done again; what was sent stays in sight under the report.
  const isShown = isOpen || form.sent;

  return (
    <PageScreen
      title={t(title)}
      parent={page}
      refusal={refusal}
      onRefresh={() => refetchAll(task)}
      footer={
        isShown ? (
          <SubmitBar
            form={form}
            label={t('details.warehouseOperation.action.confirmSubmit')}
            failure={t('details.deliveryOperation.error.actionFailed')}
            tone={isFailure ? 'danger' : 'primary'}
            disabled={!isKnown}
          />
        ) : undefined
      }
    >
      <QueryState {...firstLoadOf(task)}>
        <DeliverySummary task={record} />
        {isShown ? (
          <SentFields sent={form.sent} running={form.running}>
            <SurfaceCard>
              {reason ? <TextField {...form.field('reason')} label={t(reason)} required multiline /> : null}
              {amount ? (
                <>
                  <TextField {...form.field('amount')} label={t(amount)} required {...numberInput} />
                  <TextField
                    {...form.field('payChannel')}
                    label={t('details.deliveryOperation.field.payChannel')}
                    placeholder={t('details.deliveryOperation.placeholder.payChannel')}
                    optional
                  />
                </>
              ) : null}
              <TextField
                {...form.field('remark')}
                label={t('details.deliveryOperation.field.onSiteRemark')}
                optional
                multiline
              />
            </SurfaceCard>
            {withoutEvidence ? null : <EvidenceCard evidence={evidence} />}
          </SentFields>
        ) : (
          <EmptyState description={t('details.deliveryOperation.empty.actionUnavailable')} />
        )}
      </QueryState>
    </PageScreen>
  );
}
