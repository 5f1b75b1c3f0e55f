import { deleteSecureItem, getSecureItem, setSecureItem } from '@/platform/secureStorage';

const storageKey = 'zentrova.erp.staff.login.remembered.v1';

type RememberedLogin = { tenantCode: string; username: string };

/** The stored sign-in; empty when there is none, or none that can be read. */
export async function readRememberedLogin(): Promise<Partial<RememberedLogin>> {
  try {
    const stored = await getSecureItem(storageKey);
    return stored ? ((JSON.parse(stored) as Partial<RememberedLogin> | null) ?? {}) : {};
  } catch {
    return {};
  }
}

/** A convenience only: a device that can't keep it doesn't stop anybody from signing in. */
export function rememberLogin(login: RememberedLogin | null): void {
  const done = login ? setSecureItem(storageKey, JSON.stringify(login)) : deleteSecureItem(storageKey);
  done.catch(() => undefined);
}
