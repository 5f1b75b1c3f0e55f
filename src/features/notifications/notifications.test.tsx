/*
 * Drives the inbox, detail and cleanup screens through the opened app, against a small message
 * server kept in memory. `inbox` is that server's store: the handlers read it at the time of a
 * request and some change it, so a test can replace the array or a handler and the app sees the
 * result on its next read. `lists()` gives the queries of the list requests in order, which lets
 * tests check what was asked for as well as what is shown.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import type { MessageRecord } from '@/frame/api/messages/messages';
import '@/testing/android';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const lists = () => requests('/messages').map(({ query }) => query);

let inbox: MessageRecord[];

// The store is rebuilt before each test, since the handlers and tests change it. The records are
// uneven on purpose of the first test: an unknown type, a missing date, a missing id, and read
// states that aren't the number 1.
beforeEach(() => {
  inbox = [
    { id: 3, title: 'New order', type: 'order', content: 'Seven crates', createdAt: '2026-03-09T08:00:00' },
    { id: 2, title: 'Tax', type: 'tax', isRead: 2 },
    { title: '', isRead: '1' },
  ];
  respond('/messages', ({ query }: { query: string }) => {
    const params = new URLSearchParams(query);
    const isRead = params.get('isRead');
    // Only the number 1 counts as read. For `isRead=0` the record with the text '1' gives 0 and is
    // found; without the parameter nothing is filtered out.
    const found = inbox.filter((message) => isRead === null || Number(message.isRead === 1) === Number(isRead));
    const size = Number(params.get('pageSize'));
    // Pages count from 1: page 2 of size 20 starts at index 20, so a store of 20 messages gives an
    // empty page with a total of 20.
    const from = (Number(params.get('page')) - 1) * size;
    return { items: found.slice(from, from + size), total: found.length };
  });
  respond('/messages/unread-count', () => ({ count: inbox.filter(({ isRead }) => isRead !== 1).length }));
  // This handler and the one for deletion act on the first element, so message 3 must stay at the
  // front of the store in tests that use them.
  respond('/messages/3/read', () => {
    inbox[0]!.isRead = 1;
    return null;
  });
  respond('/messages/3', () => {
    inbox.shift();
    return null;
  });
});

it('shows each message as the server tells it, and opens those that have an id', async () => {
  await openApp('/settings/notifications?status=Read&page=0', {});
  // Neither `Read` with a capital nor page 0 is accepted from the address, so the request has no
  // filter and asks for page 1.
  expect(lists()).toEqual(['page=1&pageSize=20']);
  for (const text of ['Order · 2026-03-09 08:00', 'tax · -', '- · -']) expect(screen.getByText(text)).toBeVisible();
  expect(screen.getAllByText('Unread')).toHaveLength(3);
  // Two buttons for three messages: the one without an id is shown but can't be pressed.
  expect(screen.getAllByRole('button', { name: /New order|Tax|· -/ })).toHaveLength(2);
});

it('leads back from a page that is empty by now', async () => {
  inbox = Array.from({ length: 20 }, (_, index) => ({ id: index + 1 }));
  await openApp('/settings/notifications?status=unread&page=2', {});
  expect(screen.getByText('No messages match this filter')).toBeVisible();
  await press('Previous');
  expect(lists()).toEqual(['isRead=0&page=2&pageSize=20', 'isRead=0&page=1&pageSize=20']);
});

it('marks all as read once the person has confirmed it', async () => {
  respond('/messages/read-all', () => {
    for (const message of inbox) message.isRead = 1;
    return null;
  });
  await openApp('/settings/notifications', {});
  await userEvent.press(screen.getByRole('link', { name: 'Mark All as Read' }));
  expect(alerts()).toEqual([['Mark All as Read', 'Mark all unread messages as read?']]);
  await answer('Confirm');
  await pass(200);
  expect(screen.getByRole('tab', { name: 'Unread (0)' })).toBeVisible();
  expect(screen.getByRole('link', { name: 'Refresh' })).toBeVisible();
  expect(alerts()).toEqual([]);
});

it('a message is read when the person says so, deleted only then, and not looked for after that', async () => {
  const { getPathname } = await openApp('/settings/notifications', {});
  await userEvent.press(screen.getByRole('button', { name: /New order/ }));
  await pass(200);
  // The detail page finds its message by reading the list in pages of 50, which sets its requests
  // apart from the inbox's pages of 20.
  expect(lists().at(-1)).toBe('page=1&pageSize=50');
  expect(screen.queryByRole('button', { name: 'Delete Message' })).toBeNull();
  await press('Mark as Read');
  await press('Delete Message');
  const before = lists().length;
  await press('Delete');
  expect(getPathname()).toBe('/settings/notifications');
  expect(screen.queryByText('New order')).toBeNull();
  // The inbox may read its own list again after the deletion, so only searches with a page size of
  // 50 must be absent.
  expect(
    lists()
      .slice(before)
      .filter((query) => query.includes('pageSize=50')),
  ).toEqual([]);
});

it('nobody goes on looking for a message whose page was left', async () => {
  const answers: ((reply: unknown) => void)[] = [];
  await openApp('/settings/notifications', {});
  const before = lists().length;
  // Replies are held back, so the test decides when each page arrives and can leave the screen
  // between two of them.
  respond('/messages', () => new Promise((answer) => answers.push(answer)));
  await press('New order');
  // Ids 10 to 59 don't include 3 and the total promises more, so the search goes on to page 2.
  // That reply comes after the page was left, and no page 3 may follow.
  await act(async () => answers[0]!({ items: Array.from({ length: 50 }, (_, id) => ({ id: id + 10 })), total: 5000 }));
  await pass(200);
  await press('Back');
  await act(async () => answers[1]!({ items: Array.from({ length: 50 }, (_, id) => ({ id: id + 60 })), total: 5000 }));
  await pass(200);
  expect(lists().slice(before)).toEqual(['page=1&pageSize=50', 'page=2&pageSize=50']);
});

it('a message that the server doesn’t mark stays as it is, without a word', async () => {
  respond('/messages/3/read', refusal(500, 'Busy'));
  await openApp('/settings/notification/3', {});
  await press('Mark as Read');
  expect(screen.getByRole('button', { name: 'Mark as Read' })).toBeEnabled();
  expect(alerts()).toEqual([]);
});

// The id 9 is valid, so the list is searched before the message is reported missing; 1.5 is
// refused without a request.
it.each([
  ['9', 'Message not found.', true],
  ['1.5', 'Invalid message ID.', false],
])('says of the message %s: %s', async (id, text, looked) => {
  await openApp(`/settings/notification/${id}`, {});
  expect(screen.getByText(text)).toBeVisible();
  expect(lists().length > 0).toBe(looked);
});

it('clears what was read, and offers nothing where there is nothing', async () => {
  inbox = [{ id: 1, isRead: 1 }, { id: 2 }];
  respond('/messages/clear-read', () => {
    // The read message is the first one, so removing it brings the count from 1 to 0, and the
    // action disappears.
    inbox.shift();
    return null;
  });
  const { getPathname } = await openApp('/settings/notifications', {});
  await press('Manage Read Messages');
  await press('Clear Read Messages');
  expect(screen.getByText(/Clear all read messages \(1\)/)).toBeVisible();
  await press('Clear');
  expect(getPathname()).toBe('/settings/notifications');
  await press('Manage Read Messages');
  expect(screen.getByText('Read messages: 0')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Clear Read Messages' })).toBeNull();
});
