import { randomUUID } from 'node:crypto';

import { fill, type Company } from './company';
import type { Person } from './people';
import { accountOf, type Account } from './staff';

type Opening = {
  code: string;
  name: string;
  platformName?: string;
  logo?: string;
  people: Person[];
  /** With made-up customers, orders and all the rest, or with nothing yet. */
  filled?: boolean;
};

/** The companies that this server serves, and who of their people is signed in. */
export function createCompanies() {
  const companies: Company[] = [];
  const ended = new Set<string>();
  const withCode = (code: string) => companies.find((company) => company.code === code);

  return {
    withCode,
    openCompany({ code, name, platformName = name, logo = '', people, filled = false }: Opening): Company {
      if (withCode(code)) throw new Error(`There is a company with the code ${code} already.`);
      const id = 1001 + companies.length;
      const accounts = people.map((person, index) => accountOf(person, id, index));
      const company = { id, code, name, platformName, logo, filled, accounts };
      fill(company);
      companies.push(company);
      return company;
    },

    // All that this server keeps is made up, so a token needs no secret: it names its person, and a restart under an open
    // app signs nobody out.
    signIn: ({ code }: Company, { username }: Account): string =>
      `${Buffer.from(`${code}/${username}`).toString('base64url')}.${randomUUID()}`,
    withToken(token: string): { company: Company; account: Account } | undefined {
      if (ended.has(token)) return undefined;
      const [code = '', username] = Buffer.from(token.split('.')[0] ?? '', 'base64url')
        .toString()
        .split(/\/(.*)/s);
      const company = withCode(code);
      const account = company?.accounts.find((candidate) => candidate.username === username);
      return company && account && { company, account };
    },
    signOut: (token: string) => void ended.add(token),
  };
}

export type Companies = ReturnType<typeof createCompanies>;
