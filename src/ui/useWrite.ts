import {
  onlineManager,
  useIsMutating,
  useQueryClient,
  type MutationOptions,
  type QueryKey,
} from '@tanstack/react-query';
import { router, useNavigation, type Href } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { isUnanswered, mayDouble } from '@/frame/restClient';
import { useSessionStore } from '@/frame/session';
import { joinedTexts } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ask, notify, type Notice } from './dialogs';
import { errorText } from './errorText';
import { notifyTogether } from './notifyTogether';
import { readOutdated } from './PageReads';
import { useUnanswered } from './useUnanswered';
import { reportCutOff } from './useWaitingWrites';

/** Where to go after the write. The label is for the button of the success message, where there is one. */
type Way = { label?: string; go: () => void };

export type WriteOptions<Body, Result> = {
  /**
   * The mutation key: the call and its record. Two writes with the same key never run at a time. One that creates
   * something names its body instead of a record, so that the same order isn't sent twice, but two orders are.
   */
  name: readonly unknown[];
  run: (body: Body) => Promise<Result>;
  /** Writes that share this, mostly those to one record, are sent one after the other, in the order of their start. */
  inOrder?: readonly unknown[];
  /** Fails at once without a network. Other writes wait for one, and somebody who tries again does it twice. */
  onlineOnly?: boolean;
  /** The cache keys that the write outdates, by the name that they have beside their record: `outdatedByOrder`. */
  refresh: QueryKey[];
  /** Keys among these that aren't read again before the next visit: those of a record that the write ends. */
  outdate?: QueryKey[];
  /** A refusal outdates them, too: somebody else was first. */
  refreshRefused?: boolean;
  /** The message to show once the screens show the change, wherever the person is by then. */
  success?: Notice | ((result: Result) => Notice);
  /** Runs after that message, wherever the person is by then. */
  afterwards?: (result: Result) => unknown;
  /** Runs after it only while the screen is still in front: navigates away from it. */
  leave?: (result: Result) => void;
  /**
   * For a screen that is done with this write: where the button of the success message leads. If another screen is in
   * front by then, it leads there when the person comes back. `instead` is a second button. Where it returns nothing,
   * the person stays.
   */
  finish?: (result: Result) => (Way & { instead?: Way }) | undefined;
  /** Shows a failure in a dialog, for a screen that has no place of its own for it. */
  failureInDialog?: boolean;
  /** The same, with a text of its own. A reason from the server replaces its message. */
  failure?: Notice;
  /**
   * What is done, and to which record, in people's words. Reports tell it to somebody who has left the page, and may
   * have several writes waiting.
   */
  about: readonly unknown[];
  /**
   * Where to see whether the write was carried out if the server's answer is lost: by default on the page itself. A
   * form names the list or the record that it writes; the page opens over it, so that nothing typed is lost.
   */
  whereToLook?: { title: string; address: Href };
  /** The state of the confirmation sheet, where several writes of a screen share one. */
  sheet?: Write['sheet'];
};

export type Write<Body = string> = {
  start: (body: Body) => void;
  /** The write waits for the network or runs, also when it was started before this screen was opened. */
  running: boolean;
  /** The server hasn't answered yet. */
  sending: boolean;
  /** Started on this screen: nothing typed from now on would be kept. Stays true after a write with `finish`. */
  sent: boolean;
  error: unknown;
  /**
   * When the last attempt ended without an answer, else 0: it may have been carried out. Where a second one would cost
   * money, its button waits for a later read: `disabled={wallet.dataUpdatedAt < write.unansweredAt}`.
   */
  unansweredAt: number;
  /** The state of the write's confirmation sheet; see `WriteSheet`. */
  sheet: { visible: boolean; open: () => void; close: () => void };
};

/** Thrown by a `run` that has sent nothing yet, where the person has discarded it meanwhile: nothing is reported. */
export class GivenUp extends Error {}

