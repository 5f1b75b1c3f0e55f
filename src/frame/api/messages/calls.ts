import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { Amount } from '../fields';
import type { MessageRecord } from './messages';

// These calls do no harm when they reach the server twice.
const repeatable = { repeatable: true };

export const messageApi = {
  registerDevice: (body: object) => apiRequest('/message-devices/register', { body, ...repeatable }),
  listPreferences: () => apiRequest<PagedResult<object>>('/message-preferences'),
  updatePreferences: (items: object[]) => apiRequest('/message-preferences', { method: 'PUT', body: { items } }),
  list: (params: RequestParams) => apiRequest<PagedResult<MessageRecord>>('/messages', { params }),
  remove: (id: number) => apiRequest(`/messages/${id}`, { method: 'DELETE', ...repeatable }),
  markRead: (id: number, deviceId?: string) =>
    apiRequest(`/messages/${id}/read`, { body: { deviceId }, ...repeatable }),
  clearRead: () => apiRequest('/messages/clear-read', { method: 'DELETE', ...repeatable }),
  ackDelivered: (inboxId: number, deviceId?: string) =>
    apiRequest('/messages/delivered', { body: { deviceId, inboxId } }),
  markAllRead: (deviceId?: string) => apiRequest('/messages/read-all', { body: { deviceId }, ...repeatable }),
  sync: (params: RequestParams) => apiRequest<{ nextCursor?: Amount } | null>('/messages/sync', { params }),
  unreadCount: () => apiRequest<{ count?: Amount } | null>('/messages/unread-count'),
};

/** What people do with their messages, without the device's side of it. */
export const notificationApi = {
  clearRead: messageApi.clearRead,
  list: messageApi.list,
  listPreferences: messageApi.listPreferences,
  markAllRead: messageApi.markAllRead,
  markRead: messageApi.markRead,
  remove: messageApi.remove,
  sync: messageApi.sync,
  unreadCount: messageApi.unreadCount,
  updatePreferences: messageApi.updatePreferences,
};
