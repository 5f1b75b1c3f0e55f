import { focusManager } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';
import { useSessionStore } from '@/frame/session';
import { deviceStore } from '@/platform/deviceStore';
import { dropLastTap, getPushTokenSafely, watchNotifications, type PushData } from '@/platform/notifications';
import { openSocket, type Socket } from '@/platform/socket';
import { openApp, pass, press, reportNetwork, turnApp } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const person = { account: { tenantId: 7, username: 'ada' }, permissions: [] };
const registrations = () => requests('/message-devices/register').map(({ body }) => body);
const syncs = () => requests('/messages/sync').map(({ query }) => query);

/** The server's end of a connection. */
function fakeSocket() {
  const listeners: [event: string, listener: (payload?: unknown) => void][] = [];
  const socket = {
    active: true,
    closed: false,
    on: (event: string, listener: () => void) => void listeners.push([event, listener]),
    removeAllListeners: () => {
      listeners.length = 0;
      return socket;
    },
    close: () => (socket.closed = true),
    /** What the app hears. */
    say: async (event: string, payload?: unknown) => {
      await act(async () => [...listeners].forEach(([name, listener]) => name === event && listener(payload)));
      await pass(200);
    },
  };
  return socket;
}

let sockets: ReturnType<typeof fakeSocket>[];

beforeEach(async () => {
  sockets = [];
  jest.mocked(openSocket).mockImplementation(async () => {
    sockets.push(fakeSocket());
    return sockets.at(-1) as unknown as Socket;
  });
  jest.mocked(getPushTokenSafely).mockResolvedValue(undefined);
  jest.mocked(dropLastTap).mockClear();
  await deviceStore.delete('zentrova.erp.staff.message.cursor.v1');
  respond('/messages', []);
  respond('/messages/unread-count', { count: 0 });
  respond('/messages/delivered', null);
});

it('a new message shows at once, and the server learns that it has arrived', async () => {
  await openApp('/settings/notifications', person);
  expect(openSocket).toHaveBeenCalledWith('https://server.invalid/staff', {
    deviceId: expect.stringContaining('staff-android-'),
    token: 'token-1',
  });
  await sockets[0]!.say('connect');
  respond('/messages', [{ id: 5, title: 'New order' }]);
  respond('/messages/unread-count', { count: 1 });
  const before = requests('/messages').length;
  await sockets[0]!.say('message.new', { inboxId: 5 });
  await sockets[0]!.say('message.new');
  expect(screen.getByText('New order')).toBeVisible();
  expect(screen.getByRole('tab', { name: 'Unread (1)' })).toBeVisible();
  expect(requests('/messages/delivered').map(({ body }) => body)).toMatchObject([{ inboxId: 5 }]);
  expect(requests('/messages')).toHaveLength(before + 2);
});

it('a browser’s tab that nobody sees asks for new messages only when somebody comes back to it', async () => {
  await openApp('/settings/notifications', person);
  const before = requests('/messages').length;
  const seen = jest.spyOn(focusManager, 'isFocused').mockReturnValue(false);
  await sockets[0]!.say('message.new', { inboxId: 5 });
  expect(requests('/messages')).toHaveLength(before);
  seen.mockRestore();
  await turnApp('active');
  await pass(100);
  expect(requests('/messages')).toHaveLength(before + 1);
});

it('an open message isn’t looked for again in the whole inbox when another one arrives', async () => {
  respond('/messages', [{ id: 5, title: 'New order' }]);
  await openApp('/settings/notification/5', person);
  expect(screen.getByText('New order')).toBeVisible();
  const before = requests('/messages').length;
  await sockets[0]!.say('message.new', { inboxId: 6 });
  expect(requests('/messages')).toHaveLength(before);
});

it('a new alarm that arrives as a message shows in the header of the tab', async () => {
  respond('/dashboard/workspace', {});
  respond('/alarm/sale/count', [{ count: 1 }]);
  await openApp('/settings', { ...person, permissions: ['erp:dashboard:view', 'erp:alarm-sale:view'] });
  respond('/alarm/sale/count', [{ count: 2 }]);
  await sockets[0]!.say('message.new', { inboxId: 5 });
  expect(screen.getByRole('button', { name: 'Alert messages (2)' })).toBeVisible();
});

it('catches up on what was missed, from where it was, and reads again only what is new', async () => {
  respond('/messages/sync', { nextCursor: 12 });
  const app = await openApp('/settings/notifications', person);
  await sockets[0]!.say('connect');
  const read = requests('/messages').length;
  await sockets[0]!.say('connect');
  expect(requests('/messages')).toHaveLength(read + 1);
  respond('/messages/sync', { nextCursor: 0 });
  app.unmount();
  await openApp('/settings/notifications', person);
  expect(syncs()).toEqual(['cursor=0&limit=50', ...Array(3).fill('cursor=12&limit=50')]);
  expect(await deviceStore.get('zentrova.erp.staff.message.cursor.v1')).toBe('12');
});

