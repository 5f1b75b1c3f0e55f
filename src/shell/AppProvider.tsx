import { onlineManager, QueryClientProvider } from '@tanstack/react-query';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState, type ReactNode } from 'react';
import { AppState } from 'react-native';
import { useStore } from 'zustand';
import { loadAccountBundle } from '@/frame/api/account';
import { dropNamelessActions } from '@/frame/api/messages/offlineActions';
import { setApiRuntimeSession } from '@/frame/restClient';
import { followOtherTabs, useSessionStore } from '@/frame/session';
import { useHasMessages, useI18nStore } from '@/i18n/i18n';
import { watchNetwork } from '@/platform/network';
import { dropLastTap } from '@/platform/notifications';
import { holdPage, setPageLanguage } from '@/platform/page';
import { hideSplash, holdSplash } from '@/platform/splash';
import { DialogHost } from '@/ui/dialogs';
import { readOnReturn, readOutdated } from '@/ui/PageReads';
import '@/ui/keyboard';
import '@/ui/taps';
import { reportCutOff, useWaitingWrites, waitingWrites } from '@/ui/useWaitingWrites';
import {
  createConnectivityWatch,
  isConnectivityDefinitelyOffline,
  probeUserApiReachability,
  type ConnectivityWatch,
} from './connectivity';
import { NetworkFrame } from './NetworkFrame';
import { queryClient, resumeCache } from './queryCache';

holdSplash();

/** Wraps all screens. */
export function AppProvider({ children }: { children: ReactNode }) {
  const [connectivity] = useState(() =>
    createConnectivityWatch({
      probe: () => probeUserApiReachability(useSessionStore.getState().apiBaseUrl),
      setCacheOnline: (online) => onlineManager.setOnline(online),
      onRecovered: () => resumeCache(queryClient),
    }),
  );
  const networkStatus = useStore(connectivity.status);
  // The first text waits for its language, which takes a few milliseconds: nobody sees another one flash by.
  const canShowTexts = useHasMessages('core');
  const initialized = useSessionStore((session) => session.initialized);

  useRestClientHooks(connectivity);
  useRestore();
  useConnectivityEvents(connectivity);
  useReadsOnReturn();
  // The server names roles and states in the language of the reader, so that has to be known before it is asked.
  useSessionWatch(initialized && canShowTexts);
  useCutWritesReport();
  useSignedOutCleanup();
  useEffect(() => {
    if (initialized && canShowTexts) hideSplash();
  }, [initialized, canShowTexts]);

  return (
    <QueryClientProvider client={queryClient}>
      <StatusBar style="dark" />
      {canShowTexts ? (
        <>
          <NetworkFrame status={networkStatus} onRetry={connectivity.retry}>
            {children}
          </NetworkFrame>
          <DialogHost />
          <WaitingWritesGuard />
        </>
      ) : null}
    </QueryClientProvider>
  );
}

/** Asks before a page closes while writes wait for the network: they would be lost. */
function WaitingWritesGuard() {
  const waiting = useWaitingWrites() > 0;
  useEffect(() => (waiting ? holdPage() : undefined), [waiting]);
  return null;
}

/** The session store tells the REST client its address and token by itself. */
function useRestClientHooks(connectivity: ConnectivityWatch) {
  useEffect(() => {
    const tellLocale = () => {
      const { locale } = useI18nStore.getState();
      setApiRuntimeSession({ locale });
      setPageLanguage(locale);
    };
    tellLocale();
    setApiRuntimeSession({
      onUnauthorized: (token) => {
        const session = useSessionStore.getState();
        // A refused sign-in carries no token, and a late reply may speak of a session that has ended.
        if (token && token === session.token) session.signOut().catch(() => undefined);
      },
      onNetworkFailure: connectivity.reportLostCall,
    });
    return useI18nStore.subscribe(tellLocale);
  }, [connectivity]);
}

function useRestore() {
  useEffect(() => {
    void useSessionStore.getState().hydrate();
    void useI18nStore.getState().hydrateLocale();
    return followOtherTabs();
  }, []);
}

function useConnectivityEvents(connectivity: ConnectivityWatch) {
  const apiBaseUrl = useSessionStore((session) => session.apiBaseUrl);
  useEffect(() => {
    const stopNetwork = watchNetwork(
      (state) => (isConnectivityDefinitelyOffline(state) ? connectivity.reportOffline() : connectivity.reportChange()),
      connectivity.reportOffline,
    );
    const foreground = AppState.addEventListener('change', (state) => {
      if (state === 'active') connectivity.reportChange();
    });
    return () => {
      stopNetwork();
      foreground.remove();
    };
  }, [connectivity, apiBaseUrl]);
  useEffect(() => connectivity.stop, [connectivity]);
}

function useReadsOnReturn() {
  useEffect(() => {
    let leftAt = Infinity;
    const watch = AppState.addEventListener('change', (state) => {
      if (state === 'active') readOnReturn(queryClient, Date.now() - leftAt);
      // An iPhone reports twice that somebody leaves the app.
      leftAt = state === 'active' ? Infinity : Math.min(leftAt, Date.now());
    });
    return () => watch.remove();
  }, []);
}

/**
 * Clears what a session has read once it ends, and reads the rights and names of a new one. A change of language reads
 * everything again, as the server answers in it.
 */
function useSessionWatch(restored: boolean) {
  const token = useSessionStore((session) => session.token);
  const locale = useI18nStore((state) => state.locale);
  useEffect(() => {
    if (!token) return;
    return () => {
      // The router may be mounting the app of the same session anew.
      if (useSessionStore.getState().token !== token) queryClient.clear();
    };
  }, [token]);
  useEffect(() => {
    void readOutdated(queryClient, { outdated: [[]], ended: [], leaving: true });
  }, [locale]);
  useEffect(() => {
    if (!restored || !token) return;
    let current = true;
    const { account: before } = useSessionStore.getState();
    loadAccountBundle(token)
      .then((bundle) => {
        const { account, setAccountBundle } = useSessionStore.getState();
        // A profile that was saved meanwhile is newer than what comes here.
        if (current) return setAccountBundle(account === before ? bundle : { ...bundle, account });
      })
      // The session goes on with the rights that it had.
      .catch(() => undefined);
    return () => {
      current = false;
    };
  }, [restored, token, locale]);
}

/**
 * Waiting writes end with the session. The screens that would have reported them are gone, so one alert names them all.
 */
function useCutWritesReport() {
  useEffect(
    () =>
      useSessionStore.subscribe(({ token }, before) => {
        if (!before.token || token === before.token) return;
        const cut = waitingWrites(queryClient);
        // Cleared at once: as soon as one of them was refused, the next would go out in nobody's name.
        queryClient.getMutationCache().clear();
        if (cut.length > 0) void reportCutOff(cut);
      }),
    [],
  );
}

/** Deletes what belongs to nobody, so that it doesn't reach whoever signs in next. */
function useSignedOutCleanup() {
  const nobody = useSessionStore((session) => session.initialized && !session.token);
  useEffect(() => {
    if (!nobody) return;
    dropNamelessActions().catch(() => undefined);
    // Until somebody signs in, a notification may still be tapped.
    return () => void dropLastTap().catch(() => undefined);
  }, [nobody]);
}
