import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import type { FunctionComponent } from 'react';
import { AppState, RefreshControl } from 'react-native';
import type { Account, TenantRecord } from '@/frame/api/account';
import { useSessionStore } from '@/frame/session';
import { deleteSecureItem, setSecureItem } from '@/platform/secureStorage';
import { queryClient } from '@/shell/queryCache';
import { isAnswered, respond } from './server';

type Person = { permissions?: string[]; account?: Account; tenant?: TenantRecord };

let replaced: jest.SpyInstance[] = [];

/**
 * Starts the whole app at an address, as after a reload: with the person's session on the device, or signed out.
 * From here on the test moves the time. A screen of the test's own may stand in a route's place, by its file.
 */
export async function openApp(
  initialUrl: string,
  person?: Person | null,
  overrides: Record<string, FunctionComponent> = {},
) {
  const key = 'zentrova.erp.staff.session.v1';
  const { permissions = [], account = { username: 'hansen' }, tenant = { name: 'Hansen Foods' } } = person ?? {};
  const replies = {
    '/auth/captcha/public-key': {},
    '/account/profile': account,
    '/account/permissions': permissions,
    '/user/menus': [],
    '/message-devices/register': null,
    '/messages/sync': null,
  };
  for (const [call, reply] of Object.entries(replies)) if (!isAnswered(call)) respond(call, reply);

  useSessionStore.setState(useSessionStore.getInitialState(), true);
  if (person) await setSecureItem(key, JSON.stringify({ account, permissions, tenant, token: 'token-1' }));
  else await deleteSecureItem(key);
  for (const route of replaced) route.mockRestore();
  replaced = Object.entries(overrides).map(([file, screen]) => {
    const route = jest.requireActual<{ default: FunctionComponent }>(`../app/${file}`);
    return jest.spyOn(route, 'default').mockImplementation(screen);
  });
  queryClient.clear();
  const app = renderRouter('./src/app', { initialUrl });
  await pass(100);
  return app;
}

/** Lets the app go on for so many milliseconds, in steps: what a step changes is drawn at its end. */
export async function pass(milliseconds: number): Promise<void> {
  for (let step = 0; step < 4; step++) await act(() => jest.advanceTimersByTimeAsync(milliseconds / 4));
}

type Which = { role?: 'button' | 'checkbox' | 'link' | 'radio' | 'tab'; index?: number };

/** Presses a button and lets the app answer; where several have the name, the one that lies on top. */
export async function press(name: string | RegExp, { role = 'button', index = -1 }: Which = {}): Promise<void> {
  await userEvent.press(screen.getAllByRole(role, { name }).at(index)!);
  await pass(100);
}

/** Puts a text into a field, in place of its own; where several have the label, into the first. */
export function type(label: string | RegExp, text: string, index = 0): void {
  fireEvent.changeText(screen.getAllByLabelText(label).at(index)!, text);
}

/** Pulls the page that lies on top, which reads again. It takes no second pull within 640 ms. */
export async function pull(): Promise<void> {
  await act(async () => void screen.UNSAFE_getAllByType(RefreshControl).at(-1)!.props.onRefresh());
  await pass(1000);
}

/** The person turns to another app, or comes back. */
export const turnApp = (state: 'background' | 'active') =>
  act(async () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener(state)));

/** The person signs out on this device, and the next one signs in. */
export async function changePerson(): Promise<void> {
  const { signIn, signOut } = useSessionStore.getState();
  const next = { account: { username: 'jansen' }, tenant: null, permissions: [], menus: [], token: 'token-2' };
  await act(signOut);
  await act(() => signIn({ ...next, apiBaseUrl: 'https://server.invalid' }));
}

/** What the device says of its network; the server's own answer is still on its way then. */
export async function reportNetwork(state: Partial<NetInfoState>): Promise<void> {
  respond('/auth/captcha/public-key', () => new Promise(() => undefined));
  await act(() => jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0](state as NetInfoState));
}
