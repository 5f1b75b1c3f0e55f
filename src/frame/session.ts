import { create } from 'zustand';
import { watchOtherTabs } from '@/platform/otherTabs';
import { getSecureItem, setSecureItem, updateSecureItem } from '@/platform/secureStorage';
import { listOf, type Account, type AccountBundle, type TenantRecord } from './api/account';
import { appEnv } from './environment';
import { normalizeApiBaseUrl, setApiRuntimeSession } from './restClient';

const storageKey = 'zentrova.erp.staff.session.v1';

/** Settles once the device has stored or deleted a session, but after a second at the latest: somebody is waiting. */
const storedSoon = (storing: Promise<unknown>) =>
  Promise.race([storing.catch(() => undefined), new Promise((resolve) => setTimeout(resolve, 1000))]);

/** What is stored on the device while somebody is signed in. */
type StoredSession = AccountBundle & { apiBaseUrl: string; tenant: TenantRecord | null; token: string | null };

export type SessionState = StoredSession & {
  /** The restore has ended, whatever it found. */
  initialized: boolean;
  hydrate: () => Promise<void>;
  signIn: (session: StoredSession) => Promise<void>;
  /**
   * Deletes only the stored session, so that a reload doesn't find it again. The screens keep theirs until `signOut`.
   */
  forget: () => Promise<unknown>;
  signOut: () => Promise<void>;
  setAccountBundle: (bundle: AccountBundle) => Promise<void>;
  setApiBaseUrl: (url: string) => void;
};

const signedOut = {
  account: null as Account | null,
  tenant: null as TenantRecord | null,
  token: null as string | null,
  permissions: [] as string[],
  menus: [] as unknown[],
};

/**
 * Who is signed in, if anybody: exactly when `token` is a non-empty text.
 * Browser tabs share one stored session. Only a sign-in may replace that of another tab: whatever else a tab writes or
 * deletes has to be its own.
 */
export const useSessionStore = create<SessionState>((set, get) => {
  /** Every change of the token or the address reaches the REST client before any screen. */
  const change = (next: Partial<SessionState>) => {
    const { apiBaseUrl, token } = { ...get(), ...next };
    setApiRuntimeSession({ apiBaseUrl, token });
    set(next);
  };
  const deleteStored = () => {
    const { token } = get();
    return updateSecureItem(storageKey, (record) => (tokenOf(record) === token ? null : record));
  };

  return {
    ...signedOut,
    apiBaseUrl: appEnv.apiBaseUrl,
    initialized: false,

    async hydrate() {
      // After a failure the screens are mounted anew over the same session.
      if (get().initialized) return;
      let record: string | null = null;
      try {
        record = await getSecureItem(storageKey);
      } catch {
        // A store that can't be read now may be readable at the next start: nothing is deleted.
      }
      let restored: Partial<SessionState> = { apiBaseUrl: appEnv.apiBaseUrl };
      try {
        if (record !== null) restored = readStored(record);
      } catch {
        const broken = record;
        updateSecureItem(storageKey, (stored) => (stored === broken ? null : stored)).catch(() => undefined);
      }
      change({ ...restored, initialized: true });
    },

    async signIn(session) {
      const stored = cleaned({ ...session, apiBaseUrl: normalizeApiBaseUrl(session.apiBaseUrl) });
      const storing = setSecureItem(storageKey, JSON.stringify(stored));
      // A reload of the first screen has to find the session.
      await storedSoon(storing);
      change({ ...stored, initialized: true });
      await storing;
    },

    forget: () => storedSoon(deleteStored()),

    async signOut() {
      const deleting = deleteStored();
      change(signedOut);
      await deleting;
    },

    async setAccountBundle(bundle) {
      const { apiBaseUrl, tenant, token } = get();
      const stored = cleaned({ ...bundle, apiBaseUrl, tenant, token });
      set({ account: stored.account, menus: stored.menus, permissions: stored.permissions });
      if (!token) return;
      await updateSecureItem(storageKey, (record) => (tokenOf(record) === token ? JSON.stringify(stored) : record));
    },

    setApiBaseUrl(url) {
      change({ apiBaseUrl: normalizeApiBaseUrl(url) });
    },
  };
});

/**
 * The first step of a write that takes two requests. Somebody else may have signed in by the time it is done: then it
 * fails, and the next one isn't sent in their name.
 */
export async function withinSession<Value>(step: Promise<Value>): Promise<Value> {
  const { token } = useSessionStore.getState();
  const value = await step;
  if (useSessionStore.getState().token !== token) throw new Error('The session has ended.');
  return value;
}

/** Whoever signs in or out in one tab does so in all of them. Returns the function that stops this. */
export function followOtherTabs(): () => void {
  return watchOtherTabs(storageKey, () => restoreAgain().catch(() => undefined));
}

async function restoreAgain(): Promise<void> {
  const record = await getSecureItem(storageKey);
  const { token, hydrate } = useSessionStore.getState();
  if (tokenOf(record) === token) return;
  setApiRuntimeSession({ token: null });
  useSessionStore.setState({ ...signedOut, initialized: false });
  await hydrate();
}

function tokenOf(record: string | null): string | null {
  try {
    return record && readStored(record).token;
  } catch {
    return null;
  }
}

function readStored(record: string): StoredSession {
  const { apiBaseUrl, ...stored } = JSON.parse(record) as Partial<StoredSession>;
  // The company's server may have moved since, and this build knows its address.
  return cleaned({ ...stored, apiBaseUrl: normalizeApiBaseUrl(appEnv.apiBaseUrl || apiBaseUrl) });
}

/** Takes nothing for granted: neither the server's reply nor what an earlier version has stored. */
function cleaned(session: Partial<StoredSession> & { apiBaseUrl: string }): StoredSession {
  return {
    account: session.account ?? null,
    apiBaseUrl: session.apiBaseUrl,
    menus: listOf(session.menus),
    permissions: listOf(session.permissions),
    tenant: session.tenant ?? null,
    token: session.token || null,
  };
}
