import assert from 'node:assert/strict';
import { journey } from './browser';

journey('an order is written, changed, sent out, and part of it comes back', {}, async (visit) => {
  const { page, say, button, field } = visit;
  await visit.open();
  await visit.signIn('admin');
  await button('workbench.shortcut.orders').click();

  // While the customer is on the phone.
  await button('orders.action.new').click();
  await button('orders.form.field.customer').press('Enter');
  await page.keyboard.type('copper t');
  await page.getByLabel(say('common.search')).and(page.locator(':focus')).waitFor();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByText('The Copper Turnip').waitFor();
  const additions = page.getByRole('button', { name: new RegExp(`^${say('orders.form.accessibility.addProduct')}`) });
  for (let product = 0; product < 10; product++) await additions.first().click();
  const quantities = page.getByLabel(say('orders.form.field.quantity'), { exact: true });
  assert.equal(await quantities.count(), 10);
  await quantities.first().fill('4');
  await button('orders.form.action.createOrder').click();
  await visit.answer(say('orders.form.confirm.saveDescription'), 'orders.form.action.confirmSave');
  const saved = page.getByRole('alertdialog').filter({ hasText: say('orders.form.message.savedTitle') });
  const [orderNo = ''] = /SO-\d+/.exec(await saved.innerText()) ?? [];
  await saved.getByRole('button', { name: say('orders.form.action.viewList') }).click();

  // Its first product isn't wanted after all.
  const openOrder = async () => {
    await field('orders.placeholder.searchOrderCustomerMobile').fill(orderNo);
    await page
      .getByRole('main')
      .getByText(say('pagination.summary', { page: '1', totalPages: '1', total: '1' }))
      .waitFor();
    await button('orders.action.orderDetail').click();
  };
  await openOrder();
  await button('details.order.action.more').click();
  await page.getByRole('button', { name: say('details.order.action.edit'), exact: true }).click();
  await button('orders.form.accessibility.removeProduct').first().click();
  await button('orders.form.action.saveChangesShort').click();
  await visit.answer(say('orders.form.confirm.saveDescription'), 'orders.form.action.confirmSave');
  await visit.answer(orderNo, 'orders.form.action.viewList');

  await openOrder();
  await button('details.order.action.approve').click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: say('details.order.action.confirmApprove') })
    .click();
  await visit.answer(say('details.order.message.approved'), 'common.ok');
  await button('details.order.action.outbound').click();
  await button('orders.operation.action.outboundAndCreateDelivery').click();
  await visit.answer(say('orders.operation.confirm.outboundDescription'), 'orders.operation.action.confirmOutbound');
  await visit.answer(say('orders.operation.message.outboundCreated'), 'orders.operation.action.viewOutbound');
  await page.waitForURL(/stock-document\/outbound/);
  await button('common.back').click();

  // The customer sends a part of it back.
  await page.getByText(say('details.order.outboundStatus.completed'), { exact: true }).waitFor();
  await page.getByRole('button', { name: /^(Create )?Return$/ }).click();
  await field('details.returnCreate.field.returnQuantity').first().fill('1');
  await button('details.returnCreate.action.submit').click();
  await visit.answer(say('details.returnCreate.title.confirm'), 'details.returnCreate.confirm.submit');
  await visit.answer(say('details.returnCreate.message.pendingApproval'), 'details.returnCreate.action.viewReturn');
  // A glove taps twice, and that mustn't answer the question before it is read.
  await button('details.returnDetail.action.approve').dblclick();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: say('details.returnDetail.action.approve') })
    .click();
  await visit.answer(say('details.returnDetail.message.updated'), 'common.ok');
  await button('details.returnDetail.action.complete').waitFor();
});
