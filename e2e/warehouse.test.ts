import assert from 'node:assert/strict';
import { journey } from './browser';

journey('goods that are written off or sent out leave the stock, with a document for each', {}, async (visit) => {
  const { page, say, button } = visit;
  const heading = (key: string) => page.getByRole('heading', { name: say(key), exact: true });
  const confirm = async (message: string, answer: string) => {
    await page
      .getByRole('dialog')
      .getByRole('button', { name: say(message), exact: true })
      .click();
    await visit.answer(say('details.common.done'), answer);
  };

  await visit.open();
  await visit.signIn('warehouse');
  await page.getByRole('tab', { name: say('tabs.business'), exact: true }).click();
  await page.getByRole('tab', { name: say('operations.module.warehouse'), exact: true }).click();
  await page.getByRole('tab', { name: say('operations.warehouse.tab.inventory'), exact: true }).click();
  await visit.field('operations.search.warehouseTask').fill('P303-1');
  await page
    .getByRole('main')
    .getByText(say('pagination.summary', { page: '1', totalPages: '1', total: '3' }))
    .waitFor();
  await button('operations.warehouse.action.viewInventory').first().click();
  await heading('details.stock.section.batches').waitFor();
  const stock = page.url();
  const current = async () => {
    const figure = page.getByText(say('details.stock.field.currentQuantity'), { exact: true }).locator('..');
    return Number((await figure.innerText()).split(/\s+/).at(-1));
  };
  const before = await current();

  await visit.open('/business/warehouse/breakage?keyword=P303-1');
  await button('details.warehouseOperation.action.viewDocument').first().click();
  await button('details.stock.action.completeBreakage').click();
  const document = await page
    .getByText(/^BR-\d+$/)
    .last()
    .innerText();
  await confirm('details.stock.action.confirmComplete', 'common.ok');
  await page.goto(stock);
  await page.getByText(document, { exact: true }).first().waitFor();
  assert.equal(await current(), before - 3);

  await visit.open('/business/warehouse/shipment');
  await button('operations.warehouse.action.viewShipment').first().click();
  await button('details.stock.action.outboundCreateDelivery').click();
  const order = await page
    .getByText(/^SO-\d+$/)
    .last()
    .innerText();
  await confirm('details.stock.action.confirmOutbound', 'details.stock.action.viewOutbound');
  await heading('details.stock.title.outbound').waitFor();
  await page.getByText(order, { exact: true }).waitFor();
  // The page of its document has replaced the shipment's, which is no longer among those that wait.
  await page.goBack();
  await heading('operations.warehouse.tab.shipment').first().waitFor();
  assert.equal(await page.getByText(order, { exact: true }).count(), 0);
});
