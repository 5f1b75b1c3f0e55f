import assert from 'node:assert/strict';
import { journey } from './browser';

journey('a sales person looks a customer up, decides on applications and answers a complaint', {}, async (visit) => {
  const { page, say, button, field } = visit;
  const openList = (queue: string) => page.getByRole('button', { name: say(`customers.title.${queue}`) }).click();
  const openRecord = (name: string | RegExp) => page.getByRole('button', { name }).first().click();
  const confirm = (key: string) =>
    page
      .getByRole('dialog')
      .getByRole('button', { name: say(key), exact: true })
      .click();
  const back = () => button('common.back').click();

  await visit.open();
  await visit.signIn('sales');
  await button('workbench.shortcut.customers').click();
  await openList('customer');
  await field('customers.placeholder.search').fill('eulenspatz');
  await openRecord('Feinkost Eulenspatz');
  await page.getByText(say('customers.quote.limitNote')).waitFor();
  await page.getByText(say('customers.priceSource.customerGroup'), { exact: true }).first().waitFor();
  await back();
  await back();

  await openList('pending');
  await openRecord('The Quillbury Inn');
  await button('customers.action.approve').click();
  await confirm('customers.action.approve');
  const refusal = page.getByRole('dialog').getByRole('alert');
  assert.match(await refusal.innerText(), /Credit code .* is already registered by Gasthaus Moosbirkel/);
  await confirm('common.cancel');
  await button('customers.action.reject').click();
  await field('customers.reason.reject').fill('Please order through your main branch.');
  await confirm('customers.action.reject');
  await visit.answer(say('customers.message.rejected'), 'customers.action.backToList');
  await openRecord('Gasthaus Zaunkönig');
  await button('customers.action.approve').click();
  await confirm('customers.action.approve');
  await visit.answer(say('customers.message.approved'), 'customers.action.backToList');
  await page
    .getByRole('main')
    .getByText(say('pagination.summary', { page: '1', totalPages: '3', total: '43' }))
    .waitFor();
  await back();

  await openList('feedback');
  const complaint = page.getByRole('button', { name: say('customers.feedback.type.complaint') }).first();
  const name = await complaint.innerText();
  await complaint.click();
  await button('customers.action.processFeedback').click();
  await field('customers.reason.handlerRemark').fill('Replaced this morning.');
  await confirm('customers.action.confirmProcess');
  await visit.answer(say('customers.feedback.message.processed'), 'common.ok');
  await page.getByText('Replaced this morning.', { exact: true }).waitFor();
  await button('customers.action.reopen').click();
  await confirm('customers.action.reopen');
  await visit.answer(say('customers.feedback.message.reopened'), 'common.ok');
  await button('customers.action.processFeedback').waitFor();
  await button('customers.action.openProfile').click();
  await page.getByText(name.split('\n')[0]!).last().waitFor();

  // Whoever was taken on can order at once.
  await visit.open('/order/create');
  await button('orders.form.field.customer').click();
  await field('common.search').fill('zaun');
  await page.getByText('Gasthaus Zaunkönig', { exact: true }).click();
});
