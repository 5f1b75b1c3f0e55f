import { screen } from '@testing-library/react-native';
import type { CustomerRecord } from '@/frame/api/customers/customers';
import '@/testing/android';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { blockedIds, changesList, nothingChanged, toggled } from './blockDraft';

const customer = (id: number): CustomerRecord => ({ customerId: id, name: `Customer ${id}` });

it.each([
  ['sent sorted, the new ones last', [9, 4], [7, 5], [9, 4], [4, 9, 7, 5], true],
  ['unchanged once a choice is taken back', [4, 9], [7, 7, 4, 4], [4, 9], [4, 9], false],
  ['changed by a colleague meanwhile, and keeps both changes', [4, 9], [7, 9], [4, 6, 9], [4, 6, 7], true],
  ['as the colleague made it, where both did the same', [4, 9], [7, 9], [4, 7], [4, 7], false],
])('a list is %s', (_, loaded, taps, now, sent, changed) => {
  const before = loaded.map(customer);
  const draft = taps.reduce((last, id) => toggled(before, last, customer(id)), nothingChanged);
  expect(blockedIds(now.map(customer), draft)).toEqual(sent);
  expect(changesList(now.map(customer), draft)).toBe(changed);
});

describe('the manager', () => {
  const saves = () => requests('/product/12/blocked-customers').filter(({ method }) => method === 'PUT');
  beforeEach(() => {
    respond('/product/12', { name: 'Black tea' });
    respond('GET /product/12/blocked-customers', { items: [customer(1), customer(2)], total: 2 });
    // Without a total, a full page has another one after it.
    respond('/customer/list', ({ query }: { query: string }) =>
      query.includes('page=1')
        ? Array.from({ length: 30 }, (_, index) => customer(index + 1))
        : [customer(30), customer(31), { name: 'Nameless' }],
    );
  });

  it.each([
    [['erp:product:block-customer'], '12', /cannot maintain blocked customers/],
    [['erp:product:view', 'erp:product:block-customer'], 'x', 'Invalid business ID.'],
  ])('asks for nothing with the rights %j for the product "%s"', async (permissions, id, text) => {
    await openApp(`/business/product/blocked-customers/${id}`, { permissions });
    expect(screen.getByText(text)).toBeVisible();
    expect(requests().filter(({ path }) => path.includes('blocked-customers'))).toEqual([]);
  });

  it('keeps the choice through failures, sends the whole list, and says why it was refused', async () => {
    await openApp('/business/product-detail/12', { permissions: ['*'] });
    await press('Blocked Customers');
    await press('Load More Customers');
    expect(screen.queryByRole('button', { name: 'Load More Customers' })).toBeNull();
    await press(/^Customer 31/, { role: 'checkbox' });
    await press('Remove Customer', { index: 0 });
    expect(screen.getByText('2 selected')).toBeVisible();

    // The answer is lost, and the list can't be read again either.
    respond('PUT /product/12/blocked-customers', new Response('', { status: 502 }));
    respond('GET /product/12/blocked-customers', refusal(500, 'Busy.'));
    await press('Save Block List');
    await pass(12_000);
    expect(saves()[0]?.body).toEqual({ customerIds: [2, 31] });
    await answer('Close');
    expect(screen.getByText('2 selected')).toBeVisible();

    respond('PUT /product/12/blocked-customers', refusal(1400, 'Customer 31 is a partner.'));
    await press('Save Block List');
    await answer('Retry');
    expect(screen.getByText('Customer 31 is a partner.')).toBeVisible();

    await press('Cancel');
    expect(alerts()).toEqual([['Discard unsaved changes?', expect.any(String)]]);
    await answer('Keep Editing');
    respond('PUT /product/12/blocked-customers', () => {
      respond('GET /product/12/blocked-customers', [customer(2), customer(31)]);
      return null;
    });
    await press('Save Block List');
    expect(alerts()).toEqual([['Saved', 'Blocked customers updated.']]);
    await answer('Back to Product');
    expect(screen.getByText('Hidden from 2 customers')).toBeVisible();
    expect(screen.getByText('Customer 31')).toBeVisible();
  });

  it('searches from the first page on', async () => {
    await openApp('/business/product/blocked-customers/12', { permissions: ['*'] });
    respond('/customer/list', []);
    type('Search customer/code/contact/phone', ' fig ');
    await pass(100);
    expect(screen.getByText('No matching customers. Try another keyword.')).toBeVisible();
    expect(requests('/customer/list').at(-1)?.query).toBe('keyword=fig&page=1&pageSize=30&status=active');
  });
});
