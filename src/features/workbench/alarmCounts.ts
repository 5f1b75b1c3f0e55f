import type { AlarmKind } from '@/frame/api/alarms';

/** How many alarms of one sort wait; the number comes under either name. */
export type AlarmCountRow = { count?: unknown; total?: unknown };

export type AlarmGroup = { type: AlarmKind; enabled: boolean; rows?: AlarmCountRow[] };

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
