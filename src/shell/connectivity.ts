import { createStore } from 'zustand/vanilla';
import { replyText } from '@/frame/replyText';
import { normalizeApiBaseUrl } from '@/frame/restClient';
import type { Connectivity } from '@/platform/network';

export type NetworkStatus = 'online' | 'checking' | 'offline';

const probeLimitMs = 5000;
const retryDelaysMs = [5000, 10_000, 15_000];
/** After a recovery from a lost call, how long another one doesn't stop the whole app. */
const doubtMs = 120_000;

/** Asks the sign-in service, past the REST client, so that a failed probe never reports a network failure. */
export async function probeUserApiReachability(baseUrl: string): Promise<boolean> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), probeLimitMs);
  try {
    const response = await fetch(`${normalizeApiBaseUrl(baseUrl)}/auth/captcha/public-key`, {
      headers: { Accept: 'application/json' },
      signal: controller.signal,
    });
    if (!response.ok) return false;
    const reply: unknown = await replyText(response, controller.signal)
      .then(JSON.parse)
      .catch((error: unknown) => {
        if (controller.signal.aborted) throw error;
        return null;
      });
    if (typeof reply !== 'object' || reply === null || !('code' in reply)) return true;
    return Number(reply.code) === 200;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

/** Unknown values don't count as offline. */
export function isConnectivityDefinitelyOffline(state: Connectivity): boolean {
  return state.isConnected === false || state.isInternetReachable === false;
}

type Options = {
  probe: () => Promise<boolean>;
  /** Pauses or resumes the queries and mutations. */
  setCacheOnline: (online: boolean) => void;
  /** Runs when the server is back after a time without it. */
  onRecovered: () => void;
};

export type ConnectivityWatch = ReturnType<typeof createConnectivityWatch>;

/** Knows whether the server can be reached, and asks again while it can't. */
export function createConnectivityWatch({ probe, setCacheOnline, onRecovered }: Options) {
  const status = createStore<NetworkStatus>(() => 'online');
  let newestCheck = 0;
  let checking = false;
  let failedRetries = 0;
  let retryTimer: ReturnType<typeof setTimeout> | undefined;
  let lostCall = false;
  let doubtedAt = -Infinity;

  const show = (next: NetworkStatus) => {
    setCacheOnline(next === 'online');
    status.setState(next, true);
  };

  async function check({ force = false, showChecking = false, isRetry = false } = {}): Promise<void> {
    if (checking && !force) return;
    clearTimeout(retryTimer);
    checking = true;
    const run = ++newestCheck;
    if (showChecking) show('checking');
    const reachable = await probe().catch(() => false);
    if (run !== newestCheck) return;
    checking = false;

    if (!reachable) {
      show('offline');
      // Two checks run at a start, and would count as two attempts.
      if (isRetry) failedRetries += 1;
      const delay = retryDelaysMs[Math.min(failedRetries, retryDelaysMs.length - 1)];
      retryTimer = setTimeout(() => void check({ showChecking: true, isRetry: true }), delay);
      return;
    }
    const wasOnline = status.getState() === 'online';
    failedRetries = 0;
    show('online');
    if (wasOnline) return;
    if (lostCall) doubtedAt = Date.now();
    lostCall = false;
    onRecovered();
  }

  const checkVisiblyUnlessOnline = () => void check({ showChecking: status.getState() !== 'online' });

  return {
    status,
    /** The platform reports that there is no network. */
    reportOffline() {
      show('offline');
      void check();
    },
    /** The platform reports something else, or the app has come back to the foreground. */
    reportChange: checkVisiblyUnlessOnline,
    /**
     * A call got no reply: all others wait until the server answers. But a call that a gateway always cuts off, such as
     * that of a long report, would make them wait again and again: the check finds the server well, and the call is
     * repeated and cut off once more. So for a while after such a recovery a silent check decides. Each further lost
     * call prolongs that, as its next attempt may fail a minute later.
     */
    reportLostCall() {
      if (status.getState() === 'online' && Date.now() - doubtedAt <= doubtMs) {
        doubtedAt = Date.now();
      } else {
        lostCall = true;
        show('offline');
      }
      void check();
    },
    retry: () => void check({ force: true, showChecking: true }),
    stop() {
      clearTimeout(retryTimer);
      newestCheck += 1;
      checking = false;
    },
  };
}
