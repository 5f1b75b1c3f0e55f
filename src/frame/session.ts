import { create } from 'zustand';
import { deleteSecureItem, getSecureItem, setSecureItem } from '@/platform/secureStorage';
import { listOf, type Account, type AccountBundle, type TenantRecord } from './api/account';
import { appEnv } from './environment';
import { normalizeApiBaseUrl, setApiRuntimeSession } from './restClient';

const storageKey = 'zentrova.erp.staff.session.v1';

/** What lies on the device while somebody is signed in. */
type StoredSession = AccountBundle & { apiBaseUrl: string; tenant: TenantRecord | null; token: string | null };

export type SessionState = StoredSession & {
  /** The restore has ended, whatever it found. */
  initialized: boolean;
  hydrate: () => Promise<void>;
  signIn: (session: StoredSession) => Promise<void>;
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
 * Who is signed in: exactly when `token` is a non-empty text.
 * Each operation changes the state first and the device after it, so that every screen sees the new session at once.
 */
export const useSessionStore = create<SessionState>((set, get) => {
  /** Every change of the token or the address reaches the REST client before any screen. */
  const change = (next: Partial<SessionState>) => {
    const { apiBaseUrl, token } = { ...get(), ...next };
    setApiRuntimeSession({ apiBaseUrl, token });
    set(next);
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
        void deleteSecureItem(storageKey).catch(() => undefined);
      }
      change({ ...restored, initialized: true });
    },

    async signIn(session) {
      const stored = cleaned({ ...session, apiBaseUrl: normalizeApiBaseUrl(session.apiBaseUrl) });
      change({ ...stored, initialized: true });
      await setSecureItem(storageKey, JSON.stringify(stored));
    },

    async signOut() {
      change(signedOut);
      await deleteSecureItem(storageKey);
    },

    async setAccountBundle(bundle) {
      const { apiBaseUrl, tenant, token } = get();
      const stored = cleaned({ ...bundle, apiBaseUrl, tenant, token });
      set({ account: stored.account, menus: stored.menus, permissions: stored.permissions });
      if (token) await setSecureItem(storageKey, JSON.stringify(stored));
    },

    setApiBaseUrl(url) {
      change({ apiBaseUrl: normalizeApiBaseUrl(url) });
    },
  };
});

function readStored(record: string): StoredSession {
  const stored = JSON.parse(record) as Partial<StoredSession>;
  return cleaned({ ...stored, apiBaseUrl: normalizeApiBaseUrl(stored.apiBaseUrl) });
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
