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
