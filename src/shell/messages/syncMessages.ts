import { focusManager, type QueryClient } from '@tanstack/react-query';
import { messageApi } from '@/frame/api/messages/calls';
import { flushOfflineMessageActions } from '@/frame/api/messages/messageActions';
import { outdatedByMessage } from '@/frame/api/messages/messages';
import { numberOrZero } from '@/frame/numbers';
import { getSecureItem, setSecureItem } from '@/platform/secureStorage';
import { readOutdated } from '@/ui/PageReads';

/** The key of the cursor up to which this device knows all messages. */
const cursorKey = 'zentrova.erp.staff.message.cursor.v1';

/**
 * Sends the actions that wait, and catches up on missed messages. The screens read the messages themselves, and only if
 * there is something new: at the start they are reading anyway.
 */
export async function syncMessages(queryClient: QueryClient): Promise<void> {
  const { flushed } = await flushOfflineMessageActions();
  const before = numberOrZero(await getSecureItem(cursorKey));
  const reply = await messageApi.sync({ cursor: before, limit: 50 });
  const cursor = numberOrZero(reply?.nextCursor) || before;
  await setSecureItem(cursorKey, String(cursor));
  if (flushed > 0 || cursor !== before) await showNewMessages(queryClient);
}

/** A browser's tab that nobody sees reads them when somebody comes back to it. */
export const showNewMessages = (queryClient: QueryClient) =>
  readOutdated(queryClient, {
    outdated: focusManager.isFocused() ? outdatedByMessage : [],
    ended: focusManager.isFocused() ? [] : outdatedByMessage,
    leaving: false,
  });
