/*
 * Holds what the message screens share: the address of the inbox, the line that tells a message's
 * kind and time, and the pill for its read state.
 */
import { isMessageRead, type MessageRecord } from '@/frame/api/messages/messages';
import { labelOf } from '@/frame/codes';
import { formatDateTime } from '@/frame/values';
import { useI18n, type Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { Pill } from '@/ui/Pill';

/** The page of all messages; Back leads there from a link. */
export const inbox = { pathname: '/(app)/settings/[panel]', params: { panel: 'notifications' } } as const;

/**
 * A type without an entry is shown as the server sent it, so `tax` stays "tax", and a missing one
 * becomes "-". A new type needs an entry here to be translated.
 */
const types: Record<string, MessageKey> = {
  activity: 'settings.notification.type.activity',
  order: 'settings.notification.type.order',
  payment: 'settings.notification.type.payment',
  system: 'settings.notification.type.system',
  todo: 'settings.notification.type.todo',
};

/** What kind of message it is, and when it came. */
export const messageOrigin = ({ type, createdAt }: MessageRecord, t: Translate): string =>
  `${labelOf(types, type, t)} · ${formatDateTime(createdAt)}`;

export function ReadStatePill({ record }: { record: MessageRecord }) {
  const { t } = useI18n();
  return isMessageRead(record) ? (
    <Pill tone="muted" label={t('settings.notification.status.read')} />
  ) : (
    <Pill tone="accent" label={t('settings.notification.status.unread')} />
  );
}
