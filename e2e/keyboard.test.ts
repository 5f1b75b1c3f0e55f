import assert from 'node:assert/strict';
import { journey, until } from './browser';

journey('a keyboard alone is enough, and says where one is', {}, async (visit) => {
  const { page, say, button } = visit;
  const focused = (name: string) => page.locator(':focus').and(page.getByRole('button', { name, exact: true }));

  await visit.open();
  const remember = page.getByRole('checkbox', { name: say('auth.rememberAccount') });
  await remember.press('Space');
  await remember.and(page.getByRole('checkbox', { checked: false })).waitFor();

  // In an open list one types what one looks for, spaces and all.
  const languages = button('auth.actions.switchLanguage');
  await languages.press('Enter');
  await page.keyboard.type('bahasa i');
  await focused('Bahasa Indonesia').waitFor();
  await languages.press('Enter');
  await focused('Bahasa Indonesia').waitFor({ state: 'detached' });

  await visit.signIn('sales');
  await page
    .getByRole('link', { name: say('workbench.viewAll') })
    .first()
    .press('Enter');
  await page.locator('h1:focus', { hasText: say('tabs.orders') }).waitFor();
  // The page behind has the same link, and no key gets there.
  await page.locator('[aria-hidden=true] [role=link]').first().focus();
  await page.locator('h1:focus').waitFor();

  // An order with more products than its card is wide.
  const products = page.getByRole('group', { name: say('operations.picking.metric.products') }).first();
  await products.press('ArrowRight');
  await until(() => products.evaluate((strip) => strip.scrollLeft > 0));

  await page.getByRole('tab', { name: say('orders.queue.returns') }).press('Space');
  await page.getByRole('tab', { name: say('orders.queue.returns'), selected: true }).waitFor();
  await page.getByRole('tab', { name: say('tabs.me') }).press('Space');

  // A new page goes on from its heading, and the one before from the button that led away.
  await button('settings.profile.password').press('Enter');
  await page.locator('h1:focus', { hasText: say('settings.tile.password') }).waitFor();
  assert.equal(await page.title(), `${say('settings.tile.password')} · Zentrova`);
  await button('common.back').press('Enter');
  await focused(say('settings.profile.password')).waitFor();
  assert.equal(await page.title(), `${say('settings.title.me')} · Zentrova`);

  await button('settings.actions.logout').press('Space');
  await button('common.cancel').press('Enter');
  await focused(say('settings.actions.logout')).waitFor();
});

journey('a keyboard goes on where its button was, also when that has gone', {}, async (visit) => {
  const { page, say, button, field } = visit;
  const focus = page.locator(':focus');

  await visit.open();
  await visit.signIn('admin');
  await visit.openTab('orders');
  const tools = page.getByRole('button', { name: say('workbench.tools.title'), expanded: true }).and(focus);
  await button('workbench.tools.title').filter({ visible: true }).press('Enter');
  await tools.press('Tab');
  await page.keyboard.press('Escape');
  await page
    .getByRole('button', { name: say('workbench.tools.title'), expanded: false })
    .and(focus)
    .waitFor();
  const search = field('orders.placeholder.searchOrderCustomerMobile');
  await search.fill('so-');
  await search.press('Enter');
  await page
    .getByRole('status')
    .getByText(/ items$/)
    .waitFor();
  await search.and(focus).waitFor();
  await page.getByRole('radio', { name: say('orders.label.all') }).press('ArrowRight');
  await page
    .getByRole('radio', { name: say('orders.status.pending'), checked: true })
    .and(focus)
    .waitFor();
  await page.waitForURL(/status=pending/);
  const order = page.getByRole('group', { name: /^SO-/ }).first();
  await order.getByRole('button', { name: say('orders.action.orderDetail') }).press('Enter');
  await button('details.order.action.approve').focus();
  await page.keyboard.down('Enter');
  await page.locator('dialog :focus').waitFor();
  // Held for too long, the key would close the question again.
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await button('details.order.action.confirmApprove').last().press('Enter');
  await button('common.ok').press('Enter');
  await button('details.order.action.outbound').and(focus).waitFor();
  await button('common.back').press('Enter');

  await button('orders.action.new').press('Enter');
  await button('orders.form.field.customer').press('Enter');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: say('orders.form.field.customer'), expanded: false }).press('Enter');
  await page.keyboard.type('copper t');
  await page.getByRole('button', { name: 'The Copper Turnip' }).press('Enter');
  await button('orders.form.accessibility.addProduct').first().focus();
  await page.keyboard.down('Space');
  await field('orders.form.field.quantity').and(focus).waitFor();
  // Held for too long, the key would type over the quantity.
  await page.keyboard.down('Space');
  await page.keyboard.up('Space');
  assert.match(await focus.inputValue(), /^[0-9.]+$/);
});
