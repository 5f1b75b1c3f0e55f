import { useSessionStore } from '@/frame/session';
import { deviceStore } from '@/platform/deviceStore';
import { refusal, requests, respond } from '@/testing/server';
import {
  clearReadMessagesReliable,
  flushOfflineMessageActions,
  markAllMessagesReadReliable,
  markMessageReadReliable,
  removeMessageReliable,
} from './messageActions';

const storageKey = 'zentrova.erp.staff.message.offline.actions.v1';
const store = (queue: unknown) => deviceStore.set(storageKey, JSON.stringify(queue));
const stored = async (): Promise<Record<string, unknown>[]> => JSON.parse((await deviceStore.get(storageKey)) ?? '[]');
const signIn = (username: string, tenantId = 7) =>
  useSessionStore.setState({ account: { tenantId, username }, token: `token-${username}` });
const sent = () => requests().map(({ method, path }) => `${method} ${path}`);

const ada = { tenantId: '7', username: 'ada' };
const clearRead = { kind: 'clear-read' };
const markRead = (id: number) => ({ kind: 'mark-read', id });
const remove = (id: number) => ({ kind: 'remove', id });

beforeEach(async () => {
  await deviceStore.delete(storageKey);
  for (const path of ['/messages/1/read', '/messages/2/read', '/messages/3/read', '/messages/clear-read']) {
    respond(path, null);
  }
  respond('/messages/read-all', null);
  signIn('ada');
});

it('what the server refuses one person never reaches the messages of another one', async () => {
  respond('/messages/clear-read', refusal(500, 'Busy'));
  await expect(clearReadMessagesReliable()).resolves.toEqual({ queued: true, error: 'Busy' });
  respond('/messages/clear-read', null);
  for (const [username, tenantId] of [['bo', 7] as const, ['ada', 8] as const]) {
    signIn(username, tenantId);
    await expect(flushOfflineMessageActions()).resolves.toEqual({ flushed: 0, remaining: 1 });
  }
  expect(sent()).toEqual(['DELETE /messages/clear-read']);

  signIn('ada');
  await expect(flushOfflineMessageActions()).resolves.toEqual({ flushed: 1, remaining: 0 });
  expect(sent()).toHaveLength(2);
});

it.each([
  ['a failure in between', [markRead(1), markRead(2), markRead(3)], [1, 3], [2]],
  ['entries that say nothing', [null, { kind: 'toString' }, remove(0), markRead(1)], [1], []],
])('sends what waits in spite of %s', async (_, queue, accepted, left) => {
  respond('/messages/2/read', refusal(500));
  await store(queue.map((entry) => entry && { ...entry, ...ada }));
  await expect(flushOfflineMessageActions()).resolves.toEqual({ flushed: accepted.length, remaining: left.length });
  expect((await stored()).map(({ id }) => id)).toEqual(left);
});

it('stops for a person who leaves while it sends, and keeps what others add meanwhile', async () => {
  await store([markRead(1), markRead(2)].map((action) => ({ ...action, ...ada })));
  respond('/messages/1/read', async () => {
    signIn('bo');
    respond('/messages/clear-read', refusal(500));
    await clearReadMessagesReliable();
    return null;
  });
  // Both get the one run.
  const runs = await Promise.all([flushOfflineMessageActions(), flushOfflineMessageActions()]);
  expect(runs).toEqual([
    { flushed: 1, remaining: 2 },
    { flushed: 1, remaining: 2 },
  ]);
  expect(sent()).toEqual(['POST /messages/1/read', 'DELETE /messages/clear-read']);
  expect(await stored()).toMatchObject([
    { ...markRead(2), ...ada },
    { ...clearRead, username: 'bo' },
  ]);
});

it('keeps each action once and the newest 200, from one device', async () => {
  await store(Array.from({ length: 199 }, (_, index) => ({ ...remove(index + 10), ...ada })));
  for (const path of ['/messages/read-all', '/messages/1/read', '/messages/10']) respond(path, refusal(500));
  await Promise.all([
    markMessageReadReliable(1),
    removeMessageReliable(10),
    markMessageReadReliable(1),
    markAllMessagesReadReliable(),
  ]);
  const queue = await stored();
  expect(queue).toHaveLength(200);
  expect(queue[0]).toMatchObject(remove(11));
  expect(
    queue
      .slice(-2)
      .map(({ kind }) => kind)
      .sort(),
  ).toEqual(['mark-all-read', 'mark-read']);
  const devices = new Set(requests().map(({ body }) => (body as { deviceId?: string } | undefined)?.deviceId));
  expect([...devices].filter(Boolean)).toEqual([expect.stringMatching(/^staff-android-\d+-[a-z0-9]{1,10}$/)]);
});
