/*
 * Tests the alarms from the reading of a single record up to whole screens. The first group calls
 * the record functions directly; the others open the app at an address, press what a user would
 * press, and check both the visible texts and the requests sent to a simulated server. Answers are
 * registered per path, and a later one replaces an earlier one, which lets a test change the
 * server's state halfway.
 */
import { screen } from '@testing-library/react-native';
import type { AlarmRecord } from '@/frame/api/alarms/alarms';
import '@/testing/android';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers } from '@/testing/offers';
import { openApp, pass, press, reportNetwork, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { alarmCardTexts, alarmIdOf, alarmStatusOf } from './alarmRecord';

const everything = { permissions: ['*'] };
/**
 * The query strings sent to a path, in the order of the requests.
 */
const asked = (path: string) => requests(path).map(({ query }) => query);

beforeEach(() => {
  // Gives each list an empty answer to start with; tests that need records replace it.
  for (const list of ['sale', 'supply', 'warehouse']) respond(`/alarm/${list}/list`, []);
});

describe('an alarm as the server tells it', () => {
  // The rows pin down the order and the fallbacks: a numeric statusId beats the status text, null
  // is passed over, ' DONE ' is trimmed and lowercased, and the unknown values 2 and true count as
  // pending.
  it.each<[1 | 0, AlarmRecord]>([
    [0, { statusId: 0, status: 'processed' }],
    [1, { statusId: null, handleStatus: ' DONE ' }],
    [0, { status: 2 }],
    [1, { status: 'closed', statusText: 'handled' }],
    [0, { status: true }],
    [0, {}],
  ])('has the status %d: %j', (status, record) => {
    expect(alarmStatusOf(record)).toBe(status);
  });

  // The message id goes before the record's own id, which counts only if positive: -3 gives
  // undefined.
  it.each<[number | undefined, AlarmRecord]>([
    [5, { alarmMessageId: '5', id: 7 }],
    [7, { id: 7 }],
    // 0 is present, and names nothing.
    [undefined, { alarmMessageId: 0, messageId: 9 }],
    [undefined, { alarmMessageId: 'five' }],
    [undefined, { id: -3 }],
  ])('is opened as %s: %j', (id, record) => {
    expect(alarmIdOf(record)).toBe(id);
  });

  it('takes the first field that is there, also an empty one; only the subtitle leaves those out', () => {
    const record = { title: '', alarmTitle: 'Low', count: null, quantity: 0, days: 3, remark: '', message: 'Order' };
    // The null count is passed over and the 0 of quantity is taken, so the 3 days are never
    // reached. The empty title and remark win over 'Low' and 'Order' in the same way.
    expect(alarmCardTexts({ ...record, alarmTypeText: 'Stock', orderNo: null, productCode: '', skuCode: 7 })).toEqual({
      title: '',
      subtitle: 'Stock · 7',
      quantity: 0,
      time: undefined,
      remark: '',
    });
  });
});

describe('the list', () => {
  // Kinds are matched by exact case, so 'Sale' is no kind. The last row shows that the right to
  // handle an alarm doesn't include the right to view it.
  it.each([
    ['/alarms/Sale', ['*'], ['Alarms', 'This alarm route is invalid.']],
    ['/alarms/sale', ['erp:alarm-supply:view'], ['Sale Alarms', 'This account cannot access this alarm list.']],
    ['/alarms/Sale/0', [], ['Alarm Detail', 'Invalid alarm route or ID.']],
    ['/alarms/sale/1.5', ['*'], ['Alarm Detail', 'Invalid alarm route or ID.']],
    ['/alarms/sale/5', ['erp:alarm-sale:handle'], ['Alarm Detail', 'This account cannot access this alarm.']],
  ])('%s with the rights %j asks for nothing and says %j', async (address, permissions, texts) => {
    await openApp(address, { permissions });
    for (const text of texts) expect(screen.getByText(text)).toBeVisible();
    // Looks only at list and detail requests; others, such as the alarm count, don't make the test
    // fail.
    expect(requests().filter(({ path }) => /^\/alarm\/.*(list|detail)/.test(path))).toEqual([]);
  });

  it('opens on what is pending, and starts each filter on its first page', async () => {
    // 'Processed' is no tab, so the list opens with status=0, yet page 2 is kept.
    await openApp('/alarms/supply?page=2&status=Processed', everything);
    type('Search product/code/SKU', ' tea ');
    await pass(100);
    await press('All', { role: 'tab' });
    // The search sends the trimmed 'tea' and goes from page 2 to page 1. The tab 'All' then drops
    // the status from the query but keeps the search.
    expect(asked('/alarm/supply/list')).toEqual([
      'page=2&pageNum=2&pageSize=20&status=0',
      'page=1&pageNum=1&pageSize=20&status=0&productName=tea',
      'page=1&pageNum=1&pageSize=20&productName=tea',
    ]);
  });

  it('shows what an alarm says, and no way to one that can’t be opened', async () => {
    // Two records share an id and must both appear. The third has an id of 0, an empty title and
    // an empty count, each of which is present but says nothing.
    respond('/alarm/sale/list', [
      { alarmMessageId: 5, customerName: 'Quince', quantity: 2.5, createdAt: '2026-03-09 08:00:00' },
      { alarmMessageId: 5, message: 'Twice under one id' },
      { alarmMessageId: 0, title: '', count: '', quantity: 3 },
    ]);
    await openApp('/alarms/sale', everything);
    for (const text of ['Quince', 'Quantity: 2.50', '2026-03-09 08:00:00', 'Twice under one id', '-']) {
      expect(screen.getByText(text)).toBeVisible();
    }
    // Three cards but two buttons: the alarm with id 0 has no detail page to open.
    expect(screen.getAllByRole('button', { name: 'View Detail' })).toHaveLength(2);
    expect(screen.getByText('Page 1/1 · 3 items')).toBeVisible();
    // The empty count comes before quantity and is taken, so the 3 is never shown.
    expect(screen.queryByText('Quantity: 3')).toBeNull();
  });

  it('waits for a lost network with a spinner, and fills by itself', async () => {
    await openApp('/settings', everything);
    await reportNetwork({ isConnected: false });
    await press('Alert messages');
    expect(screen.getByText('Loading business data')).toBeVisible();
    // An empty list may be reported only after the server has answered; until then the spinner
    // stands alone.
    expect(screen.queryByText('No alarms match this filter')).toBeNull();
    respond('/auth/captcha/public-key', {});
    await press('Check again');
    // The list has loaded without being opened again.
    expect(screen.getByText('No alarms match this filter')).toBeVisible();
  });
});

describe('an alarm', () => {
  // The 0 and the empty text test the rows of the detail page: the stock must show and the batch
  // number must not.
  const alarm: AlarmRecord = { alarmMessageId: 21, messageTitle: 'Too little tea', currentQuantity: 0, batchNo: '' };
  // Plays the server's side of a successful update: from then on the alarm is done and the pending
  // list has 20 items instead of 21. At 20 a page, page 2 is then empty.
  const handle = () => {
    respond('/alarm/warehouse/detail', { ...alarm, status: 'done' });
    // The '&' after the page number matters: without it, page=10 would match as well.
    respond('/alarm/warehouse/list', ({ query }: { query: string }) =>
      query.includes('page=1&') ? { items: [{ id: 1, title: 'Too much salt' }], total: 20 } : { items: [], total: 20 },
    );
    return null;
  };
  beforeEach(() => {
    respond('/alarm/warehouse/detail', alarm);
    // With 21 items at 20 a page, this alarm is the only one on page 2.
    respond('/alarm/warehouse/list', { items: [alarm], total: 21 });
  });

  it('that is the last one of its page takes the list a page back when it is handled', async () => {
    // The first attempt is refused, to show that the sheet stays open with the server's message
    // and can be confirmed again.
    respond('/alarm/warehouse/updateStatus', refusal(1400, 'Count the tea first.'));
    await openApp('/alarms/warehouse?page=2', everything);
    await press('View Detail');
    expect(asked('/alarm/warehouse/detail')).toEqual(['alarmMessageId=21']);
    expect(screen.getByText('Current Stock')).toBeVisible();
    expect(screen.queryByText('Batch No.')).toBeNull();

    await press('Mark Processed');
    await press('Confirm');
    expect(screen.getByRole('alert')).toHaveTextContent('Count the tea first.');
    // Compared as a growing number, since the count may have been requested several times before.
    const countedBefore = requests('/alarm/warehouse/count').length;
    respond('/alarm/warehouse/updateStatus', handle);
    await press('Confirm');
    // Index 1 is the second attempt; the refused one stands at 0.
    expect(requests('/alarm/warehouse/updateStatus')[1]?.body).toEqual({ alarmMessageId: 21, status: 1 });
    expect(requests('/alarm/warehouse/count').length).toBeGreaterThan(countedBefore);
    expect(alerts()).toEqual([['Done', 'Alarm status updated']]);
    expect(screen.getByRole('button', { name: 'Mark Pending' })).toBeVisible();

    await answer('OK');
    await press('Back');
    // Page 2 has nothing left, so the list shows the alarm of page 1.
    expect(screen.getByText('Too much salt')).toBeVisible();
  });

  it.each(['sale', 'supply', 'warehouse'])(
    'of the kind "%s" offers what its state and the rights allow',
    async (kind) => {
      const page = { address: `/alarms/${kind}/21`, view: `erp:alarm-${kind}:view`, call: `/alarm/${kind}/detail` };
      // Each label is paired with the right it needs and the state in which it is offered, so a
      // pending alarm must not offer 'Mark Pending'.
      await expectOffers(
        { ...page, states: { pending: alarm, done: { ...alarm, status: 'done' } } },
        {
          'Mark Processed': [`erp:alarm-${kind}:handle`, 'pending'],
          'Mark Pending': [`erp:alarm-${kind}:handle`, 'done'],
        },
      );
    },
  );

  // For sale alarms the update goes to /alarm/updateStatus, without the kind in the path that
  // warehouse alarms have.
  it('of sales returns to the pending ones under a path of its own', async () => {
    respond('/alarm/sale/detail', { ...alarm, statusId: 1 });
    respond('/alarm/updateStatus', null);
    await openApp('/alarms/sale/21', everything);
    await press('Mark Pending');
    await press('Confirm');
    expect(requests('/alarm/updateStatus').map(({ body }) => body)).toEqual([{ alarmMessageId: 21, status: 0 }]);
  });

  it('may be gone', async () => {
    // A null answer means that the alarm doesn't exist, and the page says so instead of showing an
    // error.
    respond('/alarm/warehouse/detail', null);
    await openApp('/alarms/warehouse/21', everything);
    expect(screen.getByText('Alarm not found.')).toBeVisible();
  });
});
