import { partialMatchKey, useIsMutating, useQueryClient, type Query, type QueryKey } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey, MessageParams } from '@/i18n/messages';
import { notify, type Notice } from './dialogs';
import { errorText } from './errorText';

/** A text to show, with its values. */
export type Problem = readonly [key: MessageKey, params?: MessageParams];

type WriteOptions<Body, Result> = {
  /**
   * The call and its record: what must not run twice at a time. A write that makes something new names
   * its body instead of a record, so that the same order isn't sent twice, but two orders are.
   */
  name: readonly unknown[];
  /** The first rule that the body breaks; nothing is sent then. */
  check?: (body: Body) => Problem | undefined;
  run: (body: Body) => Promise<Result>;
  /** The beginnings of the keys that the write changes. */
  refresh?: QueryKey[];
  /**
   * Keys that are out of date now, but that nobody needs before the next visit: a record that the write ends. They
   * aren't read again with what `refresh` names, also where they begin like it.
   */
  outdate?: QueryKey[];
  /** What to tell once the screens show the change, wherever the person is by then. */
  success?: Notice | ((result: Result) => Notice);
  /** Follows the report in any case. */
  afterwards?: (result: Result) => unknown;
  /** Follows it only while the screen is still in front: leads away from it. */
  leave?: (result: Result) => void;
  /**
   * The screen has done its work then: the report's button leads on. Where the person is elsewhere by then, it leads
   * on when they come back.
   */
  finish?: (result: Result) => { label: string; go: () => void };
  /** The screen has no place of its own for a failure. */
  failureInDialog?: boolean;
  /** Whether its confirmation shows, where several writes of a screen share one. */
  sheet?: Write['sheet'];
};

export type Write<Body = string> = {
  start: (body: Body) => void;
  /** Waits for the network or runs, also when it was started before this screen was opened. */
  running: boolean;
  /** Started here, so that nothing typed from now on would be kept; a screen that the write finishes stays so. */
  sent: boolean;
  error: unknown;
  /** The confirmation of the write; see `WriteSheet`. */
  sheet: { visible: boolean; open: () => void; close: () => void };
};

const refreshLimitMs = 10_000;

/** One write from its start to its report. It goes on when its sheet is closed and its screen is left. */
export function useWrite<Body = string, Result = unknown>(options: WriteOptions<Body, Result>): Write<Body> {
  const { t } = useI18n();
  const queryClient = useQueryClient();
  const navigation = useNavigation();
  const filter = { mutationKey: options.name, exact: true };
  const [sent, setSent] = useState(false);
  const running = useIsMutating(filter) > 0 || sent;
  const [error, setError] = useState<unknown>(null);
  const [ownSheetVisible, setOwnSheetVisible] = useState(false);
  const sheet = options.sheet ?? {
    visible: ownSheetVisible,
    open: () => setOwnSheetVisible(true),
    close: () => setOwnSheetVisible(false),
  };
  const sheetVisible = sheet.visible;

  // How things stand when the reply comes, which may be long after the start.
  const place = useRef({ mounted: true, sheetVisible, sent });
  useEffect(() => {
    place.current = { mounted: true, sheetVisible, sent };
    return () => {
      place.current.mounted = false;
    };
  }, [sheetVisible, sent]);
  const isInFront = () => place.current.mounted && navigation.isFocused();

  const whenInFront = (go: () => void) => {
    if (!place.current.mounted) return;
    if (navigation.isFocused()) return go();
    const stop = navigation.addListener('focus', () => {
      stop();
      go();
    });
  };

  const refresh = async () => {
    const { outdate = [] } = options;
    for (const queryKey of outdate) void queryClient.invalidateQueries({ queryKey, refetchType: 'none' });
    const predicate = (query: Query) => !outdate.some((key) => partialMatchKey(query.queryKey, key));
    const refreshed = (options.refresh ?? []).map((queryKey) => queryClient.invalidateQueries({ queryKey, predicate }));
    await Promise.race([Promise.allSettled(refreshed), new Promise((resolve) => setTimeout(resolve, refreshLimitMs))]);
  };

  const start = async (body: Body) => {
    // The drawn state is a moment late: a second tap finds the first one here. Two taps may also have opened the
    // question twice, and what the first answer has finished isn't sent again by the second.
    if (queryClient.isMutating(filter) > 0 || place.current.sent) return;
    const problem = options.check?.(body);
    setError(problem ? new Error(t(...problem)) : null);
    if (problem) return;
    setSent(true);
    const inSheet = place.current.sheetVisible;
    const { token } = useSessionStore.getState();
    const write = queryClient.getMutationCache().build<Result, Error, Body, unknown>(queryClient, {
      mutationKey: options.name,
      mutationFn: async (sent) => {
        const result = await options.run(sent);
        sheet.close();
        await refresh();
        return result;
      },
    });
    let result: Result;
    try {
      result = await write.execute(body);
    } catch (failure) {
      setError(failure);
      setSent(false);
      const signedIn = useSessionStore.getState().token;
      // The next person on this device has nothing to do with it.
      if (signedIn && signedIn !== token) return;
      // A refusal that ends the session takes the screen with it.
      const seen = signedIn && !options.failureInDialog && isInFront() && (!inSheet || place.current.sheetVisible);
      if (!seen) {
        const message = errorText(failure, '') || undefined;
        await notify({ title: t('common.operationFailed'), message });
      }
      return;
    }
    if (useSessionStore.getState().token !== token) return;
    const finish = options.finish?.(result);
    if (!finish) setSent(false);
    const { success } = options;
    if (success) {
      const notice = typeof success === 'function' ? success(result) : success;
      await notify({ confirmLabel: isInFront() ? finish?.label : undefined, ...notice });
    }
    if (finish) whenInFront(finish.go);
    await options.afterwards?.(result);
    if (isInFront()) options.leave?.(result);
    // A screen that stays under another one shows the record again, so it reads it again.
    else for (const queryKey of options.outdate ?? []) void queryClient.invalidateQueries({ queryKey });
  };

  return {
    start: (body) => void start(body),
    running,
    sent,
    error,
    sheet,
  };
}
