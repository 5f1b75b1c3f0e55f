import type { Href } from 'expo-router';
import { entryOf } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { display } from '@/frame/values';
import type { PushData } from '@/platform/notifications';

const records = {
  order: '/(app)/order/[id]',
  order_return: '/(app)/order-return/[id]',
  purchase_task: '/(app)/purchase-task/[id]',
  purchase_order: '/(app)/business/purchase-order/[id]',
  purchase_return: '/(app)/business/purchase-return/[id]',
  picking: '/(app)/picking/[id]',
  customer: '/(app)/business/customer/[id]',
} as const;

/** Where a tap on a message leads: to the page that it names, else to its record, else to all messages. */
export function messageAddress(data: PushData): Href {
  const link = display(data.link, '').trim();
  // A link never leads out of the app.
  if (/^\/(?!\/)/.test(link) && !link.includes('://')) {
    const [pathname, query] = link.split('?');
    const params = { ...Object.fromEntries(new URLSearchParams(query)), ...textsOf(data.linkQuery) };
    return { pathname, params } as Href;
  }
  const page = entryOf(records, display(firstPresent(data, 'sourceBizType', 'bizType'), '').trim());
  const id = display(firstPresent(data, 'sourceBizId', 'bizId'), '').trim();
  if (page && id) return { pathname: page, params: { id } };
  return { pathname: '/(app)/settings/[panel]', params: { panel: 'notifications' } };
}

function textsOf(query: unknown): Record<string, string> | undefined {
  if (typeof query !== 'object' || query === null || Array.isArray(query)) return undefined;
  return Object.fromEntries(Object.entries(query).map(([name, value]) => [name, display(value, '')]));
}