it('waits for the push platform a few seconds only, and tells its token when it comes', async () => {
  let allow = (_: { provider: string; token: string }) => {};
  jest.mocked(getPushTokenSafely).mockReturnValue(new Promise((resolve) => (allow = resolve)));
  await openApp('/settings', person);
  expect(registrations()).toEqual([]);
  await pass(3000);
  await act(async () => allow({ provider: 'expo', token: 'push-1' }));
  await pass(100);
  expect(registrations()).toMatchObject([
    { pushProvider: 'none', pushToken: null },
    { pushProvider: 'expo', pushToken: 'push-1' },
  ]);
  expect(sockets.map(({ closed }) => closed)).toEqual([true, false]);
});

it('starts again after 5, 10 and then every 15 seconds, and at once with a network', async () => {
  respond('/message-devices/register', refusal(500));
  await openApp('/settings', person);
  const counts = [];
  for (const seconds of [4, 2, 8, 3, 12, 2, 13, 2]) {
    await pass(seconds * 1000);
    counts.push(registrations().length);
  }
  expect(counts).toEqual([1, 2, 2, 3, 3, 4, 4, 5]);

  respond('/message-devices/register', null);
  await reportNetwork({ isConnected: false });
  await pass(60_000);
  expect(sockets).toEqual([]);
  respond('/auth/captcha/public-key', {});
  await press('Check again');
  expect(sockets).toHaveLength(1);
});

it.each([
  ['ended by the server', 'disconnect', 'io server disconnect', true, 2],
  ['cut', 'disconnect', 'transport close', true, 1],
  ['refused', 'connect_error', undefined, false, 2],
  ['not made', 'connect_error', undefined, true, 1],
])('a connection that is %s: %s %s', async (_, event, reason, active, connections) => {
  await openApp('/settings', person);
  sockets[0]!.active = active;
  await sockets[0]!.say(event, reason);
  await pass(5000);
  // What isn't begun anew here, the library goes on with.
  expect(sockets).toHaveLength(connections);
  expect(sockets[0]!.closed).toBe(connections === 2);
});

it('ends with the session, also while it begins', async () => {
  let answer = (_: null) => {};
  await openApp('/settings', person);
  const [first] = sockets;
  await reportNetwork({ isConnected: false });
  expect(first!.closed).toBe(true);
  respond('/message-devices/register', () => new Promise((resolve) => (answer = resolve)));
  respond('/auth/captcha/public-key', {});
  await press('Check again');
  await act(() => useSessionStore.getState().signOut());
  await act(async () => answer(null));
  await pass(60_000);
  expect(sockets).toHaveLength(1);
});

describe('a tap on a notification', () => {
  const tap = async (data: PushData) => {
    await act(async () => jest.mocked(watchNotifications).mock.lastCall![1](data));
    await pass(100);
  };

  it.each<[string, PushData]>([
    ['/order/15', { link: 'https://elsewhere.invalid/', sourceBizType: 'order', sourceBizId: 15 }],
    ['/order/15', { sourceBizType: ' order ', bizId: '15' }],
    ['/alarms/sale/3?from=', { link: ' /alarms/sale/3 ', linkQuery: { from: null }, bizType: 'order', bizId: 1 }],
    ['/alarms/sale/3', { link: '/(app)/alarms/[type]/[id]', linkQuery: { type: 'sale', id: 3 } }],
    ['/alarms/sale?status=1&page=2', { link: '/alarms/sale?status=1', linkQuery: { page: 2 } }],
    ['/settings/notifications', { link: '//elsewhere.invalid', sourceBizType: 'order', sourceBizId: '' }],
    ['/settings/notifications', { sourceBizType: 'toString', sourceBizId: 4 }],
  ])('opens %s: %j', async (path, data) => {
    const { getPathnameWithParams } = await openApp('/settings', person);
    await tap(data);
    expect(getPathnameWithParams()).toBe(path);
  });

  it('that opened the app leads there over the first tab', async () => {
    jest.mocked(watchNotifications).mockImplementationOnce(async (_, onTap) => {
      onTap({ link: '/alarms/sale/3' });
      return () => undefined;
    });
    const { getPathname } = await openApp('/', person);
    expect(getPathname()).toBe('/alarms/sale/3');
    await press('Back');
    expect(getPathname()).toBe('/settings');
  });

  it('marks its message as read', async () => {
    respond('/messages/5/read', null);
    await openApp('/settings', person);
    await tap({ inboxId: 5 });
    expect(requests('/messages/5/read')).toHaveLength(1);
  });

  it('while nobody is signed in leads nowhere, and isn’t kept for the next person', async () => {
    const { getPathname } = await openApp('/settings', person);
    const { signIn, signOut, ...session } = useSessionStore.getState();
    await act(() => signOut());
    await pass(100);
    await tap({ sourceBizType: 'order', sourceBizId: 15 });
    expect(getPathname()).toBe('/login');
    expect(dropLastTap).not.toHaveBeenCalled();
    await act(() => signIn({ ...session, token: 'token-2' }));
    await pass(100);
    expect(dropLastTap).toHaveBeenCalled();
  });
});

it.each([
  ['are sent for the person of a restored session', person, 1],
  ['are dropped at a start without one', null, 0],
])('actions that an older app has left without a name %s', async (_, who, sent) => {
  const key = 'zentrova.erp.staff.message.offline.actions.v1';
  await deviceStore.set(key, '[{"kind":"clear-read"}]');
  respond('/messages/clear-read', null);
  await openApp('/', who);
  expect(requests('/messages/clear-read')).toHaveLength(sent);
  expect(await deviceStore.get(key)).toBeNull();
});
