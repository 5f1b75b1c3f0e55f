/*
 * Checks the settings from the address down to the requests they send, and the plain functions
 * beside them. Screen tests first set the server's replies with respond, then open an address
 * under given permissions, press and type, and compare both the texts shown and the requests
 * recorded. A later respond for the same path takes over from the earlier one, which several tests
 * use to change the data or break the server halfway. The other tests call functions such as
 * masterProblem, masterBody and jsonSummary directly with tables of input and outcome.
 */
import { screen, userEvent } from '@testing-library/react-native';
import type { MasterKind } from '@/frame/api/settings/masterData';
import { translateApp } from '@/i18n/i18n';
import settingsMessages from '@/i18n/messages/settingsMessages.json';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers } from '@/testing/offers';
import { openApp, pass, press, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { configBlocks, configFieldRowsFor, options, type ConfigBlockName } from './config/configBlocks';
import { masterBody, masterDraft, masterProblem, type MasterDraft } from './master/masterForm';
import { businessObject, jsonSummary } from './operationLog/logTexts';

/**
 * The single right '*' opens each address that is tried with it here.
 */
const everything = { permissions: ['*'] };
/**
 * Undoes the percent signs but not the plus signs, so a space in a query still reads as '+' in the
 * expected texts.
 */
const asked = (path: string) => requests(path).map(({ query }) => decodeURIComponent(query));

const units = '/business-setting/product-units';
const groups = '/business-setting/customer-groups';
const logs = '/business-operation-logs';

// Each row has an address, the rights, the texts that must show and the texts that must not. A
// tile is hidden when its right is missing, and some texts stay away even with '*'.
describe('the ways into the settings', () => {
  it.each([
    [
      '/settings',
      ['erp:setting-order:view'],
      ['Order Settings'],
      ['Basic Data', 'Warehouse Settings', 'Operation Log'],
    ],
    ['/settings', ['erp:warehouse:view'], ['Warehouse Settings'], ['Order Settings']],
    ['/settings', ['*'], ['Basic Data', 'Delivery Management', 'Operation Log'], ['Language']],
    ['/business-settings', ['*'], ['Delivery Data', 'Other Settings'], ['Operation Log', 'Notifications']],
  ])('%s with the rights %j', async (address, permissions, shown, hidden) => {
    await openApp(address, { permissions });
    for (const text of shown) expect(screen.getByText(text)).toBeVisible();
    for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
  });

  // Two sorts of refusal: the right is missing, or the address itself makes no sense, such as the
  // ID 0 or 'five'. The second sort must be refused even with '*'.
  it.each([
    [
      '/business-settings/unit',
      ['erp:order:view'],
      'Product Units',
      'This account cannot access this business setting.',
    ],
    ['/settings/operation-log', [], 'Operation Log', 'This account cannot access this business setting.'],
    ['/business-settings', [], 'Business Settings', 'This account cannot access this business setting.'],
    ['/settings/operation-log/0', [], 'Operation Log Detail', 'Invalid operation log ID.'],
    ['/settings/operation-log/5', [], 'Operation Log Detail', 'This account cannot view operation logs.'],
    ['/business-settings/unit/5', [], 'Master Data Detail', 'This account cannot view this master data.'],
    ['/business-settings/unit/five', ['*'], 'Master Data Detail', 'Invalid master data ID.'],
    ['/business-settings/order-config/5', ['*'], 'Business Settings', 'This business route is invalid.'],
    ['/business-settings/unit/create', [], 'New Master Data', 'This account cannot create or edit this master data.'],
    ['/business-settings/unit/edit/0', ['*'], 'Edit Master Data', 'The master data to edit was not found.'],
    ['/business-settings/unit/edit/abc', ['*'], 'Edit Master Data', 'The master data to edit was not found.'],
  ])('%s with the rights %j asks for nothing', async (address, permissions, ...texts) => {
    // The rest parameter gathers the title and the reason, and both must be on the screen.
    await openApp(address, { permissions });
    for (const text of texts) expect(screen.getByText(text)).toBeVisible();
    expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
    // The dot stands for the leading slash, so both '/business-setting/…' and
    // '/business-operation-logs' are caught. Requests to other paths are left out of the
    // comparison.
    expect(requests().filter(({ path }) => /^.business-/.test(path))).toEqual([]);
  });

  // Units belong under '/business-settings'. The wrong address must be replaced rather than kept
  // in the history, or Back would lead to it again instead of to the workbench.
  it('an address in the wrong area gives way to the right one', async () => {
    respond(units, [{ name: 'kg' }]);
    await openApp('/settings/unit', everything);
    expect(screen.getByText('kg')).toBeVisible();
    await press('Back');
    // The word may stand in more than one place, and getByText would throw on a second match.
    expect(screen.getAllByText('Workbench')[0]).toBeVisible();
  });
});

describe('a list of master data', () => {
  it('asks anew with each letter, from the first page on', async () => {
    respond(units, []);
    // The page in the address counts for the first request only; a changed search starts over at
    // page 1.
    await openApp('/business-settings/unit?page=3', everything);
    // Each text is the whole content of the field, not an addition to it. The last one is blank
    // after trimming, so its request carries no keyword at all.
    for (const text of ['k', 'kg', ' ']) {
      type('Search code/name', text);
      // Lets the request for this text go out before the next one is typed.
      await pass(100);
    }
    expect(asked(units)).toEqual([
      'page=3&pageSize=20',
      'keyword=k&page=1&pageSize=20',
      'keyword=kg&page=1&pageSize=20',
      'page=1&pageSize=20',
    ]);
    // The form for a new unit starts with 0 decimals rather than with an empty field.
    await press('New Master Data');
    expect(screen.getByLabelText('Decimal Places')).toHaveDisplayValue('0');
  });

  // The summary joins what is known of a record. An empty code is left out, as in 'Discount -',
  // and a record with nothing to tell becomes '-'. For a supplier category a null remark gives way
  // to the sort order, 'F · 0', while an empty remark doesn't, so sort 3 isn't shown.
  it.each<[MasterKind, string, object, string]>([
    ['unit', units, { code: 'KG' }, 'KG · Decimals 0'],
    ['customer-group', groups, { code: '' }, 'Discount -'],
    ['delivery-area', '/business-setting/delivery-areas', { code: 'N', deliveryFee: 7.5 }, 'N · Delivery Fee 7.5'],
    ['supplier-category', '/purchase/supplier-categories/page', { code: 'F', remark: null, sort: 0 }, 'F · 0'],
    ['supplier-category', '/purchase/supplier-categories/page', { code: 'F', remark: '', sort: 3 }, 'F'],
    ['product-category', '/business-setting/product-categories', {}, '-'],
  ])('tells of a %s from %s: %j', async (kind, path, record, summary) => {
    // The status comes as the text '1' and must still read as Enabled. The record has no ID on
    // purpose, for the last step.
    respond(path, [{ name: 'One', status: '1', ...record }]);
    // The right 'erp:*' doesn't stand for the single rights, so the list stays read-only. The unit
    // is the one kind here whose right has another name, 'product-unit'.
    await openApp(`/business-settings/${kind}`, {
      permissions: ['erp:*', `erp:setting-${kind === 'unit' ? 'product-unit' : kind}:view`],
    });
    expect(screen.getByText(summary)).toBeVisible();
    expect(screen.getByText('Enabled')).toBeVisible();
    expect(screen.getByText('This account can only view these records.')).toBeVisible();
    // Without an ID there is no detail to open, so the press ends in an alert.
    await press('View Detail');
    expect(alerts()).toEqual([['Action Unavailable', expect.stringContaining('incomplete')]]);
  });
});

describe('a record of master data', () => {
  // The discount comes as text here and must leave as a number when the record is saved.
  const group = { id: 60, code: 'hotel', name: 'Hotels', discountRate: '0.95', sort: 2, status: 1, remark: null };
  // Builds a reply that holds the wanted records on page 2 only and a different record on other
  // pages. Finding ID 60 therefore takes a look beyond the first page. The text 'pageSize=20'
  // doesn't contain 'page=2', so the page size can't trigger the match.
  const page =
    (records: object[]) =>
    ({ query }: { query: string }) => ({
      items: query.includes('page=2') ? records : [{ id: 1, code: 'x', name: 'Other' }],
      total: 60,
    });
  // The tests below start from these replies and replace them where the server should answer
  // otherwise.
  beforeEach(() => {
    respond(groups, page([group]));
    respond(`PUT ${groups}/60`, null);
  });

  // The rights follow the name of the kind except for 'unit', and the supplier categories are read
  // from a purchase path.
  it.each([
    ['product-category', 'product-category', '/business-setting/product-categories'],
    ['supplier-category', 'supplier-category', '/purchase/supplier-categories/page'],
    ['unit', 'product-unit', units],
    ['customer-group', 'customer-group', groups],
    ['customer-area', 'customer-area', '/business-setting/customer-areas'],
    ['delivery-area', 'delivery-area', '/business-setting/delivery-areas'],
    ['deliveryman-category', 'deliveryman-category', '/business-setting/deliveryman-categories'],
  ])('of the kind "%s" asks for the rights to setting-%s', async (kind, resource, call) => {
    const rightTo = (action: string) => `erp:setting-${resource}:${action}`;
    // Viewing, deleting and editing hang on three separate rights, so each button is listed with
    // its own.
    await expectOffers(
      { address: `/business-settings/${kind}/60`, view: rightTo('view'), call, states: { found: [group] } },
      { Delete: [rightTo('delete')], Edit: [rightTo('update')] },
    );
  });

  // After a deletion the record must not be asked for again, since it would be reported as not
  // found.
  it('is deleted without being looked for again, and the list is still searched', async () => {
    // Opened with a keyword and on page 2, so the end of the test can tell whether the list kept
    // both.
    await openApp('/business-settings/customer-group?keyword=o&page=2', everything);
    await press('View Detail');
    expect(screen.getByText('0.95')).toBeVisible();
    // The first attempt is refused, and the server's reason must be shown. One more press is then
    // enough to try again.
    respond(`DELETE ${groups}/60`, refusal(1400, 'Hotels is in use.'));
    await press('Delete');
    await press('Delete');
    expect(screen.getByRole('alert')).toHaveTextContent('Hotels is in use.');

    respond(`DELETE ${groups}/60`, null);
    // Only requests after this count are compared. A single one for the list, with the same
    // keyword and page, proves that no search for the deleted ID took place.
    const before = asked(groups).length;
    await press('Delete');
    await pass(1000);
    expect(screen.getByLabelText('Search code/name')).toBeVisible();
    expect(asked(groups).slice(before)).toEqual(['keyword=o&page=2&pageSize=20']);
    expect(alerts()).toEqual([]);
  });

  // The edit form must read the record again. If it used the copy from the detail page, saving
  // would put the old discount and remark back over newer values.
  it('is changed as it stands now, not as it stood when the page was opened', async () => {
    await openApp('/business-settings/customer-group/60', everything);
    // Changes the record on the server after the detail page has loaded it and before the form
    // opens.
    respond(groups, page([{ ...group, discountRate: 0.9, remark: 'Since May' }]));
    await press('Edit');
    type('Name', ' Inns ');
    // From here on reading the list fails. The save itself still succeeds and must be reported as
    // done, not as an error.
    respond(groups, refusal(500, 'Busy'));
    await press('Save');
    // The name is sent without its outer spaces, the untouched fields carry the new values, and
    // the ID stands in the path only.
    expect(requests(`${groups}/60`).map(({ body }) => body)).toEqual([
      { code: 'hotel', name: 'Inns', sort: 2, status: 1, discountRate: 0.9, remark: 'Since May' },
    ]);
    await pass(5000);
    expect(alerts()).toEqual([['Done', 'Master data saved.']]);
    // Trimming applies to what is sent; the field keeps what was typed.
    expect(screen.getByLabelText('Name')).toHaveDisplayValue(' Inns ');
    // The detail page reads the record anew, so the list must answer again before the alert's
    // button is pressed.
    respond(groups, page([group]));
    await answer('View Detail');
    expect(screen.getByText('Master Data Detail')).toBeVisible();
  });

  // A failed read says nothing about whether the record exists. Only a successful search without a
  // match may call it missing.
  it('that can’t be read isn’t said to be missing', async () => {
    respond(groups, refusal(500, 'Busy'));
    await openApp('/business-settings/customer-group/edit/60', everything);
    // Leaves time for the failing read to settle before the error is looked for.
    await pass(5000);
    expect(screen.getByRole('alert')).toHaveTextContent('Busy');
    expect(screen.queryByText('The master data to edit was not found.')).toBeNull();
    respond(groups, page([]));
    await press('Retry');
    expect(screen.getByText('The master data to edit was not found.')).toBeVisible();
    expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
  });

  // Both fields are blank, but the record came with a code and a name, so nothing may be sent. The
  // code is asked for first.
  it('keeps its name, unless it never had one', async () => {
    await openApp('/business-settings/customer-group/edit/60', everything);
    type('Code', '');
    type('Name', ' ');
    await press('Save');
    expect(screen.getByRole('alert')).toHaveTextContent('Enter a code.');
    expect(requests(`${groups}/60`)).toEqual([]);
  });
});

describe('what is typed of a record', () => {
  // Starts from a draft without problems, so a reported problem can only come from the changes.
  const draft = (changes: Partial<MasterDraft>) => ({
    ...masterDraft({ code: 'A', name: 'B', status: 1 }),
    ...changes,
  });

  // One problem is reported at a time, in a fixed order: code before name, sort order before the
  // decimals. Fields that the kind doesn't have are ignored, so 'x' as a supplier category's
  // parent is no problem, and neither is an empty sort order.
  it.each<[MasterKind, Partial<MasterDraft>, string | undefined]>([
    ['unit', { code: ' ', name: '' }, 'Enter a code.'],
    ['unit', { name: ' ' }, 'Enter a name.'],
    ['unit', { sort: '1.5', allowDecimal: '2' }, 'Sort order must be a whole number of 0 or more.'],
    ['unit', { sort: 'one' }, 'Sort order must be a whole number of 0 or more.'],
    ['unit', { decimalPrecision: '-1' }, 'Decimal places must be a whole number of 0 or more.'],
    ['unit', { allowDecimal: '0.5' }, 'Allow decimals must be 0 or 1.'],
    ['customer-group', { discountRate: '5 %' }, 'Discount must be a number of 0 or more.'],
    ['product-category', { parentId: '0' }, 'Parent category ID must be a whole number above 0.'],
    ['customer-area', { parentId: '1.5' }, 'Parent area ID must be a whole number above 0.'],
    ['delivery-area', { deliveryFee: 'free' }, 'Delivery fee must be a number of 0 or more.'],
    // Of another kind, and never sent.
    ['supplier-category', { parentId: 'x', discountRate: 'x', sort: '' }, undefined],
  ])('as a %s: %j', (kind, changes, problem) => {
    expect(masterProblem(kind, draft(changes), false, translateApp)?.title).toBe(problem);
  });

  // The third argument tells that the record came without code and name. Leaving both blank is
  // then allowed, but filling in just one isn't.
  it('may leave a record without code and name that came so', () => {
    expect(masterProblem('unit', draft({ code: '', name: '' }), true, translateApp)).toBeUndefined();
    expect(masterProblem('unit', draft({ code: '', name: 'B' }), true, translateApp)?.title).toBe('Enter a code.');
  });

  // A space counts as blank, just like an empty text.
  const blank = { sort: ' ', parentId: ' ', decimalPrecision: '', allowDecimal: '', discountRate: '', deliveryFee: '' };
  const always = { code: 'A', name: 'B', sort: 0, status: 1 };
  // A blank number becomes 0 or is left out, depending on the field: decimals, sort order and
  // delivery fee become 0, while discount and parent are dropped. A blank remark becomes null, and
  // a product category sends no remark at all.
  it.each<[MasterKind, Partial<MasterDraft>, object]>([
    ['unit', { ...blank, remark: ' ' }, { ...always, decimalPrecision: 0, allowDecimal: 0, remark: null }],
    ['customer-group', blank, { ...always, remark: null }],
    ['customer-group', { discountRate: '0.85', status: 0 }, { ...always, status: 0, discountRate: 0.85, remark: null }],
    ['customer-area', blank, { ...always, deliveryFee: 0, remark: null }],
    ['product-category', { parentId: '3', remark: 'unseen' }, { ...always, parentId: 3 }],
  ])('is sent as a %s: %j', (kind, changes, body) => {
    // The trip through JSON compares what would really be sent, since keys with the value
    // undefined vanish on the way.
    expect(JSON.parse(JSON.stringify(masterBody(kind, draft(changes))))).toEqual(body);
  });
});

describe('the configuration', () => {
  // Turns the rows into an object by label, so a row that isn't there reads as undefined.
  const shown = (block: ConfigBlockName, reply: unknown) =>
    Object.fromEntries(configFieldRowsFor(block, reply, translateApp));

  // Values are matched by exact case: 'TRUE' isn't on, and 'CASH' is no known option and shows as
  // it came. A `configValue` that is a text counts as no settings, so the enableCod beside it is
  // not used. An empty remark adds no row, nor does a remark in a block that isn't wrapped.
  it.each<[ConfigBlockName, unknown, object]>([
    [
      'order-config',
      { configValue: { enableCod: 1, defaultSettlementMethod: 'CASH', printOnCreate: 'TRUE' }, remark: 'By noon' },
      {
        'Enable COD': 'Enabled',
        'Default Settlement Method': 'CASH',
        'Print on Create': 'Disabled',
        'Block Returns After Partial Account/COD Settlement': 'Allowed',
        'Default Delivery Date Offset': 'Days: -',
        Remark: 'By noon',
      },
    ],
    ['order-config', { enableCod: 'true', remark: '' }, { 'Enable COD': 'Enabled', Remark: undefined }],
    ['order-config', { configValue: 'none', enableCod: 1 }, { 'Enable COD': 'Disabled', 'Order No. Prefix': '-' }],
    [
      'purchase-config',
      { supplierShareFields: ['productCode', 'x'], supplierQuoteStartTime: '14:00' },
      { 'Fields Shared with Suppliers': 'Product Code、x', 'Supplier Quote Time': '14:00 to -' },
    ],
    [
      'warehouse-config',
      { inboundTypes: ['', 'A', 'B'], outboundTypes: [''] },
      { 'Inbound Types': 'A、B', 'Outbound Types': '-' },
    ],
    [
      'shop-config',
      { themeColor: '#3084f2', appSplash: {}, homeDialog: { image: 1 } },
      { 'Theme Color': 'Blue', 'App Splash Image': '-', 'Home Popup': 'Disabled' },
    ],
    [
      'other-config',
      { title: 'We', updatedAt: '2026-3-1', remark: 'x' },
      { 'About Us Title': 'We', 'Updated At': '2026-3-1', Remark: undefined },
    ],
    ['enterprise', null, { 'Enterprise Name': '-' }],
  ])('of %s reads %j', (block, reply, texts) => {
    const rows = shown(block, reply);
    // The label is compared along with the text, so a failure names the setting.
    for (const [label, text] of Object.entries(texts)) expect([label, rows[label]]).toEqual([label, text]);
  });

  // Guards against messages left behind when a row or an option is removed. The opposite case, a
  // row without a message, already fails to compile.
  it('uses every name and word that was written for it', () => {
    const used: string[] = [
      ...Object.values(configBlocks).flatMap(({ rows }) => rows.map(({ field }) => `settings.config.field.${field}`)),
      ...Object.values(options).flatMap((words) => Object.values(words)),
    ];
    const written = Object.keys(settingsMessages).filter((key) => /^settings\.config\.(field|option)\./.test(key));
    expect(written.filter((key) => !used.includes(key))).toEqual([]);
  });
});

describe('the log', () => {
  // A time without a zone is read as local, so noon keeps the local day the intended one.
  const today = (day: string) => jest.setSystemTime(new Date(`${day}T12:00`));

  // The default range covers seven days including today, 24 February to 2 March. Refreshing on the
  // next day must move both ends, not just load the old range again.
  it('that was left open overnight shows the new day, too', async () => {
    today('2026-03-02');
    respond(logs, { items: [{ id: 5, description: 'New unit' }], total: 0 });
    respond(`${logs}/options`, { categories: ['a', 'b'], operators: null });
    await openApp('/settings/operation-log', everything);
    today('2026-03-03');
    await press('Refresh');
    await userEvent.press(screen.getByRole('tab', { name: 'Today' }));
    await userEvent.press(screen.getByRole('radio', { name: 'Failed' }));
    await userEvent.press(screen.getByRole('tab', { name: 'All' }));
    // The outer spaces must not reach the keyword.
    type('Search operation logs', ' tea ');
    await pass(100);
    const days = (from: string, to: string) => `dateFrom=${from}+00:00:00&dateTo=${to}+23:59:59&`;
    // One request for each step in order. 'All' drops the dates but keeps the chosen result, and
    // the search then adds to it.
    expect(asked(logs)).toEqual([
      `${days('2026-02-24', '2026-03-02')}page=1&pageSize=20`,
      `${days('2026-02-25', '2026-03-03')}page=1&pageSize=20`,
      `${days('2026-03-03', '2026-03-03')}page=1&pageSize=20`,
      `${days('2026-03-03', '2026-03-03')}result=fail&page=1&pageSize=20`,
      'result=fail&page=1&pageSize=20',
      'keyword=tea&result=fail&page=1&pageSize=20',
    ]);
  });

  it('says what somebody did, and opens it', async () => {
    // Shared by both entries. The time is shown without its seconds.
    const entry = { category: 'Units', action: 'edit', createdAt: '2026-03-02 08:00:00' };
    // The first entry has no actionText and falls back to its action, 'edit'. The second has an
    // empty one, which doesn't fall back and reads '-'. An ID that comes as text still opens the
    // entry.
    respond(logs, [
      { ...entry, id: '5', description: 'Changed kg' },
      { ...entry, id: 2.5, actionText: '', result: 'fail', resultText: 'Refused', sourceIp: '10.0.0.1' },
    ]);
    respond(`${logs}/5`, { businessType: 'Unit', businessId: 7, requestSummary: { name: 'kg' } });
    await openApp('/settings/operation-log', everything);
    for (const text of ['Units · edit · 2026-03-02 08:00', 'Units · - · 2026-03-02 08:00', 'Refused', 'IP: 10.0.0.1']) {
      expect(screen.getByText(text)).toBeVisible();
    }
    await userEvent.press(screen.getByText('Changed kg'));
    await pass(100);
    for (const text of ['Unit #7', '{\n  "name": "kg"\n}']) expect(screen.getByText(text)).toBeVisible();
  });

  // The limit is 900 characters of JSON. 898 letters and two quotes just fit. With the emoji,
  // which takes two units, the JSON has 902; a cut at 900 would keep half of the emoji, so that
  // half goes too, leaving the quote, 898 letters and the ellipsis.
  it.each<[string, unknown, string]>([
    ['nothing', null, '-'],
    ['an empty object', {}, '{}'],
    ['a text', 'a "b"', '"a \\"b\\""'],
    ['a long text whole', 'x'.repeat(898), `"${'x'.repeat(898)}"`],
    ['a longer one without half a character', `${'x'.repeat(898)}😀`, `"${'x'.repeat(898)}…`],
  ])('shows %s', (_, value, text) => {
    expect(jsonSummary(value)).toBe(text);
  });

  // A missing type becomes '-', while the ID 0 counts as none and is left out.
  it.each([
    [{ businessId: 42 }, '- #42'],
    [{ businessType: 'Order', businessId: 0 }, 'Order'],
  ])('names the object %j as %s', (record, text) => {
    expect(businessObject(record)).toBe(text);
  });
});

describe('the messages that go out', () => {
  const settings = '/business-setting/message-settings';

  // The four templates that show have the number 0 and are off. The last two have the text '0',
  // which counts as on, so the 2 in '2/6' can only come from counting beyond the visible ones.
  it('are counted over all of a group, of which four show', async () => {
    const items = ['a', 'b', 'c', 'd', 'e', 'f'].map((name, index) => ({ name, enabled: index > 3 ? '0' : 0 }));
    const ways = { recipientType: 'driver', channels: { sms: 1, station: true } };
    respond(settings, {
      groups: [{ name: 'Orders', items: [{ ...items[0], ...ways }, ...items.slice(1)] }, { name: 'Nothing yet' }],
      smsQuota: { remainingQuota: 0, totalQuota: '', warning: 'Buy more.' },
    });
    await openApp('/business-settings/message-config', everything);
    for (const text of ['2/6', 'Templates 2/6', 'Templates 0/0', 'Driver · SMS + In-App Message', 'Buy more.']) {
      expect(screen.getByText(text)).toBeVisible();
    }
    // The templates b, c and d name neither recipient nor channel; a has both, and the other two
    // are not shown.
    expect(screen.getAllByText('- · No Channel Configured')).toHaveLength(3);
    expect(screen.getAllByText('Off')).toHaveLength(4);
    expect(screen.getByText('2 more in this group')).toBeVisible();
  });

  // Groups that aren't a list are treated like a missing reply, so the page shows zeros instead of
  // failing.
  it.each([[null], [{ smsQuota: 'none', groups: {} }]])('may be none: %j', async (reply) => {
    respond(settings, reply);
    await openApp('/business-settings/message-config', everything);
    expect(screen.getByText('0/0')).toBeVisible();
    expect(screen.getByText('No message templates')).toBeVisible();
  });
});
