import { deviceStore } from '@/platform/deviceStore';
import { watchOtherTabs } from '@/platform/otherTabs';
import { getSecureItem } from '@/platform/secureStorage';
import { requests, respond } from '@/testing/server';
import { loadAccountBundle } from './api/account';
import { apiRequest } from './restClient';
import { followOtherTabs, useSessionStore } from './session';

jest.mock('@/platform/otherTabs', () => ({
  ...jest.requireActual('@/platform/otherTabs'),
  watchOtherTabs: jest.fn(() => () => undefined),
}));

const storageKey = 'zentrova.erp.staff.session.v1';
const session = {
  account: { username: 'hansen' },
  apiBaseUrl: 'https://company.invalid/',
  menus: [{ id: 1 }],
  permissions: ['erp:order:view'],
  tenant: { name: 'Hansen Foods' },
  token: 'token-1',
};
/** Of the server that this build knows. */
const base = 'https://server.invalid/api';
const { signIn, signOut, hydrate, setAccountBundle } = useSessionStore.getState();
const state = () => useSessionStore.getState();
const restart = () => {
  useSessionStore.setState(useSessionStore.getInitialState(), true);
  return hydrate();
};

beforeEach(async () => {
  await deviceStore.delete(storageKey);
  useSessionStore.setState(useSessionStore.getInitialState(), true);
});
afterEach(() => jest.restoreAllMocks());

it('is there again after a restart, at the address that the server has now, until the sign-out', async () => {
  await signIn(session);
  await restart();
  expect(state()).toMatchObject({ ...session, apiBaseUrl: base, initialized: true });
  respond('/orders', []);
  await apiRequest('/orders');
  expect(requests('/orders')[0]?.headers.get('Authorization')).toBe('Bearer token-1');

  await signOut();
  expect(state()).toMatchObject({ token: null, account: null, tenant: null, permissions: [], menus: [] });
  expect(state()).toMatchObject({ apiBaseUrl: base, initialized: true });
  await apiRequest('/orders');
  expect(requests('/orders')[1]?.headers.get('Authorization')).toBeNull();
  await restart();
  expect(state()).toMatchObject({ token: null, initialized: true });
});

it.each([
  ['a text that is no record', 'token-1', { token: null }, false],
  ['nothing', 'null', { token: null }, false],
  ['a session without an address', '{"token":"token-1"}', { token: 'token-1', apiBaseUrl: base }, true],
  ['a session without a token', '{"token":""}', { token: null, apiBaseUrl: base }, true],
  [
    'rights and menus that are no lists',
    '{"token":"token-1","permissions":{},"menus":""}',
    { token: 'token-1', permissions: [], menus: [] },
    true,
  ],
])('starts in order with %s on the device', async (_, record, expected, kept) => {
  await deviceStore.set(storageKey, record);
  await restart();
  expect(state()).toMatchObject({ ...expected, initialized: true });
  expect(await getSecureItem(storageKey)).toBe(kept ? record : null);
});

it('starts signed out with a device that can’t be read, and deletes nothing', async () => {
  await signIn(session);
  jest.spyOn(deviceStore, 'get').mockRejectedValueOnce(new Error('Locked'));
  await restart();
  expect(state()).toMatchObject({ token: null, initialized: true });
  await restart();
  expect(state().token).toBe('token-1');
});

it('starts without waiting until a broken record is deleted, or can’t be', async () => {
  await deviceStore.set(storageKey, '{');
  let fail = () => {};
  jest
    .spyOn(deviceStore, 'delete')
    .mockReturnValueOnce(new Promise((_, reject) => (fail = () => reject(new Error('Read-only')))));
  await restart();
  expect(state()).toMatchObject({ token: null, initialized: true });
  fail();
});

it('holds when the device can’t keep it and the screens are mounted anew', async () => {
  await deviceStore.set(storageKey, '{"token":"token-0"}');
  jest.spyOn(deviceStore, 'set').mockRejectedValueOnce(new Error('Full'));
  await expect(signIn(session)).rejects.toThrow('Full');
  await hydrate();
  expect(state()).toMatchObject({ ...session, apiBaseUrl: 'https://company.invalid/api' });
});

it('opens the screens once it is stored, after a second at the latest, and never outlives its end', async () => {
  jest.useFakeTimers();
  const { set } = deviceStore;
  const storeIn = (milliseconds: number) =>
    jest.spyOn(deviceStore, 'set').mockImplementationOnce(async (key, value) => {
      await new Promise((resolve) => setTimeout(resolve, milliseconds));
      await set(key, value);
    });
  storeIn(500);
  void signIn(session);
  await jest.advanceTimersByTimeAsync(499);
  expect(state().token).toBeNull();
  await jest.advanceTimersByTimeAsync(1);
  expect(state().token).toBe('token-1');

  storeIn(5000);
  void signIn({ ...session, token: 'token-2' });
  await jest.advanceTimersByTimeAsync(1000);
  expect(state().token).toBe('token-2');
  void signOut();
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  await restart();
  expect(state().token).toBeNull();
});

describe('in two browser tabs', () => {
  const other = { ...session, account: { username: 'jansen' }, token: 'token-2' };
  const stored = async () => JSON.parse((await getSecureItem(storageKey)) ?? 'null');
  const elsewhere = (record: object | null) =>
    record ? deviceStore.set(storageKey, JSON.stringify(record)) : deviceStore.delete(storageKey);

  it.each([
    ['a profile that is saved', () => setAccountBundle({ account: null, permissions: ['*'], menus: [] })],
    ['a late refusal', () => signOut()],
  ])('%s leaves what the other tab has stored, or deleted', async (_, act) => {
    for (const record of [other, null]) {
      await signIn(session);
      await elsewhere(record);
      await act();
      expect(await stored()).toEqual(record);
    }
  });

  it('whoever signs in or out in one does so in the other', async () => {
    let tell = async () => {};
    jest.mocked(watchOtherTabs).mockImplementationOnce((key, onChange) => {
      if (key === storageKey) tell = async () => onChange();
      return () => undefined;
    });
    followOtherTabs();
    await signIn(session);
    await elsewhere({ ...session, permissions: [] });
    await tell();
    expect(state()).toMatchObject({ token: 'token-1', permissions: session.permissions });

    await elsewhere(other);
    await tell();
    expect(state()).toMatchObject({ token: 'token-2', account: other.account, initialized: true });

    await elsewhere(null);
    await tell();
    expect(state()).toMatchObject({ token: null, account: null, initialized: true });
  });
});

it('keeps the rights that the server gives, as a list in any case, and none without a session', async () => {
  respond('/account/profile', null);
  respond('/account/permissions', { rows: [] });
  respond('/user/menus', null);
  const bundle = await loadAccountBundle('token-1');
  expect(bundle).toEqual({ account: null, permissions: [], menus: [] });

  await setAccountBundle({ ...bundle, permissions: ['erp:order:view'] });
  expect(await getSecureItem(storageKey)).toBeNull();
  await signIn(session);
  await setAccountBundle({ ...bundle, permissions: ['*'] });
  await restart();
  expect(state()).toMatchObject({ token: 'token-1', tenant: session.tenant, permissions: ['*'] });
});
