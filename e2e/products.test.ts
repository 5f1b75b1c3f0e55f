import assert from 'node:assert/strict';
import { journey, until } from './browser';

journey('a product is made, ordered, priced anew, kept from customers, and another approved', {}, async (visit) => {
  const { page, say, button, field } = visit;
  const task = (name: string) => visit.open(`/business/product/${name}`);
  await visit.open();
  await visit.signIn('admin');
  await page.getByRole('tab').first().waitFor();

  await visit.open('/operations?mode=product');
  await page.getByRole('button', { name: say('operations.product.action.newProduct') }).click();
  await visit.choosePicture(button('details.productForm.action.uploadImage'));
  await visit.answer(say('details.productForm.message.uploadedDescription'), 'common.ok');
  await field('details.productForm.field.productName').fill('Smyrna figs');
  await field('details.productForm.field.productCode').fill('FIG');
  await page.getByRole('link', { name: say('details.productForm.action.addSku') }).click();
  // The new card stands below the screen, and comes into sight.
  const newCode = field('details.productForm.field.skuCode').nth(1);
  await until(() => newCode.evaluate((input) => input.getBoundingClientRect().bottom < innerHeight));
  const skus = [
    ['Loose', 'FIG-1', 'kg', '18.50'],
    ['Tray', 'FIG-2', 'tray', '64'],
  ];
  for (const [index, [name = '', code = '', unit = '', price = '']] of skus.entries()) {
    await field('details.productForm.field.skuName').nth(index).fill(name);
    await field('details.productForm.field.skuCode').nth(index).fill(code);
    await field('details.productForm.field.saleUnit').nth(index).fill(unit);
    await field('details.productForm.field.salePrice').nth(index).fill(price);
  }
  await button('details.productForm.action.createProduct').click();
  await visit.answer(say('details.productForm.confirm.saveDescription'), 'details.productForm.action.confirmSave');
  await visit.answer(say('details.productForm.message.productSaved'), 'details.productForm.action.viewProduct');
  await page.getByText('Smyrna figs').waitFor();
  const productAddress = new URL(page.url()).pathname;

  await visit.open('/order/create');
  await button('orders.form.field.customer').click();
  await page.getByRole('button', { name: /The Copper Turnip/ }).click();
  await field('orders.form.placeholder.searchProducts').fill('figs');
  await page.getByText('Tray · FIG-2').waitFor();

  await task('sku');
  await field('details.productMaintenance.placeholder.searchProductSku').fill('FIG-1');
  await page.getByRole('button', { name: /Smyrna figs/ }).click();
  await button('details.productMaintenance.action.editSkuSettings').click();
  await field('details.productMaintenance.field.salePrice').fill('21.75');
  await button('details.productMaintenance.action.saveSkuSettings').click();
  await visit.answer(
    say('details.productMaintenance.confirm.saveSkuDescription'),
    'details.productMaintenance.action.confirmSave',
  );
  await visit.answer(
    say('details.productMaintenance.message.skuSettingsUpdated'),
    'details.productMaintenance.action.viewDetail',
  );
  await visit.open(productAddress);
  await button('details.action.editProduct').click();
  assert.equal(await field('details.productForm.field.salePrice').first().inputValue(), '21.75');

  await visit.open('/business/product-detail/301');
  await page.getByText(say('details.blocked.countHidden', { count: '120' })).waitFor();
  await button('details.action.blockedCustomers').click();
  const free = page.getByRole('checkbox', { checked: false });
  for (let customer = 0; customer < 3; customer++) await free.first().click();
  await button('details.action.saveBlockList').click();
  await visit.answer(say('details.product.message.blockedUpdated'), 'details.action.backToProduct');
  await page.getByText(say('details.blocked.countHidden', { count: '123' })).waitFor();

  await task('pending?page=2');
  await page.getByRole('button', { name: /Kombucha/ }).click();
  await button('details.action.approve').click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: say('details.action.confirmApprove') })
    .click();
  await visit.answer(say('details.product.message.approved'), 'common.ok');
  await button('common.back').click();
  await page
    .getByRole('main')
    .getByText(say('pagination.summary', { page: '1', totalPages: '1', total: '20' }))
    .waitFor();
});

journey('sales people see products, and change none', {}, async (visit) => {
  const { page, say } = visit;
  await visit.open();
  await visit.signIn('sales');
  await page.getByRole('tab').first().waitFor();
  await visit.open('/business/product-detail/302');
  await page.getByText(say('details.blocked.countHidden', { count: '0' })).waitFor();
  for (const action of ['editProduct', 'blockedCustomers', 'approve']) {
    assert.equal(await visit.button(`details.action.${action}`).count(), 0);
  }

  // Who asks as a phone does gets what a phone can draw.
  const onPhones = await page.locator('img[src*="/pictures/goods/spinach/"]').evaluate(async (picture) => {
    const reply = await fetch((picture as HTMLImageElement).src);
    const { width, height } = await createImageBitmap(await reply.blob());
    return `${reply.headers.get('content-type')} ${width}x${height}`;
  });
  assert.equal(onPhones, 'image/png 864x576');
});

journey('a word longer than a line breaks, and the page stays as wide as the screen', {}, async (visit) => {
  const { page } = visit;
  const word = 'https://photos.example/'.padEnd(60, 'x');
  await page.route('**/api/product/comments?*', (route) =>
    route.fulfill({
      headers: { 'access-control-allow-origin': '*' },
      json: { code: 200, data: [{ id: 1, productName: word, customerName: word, content: word }] },
    }),
  );
  await visit.open();
  await visit.signIn('admin');
  await page.getByRole('tab').first().waitFor();
  await visit.open('/business/product/comment');
  const sideways = await page
    .getByText(word)
    .first()
    .evaluate((text) => {
      let part: Element | null = text;
      while (part && !/auto|scroll/.test(getComputedStyle(part).overflowY)) part = part.parentElement;
      return part && part.scrollWidth - part.clientWidth;
    });
  assert.equal(sideways, 0);
});
