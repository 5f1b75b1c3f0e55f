import { screen } from '@testing-library/react-native';
import type { PriceCell } from '@/frame/api/products/prices';
import { translateApp } from '@/i18n/i18n';
import '@/testing/android';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers } from '@/testing/offers';
import { openApp, press, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { ratingOf } from './commentStatus';
import { priceCellSummary } from './priceTexts';

const everything = { permissions: ['*'] };
const asked = (path: string) => requests(path).map(({ query }) => query);

describe('the prices of one kind', () => {
  it.each<[string, PriceCell | unknown[] | string | null]>([
    ['None', { count: 0, minPrice: 5 }],
    ['None', null],
    ['None', [1]],
    ['3 · ¥\u00A05.00-¥\u00A08.00', { count: '3', minPrice: 5, maxPrice: 8 }],
    // They read the same.
    ['3 · ¥\u00A05.00', { count: 3, minPrice: 5, maxPrice: 5.001 }],
    ['2 · ¥\u00A08.00', { count: 2, minPrice: null, maxPrice: 8 }],
  ])('read %j: %j', (text, cell) => {
    expect(priceCellSummary(cell, translateApp)).toBe(text);
  });
});

it.each([
  [5, 4.5],
  [4, '4.4'],
  [5, 7],
  [0, -2],
  [0, 'many'],
  [0, null],
])('gives %d stars for %j', (stars, rating) => {
  expect(ratingOf(rating)).toBe(stars);
});

describe('the lists', () => {
  it.each([
    ['pending', '/product/pending', 'keyword=tea&page=1&pageSize=20'],
    ['quote-summary', '/price/quote-summary', 'keyword=tea&page=1&pageSize=20'],
    ['comment', '/product/comments', 'keyword=tea&page=1&pageSize=20&status=pending'],
    // Its list can't be searched.
    ['price', '/price/list', 'page=1&pageSize=20&status=1'],
  ])('of the task "%s" ask %s?%s', async (task, path, query) => {
    respond(path, []);
    await openApp(`/business/product/${task}?keyword=%20tea%20`, everything);
    expect(asked(path)).toEqual([query]);
  });

  it('open the product, and offer no way to one without an id', async () => {
    respond('/product/list', {
      items: [
        { productId: '12', name: 'Black tea', code: 'T-1', price: 4.5, status: 1, unitName: 'kg' },
        { id: 0, productName: 'Nameless' },
      ],
      total: 0,
    });
    respond('/product/12', { name: 'Black tea' });
    respond('/product/12/blocked-customers', []);
    await openApp('/business/product/product', everything);
    expect(screen.getByText('Page 1/1 · 2 items')).toBeVisible();
    expect(screen.queryByText('Nameless')).toBeNull();
    await press(/^Black tea/);
    expect(screen.getByText('Product Detail')).toBeVisible();
  });

  it('tell a price that doesn’t exist from one of 0', async () => {
    respond('/price/quote-history', [{ id: 1, productName: 'Black tea', previousPrice: 0, action: 'sync' }, { id: 2 }]);
    await openApp('/business/product/quote-history', everything);
    expect(screen.getAllByText('—')).toHaveLength(1);
    expect(screen.getAllByText('¥\u00A00.00')).toHaveLength(3);
    expect(screen.getByText('Synced')).toBeVisible();
  });
});

describe('a product', () => {
  const tea = {
    name: 'Black tea',
    status: 1,
    auditStatus: 'PENDING',
    skus: { items: [{ skuName: 'Tin', productName: 'Black tea', salePrice: 4.5, availableQuantity: 7.5 }] },
  };
  beforeEach(() => {
    respond('/product/12', tea);
    respond('/product/12/blocked-customers', []);
    respond('/product/pending', ({ query }: { query: string }) =>
      query.includes('page=2') ? { items: [{ id: 12, ...tea }], total: 21 } : { items: [{ id: 3 }], total: 21 },
    );
  });

  it.each([
    ['/business/product-detail/x', ['*'], 'Invalid business ID.'],
    ['/business/product-detail/0', [], 'This account cannot view product detail.'],
    ['/business/product/comment/0', [], 'Invalid comment ID.'],
    ['/business/product/comment/5', ['erp:product-comment:audit'], 'This account cannot view product comments.'],
  ])('%s with the rights %j asks for nothing: %s', async (address, permissions, text) => {
    await openApp(address, { permissions });
    expect(screen.getByText(text)).toBeVisible();
    expect(requests().filter(({ path }) => path.startsWith('/product'))).toEqual([]);
  });

  it('offers what its state and the rights allow', async () => {
    await expectOffers(
      {
        address: '/business/product-detail/12',
        view: 'erp:product:view',
        call: '/product/12',
        states: { pending: tea, approved: { ...tea, auditStatus: 'approved' } },
      },
      {
        'Edit Product': ['erp:product:update'],
        'Blocked Customers': ['erp:product:block-customer'],
        Approve: ['erp:product-pending:audit', 'pending'],
        Reject: ['erp:product-pending:audit', 'pending'],
      },
    );
  });

  it('that was the last of page 2 leaves its list on page 1 once it is approved', async () => {
    respond('/product/12/approve', () => {
      respond('/product/12', { ...tea, auditStatus: 'approved' });
      respond('/product/pending', ({ query }: { query: string }) =>
        query.includes('page=2') ? { items: [], total: 20 } : { items: [{ id: 3, name: 'Salt' }], total: 20 },
      );
      return null;
    });
    await openApp('/business/product/pending?page=2', everything);
    await press(/^Black tea/);
    for (const text of ['Tin', 'x7.50', 'Price: ¥\u00A04.50']) expect(screen.getByText(text)).toBeVisible();
    expect(screen.queryByText(/^Amount/)).toBeNull();

    await press('Approve');
    await press('Approve');
    expect(alerts()).toEqual([['Done', 'Product approved']]);
    await answer('OK');
    expect(screen.queryByRole('button', { name: 'Reject' })).toBeNull();
    await press('Back');
    expect(screen.getByText('Salt')).toBeVisible();
  });

  it('is rejected with a reason only, and the server’s own stands in the sheet', async () => {
    respond('/product/12/reject', refusal(1400, 'Somebody has approved it.'));
    await openApp('/business/product-detail/12', { permissions: ['erp:product:view', 'erp:product-pending:audit'] });
    await press('Reject');
    await press('Confirm Reject');
    expect(screen.getByText('Enter a rejection reason')).toBeVisible();
    expect(requests('/product/12/reject')).toEqual([]);
    type('Reject Reason', ' Too dear ');
    await press('Confirm Reject');
    expect(requests('/product/12/reject')[0]?.body).toEqual({ rejectReason: 'Too dear' });
    expect(screen.getByText('Somebody has approved it.')).toBeVisible();
  });

  it('counts all whom it is hidden from, also where no page says how many there are', async () => {
    // The third page repeats the last of the second.
    const page = (first: number, length: number) => Array.from({ length }, (_, id) => ({ customerId: first + id }));
    const pages = [page(1, 50), page(51, 50), page(100, 21)];
    respond(
      '/product/12/blocked-customers',
      ({ query }: { query: string }) => pages[Number(/page=(\d)/.exec(query)![1]) - 1],
    );
    await openApp('/business/product-detail/12', { permissions: ['erp:product:view'] });
    expect(screen.getByText('Hidden from 120 customers')).toBeVisible();
    expect(screen.getByText('116 more in manage')).toBeVisible();
    expect(asked('/product/12/blocked-customers')).toHaveLength(3);
  });
});

describe('a comment', () => {
  const comment = {
    id: 51,
    productName: 'Black tea',
    status: 'Approved',
    images: [{ imageUrl: '' }],
    // Where a text belongs: it shows as nothing, and the rest stays in sight.
    rejectReason: { code: 3 },
  };
  beforeEach(() => {
    respond('/product/comments', ({ query }: { query: string }) =>
      query.startsWith('page=1') ? Array.from({ length: 50 }, (_, id) => ({ id: id + 1 })) : [comment],
    );
  });

  it('offers each status but its own, and its removal', async () => {
    const found = (status: string) => [{ ...comment, status }];
    const states = {
      pending: found('pending'),
      approved: found('approved'),
      hidden: found('hidden'),
      rejected: found('rejected'),
    };
    await expectOffers(
      {
        address: '/business/product/comment/51',
        view: 'erp:product-comment:view',
        call: '/product/comments',
        states,
      },
      {
        Approve: ['erp:product-comment:audit', 'pending', 'hidden', 'rejected'],
        Hide: ['erp:product-comment:audit', 'pending', 'approved', 'rejected'],
        Reject: ['erp:product-comment:audit', 'pending', 'approved', 'hidden'],
        Delete: ['erp:product-comment:delete'],
      },
    );
  });

  it('is found on a later page, hidden, and deleted', async () => {
    respond('/product/comments/51/review', () => {
      comment.status = 'hidden';
      return null;
    });
    respond('/product/comments/51', null);
    await openApp('/business/product/comment/51', everything);
    // Only the four words count, in exact case.
    expect(screen.getByText('Pending')).toBeVisible();
    await press('Hide');
    const walks = requests('/product/comments').length;
    await press('Confirm');
    expect(requests('/product/comments/51/review')[0]?.body).toEqual({ status: 'hidden' });
    expect(requests('/product/comments')).toHaveLength(walks + 2);
    await answer('OK');
    expect(screen.queryByRole('button', { name: 'Hide' })).toBeNull();

    await press('Delete');
    await press('Delete');
    expect(requests('/product/comments/51')[0]?.method).toBe('DELETE');
    expect(alerts()).toEqual([['Done', 'Comment deleted']]);
    // Nobody walks the list for what is gone.
    expect(requests('/product/comments')).toHaveLength(walks + 2);
  });
});
