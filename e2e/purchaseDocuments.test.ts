import assert from 'node:assert/strict';
import { journey } from './browser';

journey('a buyer orders goods, and sends a part of an earlier delivery back', {}, async (visit) => {
  const { page, say, button, field } = visit;
  await visit.open();
  await visit.signIn('buyer');
  await page.getByRole('tab', { name: say('tabs.business'), exact: true }).click();
  await page.getByRole('tab', { name: say('operations.module.purchase'), exact: true }).click();

  await page.getByRole('button', { name: new RegExp(`^${say('operations.purchase.action.newOrder')}`) }).click();
  await button('details.field.supplier').click();
  await page.getByRole('button', { name: /Thistle & Brine/ }).click();
  await field('details.warehouseOperation.placeholder.searchProductSkuBarcode').fill('Sea bass');
  await button('details.warehouseOperation.action.add').first().click();
  await button('orders.form.accessibility.increaseQuantity').click();
  await button('details.purchaseOperation.order.submit').click();
  await visit.answer(
    say('details.purchaseOperation.order.confirmTitle'),
    'details.purchaseOperation.action.confirmSubmit',
  );
  await visit.answer(say('details.purchaseOperation.order.success'), 'details.purchaseOperation.action.viewResult');
  await page.getByText('x2', { exact: true }).waitFor();

  await visit.open('/business/purchase-order/6029');
  const sendBack = button('details.action.createPurchaseReturn');
  await sendBack.click();
  await button('details.purchaseOperation.section.selectReturnItems').click();
  await button('details.purchaseOperation.action.return').first().click();
  await field('details.purchaseOperation.field.returnQuantity').fill('2');
  await button('details.purchaseOperation.return.submit').click();
  await visit.answer(
    say('details.purchaseOperation.return.confirmTitle'),
    'details.purchaseOperation.action.confirmSubmit',
  );
  await visit.answer(say('details.purchaseOperation.return.success'), 'details.purchaseOperation.action.viewResult');
  await page.getByRole('heading', { name: say('details.purchase.title.return'), exact: true }).waitFor();
  await page.getByText('x2', { exact: true }).waitFor();
  await page.getByText(/^OUT-\d+$/).waitFor();
  // The return's page has replaced the form.
  await button('common.back').click();
  await sendBack.waitFor();
  assert.equal(await button('details.purchaseOperation.return.submit').count(), 0);
});
