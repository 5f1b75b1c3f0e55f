import { useSessionStore } from '../../session';
import { messageApi } from './calls';
import { getOrCreateMessageDeviceId } from './device';
import { keyOfAction, readOfflineActions, updateOfflineActions, type MessageAction } from './offlineActions';

// What people do with their messages is never lost: whatever the server doesn't accept waits on the device and is tried
// again, until it does.

const calls: Record<MessageAction['kind'], (action: MessageAction) => Promise<unknown>> = {
  'mark-read': ({ id, deviceId }) => messageApi.markRead(id!, deviceId),
  'mark-all-read': ({ deviceId }) => messageApi.markAllRead(deviceId),
  remove: ({ id }) => messageApi.remove(id!),
  'clear-read': () => messageApi.clearRead(),
};

type ActionResult = { queued: boolean; error?: string };

export const markMessageReadReliable = (id: number) => runOrQueue({ kind: 'mark-read', id });
export const markAllMessagesReadReliable = () => runOrQueue({ kind: 'mark-all-read' });
export const removeMessageReliable = (id: number) => runOrQueue({ kind: 'remove', id });
export const clearReadMessagesReliable = () => runOrQueue({ kind: 'clear-read' });

async function runOrQueue(act: Pick<MessageAction, 'kind' | 'id'>): Promise<ActionResult> {
  const person = personSignedIn();
  const action = { ...act, ...person, deviceId: await getOrCreateMessageDeviceId() };
  try {
    await send(action);
    return { queued: false };
  } catch (error) {
    const isSame = (other: MessageAction) => keyOfAction(other) === keyOfAction(action);
    await updateOfflineActions((queue) => (queue.some(isSame) ? queue : [...queue, action]));
    return { queued: true, error: error instanceof Error ? error.message : '' };
  }
}

/** The server counts an action for whoever is signed in: that of another person has to wait. */
async function send(action: MessageAction): Promise<void> {
  if (!isOwn(action)) throw new Error('Somebody else is signed in.');
  await calls[action.kind](action);
}

function personSignedIn() {
  const { account } = useSessionStore.getState();
  return { tenantId: String(account?.tenantId ?? ''), username: account?.username ?? '' };
}

function isOwn({ tenantId, username }: MessageAction): boolean {
  if (!useSessionStore.getState().token) return false;
  // Nameless ones are dropped whenever nobody is signed in: they can only be this person's.
  if (username === undefined) return true;
  const person = personSignedIn();
  return tenantId === person.tenantId && username === person.username;
}

type FlushResult = { flushed: number; remaining: number };

let flushing: Promise<FlushResult> | undefined;

/** Sends what waits, one run at a time. */
export function flushOfflineMessageActions(): Promise<FlushResult> {
  flushing ??= flush().finally(() => {
    flushing = undefined;
  });
  return flushing;
}

async function flush(): Promise<FlushResult> {
  let flushed = 0;
  for (const action of await readOfflineActions()) {
    try {
      await send(action);
    } catch {
      continue;
    }
    flushed += 1;
    // At once: sent again after a restart, it would also clear what was read since.
    await updateOfflineActions((queue) => queue.filter((other) => keyOfAction(other) !== keyOfAction(action)));
  }
  return { flushed, remaining: (await readOfflineActions()).length };
}
