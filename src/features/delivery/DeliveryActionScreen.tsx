import { useQuery } from '@tanstack/react-query';
import { useRouter, type Href } from 'expo-router';
import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useCanAccessAll } from '@/frame/access';
import { uploadCommonImage, type UploadResult } from '@/frame/api/uploads';
import {
  deliveryTaskDetail,
  outdatedByDelivery,
  type DeliveryAction,
  type DeliveryActionRequest,
  type DeliveryTaskRecord,
} from '@/frame/api/warehouse/deliveryTasks';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { EmptyState } from '@/ui/EmptyState';
import { errorText } from '@/ui/errorText';
import { InfoLine } from '@/ui/InfoLine';
import { InlineRow } from '@/ui/InlineRow';
import { PageScreen, useRecordRefusal } from '@/ui/PageScreen';
import { PhotoField } from '@/ui/PhotoField';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SentFields } from '@/ui/SentFields';
import { refetched } from '@/ui/settlesOffline';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { numberInput, TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { usePhotoUpload } from '@/ui/usePhotoUpload';
import { actionBody, actionDraft, actionProblem, deliveryActions, isDeliveryActionOpen } from './deliveryActions';
import { DeliverySummary } from './DeliverySummary';
import { useDevicePosition } from './useDevicePosition';

type Sent = { body: DeliveryActionRequest; photos: (string | Promise<UploadResult>)[] };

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
  const task = useQuery({ ...deliveryTaskDetail(id), enabled: !refusal });

  // On a road without a network an older copy has to do.
  const [opened, setOpened] = useState<DeliveryTaskRecord>();
  if (!opened && task.data && !task.isFetching) setOpened(task.data);

  const { position, locating, locate } = useDevicePosition();
  const [photos, setPhotos] = useState<string[]>([]);
  const upload = usePhotoUpload({
    upload: uploadCommonImage,
    quality: 0.86,
    texts: {
      refused: t('details.deliveryOperation.validation.photoPermission'),
      chooseFailed: t('details.deliveryOperation.error.chooseImageRetry'),
      uploadFailed: t('details.deliveryOperation.error.proofUploadFailed'),
    },
    onUploaded: ({ url }) => setPhotos((others) => [...others, url]),
  });

  const photoCount = photos.length + upload.waiting.length;

  const form = useForm({
    filled: actionDraft(opened ?? task.data ?? {}),
    begun: (_, changed) => changed || position !== undefined || photoCount > 0,
    question: {
      title: t(title),
      message: t(question ?? 'details.deliveryOperation.confirm.defaultAction'),
      confirmLabel: t('details.warehouseOperation.action.confirmSubmit'),
      cancelLabel: t('details.common.review'),
      destructive: isFailure,
    },
    lateCheck: (draft) => actionProblem(action, draft, t),
    body: (draft): Sent => ({
      body: actionBody(action, draft, position),
      photos: [...photos, ...upload.waiting.map(({ file }) => file)],
    }),
    name: ['delivery-task', id, action],
    inOrder: ['delivery-task', id],
    run: async (sent: Sent) => {
      const files = await Promise.all(sent.photos).catch((failure: unknown) => {
        throw new Error(errorText(failure, t('details.deliveryOperation.error.proofUploadFailed')));
      });
      const proofImages = files.map((file) => (typeof file === 'string' ? file : file.url));
      return run(id, proofImages.length ? { ...sent.body, proofImages } : sent.body);
    },
    refresh: outdatedByDelivery,
    success: { title: t('details.warehouseOperation.alert.submittedTitle'), message: t(title) },
    whereToLook: { place: t('details.delivery.title.detail'), address: page },
    finish: () => ({
      label: t('details.deliveryOperation.action.backToTask'),
      go: () => router.dismissTo(page),
    }),
  });
  // Once it is done it can't be done again; what was sent stays in sight under the report.
  const open = isDeliveryActionOpen(task.data ?? {}, action) || form.sent;

  return (
    <PageScreen
      title={t(title)}
      parent={page}
      refusal={refusal}
      onRefresh={() => refetched(task)}
      footer={
        open ? (
          <SubmitBar
            form={form}
            label={t('details.warehouseOperation.action.confirmSubmit')}
            failure={t('details.deliveryOperation.error.actionFailed')}
            tone={isFailure ? 'danger' : 'primary'}
          />
        ) : undefined
      }
    >
      <QueryState {...loadStateOf(task)}>
        <DeliverySummary task={task.data ?? {}} />
        {open ? (
          <SentFields sent={form.sent}>
            <SurfaceCard>
              {reason ? (
                <TextField {...form.field('reason')} label={t(reason)} required multiline style={styles.lines} />
              ) : null}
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
                style={styles.lines}
              />
            </SurfaceCard>
            {withoutEvidence ? null : (
              <SurfaceCard>
                <PhotoField
                  label={t('details.deliveryOperation.section.evidence')}
                  photos={photos}
                  upload={upload}
                  onRemove={(place) => setPhotos(photos.filter((_, index) => index !== place))}
                  several
                  chooseLabel={t('details.deliveryOperation.action.uploadPhoto')}
                />
                {photoCount > 0 ? null : (
                  <AppText size="sm" color="secondary">
                    {t('details.deliveryOperation.empty.noPhotos')}
                  </AppText>
                )}
                <InlineRow>
                  <Button tone="ghost" size="sm" Icon={MapPin} loading={locating} onPress={locate}>
                    {t(
                      position
                        ? 'details.deliveryOperation.action.refreshLocation'
                        : 'details.deliveryOperation.action.captureLocation',
                    )}
                  </Button>
                  {position ? <InfoLine Icon={MapPin} text={t('details.delivery.status.recorded')} /> : null}
                </InlineRow>
              </SurfaceCard>
            )}
          </SentFields>
        ) : (
          <EmptyState description={t('details.deliveryOperation.empty.actionUnavailable')} />
        )}
      </QueryState>
    </PageScreen>
  );
}

const styles = StyleSheet.create({ lines: { minHeight: 96 } });
