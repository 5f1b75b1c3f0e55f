import type { Person } from './people';
import type { Access } from './router';

export type Account = Person & {
  id: number;
  tenantId: number;
  avatar: string;
  email: string;
  phone: string;
  qq: string;
};

export const accountOf = (person: Person, tenantId: number, index: number): Account => ({
  ...person,
  id: (tenantId - 1000) * 100 + 1 + index,
  tenantId,
  avatar: '',
  email: `${person.username}@demo.invalid`,
  phone: `000-0000-01${String(index + 1).padStart(2, '0')}`,
  qq: '',
});

export function mayCall(account: Account, who: Access): boolean {
  return who === 'anybody' || who === 'staff' || account.permissions.some((code) => code === '*' || code === who);
}

export const accessRefusals = {
  signedOut: {
    'zh-CN': '登录已失效，请重新登录。',
    'zh-TW': '登入已失效，請重新登入。',
    'en-US': 'Please sign in again.',
    'id-ID': 'Silakan masuk kembali.',
    'ja-JP': '再度ログインしてください。',
    'de-DE': 'Bitte neu anmelden.',
  },
  noRight: {
    'zh-CN': '{who}没有此权限。',
    'zh-TW': '{who}沒有此權限。',
    'en-US': '{who} may not do this.',
    'id-ID': '{who} tidak punya izin untuk ini.',
    'ja-JP': '{who}さんにはこの権限がありません。',
    'de-DE': '{who} darf das nicht.',
  },
};
