import assert from 'node:assert/strict';
import { journey } from './browser';

journey('a keeper receives a purchase in two parts, counts a shelf and picks an order', {}, async (visit) => {
  const { page, say, button, field } = visit;
  const waitFor = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor();
  const stockOf = async (sku: string, ...texts: string[]) => {
    await visit.open(`/business/inventory/1/${sku}`);
    for (const text of texts) await waitFor(text);
  };
  await visit.open();
  await visit.signIn('warehouse');
  await page.getByRole('tab').first().waitFor();

  await visit.open('/business/purchase-order/6045');
  const quantities = field('details.purchaseInbound.field.inboundQuantity');
  const receive = async () => {
    await button('details.purchaseInbound.action.confirmInbound').click();
    await visit.answer(
      say('details.purchaseInbound.confirm.description'),
      'details.purchaseInbound.action.confirmInbound',
    );
    await visit.answer(say('details.purchaseInbound.message.created'), 'details.purchaseInbound.action.viewInbound');
    await page.getByRole('heading', { name: say('details.stock.title.inbound'), exact: true }).waitFor();
  };
  await button('details.action.purchaseInbound').click();
  await quantities.first().fill('4');
  await receive();
  await waitFor('x4');
  // The page of its document has replaced the form.
  await button('common.back').click();
  await button('details.action.purchaseInbound').click();
  await quantities.waitFor();
  assert.equal(await quantities.inputValue(), '6');
  await receive();
  await button('common.back').click();
  await button('details.action.noReceivableQuantity').waitFor();
  await waitFor(say('operations.purchase.status.received'));
  await stockOf('3282', 'PO-6045', '10');

  await visit.open('/business/warehouse/check');
  await button('details.warehouseOperation.action.viewDocument').first().click();
  await button('details.stock.action.executeCheck').click();
  await button('orders.form.accessibility.decreaseQuantity').first().click();
  await button('details.stockCheckExecute.action.submit').click();
  await visit.answer(say('details.stockCheckExecute.confirm.description'), 'details.stock.action.confirmComplete');
  await visit.answer(
    say('details.stockCheckExecute.message.completed'),
    'details.stockCheckExecute.action.backToCheck',
  );
  const check = await page
    .getByText(/^CK-\d+$/)
    .last()
    .innerText();
  await stockOf('3031', check);

  await visit.open('/business/warehouse/picking');
  await button('operations.warehouse.action.viewPicking').first().click();
  await button('details.picking.action.start').click();
  await field('details.picking.field.pickedQuantity').first().fill('0');
  await button('details.picking.action.submitResult').click();
  await visit.answer(say('details.picking.confirm.completeDescription'), 'details.picking.action.confirmComplete');
  await visit.answer(say('details.picking.message.completed'), 'details.picking.action.backToTask');
  await waitFor(say('operations.picking.status.shortage'));
  assert.equal(await button('details.picking.action.start').count(), 0);
});

journey('the code on a label opens its order, from the tools of any tab', { label: 'SO-5044' }, async (visit) => {
  const { page, say, button } = visit;
  // Some phones' browsers have a reader of codes that knows no format.
  await page.addInitScript('globalThis.BarcodeDetector = { getSupportedFormats: async () => [] }');
  await visit.open();
  await visit.signIn('warehouse');
  await button('workbench.tools.title').click();
  await page.getByRole('menuitem', { name: say('workbench.access.scanInventory') }).press('Space');
  await page.getByRole('heading', { name: say('details.order.title.detail') }).waitFor();
  await page
    .getByText(/SO-5044/)
    .last()
    .waitFor();
  await button('common.back').click();
  await page.getByText(say('details.inventoryScan.field.currentQuery')).waitFor();
  assert.equal(await page.locator('video').count(), 0);
});
