import type { MessageTemplateRecord } from '@/frame/api/settings/messageSettings';
import { labelOf } from '@/frame/codes';
import { joinedTexts } from '@/frame/values';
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
  const ways = joinedTexts(
    ' + ',
    channels?.sms ? t('settings.messageSettings.channel.sms') : '',
    channels?.station ? t('settings.messageSettings.channel.station') : '',
  );
  return `${labelOf(recipients, recipientType, t)} · ${ways || t('settings.messageSettings.channel.notConfigured')}`;
}

/** How many of the templates are on. */
export const enabledRatio = (templates: MessageTemplateRecord[]) =>
  `${templates.filter(({ enabled }) => enabled).length}/${templates.length}`;
