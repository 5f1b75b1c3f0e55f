import assert from 'node:assert/strict';
import { people } from '../demo-server/people';
import type { Words } from '../demo-server/words';
import { journey, type Options, type Visit } from './browser';

const visitors: Record<string, Options & { locale: keyof Words }> = {
  admin: { locale: 'en-US', size: 'wide' },
  sales: { locale: 'de-DE' },
  buyer: { locale: 'ja-JP' },
  warehouse: { locale: 'ja-JP', size: 'wide' },
  driver: { locale: 'en-US' },
  finance: { locale: 'zh-TW' },
  trainee: { locale: 'de-DE', size: 'wide' },
};

for (const { username, nickname, roles } of people) {
  const visitor = visitors[username]!;
  journey(`${username} signs in, stays signed in after a reload, and signs out`, visitor, async (visit) => {
    const { page, say, button } = visit;
    await visit.open();
    await visit.signIn(username);
    await visit.openMe();
    await page.getByText(nickname, { exact: true }).waitFor();
    await page
      .getByText(roles[0]?.name[visitor.locale] ?? say('settings.profile.staff'), { exact: true })
      .filter({ visible: true })
      .first()
      .waitFor();

    await page.reload();
    await page.getByText(nickname, { exact: true }).waitFor();

    await button('settings.actions.logout').click();
    await visit.answer(say('settings.logout.confirm'), 'settings.actions.logout');
    await button('auth.actions.signIn').waitFor();
    await page.reload();
    await button('auth.actions.signIn').waitFor();
  });
}

journey("the sign-in screen takes the place of the page's first picture", {}, async (visit) => {
  const { page } = visit;
  const boxOf = (selector: string) => page.locator(selector).boundingBox();
  let comeOn = () => {};
  const held = new Promise<void>((resolve) => (comeOn = resolve));
  await page.route('**/entry-*.js', (route) => held.then(() => route.continue()));
  const opening = visit.open();
  const form = await boxOf('#splash .form');
  const logo = await boxOf('#splash .logo');

  comeOn();
  await opening;
  await visit.button('auth.actions.signIn').waitFor();
  assert.deepEqual(await boxOf('[role=form]'), form);
  assert.deepEqual(await boxOf('div:has(> [aria-label*=Zentrova])'), logo);
  assert.equal(await page.locator('#splash').count(), 0);
});

const refused = { expectedErrors: /status of 401/ };

journey('a wrong password leaves what was typed, beside a new captcha', refused, async (visit) => {
  const { page, field } = visit;
  await visit.open();
  await page.route('**/auth/login', async (route) => {
    await field('auth.fields.password').focus();
    await route.continue();
  });
  await visit.signIn('sales', 'not-this-one');
  const report = page.getByRole('alertdialog').getByText('The account or the password is wrong.');
  await report.waitFor();
  // Who is typing as it comes doesn't close it with the next space.
  await page.keyboard.press('Space');
  assert.ok(await report.isVisible());
  await page.keyboard.down('Enter');
  await report.waitFor({ state: 'detached' });
  // Held for too long, the key would go on in the field.
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  assert.ok(await field('auth.fields.password').evaluate((input) => input === document.activeElement));
  assert.equal(await field('auth.fields.account').inputValue(), 'sales');
  assert.equal(await field('auth.fields.password').inputValue(), 'not-this-one');
  assert.equal(await field('auth.fields.captcha').inputValue(), '');
  await visit.signIn('sales');
  await visit.openMe();
});

journey('the sign-in screen changes its language, for the next visit too', { locale: 'de-DE' }, async (visit) => {
  await visit.open();
  await visit.button('auth.actions.switchLanguage').click();
  await visit.page.getByRole('button', { name: '日本語' }).click();
  visit.speaks('ja-JP');
  await visit.button('auth.actions.signIn').waitFor();
  await visit.page.reload();
  await visit.button('auth.actions.signIn').waitFor();
});

journey('the sign-in screen keeps room for the captcha where a phone shows it at twice its size', {}, async (visit) => {
  await visit.page.setViewportSize({ width: 195, height: 422 });
  await visit.open();
  await visit.signIn('trainee');
  await visit.page.getByRole('tab').first().waitFor();
});

journey('a link into the app asks a stranger to sign in', {}, async (visit) => {
  await visit.open('/settings');
  await visit.button('auth.actions.signIn').waitFor();
});

journey('two tabs have one session: who leaves or comes in one does so in the other', {}, async (first) => {
  const isHere = (visit: Visit, username: string) =>
    visit.page.getByText(people.find((person) => person.username === username)!.nickname, { exact: true }).waitFor();
  await first.open();
  await first.signIn('admin');
  await first.openMe();
  const second = await first.openSecondTab();
  await second.open('/settings');
  await isHere(second, 'admin');

  await second.button('settings.actions.logout').click();
  await second.answer(second.say('settings.logout.confirm'), 'settings.actions.logout');
  await first.button('auth.actions.signIn').waitFor();
  await second.signIn('trainee');
  await second.openMe();
  await first.openMe();
  await isHere(first, 'trainee');
});

journey('no token lies readable in the browser', {}, async (visit) => {
  const { page } = visit;
  const reply = page.waitForResponse((response) => response.url().endsWith('/auth/login'));
  await visit.open();
  await visit.signIn('admin');
  const { data } = await (await reply).json();
  assert.ok(data.token);
  await visit.openMe();
  // The session has been stored: it survives.
  await page.reload();
  await visit.openMe();
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }) + document.cookie);
  assert.ok(!stored.includes(data.token), 'The token lies in the clear.');
  assert.ok(!stored.includes('Mara'), 'A name lies in the clear.');
});

journey('a page that is opened by its address shows no other one, also while it loads', {}, async (visit) => {
  const { page, say } = visit;
  await visit.open();
  await visit.signIn('buyer');
  await page.getByRole('tab').first().waitFor();
  const shown = new Set<string>();
  page.on('framenavigated', (frame) => shown.add(frame.url()));
  await visit.open('/business/purchase-order/6045');
  await page.getByText('PO-6045', { exact: true }).first().waitFor();
  await visit.open('/operations?mode=purchase');
  await page.getByRole('tab', { name: say('tabs.business'), selected: true }).waitFor();
  assert.deepEqual(
    [...shown].map((address) => new URL(address).pathname),
    ['/business/purchase-order/6045', '/operations'],
  );
});
