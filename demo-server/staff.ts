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
  const withName = (username: string) => accounts.find((account) => account.username === username);
  const ended = new Set<string>();
  return {
    withName,
    // Everybody's password is printed at the start, so a token needs no secret: it names its person, and a restart
    // under an open app signs nobody out.
    signIn: ({ username }: Account) => `${username}.${randomUUID()}`,
    withToken: (token: string) => (ended.has(token) ? undefined : withName(token.split('.')[0] ?? '')),
    signOut: (token: string) => void ended.add(token),
  };
}

export type Staff = ReturnType<typeof createStaff>;

export function mayCall(account: Account, who: Access): boolean {
  return who === 'anybody' || who === 'staff' || account.permissions.some((code) => code === '*' || code === who);
}
