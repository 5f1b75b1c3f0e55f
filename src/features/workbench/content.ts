import type { Href } from 'expo-router';
import { isPermitted } from '@/frame/access';
import { Permissions } from '@/frame/permissions';
import { alarmGroups, firstAlarmTarget } from '../tabHeader/alarmCounts';
import type { Workbench } from '../tabHeader/useWorkbench';
import { dayFigures, type Figure } from './dayFigures';
import { alerts, allAlerts, allTasks, metrics, perspectives, shortcuts, tasks, type Way } from './entries';
import { alarmsOf, pages, type Page } from './pages';

/** What an account sees on its first page. An entry without `href` leads nowhere: the account has no right to it. */
export function contentOf(workbench: Workbench, permissions: readonly string[]) {
  const groups = alarmGroups(workbench.alarms, permissions);
  const figures = dayFigures(workbench, groups);
  const addresses: Record<Page, Href> = { ...pages, alarms: alarmsOf(firstAlarmTarget(groups) ?? 'warehouse') };
  const hrefOf = ({ right, page }: Way) => (isPermitted(permissions, right) ? addresses[page] : undefined);

  const withHref = <Entry extends Way>(entries: Entry[]) => entries.map((entry) => ({ ...entry, href: hrefOf(entry) }));
  const withValue = <Entry extends Way & { figure: Figure }>(entries: Entry[]) =>
    withHref(entries).map((entry) => ({ ...entry, value: figures[entry.figure] }));

  const content = {
    metrics: withValue(metrics),
    perspectives: perspectives
      .filter(({ view }) => isPermitted(permissions, view))
      .map((card) => ({
        ...card,
        href: hrefOf(card),
        figures: card.figures.map(([label, figure]) => ({ label, value: figures[figure] })),
      })),
    shortcuts: withHref(shortcuts),
    tasks: withValue(tasks),
    allTasks: hrefOf(allTasks),
    alerts: withValue(alerts),
    allAlerts: hrefOf(allAlerts),
  };
  const leadsOn = [...content.shortcuts, ...content.tasks, ...content.alerts].some(({ href }) => href);
  return isPermitted(permissions, [Permissions.dashboardView]) && leadsOn ? content : undefined;
}

export type WorkbenchContent = NonNullable<ReturnType<typeof contentOf>>;
