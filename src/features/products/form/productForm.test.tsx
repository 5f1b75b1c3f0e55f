import { screen, userEvent } from '@testing-library/react-native';
import type { ImagePickerAsset } from 'expo-image-picker';
import type { ProductRecord } from '@/frame/api/products/products';
import { translateApp } from '@/i18n/i18n';
import { choosePhoto } from '@/platform/photoLibrary';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { addSku, productBody, productDraft, productProblem, removeSku, type SkuDraft } from './productDraft';

jest.mock('@/platform/photoLibrary');

const draftOf = (product: ProductRecord) => productDraft(product, 'Default Spec');
const tea = {
  id: 12,
  productName: 'Black tea',
  code: 'T-1',
  categoryId: 2,
  taxRate: '9.000',
  status: 'off',
  isBom: true,
  mainImage: 'old.png',
  skus: {
    records: [
      { id: 31, skuId: 7, name: 'Tin', skuCode: 'T-1-1', unitName: 'tin', price: 4.5, sort: 10, status: '' },
      { skuId: 32, skuName: 'Case', code: 'T-1-2', unitName: 'case', salePrice: 0.3333, marketPrice: 5, isWeight: 2 },
    ],
  },
};

describe('a product as it is sent back', () => {
  it('keeps what the server said, under one name for each thing', () => {
    const body = productBody(draftOf(tea));
    expect(body).toMatchObject({ name: 'Black tea', taxRate: 9, sort: 0, status: 0, isBom: 1, isPackage: 0 });
    expect(JSON.parse(JSON.stringify(body.skus))).toEqual([
      // An SKU without a market price has one of 0 from then on; a new one has none.
      {
        ...{ id: 31, skuName: 'Tin', skuCode: 'T-1-1', unitName: 'tin', salePrice: 4.5, marketPrice: 0 },
        ...{ minOrderQuantity: 1, availableQuantity: 0, sort: 10, status: 1, autoStockEnabled: 0, isWeight: 0 },
      },
      {
        ...{ id: 32, skuName: 'Case', skuCode: 'T-1-2', unitName: 'case', salePrice: 0.333, marketPrice: 5 },
        ...{ minOrderQuantity: 1, availableQuantity: 0, sort: 1, status: 1, autoStockEnabled: 0, isWeight: 0 },
      },
    ]);
  });

  it('leaves out what is empty, and puts a sort right that is none', () => {
    const draft = { ...draftOf({ name: ' Tea ', code: 'T', alias: '', description: ' ' }), sort: '2.5' };
    const [first] = draft.skus;
    const skus = addSku([{ ...first!, sort: 'x', minOrderQuantity: ' ' }]);
    const body = JSON.parse(JSON.stringify(productBody({ ...draft, skus })));
    const flags = { isTimePrice: 0, isPackage: 0, isBom: 0 };
    expect(body).toEqual({ name: 'Tea', code: 'T', taxRate: 0, sort: 0, status: 1, ...flags, skus: expect.anything() });
    expect(body.skus).toMatchObject([
      { skuName: 'Default Spec', sort: 0, minOrderQuantity: 0 },
      { skuName: '', sort: 1, minOrderQuantity: 1 },
    ]);
    expect(body.skus[0]).not.toHaveProperty('marketPrice');
    expect(body.skus[0]).not.toHaveProperty('id');
  });

  it('has one SKU at least, and the others keep their places', () => {
    const three = addSku(addSku(draftOf({}).skus));
    expect(removeSku(three, 1).map(({ sort }) => sort)).toEqual(['0', '2']);
    expect(addSku(removeSku(three, 1)).map(({ key }) => key)).toEqual([0, 2, 3]);
    expect(removeSku(three.slice(0, 1), 0)).toHaveLength(1);
  });

  it.each<[string | undefined, object, Partial<SkuDraft>]>([
    [undefined, {}, { salePrice: '0', minOrderQuantity: '', availableQuantity: ' ' }],
    ['Enter product name and code.', { name: ' ' }, { skuName: '' }],
    ['Fill every SKU name, code, and unit.\nCase', {}, { unitName: ' ' }],
    ['Fill every SKU name, code, and unit.\nSKU 2', {}, { skuName: ' ' }],
    ['Invalid sale price for Case.', {}, { salePrice: ' ' }],
    ['Invalid sale price for Case.', {}, { salePrice: '12,50' }],
    ['Invalid sale price for Case.', {}, { salePrice: '-1', availableQuantity: '-1' }],
    ['Invalid quantity for Case.', {}, { availableQuantity: '-0.5' }],
    ['Invalid quantity for Case.', {}, { minOrderQuantity: '1.2.3' }],
    ['“Market Price” must be a valid number, such as 12.5\nCase', {}, { marketPrice: 'cheap' }],
    ['“Tax Rate” must be a valid number, such as 12.5', { taxRate: '9 %' }, {}],
  ])('says %j of %j and the SKU %j', (message, product, sku) => {
    const { skus, ...draft } = draftOf(tea);
    const problem = productProblem({ ...draft, ...product, skus: [skus[0]!, { ...skus[1]!, ...sku }] }, translateApp);
    expect(problem?.message).toBe(message);
  });
});

