import { apiRequest } from '../restClient';

/** The signed-in person, as the server tells it. */
export type Account = {
  id?: number | string;
  tenantId?: number | string;
  username?: string | null;
  nickname?: string | null;
  avatar?: string | null;
  email?: string | null;
  phone?: string | number | null;
  qq?: string | number | null;
  roles?: ({ name?: string | null; value?: string | null } | null)[] | null;
};

/** The company that the person works for. */
export type TenantRecord = {
  /** The name under which it presents itself; preferred where there is one. */
  platformName?: string | null;
  name?: string | null;
  logo?: string | null;
};

export type AccountBundle = { account: Account | null; menus: unknown[]; permissions: string[] };

type LoginBody = {
  captchaId: string;
  passwordEncrypted: string;
  tenantCode: string;
  username: string;
  verifyCode: string;
};

export type ProfileBody = Record<'avatar' | 'email' | 'nickname' | 'phone' | 'qq', string>;

// Signing in needs no session, and a lost answer costs nothing but another try.
const signingIn = { token: null, repeatable: true };

export const getTenantByCode = (code: string, baseUrl: string) =>
  apiRequest<TenantRecord | null>(`/user/tenant/by-code/${encodeURIComponent(code)}`, { ...signingIn, baseUrl });

export const getPublicKey = (baseUrl: string) =>
  apiRequest<{ publicKey: string }>('/auth/captcha/public-key', { ...signingIn, baseUrl });

export const getLoginCaptcha = (baseUrl: string) =>
  apiRequest<{ id: string; img: string }>('/auth/captcha/img', {
    ...signingIn,
    baseUrl,
    params: { height: 42, width: 112 },
  });

export const login = (body: LoginBody, baseUrl: string) =>
  apiRequest<{ token?: string } | null>('/auth/login', { ...signingIn, baseUrl, body });

export const logout = () => apiRequest('/account/logout');

export const getAccountProfile = (token?: string, baseUrl?: string) =>
  apiRequest<Account | null>('/account/profile', { token, baseUrl });

export const getPermissions = (token?: string, baseUrl?: string) =>
  apiRequest<unknown>('/account/permissions', { token, baseUrl });

export const getMenus = (token?: string, baseUrl?: string) =>
  apiRequest<unknown>('/user/menus', { token, baseUrl, params: { code: 'tenant_default_menu' } });

export const getTenantById = (id: number | string, token: string, baseUrl: string) =>
  apiRequest<TenantRecord | null>(`/user/tenant/${id}`, { token, baseUrl });

export const updateProfile = (body: ProfileBody) => apiRequest('/account/profile', { method: 'PUT', body });

export const updatePassword = (body: { newPasswordEncrypted: string; oldPasswordEncrypted: string }) =>
  apiRequest('/account/password', { body });

export async function loadAccountBundle(token?: string, baseUrl?: string): Promise<AccountBundle> {
  const account = await getAccountProfile(token, baseUrl);
  const [permissions, menus] = await Promise.all([getPermissions(token, baseUrl), getMenus(token, baseUrl)]);
  return { account: account ?? null, menus: listOf(menus), permissions: listOf(permissions) };
}

/** An empty reply is no list; every screen reads these as one. */
export function listOf<T>(value: unknown): T[] {
  return Array.isArray(value) ? (value as T[]) : [];
}
