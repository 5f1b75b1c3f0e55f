import { act, screen, within } from '@testing-library/react-native';
import { useSessionStore } from '@/frame/session';
import { openApp, pass, press, pull } from './openApp';
import { respond } from './server';

type Page<State extends string> = {
  address: string;
  /** The right that opens it. */
  view: string;
  /** The call that reads its record, and the answer in each state. */
  call: string;
  states: Record<State, object>;
  /** It is one of the tabs. Under any other page they are left out: each right would draw them anew. */
  isTab?: true;
};

/** The right to an action (one of several is enough), and the states that offer it: all, where none is named. */
export type Offer<State extends string> = [right?: string | string[], ...states: (State | 'never')[]];

/** A record in each of the statuses. */
export const inStatus = <Status extends string>(record: object, ...statuses: Status[]) =>
  Object.fromEntries(statuses.map((status) => [status, { ...record, status }])) as Record<Status, object>;

/**
 * Opens a page and compares its buttons with the table, in each state: to somebody with each right alone that is of
 * use there, and to somebody with all the others.
 */
export async function expectOffers<State extends string>(
  { address, view, call, states, isTab }: Page<State>,
  table: Record<string, Offer<NoInfer<State>>>,
): Promise<void> {
  const actions = Object.entries(table).map(([label, [right = [], ...offering]]) => {
    return { label, rights: [right].flat(), offering };
  });
  const shown: Record<string, string[]> = {};
  const expected: Record<string, string[]> = {};

  for (const [index, state] of (Object.keys(states) as State[]).entries()) {
    respond(call, states[state]);
    if (index === 0) await openApp(address, { permissions: [view] }, isTab ? {} : withoutTabs);
    else await pull();

    const offered = actions.filter(({ offering }) => offering.length === 0 || offering.includes(state));
    const useful = new Set(offered.flatMap(({ rights }) => rights));
    const useless = actions.flatMap(({ rights }) => rights).filter((right) => !useful.has(right));
    for (const granted of [useless, ...[...useful].map((right) => [right])]) {
      act(() => useSessionStore.setState({ permissions: [view, ...granted] }));
      await pass(100);
      const names = await buttons();
      const person = `${state}, ${granted.join(' ')}`;
      shown[person] = actions.filter(({ label }) => names.includes(label)).map(({ label }) => label);
      expected[person] = offered
        .filter(({ rights }) => rights.length === 0 || rights.some((right) => granted.includes(right)))
        .map(({ label }) => label);
    }
  }
  expect(shown).toEqual(expected);
}

const withoutTabs = { '(app)/(tabs)/_layout': () => null };

/** A tile has no label of its own, and its name comes first in it. */
const names = (): string[] =>
  screen
    .queryAllByRole('button')
    .map((button) => button.props.accessibilityLabel ?? within(button).queryAllByText(/./)[0]?.props.children);

/** What shows, and what stands under More. */
async function buttons(): Promise<string[]> {
  const beside = names();
  if (!beside.includes('More')) return beside;
  await press('More');
  const below = names();
  await press('Close');
  return [...beside, ...below];
}
