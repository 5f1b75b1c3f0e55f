import { act, screen, userEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { OrderRecord } from '@/frame/api/orders/orders';
import type { OrderReturnRecord } from '@/frame/api/orders/returns';
import '@/testing/android';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers, inStatus } from '@/testing/offers';
import { openApp, pass, press } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const everything = { permissions: ['*'] };
const button = (name: string) => screen.getByRole('button', { name });

beforeEach(() => {
  for (const list of ['/order/list', '/order/returns']) respond(list, []);
  respond('/order/options', {});
});

describe('a new return', () => {
  const order: OrderRecord = {
    id: 7,
    orderNo: 'SO-7',
    status: 'shipped',
    items: [
      { id: 71, productName: 'Truffles', quantity: 0.3, returnedQuantity: 0.1 },
      { id: 72, productName: 'Cheese', quantity: 2, returnedQuantity: 2 },
    ],
  };
  const returned: OrderReturnRecord = { returnNo: 'RT-70', customerName: 'Quince', status: 'pending', orderId: 7 };
  const open = async () => {
    await openApp('/order/7', everything);
    act(() => router.push('/order-return/create/7'));
    await pass(100);
  };
  const submit = async (quantity: string) => {
    await userEvent.type(screen.getByLabelText('Return Qty'), quantity);
    await press('Submit Return');
  };
  beforeEach(() => {
    respond('/order/7', order);
    respond('/order/7/price-change-logs', []);
    respond('/order/returns/70', returned);
  });

  it('takes what is left of a line, and leads to the return in place of the form', async () => {
    respond('POST /order/returns', { id: '70' });
    await open();
    expect(screen.getByText('1 / 2')).toBeVisible();
    await userEvent.press(screen.getByRole('radio', { name: 'Quality' }));
    await submit('0.2');
    expect(alerts()).toEqual([['Create Return Order', 'Items: 1\nQuantity: 0.20']]);
    const readBefore = requests('/order/7').length;
    await answer('Submit');
    expect(requests('/order/returns').find(({ method }) => method === 'POST')?.body).toEqual({
      orderId: 7,
      returnType: 'quality',
      items: [{ orderItemId: 71, quantity: 0.2, costPrice: 0 }],
    });
    expect(requests('/order/7').length).toBeGreaterThan(readBefore);

    await answer('View Return');
    expect(screen.getByText('RT-70')).toBeVisible();
    await press('Back');
    expect(screen.getByText('Order Detail')).toBeVisible();
  });

  it('is created also when the server answers with nothing, and goes back then', async () => {
    respond('POST /order/returns', null);
    await open();
    await submit('0.1');
    await answer('Submit');
    await answer('View Return');
    expect(alerts()).toEqual([]);
    expect(screen.getByText('Order Detail')).toBeVisible();
  });

  it('leads nobody away who has left the form meanwhile', async () => {
    let reply = (_: unknown) => {};
    respond('POST /order/returns', () => new Promise((resolve) => (reply = resolve)));
    await open();
    await submit('0.1');
    await answer('Submit');
    expect(button('Submit Return')).toBeDisabled();
    await press('Back');
    await act(async () => reply({ id: 70 }));
    await pass(2000);
    expect(alerts()).toEqual([['Return Created', expect.stringMatching(/^Create Return · SO-7\n/)]]);
    await answer('OK');
    expect(screen.getByText('Order Detail')).toBeVisible();
  });

  it('keeps what was typed when it is refused, and asks before that is lost', async () => {
    respond('POST /order/returns', refusal(1400, 'The order is being invoiced.'));
    await open();
    await submit('5');
    expect(alerts()).toEqual([['Cannot Submit', 'Return quantity cannot exceed returnable quantity.']]);
    await answer('OK');
    await userEvent.clear(screen.getByLabelText('Return Qty'));
    await submit('0.1');
    await answer('Review');
    expect(requests('/order/returns').filter(({ method }) => method === 'POST')).toEqual([]);

    await press('Submit Return');
    await answer('Submit');
    expect(screen.getByRole('alert')).toHaveTextContent('The order is being invoiced.');
    expect(screen.getByLabelText('Return Qty')).toHaveDisplayValue('0.1');
    await press('Back');
    expect(alerts()).toEqual([['Discard unsaved changes?', expect.any(String)]]);
  });

  it.each([
    ['Cancelled orders cannot create returns.', { ...order, status: 'Cancelled' }],
    ['This order has no returnable items.', { ...order, items: [{ id: 72, quantity: 2, returnedQuantity: 2 }] }],
  ])('has no form where nothing can come back: %s', async (text, record) => {
    respond('/order/7', record);
    await openApp('/order-return/create/7', everything);
    expect(screen.getByText(text)).toBeVisible();
    expect(screen.queryByLabelText('Return Reason')).toBeNull();
    expect(screen.queryByRole('button', { name: 'Submit Return' })).toBeNull();
  });
});

