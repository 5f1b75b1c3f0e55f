import { nextId } from '../collection';
import { part, type Company } from '../company';
import { customerOf, orderNoOf, orderWith, skuOf } from '../rules/sales';
import { mayCall } from '../staff';
import { ago, now } from '../values';
import { withValues, type Text } from '../words';
import { messageKinds, type MessageKind } from './messageTexts';
import type { Order } from './orders';
import { purchaseNoOf, purchaseOrdersOf, type PurchaseOrder } from './purchaseOrders';
import { purchaseTasksOf, taskNoOf, type PurchaseTask } from './purchaseTasks';
import { returnNoOf, type OrderReturn } from './returns';
import { ordersOf, returnsOf } from './sales';
import { suppliersOf } from './suppliers';

/** A message before it is put into people's inboxes. */
export type News = {
  type: string;
  title: Text;
  content: Text;
  createdAt: string;
  /** Only people with this right get it; without one, everybody does. */
  right?: `erp:${string}`;
  sourceBizType?: string;
  sourceBizId?: number;
  link?: string;
  linkQuery?: Record<string, string | number>;
};

/** One message in the inbox of one person. */
export type Message = News & { id: number; username: string; isRead: 0 | 1 };

/** How many messages of each inbox are unread at the start. */
const unreadCount = 5;

/** All inboxes of a company, the oldest message first. */
export const messagesOf = part<Message[]>({
  empty: () => [],
  filled: (company) => {
    const latest = <Row extends { createdAt: string }>(rows: Row[], count: number) =>
      rows.toSorted((a, b) => b.createdAt.localeCompare(a.createdAt)).slice(0, count);
    const history = [
      ...latest(ordersOf(company), 14).map((order) => orderNews(company, 'orderCreated', order)),
      ...latest(returnsOf(company), 4).map((entry) => returnNews(company, entry)),
      ...latest(purchaseTasksOf(company), 6).map((task) => purchaseTaskNews(company, task)),
      ...latest(purchaseOrdersOf(company), 5).map((order) => purchaseOrderNews(company, order)),
      news('stockCheck', { createdAt: ago(200) }),
    ];
    const messages: Message[] = [];
    for (const item of latest(history, history.length).reverse()) add(company, messages, item);
    for (const { username } of company.accounts) {
      const inbox = messages.filter((message) => message.username === username);
      for (const message of inbox.slice(0, -unreadCount)) message.isRead = 1;
    }
    return messages;
  },
});

/** Puts it into every inbox that it concerns, but not into that of the person who did it. */
export const addMessages = (company: Company, item: News, doer?: string): Message[] =>
  add(company, messagesOf(company), item, doer);

function add(company: Company, messages: Message[], item: News, doer?: string): Message[] {
  const concerned = company.accounts.filter(
    (account) => account.username !== doer && mayCall(account, item.right ?? 'staff'),
  );
  const firstId = nextId(messages, 8000);
  const added = concerned.map(({ username }, index) => ({
    ...item,
    id: firstId + index,
    username,
    isRead: 0 as const,
  }));
  messages.push(...added);
  return added;
}

type Facts = { values?: Record<string, Text | number>; id?: number; createdAt?: string };

function news(kind: MessageKind, { values = {}, id, createdAt = now() }: Facts): News {
  const { type, bizType, right, title, content } = messageKinds[kind];
  const texts = { title: withValues(title, values), content: withValues(content, values) };
  return { ...texts, type, right, createdAt, sourceBizType: bizType, sourceBizId: id };
}

type OrderKind = Extract<MessageKind, `order${string}`>;

/** By default it is as old as the order. */
export const orderNews = (company: Company, kind: OrderKind, order: Order, who = '', createdAt = order.createdAt) =>
  news(kind, {
    values: {
      no: orderNoOf(order),
      customer: customerOf(company, order).name,
      // In one piece on any screen.
      date: order.deliveryDate.replaceAll('-', '\u2011'),
      who,
    },
    id: order.id,
    createdAt,
  });

export function returnNews(company: Company, entry: OrderReturn): News {
  const order = orderWith(company, entry.orderId);
  const values = { no: returnNoOf(entry), order: orderNoOf(order), customer: customerOf(company, order).name };
  return news('returnCreated', { values, id: entry.id, createdAt: entry.createdAt });
}

export function purchaseTaskNews(company: Company, task: PurchaseTask): News {
  const [first] = task.items;
  const product = first ? skuOf(company, first).product.name : '-';
  const values = { no: taskNoOf(task), count: task.items.length, product };
  return news('purchaseTask', { values, id: task.id, createdAt: task.createdAt });
}

export function purchaseOrderNews(company: Company, order: PurchaseOrder): News {
  const supplier = suppliersOf(company).find(({ id }) => id === order.supplierId)?.name ?? '-';
  const values = { no: purchaseNoOf(order), who: order.buyerName, supplier };
  return news('purchaseOrder', { values, id: order.id, createdAt: order.createdAt });
}
