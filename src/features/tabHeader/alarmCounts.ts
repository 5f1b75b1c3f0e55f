import { isPermitted } from '@/frame/access';
import type { AlarmCountRow, AlarmKind } from '@/frame/api/alarms/alarms';
import { alarmKinds } from '../alarms/alarmKinds';

export type AlarmGroup = { type: AlarmKind; enabled: boolean; rows?: AlarmCountRow[] };

const buttonOrder = ['warehouse', 'sale', 'supply'] as const;

/** The kinds in the order in which an alarm button looks for the one to open. */
export function alarmGroups(rows: Record<AlarmKind, AlarmCountRow[]>, permissions: readonly string[]): AlarmGroup[] {
  return buttonOrder.map((type) => ({
    type,
    enabled: isPermitted(permissions, [alarmKinds[type].view]),
    rows: rows[type],
  }));
}

export function sumAlarmRows(rows: AlarmCountRow[] = []): number {
  const numbers = rows.map((row) => Number(row.count ?? row.total ?? 0));
  return numbers.filter((number) => Number.isFinite(number) && number > 0).reduce((sum, number) => sum + number, 0);
}

export function totalAlarmCount(groups: AlarmGroup[]): number {
  return groups.reduce((sum, group) => (group.enabled ? sum + sumAlarmRows(group.rows) : sum), 0);
}

/** The kind that an alarm button opens: the first with alarms, not the one with the most. */
export function firstAlarmTarget(groups: AlarmGroup[]): AlarmKind | undefined {
  const enabled = groups.filter((group) => group.enabled);
  return (enabled.find((group) => sumAlarmRows(group.rows) > 0) ?? enabled[0])?.type;
}
