import { getPublicKey, getTenantById, loadAccountBundle, login } from '@/frame/api/account';
import { encryptPassword } from '@/frame/passwordEncryption';
import { useSessionStore } from '@/frame/session';
import { translateApp } from '@/i18n/i18n';
import type { LoginValues } from './loginRules';
import { rememberLogin } from './rememberedLogin';

type SignIn = { values: LoginValues; captchaId: string; baseUrl: string; remember: boolean };

/** Fails before anything has changed on the device, or not at all. */
export async function signIn({ values, captchaId, baseUrl, remember }: SignIn): Promise<void> {
  const tenantCode = values.tenantCode.trim();
  const username = values.username.trim();
  const { publicKey } = await getPublicKey(baseUrl);
  const passwordEncrypted = await encryptPassword(values.password, publicKey);
  const verifyCode = values.verifyCode.trim();
  const reply = await login({ captchaId, passwordEncrypted, tenantCode, username, verifyCode }, baseUrl);
  const token = reply?.token;
  if (!token) throw new Error(translateApp('auth.errors.signInCheckCredentials'));
  const bundle = await loadAccountBundle(token, baseUrl);
  const tenantId = bundle.account?.tenantId;
  const tenant = tenantId ? await getTenantById(tenantId, token, baseUrl) : null;

  rememberLogin(remember ? { tenantCode, username } : null);
  await useSessionStore
    .getState()
    .signIn({ ...bundle, apiBaseUrl: baseUrl, tenant, token })
    // The session is valid; it only won't be there at the next start.
    .catch(() => undefined);
}
