/*
 * Opens the app at an address with a set of rights, presses and types as a user would, and then
 * checks the texts on screen and the calls that reached the stubbed server. The marketing lists
 * serve as the example for tabs, paging and addresses, and their calls are read back through
 * `asked`. Searching is tested on two purchase lists put in for the occasion, which note their own
 * requests in `searched`. The order of these calls is part of most expectations, so an extra
 * request fails a test just as a missing one does.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { operationModules } from '@/frame/access';
import { Permissions } from '@/frame/permissions';
import { expectOffers } from '@/testing/offers';
import { openApp, pass, press, type } from '@/testing/openApp';
import { requests, respond } from '@/testing/server';
import { modules, permittedGroups, permittedTasks } from './modules';
import type { ListTask } from './moduleTask';
import type { ModuleName } from './taskOrder';

/**
 * The totals decide whether there is a next page. At 20 rows a page, 60 coupons make three pages
 * and 45 promotions also three, while 3 presales fit on one.
 */
const lists = { '/marketing/coupons': 60, '/marketing/presales': 3, '/marketing/product-promotions': 45 };

// The same single record comes back whatever page is asked for; paging is driven by `total` alone.
// A test that needs other rows calls `respond` again for the same path.
beforeEach(() => {
  for (const [path, total] of Object.entries(lists)) respond(path, { items: [{ id: 5 }], total });
});

/** What the lists asked for, in order. */
const asked = () =>
  requests()
    .filter(({ path }) => path.startsWith('/marketing/'))
    .map(({ path, query }) => `${path}?${query}`);
/**
 * Pushes the route with its parameters, as a link on another screen would, instead of pressing a
 * tab. `act` lets React apply the navigation before the test goes on.
 */
const openFromOutside = async (mode: string, subMode: string) => {
  await act(async () => router.push({ pathname: '/(app)/(tabs)/operations', params: { mode, subMode } }));
  await pass(100);
};

// With the right `*` nothing is filtered out, so the groups of the page can be compared with the
// complete list of tabs. Both sides are sorted because the groups have an order of their own:
// product tabs start with `pending`, its groups with `product`. A task put into two groups appears
// twice and fails too.
test.each(Object.keys(modules) as ModuleName[])('every task of the %s module has its place on its page', (module) => {
  const onPage = permittedGroups(module, ['*']).flatMap(({ tasks }) => tasks.map(({ name }) => name));
  expect(onPage.sort()).toEqual(
    permittedTasks(module, ['*'])
      .map(({ name }) => name)
      .sort(),
  );
  // Without this second comparison, a task that is missing from both the tabs and the groups would
  // go unnoticed.
  expect(onPage.sort()).toEqual(Object.keys(modules[module].tasks).sort());
});

/**
 * The rights that the access table lists for marketing double as the permissions of a user who may
 * open that module.
 */
const marketers = operationModules.marketing;

describe('the operations tab', () => {
  // The empty query shows the default, the first marketing tab. In the fourth case the promotions
  // are asked for, but the user may see presales alone and gets those. In the last one the unknown
  // module gives way to marketing while `presale` is still honoured.
  it.each([
    ['', marketers, '/marketing/product-promotions'],
    ['?mode=marketing&subMode=coupon', ['*'], '/marketing/coupons'],
    // Another module's list, one without a right, and a module that nobody knows.
    ['?mode=marketing&subMode=task', ['*'], '/marketing/product-promotions'],
    ['?subMode=promotion', [Permissions.marketingPresaleView], '/marketing/presales'],
    ['?mode=sales&subMode=presale', marketers, '/marketing/presales'],
  ])('opens %j with the rights %j on %s', async (query, permissions, path) => {
    await openApp(`/operations${query}`, { permissions });
    // Comparing the whole array also proves that no default list was fetched on the way to the
    // right one.
    expect(asked()).toEqual([`${path}?page=1&pageSize=20`]);
  });

  // Each row gives the module, its view right without the `erp:` prefix, the path its list calls,
  // and the right that belongs to each button. The prefix is added below for the view right only;
  // the rights of the buttons are written in full.
  it.each<[string, string, string, Record<string, [string]>]>([
    ['product', 'product:view', '/product/list', { 'New Product': ['erp:product:create'] }],
    [
      'purchase',
      'purchase-task:view',
      '/purchase/tasks',
      {
        'Manual Task': ['erp:purchase-task:create'],
        'New Purchase Order': ['erp:purchase-order:create'],
        'Purchase Return': ['erp:purchase-return:create'],
      },
    ],
    [
      'warehouse',
      'stock-document:view',
      '/warehouse/documents',
      {
        'Manual Inbound': ['erp:stock-inbound:create'],
        'Manual Outbound': ['erp:stock-outbound:create'],
        'Stock Check': ['erp:stock-check:create'],
        Transfer: ['erp:stock-transfer:create'],
        Breakage: ['erp:stock-breakage:create'],
        'Cost Adjustment': ['erp:cost-adjustment:create'],
      },
    ],
  ])('offers in the module %s what the rights allow', async (mode, view, call, offers) => {
    const page = { address: `/operations?mode=${mode}`, view: `erp:${view}`, isTab: true } as const;
    await expectOffers({ ...page, call, states: { empty: [] } }, offers);
  });

  it('opens the list that another screen names, also the second time', async () => {
    await openApp('/operations', { permissions: marketers });
    await openFromOutside('marketing', 'coupon');
    await press('Next');
    await press('Presale', { role: 'tab' });
    await openFromOutside('marketing', 'coupon');
    // The second visit to the coupons adds no fifth call, as their pages were fetched before.
    expect(asked()).toEqual([
      '/marketing/product-promotions?page=1&pageSize=20',
      '/marketing/coupons?page=1&pageSize=20',
      '/marketing/coupons?page=2&pageSize=20',
      '/marketing/presales?page=1&pageSize=20',
    ]);
    // Since the calls can't show that the second push took effect, the selected tab has to.
    expect(screen.getByRole('tab', { name: 'Coupons', selected: true })).toBeVisible();
  });

  it('stays on its list after a reload', async () => {
    const app = await openApp('/operations', { permissions: marketers });
    await press('Coupons', { role: 'tab' });
    await press('Next');
    // The address is read while the app is still mounted, and the second start gets nothing else
    // from the test. List and page must therefore both be part of it.
    const address = app.getPathnameWithParams();
    app.unmount();
    await openApp(address, { permissions: marketers });
    expect(asked().at(-1)).toBe('/marketing/coupons?page=2&pageSize=20');
  });

  it('has nothing for those who may open no module', async () => {
    // This right belongs to none of the modules, so there is no list to fall back on and the
    // message takes its place.
    await openApp('/operations', { permissions: [Permissions.settingPrintView] });
    expect(screen.getByText(/cannot access product, purchase, marketing, or warehouse/)).toBeVisible();
  });
});

