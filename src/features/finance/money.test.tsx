/*
 * Checks the booking of money and the requesting of invoices, first through the pure receipt rules
 * and then through the opened app against scripted server replies. A test sets its replies with
 * `respond`, acts on the screen, and compares the alerts, the requests sent and what is shown.
 * Replies are often replaced in the middle of a test, so the order of `respond` and the next press
 * is part of what is tested. Much of it is about money being sent once and as confirmed, even when
 * a reply is refused or lost.
 */
import { onlineManager } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';
import type * as Linking from 'expo-linking';
import type { SettlementItem, SettlementMode } from '@/frame/api/finance/settlements';
import { translateApp } from '@/i18n/i18n';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers, inStatus } from '@/testing/offers';
import { openApp, pass, press, pull, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { payChannels, receiptBody, receiptProblem, receiptValues, type ReceiptValues } from './receipts/receiptRules';

/**
 * Opens the app with full rights unless a test names fewer.
 */
const open = (address: string, permissions = ['*']) => openApp(address, { permissions });
const sent = (path: string) => requests(path).map(({ body }) => body);
/**
 * Throws the error that React Native's fetch gives when there is no reply. Unlike a refusal, it
 * leaves open whether the server has booked the money.
 */
const lost = () => {
  throw new TypeError('Network request failed');
};

// The online state is global to the query library, so a test that fails while offline would
// otherwise take the later ones offline too.
afterEach(() => onlineManager.setOnline(true));

describe('what can be booked', () => {
  // A date and time without a zone is read as local time, so the expected `payTime` further down
  // holds on machines in any time zone.
  const at = new Date('2026-03-09T14:05:07');
  // Gives the values a form starts with. The tests lay what was typed over them.
  const filled = (mode: SettlementMode, item: SettlementItem, options: object | null = null) =>
    receiptValues(mode, item, payChannels(mode, options, translateApp), at);

  // The last column is the title of the problem, or undefined for none. With 100 open, 90 and a
  // write-off of 10.01 make 100.01, one cent too much, while 88.79 and 0.01 meet 88.80 exactly. A
  // supplier may be settled by write-off alone, but `cod` needs an amount above 0. For
  // `balanceDebt` a write-off of 9 against 7.5 raises nothing.
  test.each<[SettlementMode, SettlementItem, Partial<ReceiptValues>, string | undefined]>([
    ['cod', { unpaidAmount: 88.8 }, { amount: '88.79', writeOffAmount: '0.01' }, undefined],
    ['cod', { unpaidAmount: 100 }, { amount: '90', writeOffAmount: '10.01' }, 'Amount Exceeded'],
    ['cod', { unpaidAmount: 100 }, { amount: '5', writeOffAmount: '-1' }, 'Amount Exceeded'],
    ['cod', { unpaidAmount: 100 }, { amount: '0', writeOffAmount: '5' }, 'Invalid Amount'],
    ['cod', { unpaidAmount: 100 }, { amount: '5', writeOffAmount: '1,5' }, 'Invalid Amount'],
    ['cod', { unpaidAmount: 100 }, { amount: '5', writeOffAmount: ' ' }, undefined],
    ['cod', { unpaidAmount: 100 }, { payChannel: 'cheque' }, 'Payment Channel Required'],
    ['supplier', { unsettledAmount: 5 }, { amount: '', writeOffAmount: '5' }, undefined],
    ['supplier', { unsettledAmount: 5 }, { amount: 'x', writeOffAmount: '5' }, 'Invalid Amount'],
    ['supplier', { unsettledAmount: 5 }, { amount: '0', writeOffAmount: '-1' }, 'Invalid Amount'],
    ['supplier', { unsettledAmount: 5 }, { amount: '-1', writeOffAmount: '5' }, 'Amount Exceeded'],
    ['balanceDebt', { balanceDebt: '7.5' }, { writeOffAmount: '9' }, undefined],
  ])('%s with %j open and %j: %s', (mode, item, typed, title) => {
    const values = { ...filled(mode, item), ...typed };
    expect(receiptProblem(mode, item, payChannels(mode, null, translateApp), values, translateApp)?.title).toBe(title);
  });

  // The columns after the options are the channel taken at first and the labels on offer. An entry
  // with neither code nor value is dropped, and a code serves as label where no name is given.
  // `balance` is taken although `cash` comes before it, and `account_period` is put ahead of what
  // the server offers.
  test.each<[SettlementMode, object | null, string, string[]]>([
    [
      'balanceDebt',
      { payChannels: [{ code: 'cash' }, { value: 'balance' }, { name: 'None' }] },
      'balance',
      ['cash', 'balance'],
    ],
    ['balanceDebt', { paymentMethods: [{ code: 'bank' }] }, 'bank', ['bank']],
    ['balanceDebt', null, 'cash', ['Cash']],
    [
      'accountPeriod',
      { payChannels: [{ code: 'cash', name: 'Notes' }] },
      'account_period',
      ['Account Period', 'Notes'],
    ],
  ])('%s offered %j takes %s of %j', (mode, options, channel, labels) => {
    expect(payChannels(mode, options, translateApp).map(({ label }) => label)).toEqual(labels);
    expect(filled(mode, {}, options).payChannel).toBe(channel);
  });

  // The double nearest to 1.115 lies just below it, so 1.11 is expected and not 1.12. The JSON
  // round trip compares what would go over the wire, where undefined fields are gone.
  test('each kind sends its own fields, rounded as they are stored', () => {
    const typed = { amount: '1.115', remark: ' ', payerName: ' Ida ' };
    // The typed payer name is missing from this body, since an account period receipt doesn't send
    // it. The blank remark is left out as well.
    expect(
      JSON.parse(JSON.stringify(receiptBody('accountPeriod', { ...filled('accountPeriod', {}), ...typed }))),
    ).toEqual({
      amount: 1.11,
      payChannel: 'account_period',
    });
    // The key of an attachment serves as both its name and its `objectKey`. The payer name is sent
    // here, without its spaces.
    const attachments = [{ key: 'k1', url: 'https://files/k1', size: 3 }];
    expect(JSON.parse(JSON.stringify(receiptBody('cod', { ...filled('cod', {}), ...typed, attachments })))).toEqual({
      amount: 1.11,
      payChannel: 'cash',
      writeOffAmount: 0,
      payTime: '2026-03-09 14:05:07',
      payerName: 'Ida',
      attachments: [{ name: 'k1', objectKey: 'k1', url: 'https://files/k1', size: 3 }],
    });
  });
});

describe('a receipt', () => {
  const debts = '/finance/balance-debts';
  // The record's id and the customer's id differ on purpose: the address and the pay path go by
  // the customer, 7.
  const debt = { id: 500, customerId: 7, customerName: 'Anna', balanceDebt: 80, warehouseId: '2' };
  const paid = () => sent(`${debts}/7/pay`);
  const submit = async (label = 'Submit') => {
    await press('Enter Collection');
    await answer(label);
  };
  beforeEach(() => {
    // The first record has 7 as its own id but belongs to customer 8. A lookup by the wrong field
    // would find it first and collect from the wrong customer.
    respond(debts, { items: [{ ...debt, id: 7, customerId: 8 }, debt] });
    respond(`${debts}/options`, { payChannels: [{ code: 'cash' }, { code: 'balance' }] });
    respond(`${debts}/7/pay`, { receiptNo: 'SK-1' });
  });

  test('is filled once the ways to pay are there, and recorded once', async () => {
    // Holds the resolver of the pending reply, so that the test decides when the ways to pay
    // arrive.
    let options = (_: unknown) => {};
    respond(`${debts}/options`, () => new Promise((resolve) => (options = resolve)));
    const app = await open('/finance/receipt/balanceDebt/7', ['erp:finance-balance-debt:pay']);
    expect(screen.queryByText('Enter Collection')).toBeNull();
    const offered = { payChannels: [{ code: 'cash' }, { code: 'balance' }] };
    // Set before the pending reply is released, so that a later read of the options is answered at
    // once.
    respond(`${debts}/options`, offered);
    await act(async () => options(offered));
    await pass(100);

    // Pressing twice must leave a single question open, or one collection could be confirmed two
    // times.
    await press('Enter Collection');
    await press('Enter Collection');
    expect(alerts()).toEqual([['Confirm Collection', 'Anna\nAmount: ¥\u00A080.00']]);
    // Nothing is open any more, and the list no longer has it.
    respond(debts, { items: [] });
    await answer('Submit');
    // `balance` was chosen from the options that came late, and the warehouse id, a string in the
    // record, is sent as a number.
    expect(paid()).toEqual([expect.objectContaining({ amount: 80, payChannel: 'balance', warehouseId: 2 })]);
    expect(alerts()).toEqual([['Collection Recorded', 'No. SK-1']]);
    // The typed amount stays in view after the booking, but with nothing open any more it can't be
    // sent again.
    expect(screen.getByLabelText('Entered Amount')).toHaveDisplayValue('80');
    expect(screen.getByRole('button', { name: 'Enter Collection' })).toBeDisabled();
    await answer('Back to Finance');
    expect(app.getPathname()).toBe('/finance/balance-debt');
  });

  test('that is refused says why, shows what is open now and keeps what was typed; so does one without a network', async () => {
    // The open amount changes at the moment the payment arrives, as if another had paid 8 in
    // between. `refusal` makes a responder, so inside this one it has to be called.
    respond(`${debts}/7/pay`, () => {
      respond(debts, { items: [{ ...debt, balanceDebt: 72 }] });
      return refusal(1400, 'Somebody else was first.')();
    });
    await open('/finance/receipt/balanceDebt/7');
    type('Entered Amount', '70');
    await submit();
    expect(screen.getByRole('alert')).toHaveTextContent('Somebody else was first.');
    expect(screen.getAllByText('¥\u00A072.00')[0]).toBeVisible();

    // The query library by default holds a mutation made offline and sends it once the network is
    // back. The wait after going online and the count of one payment show that this one isn't sent
    // late.
    act(() => onlineManager.setOnline(false));
    await submit();
    expect(screen.getByRole('alert')).toHaveTextContent(/^No connection to the server/);
    act(() => onlineManager.setOnline(true));
    await pass(1000);
    expect(paid()).toHaveLength(1);
    expect(screen.getByLabelText('Entered Amount')).toHaveDisplayValue('70');
  });

  test.each(['zentrova://finance/receipt/balanceDebt/8', 'exp://10.0.0.5:8081/--/finance/receipt/balanceDebt/8'])(
    'half entered waits under the page that %s opens',
    async (url) => {
      // The spy has to be in place before the app opens, because it catches the listener that the
      // app registers for incoming addresses.
      const arrivals = jest.spyOn(jest.requireMock<typeof Linking>('expo-linking'), 'addEventListener');
      // A query with an 8 in it is answered with Budi, any other with Anna, so both pages can load
      // their own debt.
      respond(debts, ({ query }: { query: string }) => ({
        items: [query.includes('8') ? { ...debt, customerId: 8, customerName: 'Budi', balanceDebt: 15 } : debt],
      }));
      await open('/finance/receipt/balanceDebt/7');
      type('Entered Amount', '70');
      // Calls the registered listener directly, which is how the address reaches the running app.
      await act(async () => arrivals.mock.lastCall?.[1]({ url }));
      await pass(100);
      // The second page starts from its own open amount of 15 and takes nothing from the 70 typed
      // below it. Going back must find that 70 again.
      expect(screen.getByLabelText('Entered Amount')).toHaveDisplayValue('15');
      await press('Enter Collection');
      expect(alerts()).toEqual([['Confirm Collection', 'Budi\nAmount: ¥\u00A015.00']]);
      await answer('Review');
      await press('Back');
      expect(screen.getByLabelText('Entered Amount')).toHaveDisplayValue('70');
    },
  );

  test('whose reply is lost can be sent again once the open amount was read', async () => {
    respond(`${debts}/7/pay`, lost);
    await open('/finance/receipt/balanceDebt/7');
    type('Entered Amount', '50');
    await press('Enter Collection');
    // Replaced before the payment is confirmed, so the payment gets no reply and the read that
    // should settle the matter fails too.
    respond(debts, refusal(500, 'Busy'));
    await answer('Submit');
    await pass(12_000);
    expect(alerts()).toEqual([['Check First', expect.stringContaining('“Balance Debt Detail”')]]);
    await answer('Close');
    // While it is unknown whether the 50 was booked, another payment could double it, so the
    // button stays off.
    expect(screen.getByRole('button', { name: 'Enter Collection' })).toBeDisabled();

    // 30 is open now, which fits a payment of 50 out of 80 having arrived. The 50 still in the
    // form is then too much, and no second payment goes out.
    respond(debts, { items: [{ ...debt, balanceDebt: 30 }] });
    await pull();
    await press('Enter Collection');
    expect(alerts()).toEqual([['Amount Exceeded', expect.any(String)]]);
    expect(paid()).toHaveLength(1);
  });

  // The `cod` case has no rights at all and is still told about the address, so the address is
  // checked before the rights. The right to collect `cod` doesn't open a supplier payment.
  test.each([
    ['/finance/receipt/invoice/7', ['*'], 'Invalid receipt route parameters.'],
    ['/finance/receipt/cod/0', [], 'Invalid receipt route parameters.'],
    ['/finance/receipt/supplier/7', ['erp:finance-cod:pay'], 'This account cannot enter payments.'],
    ['/finance/receipt/balanceDebt/9', ['*'], 'No payable/receivable business record found.'],
  ])('%s tells %j: %s', async (address, permissions, reason) => {
    await open(address, permissions);
    expect(screen.getByText(reason)).toBeVisible();
    expect(screen.queryByRole('button', { name: 'Cancel' })).toBeNull();
  });
});

describe("a customer's balance", () => {
  const wallet = '/finance/customer-capitals/7/wallet';
  beforeEach(() => {
    respond(wallet, { customerName: 'Anna', balance: 20 });
    respond(`${wallet}/recharge`, null);
    // The recharge succeeds and the deduction loses its reply, so the two tests need no set-up of
    // their own for these calls.
    respond(`${wallet}/deduct`, lost);
    respond('/finance/customer-capitals/7/trade-records', []);
  });

  test('gets the amount that was confirmed', async () => {
    const app = await open('/finance/customer-capitals/7/recharge');
    // 0.001 is above 0 but rounds to nothing in cents, so it is turned down like an empty or
    // negative amount. The message is answered before the next round starts.
    for (const amount of ['', '0.001', '-5']) {
      type('Recharge Amount', amount);
      await press('Submit');
      expect(alerts()).toEqual([['Invalid Amount', 'Enter an amount greater than 0.']]);
      await answer('OK');
    }
    // A comma could mean decimals or thousands, so it gets a message about the format and isn't
    // read as 1.5 or 15.
    type('Recharge Amount', '1,5');
    await press('Submit');
    expect(alerts()).toEqual([
      ['Invalid Amount', expect.stringMatching('“Recharge Amount” must be .* without thousands separators')],
    ]);
    await answer('OK');

    // 12.506 is rounded before the question is put, so the customer's 12.51 is the same in the
    // confirmation and in the request.
    type('Recharge Amount', ' 12.506 ');
    await press('Submit');
    expect(alerts()).toEqual([['Confirm Recharge', 'Anna\n¥\u00A012.51']]);
    await answer('Submit');
    expect(sent(`${wallet}/recharge`)).toEqual([{ amount: 12.51 }]);
    await answer('Back to Detail');
    expect(app.getPathname()).toBe('/finance/customer-capitals/7');
  });

  test('is read again before a deduction whose reply was lost can be repeated', async () => {
    await open('/finance/customer-capitals/7/deduct');
    type('Deduction Amount', '5');
    await press('Submit');
    // Set after the page has loaded its balance, so it is the read following the lost deduction
    // that fails.
    respond(wallet, refusal(500, 'Busy'));
    await answer('Submit');
    await pass(12_000);
    await answer('Close');
    expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
    expect(screen.getByLabelText('Deduction Amount')).toHaveDisplayValue('5');

    // The balance has gone from 20 to 15, and once that is on the screen the person can judge
    // whether the 5 was taken, so the button works again.
    respond(wallet, { customerName: 'Anna', balance: 15 });
    await press('Retry');
    expect(screen.getByText('¥\u00A015.00')).toBeVisible();
    expect(screen.getByRole('button', { name: 'Submit' })).toBeEnabled();
  });

  test('is nobody’s where the address names no customer', async () => {
    await open('/finance/customer-capitals/abc/recharge');
    type('Recharge Amount', '5');
    expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
    // Not even a read may go out for `abc`, as there is no customer to ask about.
    expect(requests().filter(({ path }) => path.startsWith('/finance/customer-capitals'))).toEqual([]);
  });
});

describe('a request for an invoice', () => {
  // The amount equals the id, so a total shows which orders are in it: 20 and 3 make 23.
  const order = (id: number, customerId?: number) => ({ id, orderNo: `SO-${id}`, customerId, orderAmount: id });
  // The word boundary keeps a number from matching a longer one that starts with it, such as 2 and
  // 20.
  const choose = (id: number) => press(new RegExp(`SO-${id}\\b`), { role: 'checkbox' });

  test('takes orders of one customer from all pages', async () => {
    // A total of 21 makes the list run to a second page, where order 3 waits.
    respond('/invoice/requests/eligible-orders', ({ query }: { query: string }) =>
      query.includes('page=2')
        ? { items: [order(3, 7)], total: 21 }
        : { items: [order(20, 7), order(4, 8), order(5), order(6)], total: 21 },
    );
    respond('/invoice/requests', refusal(1400, 'Closed for today'));
    await open('/finance/invoices/create');
    expect(screen.getByRole('button', { name: 'Submit Request' })).toBeDisabled();
    await choose(5);
    // Orders 5 and 6 name no customer. Two such orders can't be shown to belong together, so the
    // second is turned down.
    await choose(6);
    expect(alerts()).toEqual([['One Customer Only', expect.any(String)]]);
    await answer('OK');
    // Choosing 5 again takes it off, which clears the way for customer 7. Order 4 belongs to
    // customer 8 and is turned down next.
    await choose(5);
    await choose(20);
    await choose(4);
    await answer('OK');
    await press('Next');
    await choose(3);
    type('Remark', ' ');
    await press('Submit Request');
    expect(alerts()).toEqual([['Create Invoice Request', 'Orders: 2\nAmount: ¥\u00A023.00']]);
    await answer('Create');
    // 20 was chosen first, on the other page, yet the ids are expected in ascending order. The
    // blank remark isn't sent.
    expect(sent('/invoice/requests')).toEqual([{ orderIds: [3, 20] }]);
    expect(screen.getByRole('alert')).toHaveTextContent('Closed for today');

    // The same request now succeeds, and the detail it leads to needs a reply of its own.
    respond('/invoice/requests', { request: { id: 9 } });
    respond('/invoice/requests/9', { id: 9, customerName: 'Anna', orders: [order(3, 7)] });
    // It isn't on this page, and a colleague may have invoiced it.
    await choose(20);
    await press('Submit Request');
    await answer('Create');
    // The refused request is still in the record, so the last one is looked at.
    expect(sent('/invoice/requests').at(-1)).toEqual({ orderIds: [3] });
    expect(screen.getByRole('heading', { name: 'Invoice Request Detail' })).toBeVisible();
    expect(screen.getByText('SO-3')).toBeVisible();
    expect(alerts()).toEqual([]);
  });

  test('keeps its orders from a second tap on “Next”', async () => {
    respond('/invoice/requests/eligible-orders', { items: [order(20, 7)], total: 21 });
    await open('/finance/invoices/create');
    await choose(20);
    let arrive = (_: unknown) => {};
    // The second page is held back, so that the test can look at the screen while it is loading.
    respond('/invoice/requests/eligible-orders', () => new Promise((resolve) => (arrive = resolve)));
    await press('Next');
    // While the page loads there is no box to hit, so a second tap can't change the choice.
    expect(screen.queryAllByRole('checkbox')).toEqual([]);
    arrive({ items: [order(3, 7)], total: 21 });
    await pass(100);
    // Order 3 has just arrived and nobody ticked it, so the one ticked box has to be order 20,
    // carried over from the first page.
    expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(1);
  });

  test('is offered to be created with the right', async () => {
    await expectOffers(
      { address: '/finance/invoices', view: 'erp:invoice:view', call: '/invoice/requests', states: { empty: [] } },
      { 'Create Invoice Request': ['erp:invoice:create'] },
    );
  });

  // A button is listed with the right it needs and the status it needs. Both are offered for
  // `processing`, not for `issued` or `void`.
  test('offers what its state and the rights allow', async () => {
    await expectOffers(
      {
        address: '/finance/invoices/9',
        view: 'erp:invoice:view',
        call: '/invoice/requests/9',
        states: inStatus({ id: 9 }, 'processing', 'issued', 'void'),
      },
      { 'Void Request': ['erp:invoice:void', 'processing'], 'Mark Issued': ['erp:invoice:issue', 'processing'] },
    );
  });

  test('is voided or issued while it is being processed', async () => {
    respond('/invoice/requests/9', { request: { id: 9, status: 'processing' }, orders: [] });
    respond('/invoice/requests/9/void', refusal(1400, 'The tax office has it.'));
    respond('/invoice/requests/9/issue', null);
    await open('/finance/invoices/9');
    await press('Void Request');
    await press('Submit');
    expect(screen.getByText('The tax office has it.')).toBeVisible();
    // Closes the refused request to void. The one opened next must not show its error.
    await press('Review');
    await press('Mark Issued');
    expect(screen.queryByText('The tax office has it.')).toBeNull();
    // Changed before the submit, so that reading the request again finds it issued and the button
    // to void it goes away.
    respond('/invoice/requests/9', { request: { id: 9, status: 'issued' }, orders: [] });
    await press('Submit');
    expect(sent('/invoice/requests/9/issue')).toEqual([{}]);
    expect(screen.queryByRole('button', { name: 'Void Request' })).toBeNull();
  });

  // The right to view doesn't allow creating, and the right to create doesn't allow viewing.
  test.each([
    ['/finance/invoices/create', ['erp:invoice:view'], 'No Permission', 'This account cannot create invoice requests.'],
    ['/finance/invoices/9', ['erp:invoice:create'], 'No Permission', 'This account cannot view invoice requests.'],
    ['/finance/invoices/x', ['*'], 'No Data', 'Invalid invoice request ID.'],
  ])('%s tells %j: %s, %s', async (address, permissions, ...texts) => {
    await open(address, permissions);
    for (const text of texts) expect(screen.getByText(text)).toBeVisible();
    // The trailing slash limits this to single requests and the eligible orders: nothing below the
    // list may be loaded for a page that is refused.
    expect(requests().filter(({ path }) => path.startsWith('/invoice/requests/'))).toEqual([]);
  });
});
