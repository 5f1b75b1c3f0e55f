import assert from 'node:assert/strict';
import { journey } from './browser';

const cutOff = { expectedErrors: /ERR_(FAILED|INTERNET_DISCONNECTED|CONNECTION)/ };

journey('a name that is saved without a network goes out by itself, once', cutOff, async (visit) => {
  const { page, say, button, field } = visit;
  const saves: string[] = [];
  page.on('requestfinished', (request) => {
    if (request.method() === 'PUT') saves.push(request.postData() ?? '');
  });
  await visit.open();
  await visit.signIn('driver');
  await visit.openMe();

  await page.context().setOffline(true);
  await page.getByText(say('network.offline')).waitFor();
  await button('settings.actions.openProfile').click();
  await field('settings.profile.nickname').fill('Karl on the road');
  await button('settings.profile.save').click();
  // Left and opened again, the same save still waits, and asks nobody for a second one.
  await button('common.back').click();
  await button('settings.actions.openProfile').click();
  assert.ok(await button('settings.profile.save').isDisabled());

  await page.context().setOffline(false);
  await visit.answer(say('settings.profile.savedMessage'), 'common.ok');
  await page.getByText(say('network.offline')).waitFor({ state: 'detached' });
  await button('common.back').click();
  await page.getByText('Karl on the road').waitFor();
  assert.equal(saves.length, 1);
});

journey('a picture and a name are chosen, and an edit is thrown away only after a question', {}, async (visit) => {
  const { page, say, button, field } = visit;
  await visit.open();
  await visit.signIn('trainee');
  await visit.openMe();
  await button('settings.actions.openProfile').click();

  await visit.choosePicture(button('settings.profile.chooseImage'));
  await button('settings.profile.replaceImage').waitFor();
  await field('settings.profile.nickname').fill('Robin');
  await button('settings.profile.save').click();
  await visit.answer(say('settings.profile.savedMessage'), 'common.ok');

  await field('settings.profile.nickname').fill('Somebody else');
  // The browser's own Back, which doesn't get through.
  page.goBack().catch(() => undefined);
  await visit.answer(say('navigation.unsaved.message'), 'navigation.unsaved.keepEditing');
  assert.equal(await field('settings.profile.nickname').inputValue(), 'Somebody else');
  await button('common.back').click();
  await visit.answer(say('navigation.unsaved.message'), 'navigation.unsaved.discardAndLeave');
  await page.getByText('Robin', { exact: true }).waitFor();
  await page.locator('img[src^="https://files.demo.invalid/"]').waitFor({ state: 'attached' });
});

journey('a new password is the one that signs in from then on', { locale: 'de-DE' }, async (visit) => {
  const { say, button, field } = visit;
  await visit.open();
  await visit.signIn('buyer');
  await visit.openMe();
  await button('settings.profile.password').click();
  await field('settings.password.current').fill('demo1234');
  await field('settings.password.new').fill('Größe-42');
  await field('settings.password.confirm').fill('Größe-42');
  await button('settings.password.change').click();
  await visit.answer(say('settings.password.changedMessage'), 'common.ok');
  await button('auth.actions.signIn').waitFor();
  await visit.signIn('buyer', 'Größe-42');
  await visit.openMe();
});
