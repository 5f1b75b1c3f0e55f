import { getPublicKey } from '@/frame/api/account';
import { activateEnterpriseAccount, type ActivationResult } from '@/frame/api/registration';
import { encryptPassword } from '@/frame/passwordEncryption';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';
import { deleteDraft } from './registrationDraft';

/** The reason why the account can't be opened: its link, or the password for it. */
export function activationProblem(
  token: string,
  password: string,
  confirmation: string,
  t: Translate,
): Notice | undefined {
  if (!token) return { title: t('auth.activation.invalidTokenTitle'), message: t('auth.activation.invalidTokenText') };
  if (!/^(?=.*[A-Za-z])(?=.*\d).{8,64}$/.test(password)) {
    return { title: t('auth.activation.passwordInvalidTitle'), message: t('auth.activation.passwordInvalidText') };
  }
  if (confirmation !== password) {
    return { title: t('auth.activation.passwordMismatchTitle'), message: t('auth.activation.passwordMismatchText') };
  }
}

/** Fails only where the account wasn't opened: the link works once, and nobody would learn the company's code. */
export async function activate(token: string, password: string, baseUrl: string): Promise<ActivationResult> {
  const { publicKey } = await getPublicKey(baseUrl);
  const passwordEncrypted = await encryptPassword(password, publicKey);
  const result = await activateEnterpriseAccount({ passwordEncrypted, token }, baseUrl);
  await deleteDraft().catch(() => undefined);
  return result ?? {};
}
