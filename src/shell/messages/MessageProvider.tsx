import { useQueryClient, type QueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useEffect } from 'react';
import { messageApi } from '@/frame/api/messages/calls';
import { getOrCreateMessageDeviceId } from '@/frame/api/messages/device';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { useSessionStore } from '@/frame/session';
import { watchNotifications, type PushData } from '@/platform/notifications';
import { useOnline } from '@/ui/useOnline';
import { messageAddress } from './messageAddress';
import { connectMessages } from './messageConnection';
import { showNewMessages, syncMessages } from './syncMessages';

/** Brings messages to whoever is signed in: over the socket, by catching up, and by push. It shows nothing itself. */
export function MessageProvider() {
  const queryClient = useQueryClient();
  const online = useOnline();
  const token = useSessionStore((session) => session.token);
  const apiBaseUrl = useSessionStore((session) => session.apiBaseUrl);

  useEffect(() => {
    if (!token || !online) return;
    const catchUp = () => catchUpWith(queryClient);
    // Catches up at once, since a connection may never come about.
    catchUp();
    const onChange = () => void showNewMessages(queryClient);
    return connectMessages({ apiBaseUrl, token, onChange, onConnect: catchUp });
  }, [queryClient, online, token, apiBaseUrl]);

  useEffect(() => {
    if (!token) return;
    const open = (data: PushData) => {
      // A tap may still arrive after signing out, until the listener has stopped.
      if (useSessionStore.getState().token !== token) return;
      void markRead(data).then(() => showNewMessages(queryClient), noMatter);
      catchUpWith(queryClient);
      router.push(messageAddress(data));
    };
    const watch = watchNotifications(() => catchUpWith(queryClient), open).catch(noMatter);
    return () => void watch.then((stop) => stop?.());
  }, [queryClient, token]);

  return null;
}

const noMatter = () => undefined;

/** Whatever fails here is made up for the next time. */
const catchUpWith = (queryClient: QueryClient) => void syncMessages(queryClient).catch(noMatter);

/** A failure isn't kept for later: the message may belong to another person who was signed in here. */
async function markRead(data: PushData) {
  const id = positiveId({ id: firstPresent(data, 'inboxId', 'id') });
  if (id) await messageApi.markRead(id, await getOrCreateMessageDeviceId());
}
