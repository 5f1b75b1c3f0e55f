import { randomUUID } from 'node:crypto';

import { people, type Person } from './people';
import type { Access } from './router';

export type Account = Person & {
  id: number;
  tenantId: number;
  avatar: string;
  email: string;
  phone: string;
  qq: string;
};

export const tenantId = 1001;

/** The company's accounts and who of them is signed in. */
export function createStaff() {
  const accounts: Account[] = people.map((person, index) => ({
    ...person,
    id: 101 + index,
    tenantId,
    avatar: '',
    email: `${person.username}@demo.invalid`,
    phone: `000-0000-010${index + 1}`,
    qq: '',
  }));
  const sessions = new Map<string, Account>();
  return {
    withName: (username: string) => accounts.find((account) => account.username === username),
    withToken: (token: string) => sessions.get(token),
    signIn(account: Account) {
      const token = randomUUID();
      sessions.set(token, account);
      return token;
    },
    signOut: (token: string) => sessions.delete(token),
  };
}

export type Staff = ReturnType<typeof createStaff>;

export function mayCall(account: Account, who: Access): boolean {
  return who === 'anybody' || who === 'staff' || account.permissions.some((code) => code === '*' || code === who);
}
