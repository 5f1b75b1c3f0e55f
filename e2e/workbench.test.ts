import assert from 'node:assert/strict';
import { journey } from './browser';

journey('the first page knows at once what somebody has done, and agrees with the reports', {}, async (visit) => {
  const { page, say, button } = visit;
  const entry = (key: string) => page.getByRole('button', { name: new RegExp(`^${say(key)}`) });
  const pending = async () => Number(/\d+$/.exec(await entry('workbench.task.pendingApprovalOrders').innerText())?.[0]);
  await visit.open();
  await visit.signIn('sales');
  const before = await pending();
  assert.ok(before > 0);

  await entry('workbench.task.pendingApprovalOrders').click();
  await page.getByRole('radio', { name: say('orders.status.pending') }).click();
  await button('orders.action.orderDetail').first().click();
  await button('details.order.action.approve').click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: say('details.order.action.confirmApprove') }).click();
  await visit.answer(say('details.order.message.approved'), 'common.ok');
  await button('common.back').click();
  await visit.openTab('workbench');
  assert.equal(await pending(), before - 1);

  const business = entry('workbench.perspective.business.title');
  const [sales = ''] = /¥\s[\d.]+/.exec(await business.innerText()) ?? [];
  await business.click();
  await page.getByText(say('reports.hero.orderSales')).waitFor();
  await page.getByText(sales, { exact: true }).last().waitFor();
});
