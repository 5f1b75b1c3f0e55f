import assert from 'node:assert/strict';
import { apiAddress } from '../scripts/builds.mjs';
import { journey, type Visit } from './browser';

/** Approves the first order that waits, and gives its number. */
async function approveOrder({ page, say, button, answer, open }: Visit): Promise<string> {
  await open('/orders?status=pending');
  const orderNo = await page
    .getByText(/^SO-\d+$/)
    .first()
    .innerText();
  await button('orders.action.orderDetail').first().click();
  await button('details.order.action.approve').click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: say('details.order.action.confirmApprove') })
    .click();
  await answer(say('details.order.message.approved'), 'common.ok');
  return orderNo;
}

const busyOrAway = { expectedErrors: /ERR_INTERNET_DISCONNECTED|status of 500/ };

journey('what one person does reaches the others, also those who were away', busyOrAway, async (visit, meet) => {
  const { page, say, button } = visit;
  // Every minute and a half the made-up company sends a message of its own, and this story may take longer.
  const unread = (atLeast: number) => {
    const counts = [0, 1, 2, 3].map((more) => atLeast + more);
    return page.getByRole('tab', { name: new RegExp(`\\((${counts.join('|')})\\)$`) });
  };
  const message = (text: string) => page.getByRole('button', { name: text });
  const openMessages = async () => {
    await visit.openMe();
    await button('settings.tile.notifications').click();
    await page.getByRole('tab', { name: /\(\d+\)$/ }).waitFor();
  };
  const unreadCount = async () =>
    Number(/\((\d+)\)$/.exec(await page.getByRole('tab', { name: /\(\d+\)$/ }).innerText())![1]);

  await visit.open();
  await visit.signIn('sales');
  await openMessages();
  const before = await unreadCount();

  const colleague = await meet();
  await colleague.open();
  await colleague.signIn('admin');
  await colleague.openTab('orders');
  await message(`${await approveOrder(colleague)} approved`).waitFor();
  await unread(before + 1).waitFor();

  // The person walks between two buildings.
  await page.context().setOffline(true);
  await page.getByText(say('network.offline')).waitFor();
  const missed = await approveOrder(colleague);
  assert.equal(await message(`${missed} approved`).count(), 0);
  await page.context().setOffline(false);
  await message(`${missed} approved`).waitFor();
  await unread(before + 2).waitFor();

  // The server is busy, and the person goes home: the next one on this phone keeps all messages.
  await page.route(`${apiAddress}/api/messages/clear-read`, (route) => route.fulfill({ status: 500 }), { times: 1 });
  await button('settings.notification.action.manageRead').click();
  await button('settings.notification.action.clearRead').click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: say('settings.notification.action.confirmClear'), exact: true })
    .click();
  await button('common.back').click();
  await button('settings.actions.logout').click();
  await visit.answer(say('settings.logout.confirm'), 'settings.actions.logout');

  await visit.signIn('buyer');
  await openMessages();
  await page.getByRole('tab', { name: say('settings.notification.status.read'), exact: true }).click();
  await message(say('settings.notification.status.read')).first().waitFor();
});