describe('a module that can be searched', () => {
  // Builds a minimal list that differs from its twin in the tab text and in the name it writes
  // down. The remaining texts are borrowed from the orders.
  const crates = (task: string): ListTask => ({
    view: Permissions.purchaseTaskView,
    tab: `operations.purchase.tab.${task}` as ListTask['tab'],
    title: 'operations.purchase.title.order',
    description: 'operations.taskDescription.purchase.order',
    empty: 'operations.empty.purchase.order',
    // Notes task, page and word, so an empty word leaves a trailing space, as in `order 2 `. The
    // total of 45 leaves room for a next page after the first.
    request: async ({ keyword }, { page }) => {
      searched.push(`${task} ${page} ${keyword}`);
      return { items: [{}], total: 45 };
    },
    // The record is empty and has no key, so the list has to manage without one.
    keyOf: () => undefined,
    card: () => null,
  });
  // `request` reads this variable when it runs, not when `crates` is called. That is why
  // `beforeEach` can assign a new array and still see the calls of the current test.
  let searched: string[] = [];
  // Kept so that `afterEach` can put the rights of the module back.
  const entry = operationModules.purchase;

  beforeEach(() => {
    searched = [];
    // Jest remembers the replaced property, and `restoreAllMocks` brings the real module back.
    // Setting just two tasks keeps the tabs down to Tasks and Orders.
    jest.replaceProperty(modules, 'purchase', {
      ...modules.purchase,
      tasks: { task: crates('task'), order: crates('order') },
    });
    // This table is shared with the app and is changed by plain assignment, which Jest doesn't
    // undo. Without the reset in `afterEach` the narrowed rights would leak into later tests.
    operationModules.purchase = [Permissions.purchaseTaskView];
  });
  afterEach(() => {
    jest.restoreAllMocks();
    operationModules.purchase = entry;
  });
  // No button is pressed: typing is enough, and the pause gives the list time to ask with the new
  // word.
  const search = async (text: string) => {
    type('Search supplier/task ID', text);
    await pass(100);
  };

  it('keeps the word from list to list, and forgets it with the module', async () => {
    await openApp('/operations?mode=purchase&subMode=order&page=2', { permissions: ['*'] });
    await search('figs');
    await press('Tasks', { role: 'tab' });
    await press('Next');
    // The module's own tab leads back to its first list.
    await press('Purchase', { role: 'tab' });
    await press('Orders', { role: 'tab' });
    await search('tea');
    await press('Purchase', { role: 'tab' });
    // Typing `figs` on page 2 starts again at page 1. The word then moves on to the tasks, and
    // pressing Purchase drops word and page, which gives `task 1 `. After `tea` the same press
    // causes no call, because `order 1 ` was already fetched.
    expect(searched).toEqual([
      ...['order 2 ', 'order 1 figs', 'task 1 figs', 'task 2 figs', 'task 1 ', 'order 1 ', 'order 1 tea'],
    ]);
    // Pressing Purchase while the orders are open clears the search but leaves that list selected.
    expect(screen.getByRole('tab', { name: 'Orders', selected: true })).toBeVisible();
    await press('Marketing', { role: 'tab' });
    // The marketing list offers no search field. `queryByLabelText` is used because it returns
    // null where `getBy` would throw.
    expect(screen.queryByLabelText(/^Search/)).toBeNull();
  });

  it('forgets the word when another screen opens a list', async () => {
    await openApp('/operations?mode=purchase', { permissions: ['*'] });
    await search('figs');
    await openFromOutside('purchase', 'order');
    // The push names the orders without a word, so `figs` must not reach their request; the field
    // is checked as well, to keep what is shown and what is asked in step.
    expect(searched).toEqual(['task 1 ', 'task 1 figs', 'order 1 ']);
    expect(screen.getByLabelText('Search supplier/task ID')).toHaveProp('value', '');
  });

  it('has its word and page in the address on a page of its own', async () => {
    await openApp('/business/purchase/order?keyword=figs&page=3', { permissions: ['*'] });
    await search('');
    // The first call takes both values from the address. Clearing the word changes the search, so
    // the page falls back from 3 to 1.
    expect(searched).toEqual(['order 3 figs', 'order 1 ']);
    expect(screen.queryByRole('tab')).toBeNull();
  });
});

