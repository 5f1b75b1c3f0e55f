import { queryOptions } from '@tanstack/react-query';
import { isYes } from '../../codes';
import { recordFromList } from '../../findPagedRecordById';
import { numberOrZero } from '../../numbers';
import { totalOf } from '../../values';
import { keysOf } from '../areas';
import type { Flag, Id, Text } from '../fields';
import { notificationApi } from './calls';

/** A message of the message centre. */
export type MessageRecord = {
  id?: Id;
  title?: Text;
  content?: Text;
  /** "activity", "order", "payment", "system", "todo" or one of the server's own. */
  type?: Text;
  isRead?: Flag;
  createdAt?: Text;
};

export const isMessageRead = ({ isRead }: MessageRecord): boolean => isYes(isRead);

export type MessageFilter = { status: 'all' | 'unread' | 'read'; page: number };

const readFlags = { all: undefined, unread: 0, read: 1 };

export const messageList = ({ status, page }: MessageFilter) =>
  queryOptions({
    queryKey: ['notifications', status, page],
    queryFn: () => notificationApi.list({ isRead: readFlags[status], page, pageSize: 20 }),
  });

export const unreadMessageCount = () =>
  queryOptions({
    queryKey: ['notifications', 'unread-count'],
    queryFn: async () => numberOrZero((await notificationApi.unreadCount())?.count),
  });

/** The total comes with the smallest page. */
export const readMessageCount = () =>
  queryOptions({
    queryKey: ['notifications', 'cleanup', 'read-count'],
    queryFn: async () => ({ count: totalOf(await notificationApi.list({ isRead: 1, page: 1, pageSize: 1 })) }),
  });

/** A message says the same for ever. What arrives meanwhile mustn't have the whole inbox walked for it again. */
export const messageDetail = (id: number) =>
  queryOptions({
    ...recordFromList(['notifications', 'detail'], notificationApi.list, id),
    staleTime: ({ state }) => (state.data === undefined ? 0 : 'static'),
    gcTime: 0,
  });

export const outdatedByMessage = keysOf('notifications', 'workbench');
