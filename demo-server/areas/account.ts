import { decrypt } from '../passwords';
import { get, post, put, refuse } from '../router';
import { mayCall, type Account } from '../staff';
import { textOf } from '../values';
import type { Words } from '../words';

const menus = [
  { id: 1, code: 'workbench', name: 'Workbench', right: 'erp:dashboard:view' },
  { id: 2, code: 'orders', name: 'Orders', right: 'erp:order:view' },
  { id: 3, code: 'purchase', name: 'Purchasing', right: 'erp:purchase:view' },
  { id: 4, code: 'warehouse', name: 'Warehouse', right: 'erp:warehouse:view' },
  { id: 5, code: 'delivery', name: 'Delivery', right: 'erp:delivery:view' },
] as const;

const wrongPassword: Words = {
  'zh-CN': '当前密码不正确。',
  'zh-TW': '目前的密碼不正確。',
  'en-US': 'The current password is wrong.',
  'id-ID': 'Kata sandi saat ini salah.',
  'ja-JP': '現在のパスワードが正しくありません。',
  'de-DE': 'Das aktuelle Passwort ist falsch.',
};

const profileOf = ({ password, permissions, does, ...profile }: Account) => profile;

export const routes = [
  get('/account/profile', 'staff', ({ account }) => profileOf(account)),
  get('/account/permissions', 'staff', ({ account }) => account.permissions),
  get('/user/menus', 'staff', ({ account }) =>
    menus.filter((menu) => mayCall(account, menu.right)).map(({ id, code, name }) => ({ id, code, name })),
  ),
  put('/account/profile', 'staff', ({ account, body }) => {
    for (const field of ['avatar', 'email', 'nickname', 'phone', 'qq'] as const) {
      if (field in body) account[field] = textOf(body[field]);
    }
  }),
  post('/account/password', 'staff', ({ account, body }) => {
    if (decrypt(body.oldPasswordEncrypted) !== account.password) refuse(wrongPassword);
    const password = decrypt(body.newPasswordEncrypted);
    if (password.length < 6) refuse('The new password needs at least 6 characters.');
    account.password = password;
  }),
  get('/account/logout', 'staff', ({ token, companies }) => companies.signOut(token)),
];
