/*
 * Shows one alarm and lets a permitted user change its status. The right to view is checked first
 * and holds back the request; the loaded record then feeds both the card and the footer with its
 * actions. A status change writes to the server and refreshes what outdatedByAlarm names, so the
 * page and the lists follow the new state.
 */
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import {
  alarmDetail,
  outdatedByAlarm,
  updateAlarmStatus,
  type AlarmKind,
  type AlarmRecord,
} from '@/frame/api/alarms/alarms';
import { firstPresent } from '@/frame/firstPresent';
import { useI18n } from '@/i18n/i18n';
import { useRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { AlarmDetailCard } from './AlarmDetailCard';
import { alarmKinds } from './alarmKinds';
import { alarmStatusOf } from './alarmRecord';

/**
 * The id is used as it comes, both for the request and for the later status change, so the caller
 * has to pass a valid one.
 */
export function AlarmDetailScreen({ kind, id }: { kind: AlarmKind; id: number }) {
  const { t } = useI18n();
  const refusal = useRefusal([useCanAccess([alarmKinds[kind].view]), 'operations.alarm.permission.access']);
  // Without the right to view, the query stays disabled and no alarm is requested.
  const alarm = useQuery({ ...alarmDetail(kind, id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('operations.alarm.title.detail')}
      parent={{ pathname: '/(app)/alarms/[type]', params: { type: kind } }}
      refusal={refusal}
      query={alarm}
      notFound={t('operations.alarm.empty.notFound')}
      footer={(record) => <AlarmActions kind={kind} id={id} record={record} />}
    >
      {(record) => <AlarmDetailCard alarmType={kind} record={record} />}
    </RecordScreen>
  );
}

/** Marks a pending alarm as processed, and a processed one as pending. */
function AlarmActions({ kind, id, record }: { kind: AlarmKind; id: number; record: AlarmRecord }) {
  const { t } = useI18n();
  // The right to handle is separate from the right to view, and each kind has its own.
  const { handle } = alarmKinds[kind];
  // Decides which of the two actions is offered. They exclude each other, so an alarm shows one at
  // most.
  const isProcessed = alarmStatusOf(record) === 1;
  // Shared by both confirmation sheets; each adds its own title and description.
  const sheet = {
    confirmLabel: t('operations.alarm.action.confirm'),
    errorFallback: t('operations.alarm.error.updateStatus'),
  };
  const success = t('operations.alarm.message.statusUpdated');

  // The record key holds kind and id, because an id alone doesn't say which kind of alarm is
  // meant.
  return (
    <RecordActions
      record={['alarm', kind, id]}
      recordName={firstPresent(record, 'title', 'alarmTitle', 'messageTitle')}
      refresh={outdatedByAlarm}
      actions={{
        process: {
          label: t('operations.alarm.action.markProcessed'),
          right: handle,
          offered: !isProcessed,
          sheet: {
            ...sheet,
            title: t('operations.alarm.action.markProcessed'),
            description: t('operations.alarm.message.processedDescription'),
          },
          write: { run: () => updateAlarmStatus(kind, id, 1), success },
        },
        reopen: {
          label: t('operations.alarm.action.markPending'),
          tone: 'ghost',
          right: handle,
          offered: isProcessed,
          sheet: {
            ...sheet,
            title: t('operations.alarm.action.markPending'),
            description: t('operations.alarm.message.pendingAgainDescription'),
            tone: 'danger',
          },
          write: { run: () => updateAlarmStatus(kind, id, 0), success },
        },
      }}
    />
  );
}
