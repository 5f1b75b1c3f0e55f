import { screen, userEvent } from '@testing-library/react-native';
import type { ImagePickerAsset } from 'expo-image-picker';
import { choosePhoto, type PhotoChoice } from '@/platform/photoLibrary';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers } from '@/testing/offers';
import { openApp, pass, press, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

jest.mock('@/platform/photoLibrary');

const everything = { permissions: ['*'] };
const bodies = (path: string) => requests(path).map(({ body }) => body);

it.each([
  ['/business/product/sku', ['erp:product-sku:update'], 'This account cannot view this page.'],
  ['/business/product/sku/0', [], 'This account cannot view SKUs.'],
  ['/business/product/sku/x', ['*'], 'SKU not found.'],
  ['/business/product/sku/edit/1.5', ['*'], 'SKU not found.'],
  ['/business/product/images/x', ['*'], 'Product image record not found.'],
  ['/business/product/images/edit/4', ['erp:product-image:update'], 'This account cannot view product images.'],
  ['/business/product/images/quick-associate', ['erp:product:update'], /cannot update product images/],
])('%s with the rights %j asks for nothing: %s', async (address, permissions, text) => {
  await openApp(address, { permissions });
  expect(screen.getByText(text)).toBeVisible();
  expect(requests().filter(({ path }) => path.startsWith('/product'))).toEqual([]);
});

it('a list that fails says why and keeps its search', async () => {
  respond('/product/skus', refusal(500, 'The index is being built.'));
  await openApp('/business/product/sku', everything);
  await pass(2000);
  expect(screen.getByText('The index is being built.')).toBeVisible();
  expect(screen.queryByText('No matching records')).toBeNull();
  respond('/product/skus', []);
  type('Search product/SKU', 'tea');
  await pass(100);
  expect(screen.getByText('No matching records')).toBeVisible();
});

it('the module leads to the SKUs’ own page', async () => {
  respond('/product/skus', [{ skuId: 0, id: 17, productName: 'Black tea' }, { productName: 'Nameless' }]);
  await openApp('/business/product', { permissions: ['erp:product-sku:view'] });
  await press(/^SKU/);
  expect(screen.getByLabelText('Search product/SKU')).toBeVisible();
  expect(screen.getAllByText('View Detail')).toHaveLength(1);
  await press(/^Black tea/);
  expect(requests('/product/skus').at(-1)?.query).toBe('id=17&page=1&pageSize=50');
});

describe('an SKU', () => {
  const tin = {
    skuId: 31,
    id: 7,
    productName: 'Black tea',
    skuName: 'Tin',
    salePrice: '4.50',
    availableQuantity: null,
  };
  beforeEach(() => respond('/product/skus', [tin]));

  it.each([
    ['SKU 31', '/business/product/sku/31', [{ skuId: 5 }, tin], 'Tin'],
    ['the only row, which has no id', '/business/product/sku/31', [{ ...tin, skuId: 0, id: null }], 'Tin'],
    ['nothing, where the row is another SKU', '/business/product/sku/7', [tin], 'SKU not found.'],
  ])('shows %s', async (_, address, rows, text) => {
    respond('/product/skus', rows);
    await openApp(address, everything);
    expect(screen.getByText(text)).toBeVisible();
  });

  it('shows how it is sold', async () => {
    await openApp('/business/product/sku/31', everything);
    for (const text of ['On Shelf', 'Manual Quantity', '¥\u00A04.50']) expect(screen.getByText(text)).toBeVisible();
  });

  it('offers what the rights allow', async () => {
    await expectOffers(
      {
        address: '/business/product/sku/31',
        view: 'erp:product-sku:view',
        call: '/product/skus',
        states: { found: [tin] },
      },
      { 'Edit SKU Settings': ['erp:product-sku:update'] },
    );
  });

  it.each([
    ['', '1'],
    ['12,50', '1'],
    ['-0.01', '1'],
    ['1', 'many'],
    ['1', '-1'],
  ])('isn’t sold for "%s" with "%s" in stock', async (price, quantity) => {
    await openApp('/business/product/sku/edit/31', everything);
    type('Sale Price', price);
    type('Available Quantity', quantity);
    await press('Save SKU Settings');
    expect(alerts()).toEqual([['Invalid Input', 'Price and available quantity must be non-negative numbers.']]);
  });

  it('has another price everywhere once it is saved', async () => {
    respond('/product/12', { name: 'Black tea', skus: [tin] });
    respond('/product/12/blocked-customers', []);
    respond('/product/skus/31/setting', refusal(1400, 'The price is below its cost.'));
    await openApp('/business/product/sku/31', everything);
    await press('Edit SKU Settings');
    // What is taken back isn't lost.
    await userEvent.press(screen.getByRole('radio', { name: 'Off Shelf' }));
    await userEvent.press(screen.getByRole('radio', { name: 'On Shelf' }));
    await press('Back');
    expect(alerts()).toEqual([]);

    await press('Edit SKU Settings');
    type('Sale Price', ' 5.125 ');
    await press('Save SKU Settings');
    await answer('Save');
    expect(screen.getByText('The price is below its cost.')).toBeVisible();
    respond('/product/skus/31/setting', () => {
      respond('/product/skus', [{ ...tin, salePrice: 5.13 }]);
      return null;
    });
    await press('Save SKU Settings');
    await answer('Save');
    expect(bodies('/product/skus/31/setting')[1]).toEqual({
      salePrice: 5.13,
      availableQuantity: null,
      status: 1,
      autoStockEnabled: 0,
    });
    await answer('View Detail');
    expect(screen.getByText('¥\u00A05.13')).toBeVisible();
  });

  it('can be ordered in the quantity that stood in sight, whatever the stock is by then', async () => {
    respond('/product/skus', [{ ...tin, availableQuantity: 40, autoStockEnabled: 1 }]);
    respond('/product/skus/31/setting', null);
    await openApp('/business/product/sku/edit/31', everything);
    await userEvent.press(screen.getByRole('radio', { name: /Manual/ }));
    respond('/product/skus', [{ ...tin, salePrice: 6, availableQuantity: 0, autoStockEnabled: 1 }]);
    await press('Save SKU Settings');
    await answer('Save');
    const expected = { salePrice: 6, availableQuantity: 40, autoStockEnabled: 0 };
    expect(bodies('/product/skus/31/setting')).toMatchObject([expected]);
  });

  it('has its old price again where that is put back after a save without an answer', async () => {
    respond('/product/skus/31/setting', () => {
      respond('/product/skus', [{ ...tin, salePrice: 45 }]);
      throw new TypeError('Network request failed');
    });
    await openApp('/business/product/sku/edit/31', everything);
    type('Sale Price', '45');
    await press('Save SKU Settings');
    await answer('Save');
    await answer('Close');
    type('Sale Price', '4.5');
    await press('Save SKU Settings');
    await answer('Save');
    await answer('Retry');
    expect(bodies('/product/skus/31/setting')).toMatchObject([{ salePrice: 45 }, { salePrice: 4.5 }]);
  });
});

describe('the pictures of a product', () => {
  const product = {
    productId: 12,
    productName: 'Black tea',
    mainImage: '',
    galleryImages: [{ imageUrl: '' }, { imageUrl: 'a.png', objectKey: 'a' }, null, { imageUrl: 'b.png', sort: '7' }],
  };
  const choose = (choice: Partial<PhotoChoice>) => jest.mocked(choosePhoto).mockResolvedValue(choice as PhotoChoice);
  beforeEach(() => {
    respond('/product/images', [product]);
    respond('/business-upload/product-image', { url: 'new.png', key: 'new' });
    choose({ outcome: 'chosen', photo: { uri: 'file:///new.png', fileName: 'new.png' } as ImagePickerAsset });
  });

  it.each([
    ['/business/product/image', ['Quick Associate Main Images']],
    ['/business/product/images/12', ['Manage Product Images']],
    ['/business/product/images/edit/12', ['Upload', 'Add', 'Delete']],
  ])('offer at %s to those with the right: %j', async (address, labels) => {
    await expectOffers(
      { address, view: 'erp:product-image:view', call: '/product/images', states: { found: [product] } },
      Object.fromEntries(labels.map((label) => [label, ['erp:product-image:update']])),
    );
  });

  it('are written one after the other, each from what the server has now', async () => {
    let arrive = (_: unknown) => {};
    respond('/product/12/gallery-images', () => {
      respond('/product/images', () => new Promise((resolve) => (arrive = resolve)));
      return null;
    });
    await openApp('/business/product/images/edit/12', everything);
    await press('Add');
    expect(bodies('/product/12/gallery-images')).toEqual([
      {
        images: [
          { imageUrl: 'a.png', objectKey: 'a', sort: 1 },
          { imageUrl: 'b.png', sort: 7 },
          { imageUrl: 'new.png', objectKey: 'new', sort: 2 },
        ],
      },
    ]);
    // However long the pictures take to be read again.
    await pass(15_000);
    await answer('OK');
    for (const name of ['Add', 'Upload', 'Delete']) {
      expect(screen.getAllByRole('button', { name })[0]).toBeDisabled();
    }
    const galleryImages = [
      { imageUrl: 'c.png', sort: 4 },
      { imageUrl: 'd.png', sort: 6 },
    ];
    arrive([{ ...product, galleryImages }]);
    await pass(100);
    respond('/product/images', [{ ...product, galleryImages }]);
    await press('Delete', { index: 0 });
    await answer('Delete');
    expect(bodies('/product/12/gallery-images')[1]).toEqual({ images: [{ imageUrl: 'd.png', sort: 0 }] });
    expect(alerts()).toEqual([]);
  });

  it('go one by one, whatever colleagues have done to the others meanwhile', async () => {
    await openApp('/business/product/images/edit/12', everything);
    const galleryImages = ['b.png', 'c.png'].map((imageUrl, sort) => ({ imageUrl, sort }));
    respond('/product/images', [{ ...product, galleryImages }]);
    await press('Delete', { index: 1 });
    await answer('Delete');
    expect(bodies('/product/12/gallery-images')).toEqual([{ images: [{ imageUrl: 'c.png', sort: 0 }] }]);
  });

  it('aren’t replaced by a new one where the server doesn’t say which there are', async () => {
    await openApp('/business/product/images/edit/12', everything);
    await pass(60_000);
    respond('/product/images', []);
    await press('Add');
    expect(bodies('/product/12/gallery-images')).toEqual([]);
    expect(alerts()).toEqual([['Upload Failed', 'Product image record not found.']]);
  });

  it('lose the main one by an empty address, and say so when they don’t', async () => {
    respond('/product/images', [{ ...product, mainImage: null, imageUrl: 'main.png' }]);
    respond('/product/12/main-image', refusal(1400, 'A shop shows it.'));
    await openApp('/business/product/images/edit/12', everything);
    await press('Clear');
    await answer('Clear');
    expect(bodies('/product/12/main-image')).toEqual([{ imageUrl: '' }]);
    expect(alerts()).toEqual([['Save failed', 'A shop shows it.']]);
    await answer('OK');
    expect(screen.getByRole('button', { name: 'Replace' })).toBeEnabled();
  });

  it.each<[Partial<PhotoChoice>, unknown, string[][]]>([
    [{ outcome: 'cancelled' }, null, []],
    [{ outcome: 'refused' }, null, [['Upload Failed', 'Allow photo access before uploading images']]],
    [{}, refusal(500, 'The disk is full.'), [['Upload Failed', 'The disk is full.']]],
  ])('stay as they are when the choice is %j and the server gives %j', async (choice, reply, told) => {
    if (choice.outcome) choose(choice);
    respond('/business-upload/product-image', reply);
    await openApp('/business/product/images/edit/12', everything);
    await press('Upload');
    expect(alerts()).toEqual(told);
    expect(requests('/product/12/main-image')).toEqual([]);
  });

  it('are given to all products without a main one', async () => {
    respond('/product/images/quick-associate', { associatedCount: 0 });
    await openApp('/business/product/images/quick-associate', everything);
    await press('Start Quick Association');
    await press('Associate');
    expect(bodies('/product/images/quick-associate')).toEqual([{ onlyWithoutMainImage: true }]);
    expect(screen.getByText('0 products received a main image.')).toBeVisible();
  });
});
