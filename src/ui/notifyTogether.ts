import { useSessionStore } from '@/frame/session';
import { joinedTexts } from '@/frame/values';
import { notify, type Notice } from './dialogs';

/** Steps that have waited for the network are done within so short a time of each other. */
const quietMs = 1500;
/** So long a report waits for what is still on its way: on a weak line each photo takes some seconds. */
const patienceMs = 60_000;

let gathered: { report: Notice; begunAt: Date }[] = [];

/**
 * Reports what isn't about the page in front. Of much that is done at nearly the same time one alert tells all, in the
 * order in which it was begun.
 */
export async function notifyTogether(report: Notice, begunAt: Date, isSending: () => boolean): Promise<void> {
  const { token } = useSessionStore.getState();
  gathered.push({ report, begunAt });
  const { length } = gathered;
  const end = Date.now() + patienceMs;
  do {
    await new Promise((resolve) => setTimeout(resolve, quietMs));
    // The next one tells this, too.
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
