import assert from 'node:assert/strict';
import { journey } from './browser';

journey('an order is found by its state, a word, a filter and the page, also after a reload', {}, async (visit) => {
  const { page, say, button } = visit;
  const search = visit.field('orders.placeholder.searchOrderCustomerMobile');
  /** How many orders the list counts, once the address says this. */
  const countAt = async (address: RegExp) => {
    await page.waitForURL(address);
    const summary = await page
      .getByRole('main')
      .getByText(/^Page \d+\/\d+ · \d+ items$/)
      .innerText();
    return Number(summary.split(' ')[3]);
  };
  const firstOrder = () =>
    page
      .getByText(/^SO-\d+$/)
      .first()
      .innerText();

  await visit.open();
  await visit.signIn('sales');
  await visit.openTab('orders');
  const all = await countAt(/\/orders$/);
  await page.getByRole('radio', { name: say('orders.status.completed') }).click();
  const completed = await countAt(/status=completed$/);

  // Faster than the server answers.
  await search.pressSequentially('so-52');
  const named = await countAt(/keyword=so-52$/);
  assert.equal(await search.inputValue(), 'so-52');

  await button('common.filter').click();
  await page.getByRole('radio', { name: 'Harbour Cold Store' }).click();
  await button('orders.action.showResults').click();
  const fromHarbour = await countAt(/warehouseId=\d+$/);
  assert.ok(0 < fromHarbour && fromHarbour < named && named < completed && completed < all);

  await page.getByRole('button', { name: /^Warehouse: Harbour Cold Store/ }).click();
  assert.equal(await countAt(/keyword=so-52$/), named);

  await button('pagination.next').click();
  await countAt(/page=2/);
  const order = await firstOrder();
  await button('orders.action.orderDetail').first().click();
  await page.getByRole('heading', { name: say('details.order.title.detail') }).waitFor();
  await page.goBack();
  assert.equal(await firstOrder(), order);
  await page.reload();
  assert.equal(await firstOrder(), order);
  assert.equal(await search.inputValue(), 'so-52');
});

journey('each list opens at its own choice of days', { locale: 'de-DE' }, async ({ page, say, ...visit }) => {
  await visit.open();
  await visit.signIn('sales');
  await visit.openTab('orders');
  await page.getByRole('radio', { name: say('orders.status.completed') }).click();
  await page.getByRole('tab', { name: say('orders.queue.summary') }).click();
  const today = await page.getByRole('radio', { name: say('orders.date.today') }).boundingBox();
  assert.ok(today && today.x >= 0);
});

journey('the second tap of a glove presses nothing on the page that the first has opened', {}, async (visit) => {
  const { page, button } = visit;
  await visit.open();
  await visit.signIn('sales');
  await visit.openTab('orders');
  await button('orders.action.orderDetail').first().click();
  await button('details.order.action.shortAddress').dblclick();
  await button('orders.operation.action.saveDeliveryDetails').waitFor();
  assert.equal(await page.getByRole('alertdialog').count(), 0);
});
