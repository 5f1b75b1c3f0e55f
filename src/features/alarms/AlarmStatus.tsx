/*
 * Shows an alarm's state in two ways, as the fill of its icon and as a labelled pill. Both ask
 * alarmStatusOf, so they agree for the same record.
 */
import type { AlarmKind, AlarmRecord } from '@/frame/api/alarms/alarms';
import { useI18n } from '@/i18n/i18n';
import { IconTile } from '@/ui/IconTile';
import { Pill } from '@/ui/Pill';
import { Colors, white } from '@/ui/theme';
import { alarmKinds } from './alarmKinds';
import { alarmStatusOf } from './alarmRecord';

type Props = { kind: AlarmKind; record: AlarmRecord };

/** The kind's icon, red until somebody has handled the alarm. */
export function AlarmIcon({ kind, record }: Props) {
  // Only status 1 turns the icon green; an unknown status counts as pending and stays red.
  const fill = alarmStatusOf(record) === 1 ? Colors.light.success : Colors.light.danger;
  return <IconTile Icon={alarmKinds[kind].Icon} color={white} fill={fill} />;
}

export function AlarmStatusPill({ record }: { record: AlarmRecord }) {
  const { t } = useI18n();
  return alarmStatusOf(record) === 1 ? (
    <Pill tone="success" label={t('operations.alarm.status.processed')} />
  ) : (
    <Pill tone="warning" label={t('operations.alarm.status.pending')} />
  );
}
