import { screen, userEvent } from '@testing-library/react-native';
import type { PurchaseOrderRecord } from '@/frame/api/purchase/orders';
import '@/testing/android';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers, inStatus } from '@/testing/offers';
import { openApp, pass, press, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const everything = { permissions: ['*'] };
const rightsTo = (...codes: string[]) => ({ permissions: codes.map((code) => `erp:${code}`) });
const button = (name: string) => screen.queryByRole('button', { name });
/** The calls that read or write purchasing, in their order. */
const asked = () =>
  requests()
    .filter(({ path }) => path.startsWith('/purchase/'))
    .map(({ path, query }) => (query ? `${path}?${query}` : path));

it.each([
  ['overview', '/purchase/overview'],
  ['task', '/purchase/tasks?page=2&pageSize=20&keyword=tea&status=pending'],
  ['order', '/purchase/orders?page=2&pageSize=20&keyword=tea&status=pending'],
  ['return', '/purchase/returns?page=2&pageSize=20&keyword=tea'],
  ['supplier-item', '/purchase/supplier-items?page=2&pageSize=20&keyword=tea&status=active'],
  ['customer-supply', '/purchase/customer-supplies?page=2&pageSize=20&keyword=tea'],
  ['region-supply', '/purchase/region-supplies/areas?page=2&pageSize=20&regionName=tea'],
  ['audit', '/purchase/price-audits?page=2&pageSize=20&productName=tea&status=pending'],
  ['history', '/purchase/history?page=2&pageSize=20&productKeyword=tea&timeType=purchaseCompleteTime'],
  // These two have pages of their own.
  ['inquiry', '/purchase/inquiries?page=2&pageSize=20&keyword=tea'],
  ['supplier', '/purchase/suppliers?page=2&pageSize=20&keyword=tea'],
])('the list "%s" asks for %s', async (task, call) => {
  await openApp(`/business/purchase/${task}?keyword=%20tea%20&page=2`, everything);
  expect(asked()).toContain(call);
});

it.each<[string, string[], string]>([
  ['/business/purchase-order/1.5', ['purchase-order:view'], 'Invalid business ID.'],
  ['/business/purchase-order/x', [], 'This account cannot view purchase order detail.'],
  ['/business/purchase-return/0', [], 'This account cannot view purchase returns.'],
  ['/business/purchase/price-audit/0', [], 'Invalid price audit ID.'],
  ['/business/purchase/price-audit/5', [], 'This account cannot view price audits.'],
  ['/business/purchase/history/-1', [], 'Invalid product ID.'],
  ['/business/purchase/history/5', [], 'This account cannot view purchase history.'],
  ['/purchase-task/x', ['purchase-task:view'], 'Invalid purchase task ID.'],
  ['/purchase-task/5/fill', [], 'This account cannot fill purchase tasks or generate purchase orders.'],
  ['/business/purchase/inquiry/create', [], 'This account cannot create purchase inquiries.'],
  ['/business/purchase/supplier/5/edit', [], 'This account cannot edit suppliers.'],
  ['/business/purchase/supplier/0', ['supplier:view'], 'Invalid business ID.'],
  ['/business/purchase/inquiry/x', ['purchase-task:view', 'purchase-inquiry:view'], 'Invalid business ID.'],
])('%s with the rights %j asks for nothing: %s', async (address, codes, text) => {
  await openApp(address, rightsTo(...codes));
  expect(screen.getByText(text)).toBeVisible();
  // The tab underneath has a list of its own.
  expect(asked().filter((call) => !call.includes('status=pending'))).toEqual([]);
});

describe('a purchase order', () => {
  const line = { id: 1, productName: 'Tea', actualQuantity: 10, receivedQuantity: 9.9, returnedQuantity: 9.9 };
  const order: PurchaseOrderRecord = {
    id: 7,
    supplierName: 'Ombak',
    status: 'confirmed',
    isPrinted: '1',
    remark: 'Call',
    items: [line],
  };
  const open = async (facts: Partial<PurchaseOrderRecord>, ...codes: string[]) => {
    respond('/purchase/orders/7', { ...order, ...facts });
    await openApp('/business/purchase-order/7', rightsTo('purchase-order:view', ...codes));
  };

  it('offers what its state and the rights allow', async () => {
    const states = {
      ...inStatus(order, 'confirmed', 'Confirmed'),
      cancelled: { ...order, status: 'cancelled', items: null, details: [{ ...line, returnedQuantity: '9.8' }] },
    };
    await expectOffers(
      {
        address: '/business/purchase-order/7',
        view: 'erp:purchase-order:view',
        call: '/purchase/orders/7',
        states,
      },
      {
        'Purchase Inbound': ['erp:stock-inbound:create', 'confirmed', 'Confirmed'],
        'No Receivable Quantity': ['erp:stock-inbound:create', 'cancelled'],
        'Create Purchase Return': ['erp:purchase-return:create', 'cancelled'],
        'No Returnable Quantity': ['erp:purchase-return:create', 'confirmed', 'Confirmed'],
        Printed: ['erp:purchase-order:print'],
        'Edit Remark': ['erp:purchase-order:create'],
        'Edit Complete Time': ['erp:purchase-order:create'],
        'Cancel Purchase Order': ['erp:purchase-order:cancel', 'confirmed'],
      },
    );
  });

  it('loses its remark when that is emptied, and says that it is printed', async () => {
    respond('/purchase/orders/7/remark', null);
    await open({}, 'purchase-order:create', 'purchase-order:print');
    expect(button('Printed')).toBeDisabled();

    await press('More');
    await press('Edit Remark');
    expect(screen.getByLabelText('Remark').props.value).toBe('Call');
    type('Remark', ' ');
    await press('Save Remark');
    expect(requests('/purchase/orders/7/remark').map(({ method, body }) => [method, body])).toEqual([['PUT', {}]]);
    expect(alerts()).toEqual([['Done', 'Purchase order remark saved']]);
  });
});

it('a price offers what its state and the rights allow', async () => {
  const found = (status: string) => [{ id: 5, status }];
  await expectOffers(
    {
      address: '/business/purchase/price-audit/5',
      view: 'erp:supply-price-audit:view',
      call: '/purchase/price-audits',
      states: { pending: found('pending'), PENDING: found('PENDING'), approved: found('approved') },
    },
    {
      Approve: ['erp:supply-price-audit:approve', 'pending'],
      Reject: ['erp:supply-price-audit:approve', 'pending'],
    },
  );
});

it('a price is refused by the server, and then rejected by the buyer', async () => {
  const rows = Array.from({ length: 50 }, (_, index) => ({ id: index + 1, productName: 'Salt', status: 'pending' }));
  const pages = { 1: rows, 2: [{ id: 51, productName: 'Tea', status: 'pending', oldPrice: 3, pendingPrice: 5 }] };
  respond('/purchase/price-audits', ({ query }: { query: string }) => ({
    items: pages[query.includes('page=2') ? 2 : 1],
    total: 51,
  }));
  respond('/purchase/price-audits/51/approve', refusal(1400, 'Talk to the supplier first.'));
  respond('/purchase/price-audits/51/reject', null);
  await openApp('/business/purchase/price-audit/51', rightsTo('supply-price-audit:view', 'supply-price-audit:approve'));
  expect(screen.getByText('¥\u00A03.00')).toBeVisible();

  await press('Approve');
  await press('Approve');
  expect(screen.getByRole('alert')).toHaveTextContent('Talk to the supplier first.');
  await press('Cancel');

  await press('Reject');
  await press('Reject');
  expect(screen.getByText('Please enter a reason')).toBeVisible();
  type('Reject Reason', ' Too dear ');
  pages[2][0]!.status = 'rejected';
  await press('Reject');
  expect(requests('/purchase/price-audits/51/reject').map(({ body }) => body)).toEqual([{ rejectReason: 'Too dear' }]);
  expect(alerts()).toEqual([['Done', 'Supplier price rejected']]);
  expect(button('Approve')).toBeNull();
});

describe('a purchase task', () => {
  const lines = [
    { id: 1, productName: 'Tea', plannedQuantity: 10, purchasedQuantity: 4, supplierId: 3 },
    { id: 2, productName: 'Salt', plannedQuantity: 5 },
  ];
  const empty = { supplierId: null, buyerId: null, purchaseQuantity: null, purchasePrice: null, remark: null };
  const fillRights = rightsTo('purchase-task:view', 'purchase-task:create', 'purchase-order:create');
  const sent = (path: string) => requests(path).map(({ body }) => body);

  beforeEach(() => {
    respond('/purchase/tasks/7', { id: 7, taskNo: 'PT-7', sourceType: 'order_summary', items: lines });
    respond('/purchase/suppliers', [{ id: 3, name: 'Ombak' }]);
    respond('/purchase/buyers', []);
    respond('/purchase/tasks/7/items', null);
  });

  it('offers what its state and the rights allow', async () => {
    await expectOffers(
      {
        address: '/purchase-task/7',
        view: 'erp:purchase-task:view',
        call: '/purchase/tasks/7',
        states: { unknown: {}, ...inStatus({}, 'PENDING', 'completed') },
      },
      { 'Fill Task': [['erp:purchase-task:create', 'erp:purchase-order:create'], 'unknown', 'PENDING'] },
    );
  });

  it('is saved and ordered, each with its own right', async () => {
    await expectOffers(
      {
        address: '/purchase-task/7/fill',
        view: 'erp:purchase-task:view',
        call: '/purchase/tasks/7',
        states: { pending: { id: 7, items: lines } },
      },
      { 'Save Fill': ['erp:purchase-task:create'], 'Generate Order': ['erp:purchase-order:create'] },
    );
  });

  it('opens whatever its status comes as', async () => {
    respond('/purchase/tasks/7', { id: 7, taskNo: 'PT-7', status: 3, items: lines });
    await openApp('/purchase-task/7', fillRights);
    expect(screen.getByText('Salt')).toBeVisible();
  });

  it('names its supplier also where the short list leaves that one out', async () => {
    respond('/purchase/tasks/7', { id: 7, items: [{ ...lines[0], supplierId: 60, supplierName: 'Thistle' }] });
    await openApp('/purchase-task/7/fill', fillRights);
    expect(screen.getByRole('button', { name: /^Supplier/ })).toHaveTextContent(/Thistle/);
  });

  it('keeps what was saved over its lines until it is read again, and what a colleague has filled in', async () => {
    const app = await openApp('/purchase-task/7/fill', fillRights);
    type('Current Purchase Quantity', '6');
    respond('/purchase/tasks/7/items', () => {
      // The server is asked again, but its answer doesn't come.
      respond('/purchase/tasks/7', () => new Promise(() => undefined));
      return null;
    });
    await press('Save Fill');
    await answer('Confirm Save');
    await pass(10_000);
    await answer('OK');

    type('Remark', 'Soon', 1);
    respond('/purchase/tasks/7', { id: 7, items: [lines[0], { ...lines[1], purchasePrice: 2 }] });
    await press('Save Fill');
    await answer('Confirm Save');
    expect(sent('/purchase/tasks/7/items')).toEqual([
      {
        items: [
          { ...empty, id: 1, supplierId: 3, purchaseQuantity: 6 },
          { ...empty, id: 2 },
        ],
      },
      {
        items: [
          { ...empty, id: 1, supplierId: 3, purchaseQuantity: 6 },
          { ...empty, id: 2, purchasePrice: 2, remark: 'Soon' },
        ],
      },
    ]);
    await pass(10_000);
    await answer('OK');

    type('Remark', 'Later', 1);
    await press('Back');
    expect(alerts()).toHaveLength(1);
    expect(app.getPathname()).toBe('/purchase-task/7/fill');
  });

  it('isn’t told as saved where the line that was filled in is gone', async () => {
    await openApp('/purchase-task/7/fill', fillRights);
    type('Current Purchase Quantity', '5', 1);
    respond('/purchase/tasks/7', { id: 7, items: [lines[0]] });
    respond('/purchase/tasks/7/items', refusal(1400, 'The task has no such line.'));
    await press('Save Fill');
    await answer('Confirm Save');
    expect(sent('/purchase/tasks/7/items')).toEqual([
      {
        items: [
          { ...empty, id: 1, supplierId: 3 },
          { ...empty, id: 2, purchaseQuantity: 5 },
        ],
      },
    ]);
    expect(screen.getByRole('alert')).toHaveTextContent('The task has no such line.');
    // The other line can be saved then.
    expect(screen.getAllByLabelText('Current Purchase Quantity')).toHaveLength(1);
  });

  it('is saved without the line that is gone by somebody who has left the page, and tries again', async () => {
    await openApp('/purchase-task/7/fill', fillRights);
    type('Current Purchase Quantity', '2');
    type('Current Purchase Quantity', '5', 1);
    respond('/purchase/tasks/7', { id: 7, items: [lines[0]] });
    let refuse = (_: unknown) => {};
    respond('/purchase/tasks/7/items', () => new Promise((resolve) => (refuse = resolve)));
    await press('Save Fill');
    await answer('Confirm Save');
    await press('Back');
    refuse(refusal(1400, 'The task has no such line.')());
    await pass(1000);
    respond('/purchase/tasks/7/items', null);
    await answer('Retry');
    expect(sent('/purchase/tasks/7/items').at(-1)).toEqual({
      items: [{ ...empty, id: 1, supplierId: 3, purchaseQuantity: 2 }],
    });
  });

  it('becomes purchase orders, of the lines that are ready', async () => {
    respond('/purchase/tasks/generate-purchase-order', { count: '1', orders: [{ id: 60 }] });
    respond('/purchase/orders/60', { id: 60, supplierName: 'Ombak' });
    const app = await openApp('/purchase-task/7/fill', fillRights);
    expect(button('Generate Order')).toBeDisabled();
    // The only line that is filled in keeps the button off, and is named.
    type('Current Purchase Quantity', '7');
    expect(screen.getByText('Current purchase quantity for Tea cannot exceed remaining quantity 6')).toBeVisible();
    type('Current Purchase Quantity', 'six');
    expect(screen.getByText('Enter a valid non-negative number\nTea')).toBeVisible();
    type('Current Purchase Quantity', '');
    type('Current Purchase Quantity', '5', 1);
    type('Purchase Price', '2', 1);
    expect(button('Generate Order')).toBeDisabled();
    expect(screen.getByText(/^Enter supplier, .* Salt$/)).toBeVisible();

    type('Current Purchase Quantity', '6');
    type('Purchase Price', '0');
    type('Current Purchase Quantity', '9', 1);

    // A bad value stops all of them, also on a line that isn't ready.
    await press('Generate Order');
    expect(alerts()).toEqual([
      ['Generate Purchase Order', 'Purchase orders will be generated by supplier. 1 lines are ready.'],
    ]);
    await answer('Confirm Generate');
    expect(screen.getByRole('alert')).toHaveTextContent(
      'Current purchase quantity for Salt cannot exceed remaining quantity 5',
    );

    type('Current Purchase Quantity', '', 1);
    await press('Generate Order');
    await answer('Confirm Generate');
    expect(sent('/purchase/tasks/generate-purchase-order')).toEqual([
      {
        taskId: 7,
        sourceType: 'order',
        items: [{ ...empty, id: 1, supplierId: 3, purchaseQuantity: 6, purchasePrice: 0 }],
      },
    ]);
    expect(alerts()).toEqual([['Purchase Order Generated', 'Generated 1 purchase orders.']]);
    await answer('View Purchase Order');
    expect(app.getPathname()).toBe('/business/purchase-order/60');
  });

  it('becomes orders that the reply doesn’t name, and says where they are', async () => {
    respond('/purchase/tasks/generate-purchase-order', null);
    const app = await openApp('/purchase-task/7/fill', fillRights);
    type('Current Purchase Quantity', '3');
    type('Purchase Price', '5');
    await press('Generate Order');
    await answer('Confirm Generate');
    expect(alerts()).toEqual([['Purchase Order Generated', 'Check “Purchase Orders” for what was generated.']]);
    await answer('OK');
    expect(app.getPathname()).toBe('/purchase-task/7');
  });

  it('isn’t purchased twice where the server’s answer got lost', async () => {
    const generated = '/purchase/tasks/generate-purchase-order';
    respond(generated, () => new Response('', { status: 504 }));
    await openApp('/purchase-task/7/fill', fillRights);
    type('Current Purchase Quantity', '3');
    type('Purchase Price', '5');
    await press('Generate Order');
    respond('/purchase/tasks/7', { id: 7, items: [{ ...lines[0], purchasedQuantity: 7 }] });
    await answer('Confirm Generate');
    expect(alerts()).toEqual([['Check First', expect.any(String)]]);
    await answer('OK');
    expect(screen.getByText(/10 \/ 7 \/ 3$/)).toBeVisible();

    await press('Generate Order');
    await answer('Confirm Generate');
    expect(alerts()).toEqual([['Check First', expect.any(String)]]);
    await answer('Review');
    expect(sent(generated)).toHaveLength(1);
  });
});

describe('an inquiry', () => {
  it.each([
    ['/business/purchase/inquiry', 'New Inquiry'],
    ['/business/purchase/inquiry/7', 'Add Inquiry'],
  ])('is offered at %s to those with the right: %s', async (address, label) => {
    await expectOffers(
      { address, view: 'erp:purchase-inquiry:view', call: '/purchase/inquiries', states: { found: [{ skuId: 7 }] } },
      { [label]: ['erp:purchase-inquiry:create'] },
    );
  });

  it('shows no other product’s figures, and reads again only what failed', async () => {
    respond('/purchase/inquiries', [{ skuId: 8, productName: 'Salt', marketInquiryPrice: 4 }]);
    respond('/purchase/inquiries/7/inquiry-details', [{ id: 1, sourceName: 'Market', price: 0 }]);
    respond('/purchase/inquiries/7/purchase-price-details', refusal(1400, 'Busy'));
    await openApp('/business/purchase/inquiry/7', rightsTo('purchase-inquiry:view'));
    expect(screen.queryByText('Salt')).toBeNull();
    expect(screen.getByText('¥\u00A00.00')).toBeVisible();
    await pass(5000);
    expect(screen.getByText('Busy')).toBeVisible();

    respond('/purchase/inquiries/7/purchase-price-details', [{ id: 1, purchaseNo: 'PO-1' }]);
    const before = asked().length;
    await press('Retry');
    expect(screen.getByText('PO-1')).toBeVisible();
    expect(asked().slice(before)).toEqual(['/purchase/inquiries/7/purchase-price-details?days=30&page=1&pageSize=20']);
  });

  it('is recorded for the SKU that it was opened for', async () => {
    respond('/purchase/inquiries', ({ query }: { query: string }) =>
      query.includes('skuId') ? [{ skuId: 7, productName: 'Tea' }] : [{ skuId: 8, productName: 'Salt' }],
    );
    respond('POST /purchase/inquiries', null);
    respond('/purchase/inquiries/7/inquiry-details', []);
    respond('/purchase/inquiries/7/purchase-price-details', []);
    const app = await openApp(
      '/business/purchase/inquiry/create?skuId=7',
      rightsTo('purchase-inquiry:view', 'purchase-inquiry:create'),
    );
    await userEvent.press(screen.getByRole('tab', { name: 'Market Inquiry' }));
    type('Price', '2.5');
    await press('Submit Inquiry');
    expect(alerts()).toEqual([['Submit Inquiry', 'Tea · ¥\u00A02.50']]);
    await answer('Submit');
    expect(requests('/purchase/inquiries').find(({ method }) => method === 'POST')?.body).toEqual({
      inquirySource: 'market',
      skuId: 7,
      price: 2.5,
    });
    expect(app.getPathname()).toBe('/business/purchase/inquiry/7');
  });
});

it.each([
  ['/business/purchase/supplier/5', 'view', 'Edit Supplier', 'update'],
  ['/business/purchase/supplier/5/edit', 'update', 'Upload Qualification', 'qualification-upload'],
])('%s, which the right to %s opens, offers "%s" with the right to %s', async (address, view, label, right) => {
  await expectOffers(
    { address, view: `erp:supplier:${view}`, call: '/purchase/suppliers/5', states: { found: { id: 5 } } },
    { [label]: [`erp:supplier:${right}`] },
  );
});

it('a supplier is changed, and shown as it is now', async () => {
  const certificate = { qualificationUrl: 'https://files.test/5.png' };
  const supplier = { id: 5, name: 'Ombak', contactName: 'Sekar', phone: '1', address: 'Quay 4', status: 'active' };
  respond('/purchase/suppliers/5', { ...supplier, ...certificate });
  respond('/purchase/supplier-categories', [{ id: 2, name: 'Farms' }]);
  const app = await openApp(
    '/business/purchase/supplier/5',
    rightsTo('supplier:view', 'supplier:update', 'supplier:qualification-upload'),
  );
  await press('Edit Supplier');
  // The server may keep the certificate: it can be replaced only.
  expect(button('Replace Qualification')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Clear Image' })).toBeNull();
  type('Address', ' ');
  await userEvent.press(screen.getByRole('radio', { name: /Farms/ }));
  respond('PUT /purchase/suppliers/5', refusal(1400, 'The code is taken.'));
  await press('Save Supplier');
  await answer('Save');
  expect(screen.getByRole('alert')).toHaveTextContent('The code is taken.');

  respond('PUT /purchase/suppliers/5', () => {
    respond('/purchase/suppliers/5', { ...supplier, address: '', categoryName: 'Farms' });
    return null;
  });
  await press('Save Supplier');
  await answer('Save');
  expect(requests('/purchase/suppliers/5').findLast(({ method }) => method === 'PUT')?.body).toEqual({
    name: 'Ombak',
    contactName: 'Sekar',
    phone: '1',
    categoryId: 2,
    paymentCycleDays: 0,
    status: 'active',
    ...certificate,
  });
  expect(alerts()).toEqual([]);
  expect(app.getPathname()).toBe('/business/purchase/supplier/5');
  expect(screen.getByText('- · Farms')).toBeVisible();
});
