import { get } from '../../router';
import { appText, joined, type Words } from '../../words';

type Channel = 'sms' | 'station';
type Template = [event: Words, recipientType: string, enabled: boolean, ...channels: Channel[]];

const event = (subject: string, state: string): Words => joined(': ', appText(subject), appText(state));

/** Which messages go out by themselves, group by group. */
const groups: Record<string, [name: Words, Template[]]> = {
  order: [
    appText('tabs.orders'),
    [
      [event('tabs.orders', 'orders.status.pending'), 'staff', true, 'station'],
      [event('tabs.orders', 'orders.status.confirmed'), 'customer', true, 'sms', 'station'],
      [event('tabs.orders', 'orders.status.canceled'), 'customer', true, 'sms'],
      [event('orders.title.returns', 'orders.status.pendingReview'), 'staff', true, 'station'],
      [event('orders.title.returns', 'orders.status.approved'), 'customer', false, 'sms'],
      [event('orders.title.returns', 'orders.status.rejected'), 'publisher', true, 'station'],
    ],
  ],
  purchase: [
    appText('operations.module.purchase'),
    [
      [event('operations.purchase.tab.order', 'orders.status.confirmedGeneric'), 'supplier', true, 'sms'],
      [event('operations.purchase.tab.audit', 'orders.status.pendingReview'), 'staff', true, 'station'],
      [event('operations.purchase.tab.audit', 'orders.status.rejected'), 'supplier', false],
    ],
  ],
  delivery: [
    appText('operations.warehouse.tab.delivery'),
    [
      [event('operations.warehouse.tab.delivery', 'details.delivery.action.assignDriver'), 'driver', true, 'station'],
      [event('operations.warehouse.tab.delivery', 'orders.status.delivering'), 'customer', true, 'sms'],
      [
        event('operations.warehouse.tab.delivery', 'details.delivery.event.exceptionReported'),
        'staff',
        true,
        'sms',
        'station',
      ],
    ],
  ],
  marketing: [
    appText('operations.module.marketing'),
    [[appText('operations.marketing.tab.coupon'), 'customer', false]],
  ],
};

const warning: Words = {
  'zh-CN': '短信余量不足 10%，请及时充值。',
  'zh-TW': '簡訊餘量不足 10%，請及時儲值。',
  'en-US': 'Less than 10% of the text messages are left. Buy more in time.',
  'id-ID': 'Sisa SMS kurang dari 10%. Segera isi ulang.',
  'ja-JP': 'SMSの残数が10%を下回りました。早めに追加してください。',
  'de-DE': 'Weniger als 10 % der SMS sind noch übrig. Bitte rechtzeitig nachkaufen.',
};

export const routes = [
  get('/business-setting/message-settings', 'erp:setting-message:view', () => ({
    groups: Object.entries(groups).map(([code, [name, templates]]) => ({
      code,
      name,
      items: templates.map(([title, recipientType, enabled, ...channels], index) => ({
        code: `${code}-${index + 1}`,
        name: title,
        recipientType,
        enabled: enabled ? 1 : 0,
        channels: { sms: channels.includes('sms'), station: channels.includes('station') },
      })),
    })),
    smsQuota: { remainingQuota: 173, totalQuota: 2000, warning },
  })),
];
