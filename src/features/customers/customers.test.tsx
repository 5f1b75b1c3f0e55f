import { screen } from '@testing-library/react-native';
import '@/testing/android';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers, inStatus } from '@/testing/offers';
import { openApp, pass, press, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const everything = { permissions: ['*'] };
const asked = (path: string) => requests(path).map(({ query }) => query);
const sent = (path: string) => requests(path).map(({ body }) => body);
/** What was asked about customers. */
const customerCalls = () => requests().filter(({ path }) => path.startsWith('/customer/'));

it('offers the lists that the account may see', async () => {
  respond('/customer/feedback', []);
  await openApp('/business/customer', { permissions: ['erp:customer-feedback:view'] });
  expect(screen.queryByText('Customer Profiles')).toBeNull();
  await press(/^Customer Feedback/);
  expect(screen.getByText('No pending feedback')).toBeVisible();
});

it.each([
  ['/business/customer', ['erp:customer:quote'], /cannot access customers, pending customers/],
  ['/business/customer-queue/Customer', ['*'], 'Customer Tasks'],
  [
    '/business/customer-queue/customer',
    ['erp:customer-pending:view'],
    'This account cannot access this customer task.',
  ],
  ['/business/customer/0', [], 'Invalid customer ID.'],
  ['/business/customer/1.5?mode=pending', [], 'Invalid customer ID.'],
  ['/business/customer/5', ['erp:customer:quote'], 'This account cannot access customer detail.'],
  ['/business/customer/5?mode=trace', ['erp:customer-trace-code:view'], 'This account cannot access customer detail.'],
  ['/business/customer/5?mode=pending', ['erp:customer:view'], 'This account cannot access customer detail.'],
  ['/business/customer-feedback/five', [], 'Invalid feedback ID.'],
  ['/business/customer-feedback/5', ['erp:customer:view'], 'This account cannot view customer feedback.'],
])('%s with the rights %j asks for nothing and says "%s"', async (address, permissions, text) => {
  await openApp(address, { permissions });
  expect(screen.getByText(text)).toBeVisible();
  expect(customerCalls()).toEqual([]);
});

describe('a list', () => {
  it.each([
    ['customer', '/customer/list', ''],
    ['pending', '/customer/pending', '&auditStatus=pending'],
    ['trace', '/customer/trace-codes', ''],
    ['feedback', '/customer/feedback', '&status=processed'],
  ])('of the queue "%s" is searched', async (queue, path, narrowed) => {
    respond(path, []);
    await openApp(`/business/customer-queue/${queue}?page=3&status=processed`, everything);
    type('Search customer/code/contact/phone', ' tea ');
    await pass(100);
    expect(asked(path)).toEqual([`page=3&pageSize=20${narrowed}`, `page=1&pageSize=20&keyword=tea${narrowed}`]);
  });

  it('shows what is known of a customer, and opens the one that its row names', async () => {
    respond('/customer/trace-codes', [
      { id: 15, customerId: 7, name: '', customerName: 'Hidden', contactPhone: '555', regionName: 'North' },
      { customerId: 7, customerName: 'Quince', status: 'active', traceCodeImageUrl: 'https://files.invalid/7.png' },
      { name: 'Nobody', code: 'C0' },
    ]);
    respond('/customer/7', { name: 'Quince Harbour' });
    respond('/customer/7/quote-sheet', null);
    await openApp('/business/customer-queue/trace', everything);
    for (const text of ['Code: C0', '555', 'North', 'active']) expect(screen.getByText(text)).toBeVisible();
    expect(screen.queryByText('Hidden')).toBeNull();
    expect(screen.getAllByText('No trace code')).toHaveLength(2);
    expect(screen.queryByRole('button', { name: /Nobody/ })).toBeNull();
    await press(/Quince/);
    expect(screen.getByText('Quince Harbour')).toBeVisible();
    expect(screen.getByText('Customer Profile')).toBeVisible();
  });
});

describe('a customer', () => {
  const quotes = (count: number) =>
    Array.from({ length: count }, (_, index) => ({ productName: `Tea ${index + 1}`, priceSource: 'customer_group' }));

  it('shows at most eight of its prices, once it is there itself', async () => {
    respond('/customer/5', refusal(1400, 'Ask again.'));
    respond('/customer/5/quote-sheet', { items: quotes(12), generatedAt: '2026-03-09 08:00' });
    await openApp('/business/customer/5', everything);
    await pass(2000);
    expect(customerCalls().map(({ path }) => path)).not.toContain('/customer/5/quote-sheet');

    respond('/customer/5', { name: 'Quince', creditLimit: '9000', shortName: '', groupName: 'Hotels' });
    await press('Retry');
    for (const text of ['Hotels', '¥\u00A09000.00', 'Tea 8', 'Generated: 2026-03-09 08:00']) {
      expect(screen.getAllByText(text)[0]).toBeVisible();
    }
    expect(screen.getAllByText('Group')).toHaveLength(9);
    expect(screen.queryByText('Tea 9')).toBeNull();
    expect(screen.queryByRole('button', { name: 'Approve' })).toBeNull();
  });

  it.each([
    [3, 'Showing the first 8 available quotes.', 'No quoted products for this customer.'],
    [0, 'No quoted products for this customer.', 'Showing the first 8 available quotes.'],
  ])('with %d prices says "%s"', async (count, said, unsaid) => {
    respond('/customer/5', {});
    respond('/customer/5/quote-sheet', { items: quotes(count) });
    await openApp('/business/customer/5', everything);
    expect(screen.getByText(said)).toBeVisible();
    expect(screen.queryByText(unsaid)).toBeNull();
  });
});

describe('an application', () => {
  const path = '/customer/5/approve';
  beforeEach(() => {
    respond('/customer/pending', [{ id: 5, name: 'Quince' }]);
    respond('/customer/pending/detail/5', { id: 5, name: 'Quince', auditStatus: 'approved' });
  });
  const openApplication = async () => {
    await openApp('/business/customer-queue/pending', everything);
    await press(/Quince/);
  };

  it('offers both decisions in any state, with the right to them', async () => {
    await expectOffers(
      {
        address: '/business/customer/5?mode=pending',
        view: 'erp:customer-pending:view',
        call: '/customer/pending/detail/5',
        states: { pending: { id: 5, auditStatus: 'pending' }, approved: { id: 5, auditStatus: 'approved' } },
      },
      { Approve: ['erp:customer-pending:audit'], Reject: ['erp:customer-pending:audit'] },
    );
    expect(requests('/customer/5/quote-sheet')).toEqual([]);
  });

  it('keeps its sheet when the server refuses it, and leads back once it is approved, also when the list fails', async () => {
    respond(path, refusal(1400, 'Credit code already registered.'));
    await openApplication();
    await press('Approve');
    await press('Approve');
    expect(screen.getByRole('alert')).toHaveTextContent('Credit code already registered.');

    respond(path, null);
    respond('/customer/pending', refusal(500, 'The list is being rebuilt.'));
    await press('Approve');
    expect(alerts()).toEqual([]);
    await pass(2000);
    expect(sent(path)).toEqual([{}, {}]);
    expect(alerts()).toEqual([['Done', 'Customer approved']]);
    await answer('Back to List');
    await pass(2000);
    expect(screen.getByText('The list is being rebuilt.')).toBeVisible();
  });

  it('is rejected with a reason', async () => {
    respond('/customer/5/reject', null);
    await openApplication();
    await press('Reject');
    type(/Reject Reason/, '  ');
    await press('Reject');
    expect(screen.getByText('Please enter a reason')).toBeVisible();
    type(/Reject Reason/, ' No address ');
    respond('/customer/pending', []);
    await press('Reject');
    expect(sent('/customer/5/reject')).toEqual([{ rejectReason: 'No address' }]);
    expect(alerts()).toEqual([['Done', 'Customer rejected']]);
    await answer('Back to List');
    expect(screen.getByText('No pending customers')).toBeVisible();
  });

  it('that is approved after its page was left leaves the person where they are', async () => {
    let approve = (_: null) => {};
    respond(path, () => new Promise((resolve) => (approve = resolve)));
    await openApplication();
    await press('Approve');
    await press('Approve');
    await press('Cancel');
    await press('Back');
    approve(null);
    await pass(2000);
    expect(alerts()).toEqual([['Done', 'Approve · Quince\nCustomer approved']]);
    await answer('OK');
    expect(screen.getByLabelText('Search customer/code/contact/phone')).toBeVisible();
  });
});

describe('feedback', () => {
  const feedback = {
    id: 9,
    customerId: 5,
    phone: '555',
    feedbackType: 'praise',
    description: 'More tea',
    status: 'pending',
  };

  it('offers what its state and the rights allow', async () => {
    const page = { address: '/business/customer-feedback/9', view: 'erp:customer-feedback:view' };
    const states = { ...inStatus(feedback, 'pending', 'processed'), anonymous: { ...feedback, customerId: 0 } };
    await expectOffers(
      { ...page, call: '/customer/feedback/9', states },
      {
        'Process Feedback': ['erp:customer-feedback:process', 'pending', 'anonymous'],
        'View Customer': [undefined, 'pending', 'processed'],
        Reopen: ['erp:customer-feedback:process', 'processed'],
      },
    );
  });

  it('is processed with or without a remark, and taken up again', async () => {
    respond('/customer/feedback', [feedback]);
    respond('/customer/feedback/9', feedback);
    respond('/customer/feedback/9/process', () => {
      respond('/customer/feedback/9', { ...feedback, status: 'PENDING' });
      return null;
    });
    respond('/customer/feedback/9/reopen', () => {
      respond('/customer/feedback/9', feedback);
      return null;
    });
    await openApp('/business/customer-queue/feedback', everything);
    expect(screen.getByText('Suggestion · -')).toBeVisible();
    await press(/More tea/);
    await press('Process Feedback');
    type(/Handler Remark/, '  ');
    await press('Confirm Process');
    expect(alerts()).toEqual([['Done', 'Feedback processed']]);
    await answer('OK');

    await press('Reopen');
    await press('Reopen');
    expect(alerts()).toEqual([['Done', 'Feedback reopened']]);
    await answer('OK');

    await press('Process Feedback');
    type(/Handler Remark/, ' Called ');
    await press('Confirm Process');
    expect(sent('/customer/feedback/9/process')).toEqual([{}, { handlerRemark: 'Called' }]);
    expect(sent('/customer/feedback/9/reopen')).toEqual([{}]);
  });

  it('leads to its customer', async () => {
    respond('/customer/feedback/9', feedback);
    await openApp('/business/customer-feedback/9', { permissions: ['erp:customer-feedback:view'] });
    await press('View Customer');
    expect(screen.getByText('This account cannot access customer detail.')).toBeVisible();
  });
});
