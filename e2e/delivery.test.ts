import assert from 'node:assert/strict';
import { journey } from './browser';

const cutOff = { expectedErrors: /ERR_(FAILED|INTERNET_DISCONNECTED|CONNECTION)/ };

journey('a delivery gets its driver, is signed for without a network, and brings its money', cutOff, async (visit) => {
  const { page, say, button, field } = visit;
  const task = '/business/delivery/30014';
  const backToTask = (report: string) => visit.answer(say(report), 'details.deliveryOperation.action.backToTask');
  const submit = async (question: string) => {
    await button('details.warehouseOperation.action.confirmSubmit').click();
    await visit.answer(say(question), 'details.warehouseOperation.action.confirmSubmit');
  };
  const usual = 'details.deliveryOperation.confirm.defaultAction';
  const confirmSubmitted = () => backToTask('details.warehouseOperation.alert.submittedTitle');

  // The keeper gives the delivery to another driver.
  await visit.open();
  await visit.signIn('warehouse');
  await page.getByRole('tab').first().waitFor();
  await visit.open(task);
  for (const [change, label, choice] of [
    ['details.delivery.action.assignDriver', 'details.delivery.field.driver', /^Budi Hartanto/],
    ['details.delivery.action.changeVehicle', 'details.delivery.field.vehicle', /^DEMO 105/],
  ] as const) {
    await button(change).click();
    await button(label).click();
    await page.getByRole('button', { name: choice }).click();
    await button('details.deliveryOperation.action.saveDispatch').click();
    await visit.answer(say('details.deliveryOperation.confirm.dispatchSave'), 'details.deliveryResource.action.save');
    await backToTask('details.deliveryOperation.message.dispatchSaved');
  }
  await page.getByText('DEMO 105').waitFor();
  await visit.open('/settings');
  await button('settings.actions.logout').click();
  await visit.answer(say('settings.logout.confirm'), 'settings.actions.logout');

  // The new driver finds it among his own.
  await visit.signIn('driver');
  await field('operations.search.warehouseTask').fill('Sari Ombak');
  await page
    .getByRole('button', { name: say('operations.warehouse.action.viewDelivery') })
    .first()
    .click();
  await page.getByText('DL-30014', { exact: true }).waitFor();
  await button('details.delivery.action.load').click();
  await submit(usual);
  await confirmSubmitted();

  await page.context().route('https://uri.amap.com/**', (route) => route.fulfill({ body: 'A map' }));
  await button('details.delivery.action.navigate').click();
  const openMap = button('details.delivery.navigation.map.amap');
  await openMap.waitFor();
  const [map] = await Promise.all([page.waitForEvent('popup'), openMap.click()]);
  assert.match(map.url(), /marker\?position=[\d.]+,-?[\d.]+&name=/);
  await map.close();

  const sent: string[] = [];
  page.on('requestfinished', (request) => {
    const [, step] = /(common-image|\/arrive|\/sign)$/.exec(request.url()) ?? [];
    if (step && request.method() === 'POST') sent.push(step);
  });
  await button('details.delivery.action.arrive').click();
  await page.reload();
  await field('details.deliveryOperation.field.onSiteRemark').waitFor();
  await page.context().setOffline(true);
  await page.getByText(say('network.offline')).waitFor();
  await submit(usual);
  // Over a reload it has the router mount the whole app anew, and the arrival waits all the same.
  await page.goBack();
  await button('details.delivery.action.sign').click();
  await visit.choosePicture(button('details.deliveryOperation.action.uploadPhoto'));
  await submit('details.deliveryOperation.confirm.signOrComplete');
  await page.getByText(say('details.common.waitsForNetwork'), { exact: true }).waitFor();

  await page.context().setOffline(false);
  // Both are told, in whatever order their pages have been read again.
  await Promise.all([button('common.ok').click(), button('details.deliveryOperation.action.backToTask').click()]);
  // The photo and the arrival may go side by side; the signature follows both.
  assert.deepEqual([sent.slice(0, 2).sort(), sent.slice(2)], [['/arrive', 'common-image'], ['/sign']]);
  await page.getByText(say('details.delivery.event.signed'), { exact: true }).waitFor();

  for (const step of ['details.delivery.action.collectCod', 'details.delivery.action.submitReceipt']) {
    await button(step).click();
    await submit(usual);
    await confirmSubmitted();
  }
  await page.getByText(say('details.delivery.event.receiptSubmitted'), { exact: true }).waitFor();
});

journey('what fails after its page was left stays in sight until it is sent again or closed', {}, async (visit) => {
  const { page, say, button } = visit;
  await visit.open();
  await visit.signIn('driver');
  await page
    .getByRole('button', { name: say('operations.warehouse.action.viewDelivery') })
    .first()
    .click();
  await button('details.delivery.action.sign').click();
  await page.route('**/delivery/tasks/*/sign', async (route) => {
    await button('details.delivery.action.sign').waitFor();
    const headers = { 'Access-Control-Allow-Origin': '*' };
    await route.fulfill({ headers, json: { code: 500, message: 'Storage is full' } });
  });
  await button('details.warehouseOperation.action.confirmSubmit').click();
  await visit.answer(
    say('details.deliveryOperation.confirm.signOrComplete'),
    'details.warehouseOperation.action.confirmSubmit',
  );
  await page.goBack();
  await page.getByRole('alertdialog').getByText('Storage is full').waitFor();
  await page.unroute('**/delivery/tasks/*/sign');
  // Somebody may be typing as it comes.
  await page.keyboard.press('Space');
  await page.keyboard.press('Escape');
  // As a phone's browser does when somebody goes back twice.
  await page.getByRole('alertdialog').evaluate((dialog: HTMLDialogElement) => dialog.close());
  await visit.answer('Storage is full', 'common.retry');
  await visit.answer(say('details.warehouseOperation.alert.submittedTitle'), 'common.ok');
  await page.getByText(say('details.delivery.event.signed'), { exact: true }).waitFor();
});
