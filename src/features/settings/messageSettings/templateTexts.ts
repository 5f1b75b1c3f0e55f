import type { MessageTemplateRecord } from '@/frame/api/settings/messageSettings';
import { labelOf } from '@/frame/codes';
import type { Translate } from '@/i18n/i18n';

const recipients = {
  customer: 'settings.messageSettings.recipient.customer',
  driver: 'settings.messageSettings.recipient.driver',
  publisher: 'settings.messageSettings.recipient.publisher',
  staff: 'settings.messageSettings.recipient.staff',
  supplier: 'settings.messageSettings.recipient.supplier',
} as const;

/** Who gets the message, and how. */
export function deliveryText({ recipientType, channels }: MessageTemplateRecord, t: Translate): string {
  const ways = [
    channels?.sms ? t('settings.messageSettings.channel.sms') : '',
    channels?.station ? t('settings.messageSettings.channel.station') : '',
  ].filter(Boolean);
  const way = ways.join(' + ') || t('settings.messageSettings.channel.notConfigured');
  return `${labelOf(recipients, recipientType, t)} · ${way}`;
}

/** How many of the templates are on. */
export const enabledRatio = (templates: MessageTemplateRecord[]) =>
  `${templates.filter(({ enabled }) => enabled).length}/${templates.length}`;