/** One write from its start to its report. It goes on when its sheet is closed and its screen is left. */
export function useWrite<Body = string, Result = unknown>(options: WriteOptions<Body, Result>): Write<Body> {
  const { t } = useI18n();
  const queryClient = useQueryClient();
  const navigation = useNavigation();
  const filter = { mutationKey: options.name, exact: true };
  const [sent, setSent] = useState(false);
  const running = useIsMutating(filter) > 0 || sent;
  const sending = useIsMutating({ ...filter, predicate: ({ meta }) => !meta?.replied }) > 0;
  const [error, setError] = useState<unknown>(null);
  const unanswered = useUnanswered(options.name);
  const [ownSheetVisible, setOwnSheetVisible] = useState(false);
  const sheet = options.sheet ?? {
    visible: ownSheetVisible,
    open: () => setOwnSheetVisible(true),
    close: () => setOwnSheetVisible(false),
  };
  const sheetVisible = sheet.visible;

  // Read when the reply comes, which may be long after the start.
  const latest = useRef({ mounted: true, sheetVisible, sent });
  useEffect(() => {
    latest.current = { mounted: true, sheetVisible, sent };
    return () => {
      latest.current.mounted = false;
    };
  }, [sheetVisible, sent]);
  const isInFront = () => latest.current.mounted && navigation.isFocused();

  const runInFront = (go: () => void) => {
    if (!latest.current.mounted) return;
    if (navigation.isFocused()) return go();
    const stop = navigation.addListener('focus', () => {
      stop();
      go();
    });
  };

  const { whereToLook } = options;
  const doubt = {
    title: t('details.unanswered.title'),
    message: whereToLook ? t('details.unanswered.place', { place: whereToLook.title }) : t('details.unanswered.record'),
  };
  const about = joinedTexts(' · ', ...options.about);
  /** The message, with the name of the write for somebody who has left the page. */
  const named = (message = '') => {
    if (isInFront()) return message;
    // The name of the step is all that some reports say.
    return about.includes(message) ? about : `${about}\n${message}`;
  };
  const tellDoubt = async () => {
    const told = { ...doubt, message: named(doubt.message) };
    if (!whereToLook) return notify(told);
    const labels = { confirmLabel: t('details.unanswered.look'), cancelLabel: t('common.close') };
    if (await ask({ ...told, ...labels, outlivesPage: true })) router.push(whereToLook.address);
  };

  /** Runs a part of the write under its name, so that it counts as running until the screens show the change. */
  const perform = <Value>(part: () => Promise<Value>, how: MutationOptions<Value, Error, void>) => {
    const mutation = { ...how, mutationKey: options.name, mutationFn: part };
    return queryClient.getMutationCache().build(queryClient, mutation).execute();
  };
  const showChange = (
    outdated: QueryKey[] = [],
    ended: QueryKey[] = [],
    how: MutationOptions<void, Error, void> = {},
  ) => {
    sheet.close();
    const leaving = Boolean(options.leave ?? options.finish);
    const read = () => readOutdated(queryClient, { outdated, ended, leaving });
    return perform(read, { networkMode: 'always', meta: { replied: true }, ...how });
  };

  const start = async (body: Body): Promise<void> => {
    // The sheet shows the doubt beside its button.
    if (unanswered.at && !latest.current.sheetVisible) {
      const labels = { confirmLabel: t('common.retry'), cancelLabel: t('details.common.review') };
      if (!(await ask({ ...doubt, ...labels }))) return;
    }
    // `running` is only true after the next render: a second tap finds the first one here. Two taps may also have
    // opened the question twice, and what the first answer has finished isn't sent again by the second.
    if (queryClient.isMutating(filter) > 0 || latest.current.sent) return;
    setError(null);
    setSent(true);
    const begunAt = new Date();
    const { refresh, outdate, inOrder, onlineOnly } = options;
    const inSheet = latest.current.sheetVisible;
    const { token } = useSessionStore.getState();
    // Signing out has listed the writes that it cuts off, and the next person has nothing to do with them.
    const isSignedOut = () => useSessionStore.getState().token !== token;
    let result: Result;
    try {
      if (onlineOnly && !onlineManager.isOnline()) throw new Error(t('details.common.offline'));
      unanswered.replace();
      result = await perform(() => options.run(body), {
        scope: inOrder && { id: JSON.stringify(inOrder) },
        networkMode: onlineOnly ? 'always' : 'online',
        meta: { about },
      });
    } catch (failure) {
      if (isSignedOut() || failure instanceof GivenUp) return;
      if (isUnanswered(failure)) {
        // It may have been carried out: the screens show how things stand now.
        const remembered = { gcTime: Infinity, meta: { about, unanswered: true, mayDouble: mayDouble(failure) } };
        await showChange([...refresh, ...(outdate ?? [])], [], remembered);
        setSent(false);
        return isSignedOut() ? undefined : tellDoubt();
      }
      setError(failure);
      setSent(false);
      if (options.refreshRefused && onlineManager.isOnline()) void showChange(refresh, outdate);
      const { failureInDialog, failure: ownReport } = options;
      const isInSight = !failureInDialog && !ownReport && isInFront() && (!inSheet || latest.current.sheetVisible);
      if (isInSight) return;
      const reason = named(errorText(failure, ''));
      // The title says that it failed: the server's reason alone may not.
      const report = {
        title: t(reason ? 'details.common.failed' : 'common.operationFailed'),
        ...ownReport,
        ...(reason && { message: reason }),
      };
      // Money and counts have to be entered again, with the latest figures in sight.
      if (latest.current.mounted || onlineOnly) return notify(report);
      // What was typed is gone with its page: this is the last chance to send it.
      const labels = { confirmLabel: t('common.retry'), cancelLabel: t('common.close') };
      if (!(await ask({ ...report, ...labels, outlivesPage: true }))) return;
      if (isSignedOut()) return reportCutOff([about]);
      // Still true from the first try: a page that is gone doesn't render again.
      latest.current.sent = false;
      return start(body);
    }
    await showChange(refresh, outdate);
    if (isSignedOut()) return;
    const finish = options.finish?.(result);
    if (!finish) setSent(false);
    const { success } = options;
    let way: Way | undefined = finish;
    if (success) {
      const report = typeof success === 'function' ? success(result) : success;
      const notice = { ...report, message: named(report.message) };
      if (finish?.instead && isInFront()) {
        const labels = { confirmLabel: finish.label ?? t('common.ok'), cancelLabel: finish.instead.label };
        if (!(await ask({ ...notice, ...labels }))) way = finish.instead;
      } else if (isInFront()) {
        await notify({ confirmLabel: finish?.label, ...notice });
      } else {
        // Photos that an open form uploads have no `meta`, and hold no report up.
        const isSending = () => queryClient.isMutating({ predicate: ({ meta }) => !!meta }) > 0;
        // Somebody who has come back to the page is waiting to be led on.
        await notifyTogether(notice, begunAt, () => !isInFront() && isSending());
      }
    }
    if (way) runInFront(way.go);
    await options.afterwards?.(result);
    if (isInFront()) options.leave?.(result);
  };

  return {
    start: (body) => void start(body),
    running,
    sending,
    sent,
    error: error ?? (unanswered.at ? new Error(doubt.message) : null),
    unansweredAt: unanswered.at,
    sheet,
  };
}