describe('the pages of a module', () => {
  // The address must name a task exactly: `coupon` exists, `coupons` doesn't. Rights are checked
  // before the id, so `coupon/0` without rights reports the missing right, while `coupon/1.5` with
  // `*` gets as far as the invalid id. The settings have no records, so an id after them leads
  // nowhere.
  it.each([
    ['/business/marketing/coupons', ['*'], ['Marketing', 'Cannot open page']],
    ['/business/marketing/coupon', [], ['Coupon Summary']],
    ['/business/marketing/coupon/5', [Permissions.marketingPromotionView], ['Coupon Detail', /cannot view this/]],
    ['/business/marketing/coupon/0', [], ['Coupon Detail', /cannot view this/]],
    ['/business/marketing/coupon/1.5', ['*'], ['Coupon Detail', 'Invalid marketing activity ID.']],
    ['/business/marketing/marketing-setting/5', ['*'], ['Marketing Detail', 'Cannot open page']],
    ['/business/marketing', [Permissions.purchaseView], ['Marketing', /cannot access product/]],
  ])('%s with the rights %j asks for nothing', async (address, permissions, texts) => {
    await openApp(address, { permissions });
    for (const text of texts) expect(screen.getByText(text)).toBeVisible();
    // Other marketing calls are let through here; what must not happen is a request for coupons.
    expect(asked().filter((call) => call.includes('coupon'))).toEqual([]);
  });

  it('lead from the module to a task and one of its records', async () => {
    // On a page of its own the list asks for 50 rows at a time. A total of 51 therefore puts
    // exactly one record, Figs, on page 2.
    respond('/marketing/coupons', ({ query }: { query: string }) =>
      query.includes('page=2')
        ? { items: [{ id: 7, couponName: 'Figs' }], total: 51 }
        : { items: Array.from({ length: 50 }, (_, id) => ({ id: 100 + id })), total: 51 },
    );
    await openApp('/business/marketing', { permissions: [Permissions.marketingCouponView] });
    expect(screen.queryByText(/Presale/)).toBeNull();
    await press(/^Coupon Summary/);
    await press('Next');
    await press(/^Figs/);
    expect(screen.getByText('Rules & Schedule')).toBeVisible();
    // The comparison starts with the third call. Opening the record adds no marketing call after
    // the two list pages.
    expect(asked().slice(2)).toEqual([
      '/marketing/coupons?page=1&pageSize=50',
      '/marketing/coupons?page=2&pageSize=50',
    ]);
  });

  it('steps back from a page that has lost its last record', async () => {
    await openApp('/business/marketing/presale?page=2', { permissions: ['*'] });
    // Set after the first load, so page 2 still had a record when it was opened. The refresh then
    // finds it empty with a total of 20, which fits on one page, and the list has to move to page
    // 1 to show PS-1.
    respond('/marketing/presales', ({ query }: { query: string }) =>
      query.includes('page=2') ? { items: [], total: 20 } : { items: [{ id: 1, activityNo: 'PS-1' }], total: 20 },
    );
    await press('Refresh');
    expect(screen.getByText('Presale PS-1')).toBeVisible();
  });

  it('tell how marketing is set up', async () => {
    // One flag is the number 1 and the other the text `1`. `getByText` throws on more than one
    // match, so `Enabled` and `1` must each appear once: the two are not displayed alike.
    const configValue = { autoGeneratePackageSku: 1, enableStaffPresaleOrder: '1', packageSplitTiming: 'cart' };
    respond('/marketing/settings', { configValue });
    await openApp('/business/marketing/marketing-setting', { permissions: ['*'] });
    for (const text of ['Enabled', '1', /Split in Cart/]) expect(screen.getByText(text)).toBeVisible();
  });
});
