import type { Server } from 'node:http';
import { Server as SocketServer, type Socket } from 'socket.io';

import { equal, pageOf, rowWith } from '../collection';
import type { Companies } from '../companies';
import type { Company } from '../company';
import { alarmsOf } from '../data/alarms';
import {
  addMessages,
  messagesOf,
  orderNews,
  purchaseOrderNews,
  purchaseTaskNews,
  returnNews,
  type Message,
  type News,
} from '../data/messages';
import { purchaseTasksOf } from '../data/purchaseTasks';
import { ordersOf, returnsOf } from '../data/sales';
import { tenantCode } from '../people';
import { del, get, post, refuse } from '../router';
import { purchaseOrderWith } from '../rules/purchases';
import { orderWith } from '../rules/sales';
import type { Account } from '../staff';
import { now, numberOf } from '../values';
import { onWrite } from '../writes';

const inboxOf = (company: Company, { username }: Account) =>
  messagesOf(company).filter((message) => message.username === username);

const unreadCount = (company: Company, account: Account) => ({
  count: inboxOf(company, account).filter(({ isRead }) => !isRead).length,
});

/** The devices on which a person listens now. */
const socketsOf = new WeakMap<Account, Set<Socket>>();

/** Each change is told to all devices of the person, with the new number of unread messages. */
function tell(company: Company, account: Account, event: string, payload: object = {}) {
  for (const socket of socketsOf.get(account) ?? []) {
    socket.emit(event, payload);
    socket.emit('message.unread_count', unreadCount(company, account));
  }
}

function send(company: Company, news: News, doer?: string) {
  for (const { id, username, type, sourceBizType, sourceBizId, link, linkQuery } of addMessages(company, news, doer)) {
    const account = company.accounts.find((candidate) => candidate.username === username)!;
    tell(company, account, 'message.new', { inboxId: id, type, sourceBizType, sourceBizId, link, linkQuery });
  }
}

const remove = (company: Company, isGone: (message: Message) => boolean) => {
  const messages = messagesOf(company);
  messages.splice(0, messages.length, ...messages.filter((message) => !isGone(message)));
};

export const routes = [
  get('/messages', 'staff', ({ query, company, account }) =>
    pageOf(inboxOf(company, account).reverse(), query, { isRead: equal(({ isRead }) => isRead) }),
  ),
  get('/messages/unread-count', 'staff', ({ company, account }) => unreadCount(company, account)),
  get('/messages/sync', 'staff', ({ query, company, account }) => {
    const cursor = numberOf(query.get('cursor'));
    const missed = inboxOf(company, account).filter(({ id }) => id > cursor);
    const items = missed.slice(0, numberOf(query.get('limit')) || 50);
    return { items, nextCursor: items.at(-1)?.id ?? cursor };
  }),
  post('/message-devices/register', 'staff', ({ body }) => {
    if (!body.deviceId) refuse('A device needs an id.');
  }),
  post('/messages/delivered', 'staff', () => undefined),
  post('/messages/:id/read', 'staff', ({ params, company, account }) => {
    const message = rowWith(inboxOf(company, account), params.id);
    message.isRead = 1;
    tell(company, account, 'message.read', { inboxId: message.id });
  }),
  post('/messages/read-all', 'staff', ({ company, account }) => {
    for (const message of inboxOf(company, account)) message.isRead = 1;
    tell(company, account, 'message.read_all');
  }),
  del('/messages/clear-read', 'staff', ({ company, account }) => {
    remove(company, ({ username, isRead }) => username === account.username && isRead === 1);
    tell(company, account, 'message.cleared_read');
  }),
  del('/messages/:id', 'staff', ({ params, company, account }) => {
    const id = Number(params.id);
    remove(company, (message) => message.username === account.username && message.id === id);
    tell(company, account, 'message.deleted', { inboxId: id });
  }),
];

/** The message that colleagues get about a write, by the path of its route. */
const newsOf: Record<string, (company: Company, id: number, who: string) => News | undefined> = {
  '/order/create': (company, id) => orderNews(company, 'orderCreated', orderWith(company, id)),
  '/order/:id/approve': (company, id, who) => orderNews(company, 'orderApproved', orderWith(company, id), who, now()),
  '/order/:id/cancel': (company, id, who) => orderNews(company, 'orderCancelled', orderWith(company, id), who, now()),
  '/order/:id/confirm-settlement': (company, id, who) =>
    orderNews(company, 'orderPaid', orderWith(company, id), who, now()),
  '/order/returns': (company, id) => {
    const entry = returnsOf(company).find((candidate) => candidate.id === id);
    return entry && returnNews(company, entry);
  },
  '/purchase/tasks/manual': (company, id) => {
    const task = purchaseTasksOf(company).find((candidate) => candidate.id === id);
    return task && purchaseTaskNews(company, task);
  },
  '/purchase/orders': (company, id) => purchaseOrderNews(company, purchaseOrderWith(company, id)),
};

onWrite(({ company, account, route, recordId = 0, refusal }) => {
  const news = refusal ? undefined : newsOf[route.path]?.(company, recordId, account.nickname);
  if (news) send(company, news, account.username);
});

/** How often somebody was reminded of an order: each time it is another one. */
let reminders = 0;

/** Events that the server makes up, one after the other, so that messages keep coming. */
const occasions: ((company: Company) => News | undefined)[] = [
  (company) => {
    const waiting = ordersOf(company).filter(({ status }) => status === 'pending');
    const order = waiting.at(reminders++ % waiting.length);
    return order && orderNews(company, 'orderWaits', order, '', now());
  },
  (company) => {
    const { sale } = alarmsOf(company);
    const id = Math.max(...sale.map(({ alarmMessageId }) => alarmMessageId)) + 1;
    // The oldest alarm of the list is raised again.
    const alarm = sale.pop();
    if (!alarm) return undefined;
    sale.unshift({ ...alarm, alarmMessageId: id, status: 0, creationTime: now(), handledAt: undefined });
    return {
      type: 'system',
      title: alarm.messageTitle,
      content: alarm.messageContent,
      createdAt: now(),
      right: 'erp:alarm-sale:view',
      link: '/(app)/alarms/[type]/[id]',
      linkQuery: { type: 'sale', id },
    };
  },
];

const betweenOccasionsMs = 90_000;

export function start(server: Server, companies: Companies) {
  const sockets = new SocketServer(server, { serveClient: false, cors: { origin: '*' } });
  const staff = sockets.of('/staff');
  const personOf = ({ handshake }: Socket) => companies.withToken(String(handshake.auth.token));
  staff.use((socket, next) =>
    next(personOf(socket) && socket.handshake.auth.deviceId ? undefined : new Error('Please sign in again.')),
  );
  staff.on('connection', (socket) => {
    const { account } = personOf(socket)!;
    const devices = socketsOf.get(account) ?? new Set();
    socketsOf.set(account, devices.add(socket));
    socket.on('disconnect', () => devices.delete(socket));
  });

  let turn = 0;
  const timer = setInterval(() => {
    const company = companies.withCode(tenantCode)!;
    const news = occasions[turn++ % occasions.length]!(company);
    if (news) send(company, news);
  }, betweenOccasionsMs);

  return () => {
    clearInterval(timer);
    staff.disconnectSockets(true);
    sockets.engine.close();
  };
}
