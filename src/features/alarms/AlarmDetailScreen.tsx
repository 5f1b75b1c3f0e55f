import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import {
  alarmDetail,
  outdatedByAlarm,
  updateAlarmStatus,
  type AlarmKind,
  type AlarmStatus,
} from '@/frame/api/alarms/alarms';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { DetailActionBar } from '@/ui/DetailActionBar';
import { RecordScreen } from '@/ui/RecordScreen';
import { useWrite } from '@/ui/useWrite';
import { WriteSheet } from '@/ui/WriteSheet';
import { AlarmDetailCard } from './AlarmDetailCard';
import { alarmKinds } from './alarmKinds';
import { alarmStatusOf } from './alarmRecord';

const changes = {
  1: {
    label: 'operations.alarm.action.markProcessed',
    description: 'operations.alarm.message.processedDescription',
    button: 'primary',
    sheet: 'primary',
  },
  0: {
    label: 'operations.alarm.action.markPending',
    description: 'operations.alarm.message.pendingAgainDescription',
    button: 'ghost',
    sheet: 'danger',
  },
} as const;

export function AlarmDetailScreen({ kind, id }: { kind: AlarmKind; id: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([alarmKinds[kind].view]);
  const canHandle = useCanAccess([alarmKinds[kind].handle]);
  const alarm = useQuery({ ...alarmDetail(kind, id), enabled: canView });

  const target: AlarmStatus = alarm.data && alarmStatusOf(alarm.data) === 1 ? 0 : 1;
  const change = changes[target];
  const handling = useWrite({
    name: ['alarm-status', kind, id],
    run: () => updateAlarmStatus(kind, id, target),
    refresh: outdatedByAlarm,
    success: { title: t('details.common.done'), message: t('operations.alarm.message.statusUpdated') },
  });

  return (
    <>
      <RecordScreen
        title={t('operations.alarm.title.detail')}
        parent={{ pathname: '/(app)/alarms/[type]', params: { type: kind } }}
        refusal={canView ? undefined : { reason: 'permission', description: t('operations.alarm.permission.access') }}
        query={alarm}
        notFound={t('operations.alarm.empty.notFound')}
        footer={() =>
          canHandle ? (
            <DetailActionBar>
              <Button tone={change.button} loading={handling.running} onPress={handling.sheet.open}>
                {t(change.label)}
              </Button>
            </DetailActionBar>
          ) : null
        }
      >
        {(record) => <AlarmDetailCard alarmType={kind} record={record} />}
      </RecordScreen>
      <WriteSheet
        write={handling}
        title={t(change.label)}
        description={t(change.description)}
        confirmLabel={t('operations.alarm.action.confirm')}
        tone={change.sheet}
        errorFallback={t('operations.alarm.error.updateStatus')}
      />
    </>
  );
}
