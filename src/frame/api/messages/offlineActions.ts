import { getSecureItem, updateSecureItem } from '@/platform/secureStorage';

// The sign-in screen loads this file, so it imports next to nothing.

const storageKey = 'zentrova.erp.staff.message.offline.actions.v1';
const capacity = 200;

/** Whether an action of this kind is about one message. */
const kinds = { 'mark-read': true, 'mark-all-read': false, remove: true, 'clear-read': false };

/** What a person did with messages. */
export type MessageAction = {
  kind: keyof typeof kinds;
  id?: number;
  deviceId?: string;
  /** Who did it: another person on this device has other messages. An older app didn't say. */
  tenantId?: string;
  username?: string;
};

export const keyOfAction = ({ tenantId, username, kind, id }: MessageAction): string =>
  JSON.stringify([tenantId, username, kind, kinds[kind] ? id : undefined]);

/** What the server hasn't accepted yet, the oldest first. */
export const readOfflineActions = async () => readActions(await getSecureItem(storageKey));

/** Changes the queue; no other change can come in between. */
export async function updateOfflineActions(change: (queue: MessageAction[]) => MessageAction[]): Promise<void> {
  await updateSecureItem(storageKey, (stored) => {
    const queue = change(readActions(stored)).slice(-capacity);
    return queue.length > 0 ? JSON.stringify(queue) : null;
  });
}

/** Otherwise, actions that an older app has stored without a name would count for whoever signs in next. */
export const dropNamelessActions = () =>
  updateOfflineActions((queue) => queue.filter(({ username }) => username !== undefined));

function readActions(stored: string | null): MessageAction[] {
  try {
    const list: unknown = JSON.parse(stored ?? '[]');
    return Array.isArray(list) ? list.filter(isAction) : [];
  } catch {
    return [];
  }
}

const isAction = (entry: Partial<MessageAction> | null): entry is MessageAction =>
  !!entry?.kind && Object.hasOwn(kinds, entry.kind) && (!kinds[entry.kind] || Number(entry.id) > 0);
