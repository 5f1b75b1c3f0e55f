import { useRouter, type Href } from 'expo-router';
import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import { useState } from 'react';
import { useCanAccessAll } from '@/frame/access';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { deliveryLocationReport, outdatedByDeliveryReport } from '@/frame/api/warehouse/deliveryTrack';
import { numberText } from '@/frame/numbers';
import { Permissions } from '@/frame/permissions';
import { withinSession } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { EmptyState } from '@/ui/EmptyState';
import { PageScreen, useRecordRefusal } from '@/ui/PageScreen';
import { firstLoadOf, QueryState } from '@/ui/QueryState';
import { SentFields } from '@/ui/SentFields';
import { refetchAll } from '@/ui/settlesOffline';
import { SubmitBar } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useUnsavedChangesGuard } from '@/ui/useUnsavedChangesGuard';
import { useWrite } from '@/ui/useWrite';
import { DeliverySummary } from './DeliverySummary';
import { useDeliveryTask } from './useDeliveryTask';
import { useDevicePosition } from './useDevicePosition';

/** A driver tells the office where he is, and why he stands still. `id` is 0 where the address names no delivery. */
export function DeliveryLocationReportScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const router = useRouter();
  const page: Href = { pathname: '/(app)/business/delivery/[id]', params: { id } };
  const canReport = useCanAccessAll([Permissions.warehouseDeliveryView, Permissions.warehouseDeliveryLocationReport]);
  const refusal = useRecordRefusal(canReport, id, {
    noRight: 'details.deliveryOperation.permission.locationReport',
    noRecord: 'details.deliveryOperation.empty.invalidTaskId',
  });
  const task = useDeliveryTask(id, !refusal);

  const [remark, setRemark] = useState('');
  const { position, captured, locating, find, locate } = useDevicePosition({ precise: true });
  const [notFound, setNotFound] = useState<unknown>();
  const report = useWrite({
    name: ['delivery-task', id, 'location'],
    inOrder: ['delivery-task', id],
    run: warehouseApi.reportDeliveryLocation,
    refresh: outdatedByDeliveryReport,
    success: {
      title: t('details.deliveryOperation.message.locationReported'),
      message: t('details.deliveryOperation.message.trackUpdated'),
    },
    about: [t('details.deliveryOperation.title.reportLocation'), task.data?.deliveryNo],
    whereToLook: { title: t('details.delivery.title.detail'), address: page },
    finish: () => ({ label: t('details.deliveryOperation.action.backToTask'), go: () => router.dismissTo(page) }),
  });
  useUnsavedChangesGuard((remark !== '' || captured) && !report.sent);

  // The position is found before the report waits for the network: it tells where the driver is now.
  const send = async () => {
    setNotFound(undefined);
    try {
      const found =
        position ??
        (await withinSession(find(t('details.deliveryOperation.validation.locationPermissionBeforeReport'))));
      if (found) report.start(deliveryLocationReport(id, task.data, found, remark));
    } catch (failure) {
      setNotFound(failure);
    }
  };

  return (
    <PageScreen
      title={t('details.deliveryOperation.title.reportLocation')}
      parent={page}
      refusal={refusal}
      onRefresh={() => refetchAll(task)}
      footer={
        <SubmitBar
          form={{ ...report, submit: () => void send(), error: notFound ?? report.error }}
          label={t('details.deliveryOperation.action.reportLocation')}
          failure={t('details.deliveryOperation.error.locationReportFailed')}
          disabled={locating}
        />
      }
    >
      <QueryState {...firstLoadOf(task)}>
        <DeliverySummary task={task.data ?? {}} />
        <SentFields sent={report.sent} running={report.running}>
          <SurfaceCard>
            <Button tone="secondary" Icon={MapPin} loading={locating} onPress={locate}>
              {t(
                position
                  ? 'details.deliveryOperation.action.refreshCurrentLocation'
                  : 'details.deliveryOperation.action.getCurrentLocation',
              )}
            </Button>
            {position ? (
              <>
                <AppText weight="bold">{t('details.delivery.status.recorded')}</AppText>
                <AppText size="sm" color="secondary">
                  {t('details.delivery.field.accuracy')} ±{numberText(position.accuracy, 3) || '-'}m
                </AppText>
              </>
            ) : (
              <EmptyState description={t('details.deliveryOperation.empty.getVerifyLocation')} />
            )}
            <TextField
              value={remark}
              onChangeText={setRemark}
              label={t('details.deliveryOperation.field.locationRemark')}
              placeholder={t('details.deliveryOperation.placeholder.locationRemark')}
              optional
              multiline
            />
          </SurfaceCard>
        </SentFields>
      </QueryState>
    </PageScreen>
  );
}
