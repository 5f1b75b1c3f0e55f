import assert from 'node:assert/strict';
import { journey } from './browser';

journey('what a customer owes reads the same in every list, and the search goes along', {}, async (visit) => {
  const { page, say, button, field } = visit;
  const mode = (key: string) => page.getByRole('tab', { name: say(key), exact: true });
  await visit.open();
  await visit.signIn('finance');
  await page.getByRole('tab', { name: say('tabs.finance') }).click();

  await visit.openTab('finance');
  await mode('finance.mode.customerBill').click();
  await mode('finance.range.all').click();
  await field('finance.placeholder.searchCustomerCodeMobile').pressSequentially('tannwinkel');
  await page.waitForURL(/range=all&keyword=tannwinkel$/);
  await page
    .getByRole('main')
    .getByText(say('pagination.summary', { page: '1', totalPages: '1', total: '1' }))
    .waitFor();
  await button('finance.action.viewDetail').click();
  await page.getByRole('heading', { name: say('finance.title.customerBillDetail') }).waitFor();
  const debt = await page.getByText(say('finance.metric.debt'), { exact: true }).locator('xpath=..').innerText();

  await page.goBack();
  await mode('finance.mode.capital').click();
  await page
    .getByRole('main')
    .getByText(say('pagination.summary', { page: '1', totalPages: '1', total: '1' }))
    .waitFor();
  const owed = await page.getByText(/^Debt ¥/).innerText();
  assert.equal(owed.replace('Debt ', ''), debt.split('\n')[1]);
  assert.notEqual(owed, 'Debt ¥\u00A00.00');
});

journey(
  'money is booked once, whatever becomes of the reply, and orders get one invoice',
  { expectedErrors: /ERR_FAILED/ },
  async (visit) => {
    const { page, say, button, field } = visit;
    const figure = async (key: string) => {
      const label = page.getByText(say(key), { exact: true }).locator('visible=true').first();
      const value = label.locator('xpath=following-sibling::*');
      return Number((await value.innerText()).replace(/[^\d.]/g, ''));
    };
    const enter = async (amount: number, writeOff = 0) => {
      await button('finance.action.enterCollection').click();
      // Browsers give a year of five digits while somebody types on, and 0026 for 26.
      await page.getByRole('button', { name: say('finance.receiptForm.field.receiptTime') }).click();
      const time = page.locator('[type="datetime-local"]');
      for (const typed of ['20261-03-10T14:05', '0026-03-10T14:05']) await time.fill(typed);
      await page.getByText('2026-03-10 14:05:00', { exact: true }).waitFor();
      await field('finance.receiptForm.field.amount.collection').fill(amount.toFixed(2));
      await field('finance.receiptForm.field.writeOffAmount').fill(String(writeOff));
      await button('finance.receiptForm.action.enterCollection').dblclick();
      await visit.answer(`Amount: ¥\u00A0${amount.toFixed(2)}`, 'finance.receiptForm.action.submit');
    };
    await visit.open();
    await visit.signIn('finance');
    await page.getByRole('tab', { name: say('tabs.finance') }).click();

    // A customer pays a part of an order, and later all but the last cent.
    await button('finance.action.viewDetail').first().click();
    const open = await figure('finance.metric.unprocessed');
    await enter(100);
    await visit.answer(
      say('finance.receiptForm.message.collectionRecorded'),
      'finance.receiptForm.action.backToFinance',
    );
    await button('common.back').click();
    assert.equal(await figure('finance.metric.unprocessed'), Number((open - 100).toFixed(2)));
    await enter(open - 100 - 0.01, 0.01);
    await visit.answer(
      say('finance.receiptForm.message.collectionRecorded'),
      'finance.receiptForm.action.backToFinance',
    );

    // Another one fills up its balance.
    await visit.open('/finance/customer-capitals/203');
    const balance = await figure('finance.customerCapital.field.balance');
    await button('finance.customerCapital.action.recharge').click();
    await field('finance.customerCapital.field.rechargeAmount').fill('250.5');
    await button('finance.customerCapital.action.submit').click();
    await visit.answer('¥\u00A0250.50', 'finance.customerCapital.action.submit');
    await visit.answer(
      say('finance.customerCapital.message.rechargeSubmitted'),
      'finance.customerCapital.action.backToDetail',
    );
    await page.getByText('¥\u00A0250.50').waitFor();
    assert.equal(await figure('finance.customerCapital.field.balance'), Number((balance + 250.5).toFixed(2)));

    // Three of its orders get an invoice, which was a mistake, and then another one.
    await visit.open('/finance/invoices');
    const invoice = async () => {
      await button('finance.invoice.action.create').click();
      await field('finance.invoice.placeholder.filterCustomer').fill('turnip');
      const orders = page.getByRole('checkbox', { name: /The Copper Turnip/ });
      for (const index of [0, 1, 2]) await orders.nth(index).click();
      const numbers = (await orders.allInnerTexts()).slice(0, 3).map((text) => text.slice(0, 7));
      await button('finance.invoice.action.submit').click();
      await visit.answer(`${say('finance.invoice.field.orders')}: 3`, 'finance.invoice.action.confirmCreate');
      await button('finance.invoice.action.void').waitFor();
      return numbers;
    };
    const first = await invoice();
    await button('finance.invoice.action.void').click();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: say('finance.invoice.action.submitConfirm') })
      .click();
    await page.getByText(say('finance.invoice.status.voided'), { exact: true }).locator('visible=true').waitFor();
    await button('common.back').click();
    assert.deepEqual(await invoice(), first);
    await visit.open('/finance/cod');

    // The next one's money arrives, but the answer doesn't.
    await button('finance.action.viewDetail').first().click();
    const owed = await figure('finance.metric.unprocessed');
    const payments = await visit.loseReplies('/finance/cod-receipts/pay');
    await enter(200);
    await visit.answer(say('details.unanswered.title'), 'details.unanswered.look');
    assert.equal(await figure('finance.metric.unprocessed'), Number((owed - 200).toFixed(2)));
    assert.equal(payments.length, 1);

    // The form waits underneath, and asks about its values only who leaves it.
    await button('common.back').click();
    await page.waitForURL(/\/receipt\//);
    await button('finance.receiptForm.action.enterCollection').click({ trial: true });
    await page.goBack().catch(() => undefined);
    await visit.answer(say('navigation.unsaved.message'), 'navigation.unsaved.discardAndLeave');
    await page.getByRole('heading', { name: say('finance.title.codCollectionDetail') }).waitFor();
  },
);

journey('a list stays where it is while it is read again', { locale: 'de-DE' }, async ({ page, say, ...visit }) => {
  await visit.open();
  await visit.signIn('finance');
  await page.getByRole('tab', { name: say('tabs.finance') }).click();
  await visit.open('/finance/account-period');
  const refresh = visit.button('details.common.refresh');
  const width = (await refresh.boundingBox())?.width;
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/api/finance/**', async (route) => {
    await answered;
    await route.continue();
  });
  await refresh.click();
  const refreshing = visit.button('details.common.refreshing');
  await refreshing.waitFor();
  assert.equal((await refreshing.boundingBox())?.width, width);
  answer();
  await refresh.waitFor();
});