describe('the form', () => {
  const lists = ['/product/list', '/product/pending', '/product/12/blocked-customers', '/product/40/blocked-customers'];
  beforeEach(() => {
    for (const list of lists) respond(list, []);
    respond('/product/categories', { items: [{ id: 2, name: 'Tea', code: 'TEA' }] });
    respond('/product/12', tea);
    respond('/product/40', { name: 'Green tea' });
  });

  it.each([
    ['/business/product/create', ['erp:product:update', 'erp:product:view'], 'This account cannot create products.'],
    // Nothing could fill the form, and its save would empty the product.
    ['/business/product/edit/12', ['erp:product:update'], 'This account cannot edit products.'],
  ])('%s asks for nothing with the rights %j: %s', async (address, permissions, text) => {
    await openApp(address, { permissions });
    expect(screen.getByText(text)).toBeVisible();
    expect(requests('/product/categories')).toEqual([]);
    expect(requests('/product/12')).toEqual([]);
  });

  it('makes a product with two SKUs and a picture, and opens it', async () => {
    let upload = (_: unknown) => {};
    respond('/business-upload/product-image', () => new Promise((resolve) => (upload = resolve)));
    respond('POST /product', { id: '40' });
    const photo = { uri: 'file:///tea.png', fileName: 'tea.png' } as ImagePickerAsset;
    jest.mocked(choosePhoto).mockResolvedValue({ outcome: 'chosen', photo });

    await openApp('/business/product/edit/abc', { permissions: ['*'] });
    expect(screen.getByText('New Product')).toBeVisible();
    type('Product Name', 'Green tea');
    type('Product Code', 'T-2');
    type('SKU Code', 'T-2-1');
    await userEvent.press(screen.getByRole('link', { name: 'Add SKU' }));
    type('SKU Name', 'Case', 1);
    type('SKU Code', 'T-2-2', 1);
    for (const index of [0, 1]) type('Unit', 'tin', index);
    type('Sale Price', '3.5', 1);

    // The picture that is on its way belongs to the product.
    await press('Upload Image');
    expect(screen.getByRole('button', { name: 'Create Product' })).toBeDisabled();
    upload({ url: 'new.png', key: 'new' });
    await pass(100);
    await answer('OK');
    await press('Create Product');
    await answer('Save');
    expect(requests('/product')[0]?.body).toMatchObject({
      name: 'Green tea',
      categoryId: 2,
      mainImage: 'new.png',
      skus: [{ skuName: 'Default Spec' }, { skuName: 'Case', salePrice: 3.5 }],
    });
    expect(alerts()).toEqual([['Saved', 'Product saved.']]);
    await answer('View Product');
    expect(screen.getByText('Green tea')).toBeVisible();
  });

  it('is filled by what the server has now, says why it wasn’t saved, and keeps what was typed', async () => {
    respond('PUT /product/12', refusal(1400, 'The code is taken.'));
    await openApp('/business/product-detail/12', { permissions: ['*'] });
    await pass(30_000);
    const ended = { categoryId: 9, categoryName: 'Herbs' };
    respond('GET /product/12', { ...tea, ...ended, skus: [{ ...tea.skus.records[0], price: 6 }] });
    await press('Edit Product');
    expect(screen.getByLabelText('Sale Price')).toHaveDisplayValue('6');
    expect(screen.getAllByText('Herbs')).toHaveLength(2);
    expect(screen.queryByRole('button', { name: 'Remove' })).toBeNull();
    type('Product Code', 'T-9');
    await press('Save Product');
    await answer('Save');
    expect(alerts()).toEqual([['Cannot Save', 'The code is taken.']]);
    await answer('OK');
    expect(screen.getByLabelText('Product Code')).toHaveDisplayValue('T-9');
    await press('Back');
    expect(alerts()).toEqual([['Discard unsaved changes?', expect.any(String)]]);
  });

  it('leaves a price that a colleague has changed since', async () => {
    respond('PUT /product/12', null);
    await openApp('/business/product/edit/12', { permissions: ['*'] });
    type('Alias', 'Assam');
    respond('GET /product/12', { ...tea, skus: [{ ...tea.skus.records[0], price: 6 }] });
    await press('Save Product');
    await answer('Save');
    const saved = requests('/product/12').find(({ method }) => method === 'PUT');
    expect(saved?.body).toMatchObject({ name: 'Black tea', alias: 'Assam', skus: [{ id: 31, salePrice: 6 }] });
  });
});
