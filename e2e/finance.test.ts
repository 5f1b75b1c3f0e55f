import assert from 'node:assert/strict';
import { journey } from './browser';

journey('what a customer owes reads the same in every list, and the search goes along', {}, async (visit) => {
  const { page, say, button, field } = visit;
  const mode = (key: string) => page.getByRole('tab', { name: say(key), exact: true });
  await visit.open();
  await visit.signIn('finance');

  await mode('finance.mode.customerBill').click();
  await mode('finance.range.all').click();
  await field('finance.placeholder.searchCustomerCodeMobile').pressSequentially('tannwinkel');
  await page.waitForURL(/range=all&keyword=tannwinkel$/);
  await page.getByText(say('pagination.summary', { page: '1', totalPages: '1', total: '1' })).waitFor();
  await button('finance.action.viewDetail').click();
  await page.getByRole('heading', { name: say('finance.title.customerBillDetail') }).waitFor();
  const debt = await page.getByText(say('finance.metric.debt'), { exact: true }).locator('xpath=..').innerText();

  await page.goBack();
  await mode('finance.mode.capital').click();
  await page.getByText(say('pagination.summary', { page: '1', totalPages: '1', total: '1' })).waitFor();
  const owed = await page.getByText(/^Debt ¥/).innerText();
  assert.equal(owed.replace('Debt ', ''), debt.split('\n')[1]);
  assert.notEqual(owed, 'Debt ¥\u00A00.00');
});
