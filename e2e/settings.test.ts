import { journey } from './browser';

journey(
  'a group of customers is made, used, changed and deleted, and the log tells of it',
  { locale: 'de-DE' },
  async (visit) => {
    const { page, say, button, field } = visit;
    const waitFor = (text: string) => page.getByText(text, { exact: true }).first().waitFor();
    const save = async (next: string) => {
      await button('settings.master.action.save').click();
      await visit.answer(say('settings.master.message.saved'), next);
    };

    await visit.open();
    await visit.signIn('admin');
    await visit.openMe();
    await button('settings.tile.customerGroup').click();
    await page.getByRole('link', { name: say('settings.master.action.new') }).click();
    await field('settings.master.field.code').fill('hotel');
    await field('settings.master.field.name').fill('Bäckereien');
    await field('settings.master.field.defaultDiscount').fill('0,85');
    await button('settings.master.action.save').click();
    // Hotels have that code.
    await page.getByRole('alert').getByText('hotel').waitFor();
    await field('settings.master.field.code').fill('bakery');
    await save('settings.master.action.backToList');

    await field('settings.master.placeholder.searchCodeName').fill('bäck');
    await waitFor(`bakery · ${say('settings.master.field.discountShort')} 0.85`);
    await button('settings.master.action.viewDetail').click();
    await button('settings.master.action.edit').click();
    await field('settings.master.field.name').fill('Bäcker');
    await save('settings.master.action.viewDetail');
    await waitFor('Bäcker');
    await button('settings.master.action.delete').click();
    await page.getByText(say('settings.master.confirm.deleteReferenced')).waitFor();
    await button('settings.master.action.confirmDelete').last().click();
    await field('settings.master.placeholder.searchCodeName').waitFor();

    await button('common.back').first().click();
    await button('settings.tile.operationLog').click();
    await field('settings.operationLog.search.placeholder').fill('Bäcker');
    await page.getByRole('button').filter({ hasText: 'Bäcker' }).first().click();
    await page.getByText('"discountRate": 0.85').waitFor();
  },
);
