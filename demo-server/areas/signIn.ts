import { checkCaptcha, newCaptcha } from '../captchas';
import type { Company } from '../company';
import { decrypt, publicKey } from '../passwords';
import { get, post, refuse } from '../router';
import { textOf } from '../values';

const tenantOf = ({ id, code, name, platformName, logo }: Company) => ({ id, code, name, platformName, logo });

const refusals = {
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

export const routes = [
  get('/auth/captcha/public-key', 'anybody', () => ({ publicKey })),
  get('/auth/captcha/img', 'anybody', newCaptcha),
  get('/user/tenant/by-code/:code', 'anybody', ({ params, companies }) =>
    tenantOf(companies.withCode(params.code) ?? refuse(refusals.tenant, 404)),
  ),
  get('/user/tenant/:id', 'staff', ({ params, company }) =>
    Number(params.id) === company.id ? tenantOf(company) : refuse('This is not your company.', 403),
  ),
  post('/auth/login', 'anybody', ({ body, companies }) => {
    checkCaptcha(body);
    const company = companies.withCode(textOf(body.tenantCode)) ?? refuse(refusals.tenant);
    const account = company.accounts.find(({ username }) => username === textOf(body.username));
    if (!account || account.password !== decrypt(body.passwordEncrypted)) return refuse(refusals.password, 401);
    return { token: companies.signIn(company, account) };
  }),
];
