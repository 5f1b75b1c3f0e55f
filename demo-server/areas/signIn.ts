import { randomInt, randomUUID } from 'node:crypto';

import type { Company } from '../company';
import { decrypt, publicKey } from '../passwords';
import { get, post, refuse } from '../router';
import { textOf } from '../values';

const tenantOf = ({ id, code, name, platformName, logo }: Company) => ({ id, code, name, platformName, logo });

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

/** One text element per digit, so that a browser test reads the picture as a person does. */
function drawCaptcha(digits: string): string {
  const texts = [...digits].map((digit, index) => {
    const x = 12 + index * 25;
    const turn = (index % 2 ? 1 : -1) * randomInt(4, 14);
    return `<text x="${x}" y="31" font-size="27" font-weight="bold" fill="#1e3a5f" transform="rotate(${turn} ${x + 8} 21)">${digit}</text>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="112" height="42" viewBox="0 0 112 42"><rect width="112" height="42" fill="#f1f5f9"/><path d="M0 ${randomInt(8, 34)}Q56 ${randomInt(0, 42)} 112 ${randomInt(8, 34)}" fill="none" stroke="#94a3b8"/>${texts.join('')}</svg>`;
}

const captchas = new Map<string, string>();

export const routes = [
  get('/auth/captcha/public-key', 'anybody', () => ({ publicKey })),
  get('/auth/captcha/img', 'anybody', () => {
    const id = randomUUID();
    const digits = String(randomInt(1000, 10000));
    captchas.set(id, digits);
    return { id, img: `data:image/svg+xml;base64,${Buffer.from(drawCaptcha(digits)).toString('base64')}` };
  }),
  get('/user/tenant/by-code/:code', 'anybody', ({ params, companies }) =>
    tenantOf(companies.withCode(params.code) ?? refuse(refusals.tenant, 404)),
  ),
  get('/user/tenant/:id', 'staff', ({ params, company }) =>
    Number(params.id) === company.id ? tenantOf(company) : refuse('This is not your company.', 403),
  ),
  post('/auth/login', 'anybody', ({ body, companies }) => {
    const captchaId = textOf(body.captchaId);
    const digits = captchas.get(captchaId);
    captchas.delete(captchaId);
    if (!digits || digits !== textOf(body.verifyCode)) refuse(refusals.captcha);
    const company = companies.withCode(textOf(body.tenantCode)) ?? refuse(refusals.tenant);
    const account = company.accounts.find(({ username }) => username === textOf(body.username));
    if (!account || account.password !== decrypt(body.passwordEncrypted)) return refuse(refusals.password, 401);
    return { token: companies.signIn(company, account) };
  }),
];
