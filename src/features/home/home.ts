/*
 * Joins the fixed entries of the first page with the account's rights and the day's figures. The
 * alarm groups come first, because both the figures and the address of the alarms depend on them.
 * Each entry then gets its address, and the counted ones their value as well.
 */
import type { Href } from 'expo-router';
import { isPermitted } from '@/frame/access';
import { Permissions } from '@/frame/permissions';
import { alarmGroups, firstAlarmTarget } from '../tabHeader/alarmCounts';
import type { Workbench } from '../tabHeader/useWorkbench';
import { dayFigures, type Figure } from './dayFigures';
import { alerts, allAlerts, allTasks, metrics, perspectives, shortcuts, tasks, type Way } from './entries';
import { alarmsOf, pages, type Page } from './pages';

/** What an account sees on its first page. An entry without `href` leads nowhere: the account has no right to it. */
export function homeOf(workbench: Workbench, permissions: readonly string[]) {
  const groups = alarmGroups(workbench.alarms, permissions);
  const figures = dayFigures(workbench, groups);
  // `alarms` is written after the spread so that it replaces the fixed address with the first
  // group that has a target, or with the warehouse if none has.
  const addresses: Record<Page, Href> = { ...pages, alarms: alarmsOf(firstAlarmTarget(groups) ?? 'warehouse') };
  const hrefOf = ({ right, page }: Way) => (isPermitted(permissions, right) ? addresses[page] : undefined);

  const led = <Entry extends Way>(entries: Entry[]) => entries.map((entry) => ({ ...entry, href: hrefOf(entry) }));
  // Goes through `led` first, so a counted entry carries both `href` and `value`.
  const counted = <Entry extends Way & { figure: Figure }>(entries: Entry[]) =>
    led(entries).map((entry) => ({ ...entry, value: figures[entry.figure] }));

  // Perspectives are dropped without their `view` right, whereas the other entries stay and merely
  // lose their `href`.
  const home = {
    metrics: counted(metrics),
    perspectives: perspectives
      .filter(({ view }) => isPermitted(permissions, view))
      .map((card) => ({
        ...card,
        href: hrefOf(card),
        figures: card.figures.map(([label, figure]) => ({ label, value: figures[figure] })),
      })),
    shortcuts: led(shortcuts),
    tasks: counted(tasks),
    allTasks: hrefOf(allTasks),
    alerts: counted(alerts),
    allAlerts: hrefOf(allAlerts),
  };
  // Metrics, perspectives and the two "all" links don't count here: an account whose shortcuts,
  // tasks and alerts all lead nowhere gets no home, even with the dashboard right.
  const leadsOn = [...home.shortcuts, ...home.tasks, ...home.alerts].some(({ href }) => href);
  return isPermitted(permissions, [Permissions.dashboardView]) && leadsOn ? home : undefined;
}

export type Home = NonNullable<ReturnType<typeof homeOf>>;