describe('a return', () => {
  const record: OrderReturnRecord = { returnNo: 'RT-70', customerName: 'Quince', status: 'pending', orderId: 7 };
  const actions = ['View Original Order', 'Approve', 'Complete Return', 'Reject Return', 'Cancel Return'];
  const offered = () => actions.filter((name) => screen.queryByRole('button', { name }));
  beforeEach(() => respond('/order/returns/70', record));

  it('offers what its state and the rights allow', async () => {
    const states = inStatus(record, 'PENDING', 'approved', 'rejected', 'completed', 'cancelled');
    await expectOffers(
      { address: '/order-return/70', view: 'erp:order-return:view', call: '/order/returns/70', states },
      {
        'View Original Order': [],
        Approve: ['erp:order-return:audit', 'PENDING'],
        'Complete Return': ['erp:order-return:audit', 'approved'],
        'Reject Return': ['erp:order-return:audit', 'PENDING'],
        'Cancel Return': ['erp:order-return:cancel', 'PENDING', 'approved'],
      },
    );
  });

  it('is rejected for a reason, after an approval that failed', async () => {
    const bodies = () => requests('/order/returns/70/audit').map(({ body }) => body);
    respond('/order/returns/70/audit', refusal(1400, 'Count the goods first.'));
    await openApp('/order-return/70', everything);
    await press('Approve');
    await press('Approve');
    expect(screen.getByRole('alert')).toHaveTextContent('Count the goods first.');
    expect(bodies()).toEqual([{ status: 'approved' }]);

    await press('Review');
    await press('Reject Return');
    // The decisions fail as one.
    expect(screen.getByText('Count the goods first.')).toBeVisible();
    await userEvent.type(screen.getByLabelText('Reject Reason'), '  ');
    await press('Confirm Reject');
    expect(screen.getByText('Enter a rejection reason')).toBeVisible();
    expect(bodies()).toHaveLength(1);

    respond('/order/returns/70/audit', null);
    respond('/order/returns/70', { ...record, status: 'rejected' });
    await userEvent.type(screen.getByLabelText('Reject Reason'), 'Too late ');
    await press('Confirm Reject');
    expect(bodies()[1]).toEqual({ status: 'rejected', remark: 'Too late' });
    expect(alerts()).toEqual([['Done', 'Return order updated']]);
    expect(offered()).toEqual(['View Original Order']);
  });

  it('offers nothing any more once its order, opened over it, was cancelled', async () => {
    respond('/order/7', { id: 7, status: 'pending' });
    respond('/order/7/price-change-logs', []);
    respond('/order/7/cancel', () => respond('/order/returns/70', { ...record, status: 'cancelled' }) ?? null);
    await openApp('/order-return/70', everything);
    await press('View Original Order');
    await press('More');
    await press('Cancel Order');
    await press('Cancel Order');
    expect(screen.getByText('RT-70')).toBeVisible();
    expect(offered()).toEqual(['View Original Order']);
  });

  it('takes no decision while another one or its cancellation runs', async () => {
    let reply = (_: unknown) => {};
    const later = () => new Promise((resolve) => (reply = resolve));
    respond('/order/returns/70', { ...record, status: 'approved' });
    respond('/order/returns/70/audit', later);
    respond('/order/returns/70/cancel', later);
    await openApp('/order-return/70', everything);
    for (const [action, confirmation, sheetless, done] of [
      ['Complete Return', 'Complete', 'Cancel Return', 'Return order updated'],
      ['Cancel Return', 'Cancel Return', 'Complete Return', 'Return order cancelled'],
    ] as const) {
      await press(action);
      await press(confirmation);
      await press('Close');
      expect(button(action)).toBeDisabled();
      expect(button(sheetless)).toBeDisabled();
      await act(async () => reply(null));
      await pass(100);
      expect(alerts()).toEqual([['Done', done]]);
      await answer('OK');
    }
  });
});
