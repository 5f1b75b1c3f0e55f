import { useSessionStore } from '@/frame/session';
import { joinedTexts } from '@/frame/values';
import { notify, type Notice } from './dialogs';

/** Writes that have waited for the network end no further apart than this. */
const quietMs = 1500;
/** The longest that a report waits for writes still under way: on a weak line each photo takes some seconds. */
const patienceMs = 60_000;

let gathered: { report: Notice; begunAt: Date }[] = [];

/**
 * Reports writes whose page is no longer in front. Those that end at nearly the same time share one alert, in the order
 * in which they were begun.
 */
export async function notifyTogether(report: Notice, begunAt: Date, isSending: () => boolean): Promise<void> {
  const { token } = useSessionStore.getState();
  gathered.push({ report, begunAt });
  const { length } = gathered;
  const end = Date.now() + patienceMs;
  do {
    await new Promise((resolve) => setTimeout(resolve, quietMs));
    // A later report tells this one, too.
    if (gathered.length > length) return;
  } while (isSending() && Date.now() < end);
  const reports = gathered.sort((a, b) => a.begunAt.getTime() - b.begunAt.getTime()).map((one) => one.report);
  gathered = [];
  // The next person has nothing to do with them.
  const { token: now } = useSessionStore.getState();
  if (now && now !== token) return;
  for (const title of new Set(reports.map((one) => one.title))) {
    const messages = reports.filter((one) => one.title === title).map(({ message }) => message);
    await notify({ title, message: joinedTexts('\n', ...messages) });
  }
}
