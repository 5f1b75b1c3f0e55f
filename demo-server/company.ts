import type { Account } from './staff';

export type Company = {
  id: number;
  code: string;
  name: string;
  platformName: string;
  logo: string;
  /** Whether it opened with made-up data, or with nothing but its people. */
  filled: boolean;
  accounts: Account[];
};

const parts: ((company: Company) => unknown)[] = [];

/**
 * What one area knows of a company, such as its customers. Gives the function that reads it: what that returns is the
 * state itself, to be changed in place. A part may be made of others by reading them.
 */
export function part<State>(create: {
  empty: (company: Company) => State;
  filled: (company: Company) => State;
}): (company: Company) => State {
  const states = new WeakMap<Company, { state: State }>();
  const stateOf = (company: Company) => {
    const known = states.get(company);
    if (known) return known.state;
    const state = company.filled ? create.filled(company) : create.empty(company);
    states.set(company, { state });
    return state;
  };
  parts.push(stateOf);
  return stateOf;
}

/** Makes all parts at once: made later, they would be made of what people have changed by then. */
export function fill(company: Company) {
  for (const stateOf of parts) stateOf(company);
}
