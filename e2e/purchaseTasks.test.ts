import assert from 'node:assert/strict';
import { journey } from './browser';

journey('a buyer purchases what an alarm is about, and decides on prices', { locale: 'de-DE' }, async (visit) => {
  const { page, say, button, field } = visit;
  const tab = (key: string) => page.getByRole('tab', { name: say(key), exact: true });
  await visit.open();
  await visit.signIn('buyer');
  await tab('tabs.business').click();
  await visit.open('/alarms/supply');
  await button('finance.action.viewDetail').first().click();
  await page.getByRole('heading', { name: say('operations.alarm.title.detail') }).waitFor();
  const product = await page
    .getByText(say('operations.alarm.field.product'), { exact: true })
    .locator('xpath=following-sibling::*')
    .innerText();

  await visit.open('/operations');
  await tab('operations.module.purchase').click();
  await tab('operations.purchase.tab.task').click();
  await field('operations.search.purchaseTask').fill(product);
  await button('operations.purchase.action.viewTask').first().click();
  await page.getByText(product, { exact: true }).first().waitFor();
  await button('details.purchaseTask.action.fill').click();
  await field('details.purchaseTask.field.currentPurchaseQuantity').first().fill('1');
  await field('details.purchaseTask.field.purchasePrice').first().fill('4,5');
  await button('details.purchaseTask.action.generateOrder').click();
  await visit.answer(say('details.purchaseTask.title.generate'), 'details.purchaseTask.action.confirmGenerate');
  await visit.answer(say('details.purchaseTask.title.generated'), 'details.purchaseTask.action.viewPurchaseOrder');

  await button('details.order.action.more').click();
  await button('details.action.editRemark').click();
  await field('details.field.remark').fill('Bitte früh liefern');
  await button('details.action.saveRemark').click();
  await visit.answer(say('details.purchase.message.remarkSaved'), 'common.ok');
  await page.getByText('Bitte früh liefern').waitFor();
  await button('details.action.markPrinted').click();
  await button('details.action.confirmMark').click();
  await visit.answer(say('details.purchase.message.printed'), 'common.ok');
  assert.ok(await button('details.action.printed').isDisabled());
  // The order's page has replaced the form.
  await button('common.back').click();
  await button('details.purchaseTask.action.fill').waitFor();

  await visit.open('/business/purchase/audit');
  const open = button('operations.purchase.action.viewPriceAudit');
  const sheet = page.getByRole('dialog');
  const approve = { name: say('operations.priceAudit.action.approve'), exact: true };
  await open.nth(3).click();
  await page.getByRole('button', approve).click();
  await sheet.getByRole('button', approve).click();
  await sheet
    .getByRole('alert')
    .getByText(/mehr als ein Drittel/)
    .waitFor();
  await sheet.getByRole('button', { name: say('common.cancel'), exact: true }).click();
  const reject = { name: say('operations.priceAudit.action.reject'), exact: true };
  await page.getByRole('button', reject).click();
  await field('operations.priceAudit.field.rejectReason').fill('Zu teuer');
  await sheet.getByRole('button', reject).click();
  await visit.answer(say('operations.priceAudit.message.rejected'), 'common.ok');
  await page.getByText('Zu teuer').waitFor();
  await button('common.back').click();
  await open.first().click();
  await page.getByRole('button', approve).click();
  await sheet.getByRole('button', approve).click();
  await visit.answer(say('operations.priceAudit.message.approved'), 'common.ok');
});

journey('a buyer compares prices, and keeps a supplier’s certificate', { locale: 'de-DE' }, async (visit) => {
  const { page, say, button, field } = visit;
  await visit.open();
  await visit.signIn('buyer');
  await page.getByRole('tab', { name: say('tabs.business'), exact: true }).click();
  await visit.open('/business/purchase/inquiry');
  await button('purchase.inquiry.action.create').click();
  await field('purchase.inquiry.placeholder.searchProductSku').last().fill('Saffron');
  await page.getByRole('radio', { name: /Saffron.*P356-1$/ }).click();
  await page.getByRole('tab', { name: say('purchase.inquiry.source.market') }).click();
  await button('purchase.inquiry.field.price').click();
  await page.getByRole('textbox', { name: say('purchase.inquiry.field.price'), exact: true }).fill('31,25');
  await button('purchase.inquiry.action.submit').click();
  await visit.answer('31.25', 'purchase.common.submit');
  await page.getByRole('heading', { name: say('purchase.inquiry.title.detail') }).waitFor();
  // It stands in the comparison and in the list below.
  await page
    .getByText(/31\.25/)
    .nth(1)
    .waitFor();

  await visit.open('/business/purchase/supplier');
  await page.getByRole('button', { name: /^CV Ombak Rempah/ }).click();
  // It appears where the card was, and a second click there so soon would count as a glove's.
  await button('purchase.supplier.action.edit').press('Enter');
  await visit.choosePicture(button('purchase.supplier.action.uploadQualification'));
  await button('purchase.supplier.action.replaceQualification').waitFor();
  await field('purchase.supplier.field.name').fill('CV Ombak Rempah Baru');
  await button('purchase.supplier.action.save').click();
  await visit.answer(say('purchase.supplier.confirm.saveDescription'), 'purchase.common.save');
  await page.getByText(say('purchase.common.status.uploaded'), { exact: true }).waitFor();
  await button('common.back').click();
  await page.getByRole('button', { name: /^CV Ombak Rempah Baru/ }).waitFor();
});
