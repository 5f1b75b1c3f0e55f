import { constants, generateKeyPair, privateDecrypt, randomInt, randomUUID } from 'node:crypto';
import { promisify } from 'node:util';

import { tenantCode } from '../people';
import { get, post, refuse, type Route } from '../router';
import { tenantId, type Staff } from '../staff';
import { textOf } from '../values';
import { inLanguage } from '../words';

const tenant = {
  id: tenantId,
  code: tenantCode,
  name: 'Orbelia Fresh Foods Ltd.',
  platformName: 'Orbelia Fresh',
  logo: '/api/files/logo.svg',
};

export const logo = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="96" height="96">
  <circle cx="48" cy="48" r="48" fill="#e8f5ec"/>
  <path d="M48 80C26 72 20 50 26 26c20 0 38 14 22 54z" fill="#1f9d61"/>
  <path d="M48 80c-8-24 4-40 26-42 4 20-6 38-26 42z" fill="#f59e0b"/>
</svg>`;

const refusals = {
  captcha: {
    'zh-CN': '验证码错误或已失效，请重新输入',
    'zh-TW': '驗證碼錯誤或已失效，請重新輸入',
    'en-US': 'The captcha is wrong or no longer valid. Please try the new one.',
    'id-ID': 'Captcha salah atau sudah tidak berlaku. Silakan coba yang baru.',
    'ja-JP': '認証コードが正しくないか、無効になっています。新しいコードを入力してください。',
    'de-DE': 'Das Captcha ist falsch oder nicht mehr gültig. Bitte das neue eingeben.',
  },
  password: {
    'zh-CN': '账号或密码错误',
    'zh-TW': '帳號或密碼錯誤',
    'en-US': 'The account or the password is wrong.',
    'id-ID': 'Akun atau kata sandi salah.',
    'ja-JP': 'アカウントまたはパスワードが正しくありません。',
    'de-DE': 'Benutzername oder Passwort ist falsch.',
  },
  tenant: {
    'zh-CN': '租户不存在，请核对租户编码',
    'zh-TW': '租戶不存在，請確認租戶代碼',
    'en-US': 'There is no company with this tenant code.',
    'id-ID': 'Tidak ada perusahaan dengan kode tenant ini.',
    'ja-JP': 'このテナントコードの会社はありません。',
    'de-DE': 'Zu diesem Mandantencode gibt es kein Unternehmen.',
  },
};

const say = (refusal: keyof typeof refusals, locale: string) => inLanguage(refusals[refusal], locale);

export type Passwords = { publicKey: string; decrypt: (encrypted: unknown) => string };

export async function createPasswords(): Promise<Passwords> {
  const keys = await promisify(generateKeyPair)('rsa', {
    modulusLength: 2048,
    publicKeyEncoding: { type: 'spki', format: 'pem' },
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
  });
  const key = { key: keys.privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha1' };
  return {
    publicKey: keys.publicKey,
    decrypt(encrypted) {
      try {
        return privateDecrypt(key, Buffer.from(textOf(encrypted), 'base64')).toString('utf8');
      } catch {
        return refuse('The password is not encrypted with the current public key.');
      }
    },
  };
}

/** One text element per digit, so that a browser test reads the picture as a person does. */
function drawCaptcha(digits: string): string {
  const texts = [...digits].map((digit, index) => {
    const x = 12 + index * 25;
    const turn = (index % 2 ? 1 : -1) * randomInt(4, 14);
    return `<text x="${x}" y="31" font-size="27" font-weight="bold" fill="#1e3a5f" transform="rotate(${turn} ${x + 8} 21)">${digit}</text>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="112" height="42" viewBox="0 0 112 42"><rect width="112" height="42" fill="#f1f5f9"/><path d="M0 ${randomInt(8, 34)}Q56 ${randomInt(0, 42)} 112 ${randomInt(8, 34)}" fill="none" stroke="#94a3b8"/>${texts.join('')}</svg>`;
}

export function signInRoutes(staff: Staff, passwords: Passwords): Route[] {
  const captchas = new Map<string, string>();

  return [
    get('/auth/captcha/public-key', 'anybody', () => ({ publicKey: passwords.publicKey })),
    get('/auth/captcha/img', 'anybody', () => {
      const id = randomUUID();
      const digits = String(randomInt(1000, 10000));
      captchas.set(id, digits);
      return { id, img: `data:image/svg+xml;base64,${Buffer.from(drawCaptcha(digits)).toString('base64')}` };
    }),
    get('/user/tenant/by-code/:code', 'anybody', ({ params, locale }) =>
      params.code === tenantCode ? tenant : refuse(say('tenant', locale), 404),
    ),
    get('/user/tenant/:id', 'staff', ({ params }) =>
      Number(params.id) === tenant.id ? tenant : refuse('This is not your company.', 403),
    ),
    post('/auth/login', 'anybody', ({ body, locale }) => {
      const captchaId = textOf(body.captchaId);
      const digits = captchas.get(captchaId);
      captchas.delete(captchaId);
      if (!digits || digits !== textOf(body.verifyCode)) refuse(say('captcha', locale));
      if (textOf(body.tenantCode) !== tenantCode) refuse(say('tenant', locale));
      const account = staff.withName(textOf(body.username));
      const password = passwords.decrypt(body.passwordEncrypted);
      if (!account || account.password !== password) return refuse(say('password', locale), 401);
      return { token: staff.signIn(account) };
    }),
  ];
}
