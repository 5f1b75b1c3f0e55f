import type { MessageKey } from '@/i18n/messages';

export type LoginValues = { tenantCode: string; username: string; password: string; verifyCode: string };

/** The first rule that each field breaks; the texts count as typed, before any trimming. */
export function checkLogin(values: LoginValues): Partial<Record<keyof LoginValues, MessageKey>> {
  const { tenantCode, username, password, verifyCode } = values;
  return {
    ...(tenantCode.length < 1 && { tenantCode: 'auth.errors.tenantCodeRequired' }),
    ...(username.length < 4 && { username: 'auth.errors.usernameRequired' }),
    ...(password.length < 6 && { password: 'auth.errors.passwordRequired' }),
    ...(verifyCode.length < 4 && { verifyCode: 'auth.errors.captchaRequired' }),
    ...(verifyCode.length > 4 && { verifyCode: 'auth.errors.captchaDigits' }),
  };
}
