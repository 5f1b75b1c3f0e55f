import { get, post, put, refuse, type Route } from '../router';
import { mayCall, type Account, type Staff } from '../staff';
import { textOf } from '../values';
import type { Passwords } from './signIn';

const menus = [
  { id: 1, code: 'workbench', name: 'Workbench', right: 'erp:dashboard:view' },
  { id: 2, code: 'orders', name: 'Orders', right: 'erp:order:view' },
  { id: 3, code: 'purchase', name: 'Purchasing', right: 'erp:purchase:view' },
  { id: 4, code: 'warehouse', name: 'Warehouse', right: 'erp:warehouse:view' },
  { id: 5, code: 'delivery', name: 'Delivery', right: 'erp:delivery:view' },
] as const;

const profileOf = ({ password, permissions, does, ...profile }: Account) => profile;

export function accountRoutes(staff: Staff, passwords: Passwords): Route[] {
  return [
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
      if (passwords.decrypt(body.oldPasswordEncrypted) !== account.password) refuse('The current password is wrong.');
      const password = passwords.decrypt(body.newPasswordEncrypted);
      if (password.length < 6) refuse('The new password needs at least 6 characters.');
      account.password = password;
    }),
    get('/account/logout', 'staff', ({ token }) => {
      staff.signOut(token);
    }),
  ];
}
