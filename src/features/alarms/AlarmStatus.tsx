import { StyleSheet, View } from 'react-native';
import type { AlarmKind, AlarmRecord } from '@/frame/api/alarms/alarms';
import { useI18n } from '@/i18n/i18n';
import { IconDrawing } from '@/ui/IconDrawing';
import { StatusBadge } from '@/ui/StatusBadge';
import { Colors, Radius, white } from '@/ui/theme';
import { alarmKinds } from './alarmKinds';
import { alarmStatusOf } from './alarmRecord';

type Props = { kind: AlarmKind; record: AlarmRecord };

/** The kind's icon, red until somebody has handled the alarm. */
export function AlarmIcon({ kind, record }: Props) {
  const processed = alarmStatusOf(record) === 1;
  return (
    <View style={[styles.tile, { backgroundColor: processed ? Colors.light.success : Colors.light.danger }]}>
      <IconDrawing of={alarmKinds[kind].Icon} color={white} />
    </View>
  );
}

export function AlarmStatusBadge({ record }: { record: AlarmRecord }) {
  const { t } = useI18n();
  return alarmStatusOf(record) === 1 ? (
    <StatusBadge status="completed" label={t('operations.alarm.status.processed')} />
  ) : (
    <StatusBadge status="pending" label={t('operations.alarm.status.pending')} />
  );
}

const styles = StyleSheet.create({
  tile: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: Radius.md },
});
