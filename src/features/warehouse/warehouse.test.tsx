import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import type { PickingSummaryRecord } from '@/frame/api/warehouse/pickingTasks';
import type { StockDocumentKind, StockDocumentRecord } from '@/frame/api/warehouse/stockDocuments';
import { Permissions } from '@/frame/permissions';
import '@/testing/android';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers, inStatus, type Offer } from '@/testing/offers';
import { openApp, pass, press, reportNetwork, type } from '@/testing/openApp';
import { refusal, requests, respond, type SentRequest } from '@/testing/server';
import { completionOf, remainingOf } from './picking/pickingFigures';
import { stockDocumentKindOf } from './stockDocumentKinds';

const everything = { permissions: ['*'] };
/** What the page asked for; the tabs underneath read some of the same. */
const asked = (about = /^.warehouse.(?!inventory|picking.progress)/) =>
  requests()
    .filter(({ path }) => about.test(path))
    .map(({ path, query }) => (query ? `${path}?${query}` : path));

describe('the lists of the warehouse', () => {
  it('open a document as what it says it is, else as what its list holds', async () => {
    respond('/warehouse/documents', [
      { id: 8, documentNo: 'BR-8', documentType: 'adjustment', sourceType: 'adjust_profit' },
      { id: 0, documentNo: 'BR-9' },
    ]);
    respond('/warehouse/breakage/8', { id: 8, typeText: 'Breakage' });
    await openApp('/business/warehouse/document?keyword=%20figs%20', everything);
    await press('View Document');
    expect(screen.getByText('Breakage Detail')).toBeVisible();
    expect(asked()).toEqual(['/warehouse/documents?page=1&pageSize=20&keyword=figs', '/warehouse/breakage/8']);
  });

  it.each<[StockDocumentKind, StockDocumentRecord, StockDocumentKind]>([
    ['check', {}, 'check'],
    ['document', { documentType: 'transfer', sourceType: 'cost_adjustment' }, 'transfer'],
    ['document', { documentType: 'adjustment', sourceType: 'cost_adjustment' }, 'cost-adjustment'],
    ['document', { documentType: 'adjustment', sourceType: 'adjust_loss' }, 'breakage'],
    ['breakage', { documentType: 'adjustment', sourceType: 'other' }, 'breakage'],
    ['document', { documentType: 'Inbound' }, 'document'],
  ])('of the list "%s" %j opens as %s', (listed, record, kind) => {
    expect(stockDocumentKindOf(record, listed)).toBe(kind);
  });

  it('show what lies in the default warehouse, each product once however little the server tells', async () => {
    respond('/warehouse/warehouses', [
      { id: 1, isDefault: 2 },
      { id: '2', isDefault: '1', name: 'North' },
    ]);
    respond('/warehouse/locations', {
      areas: [],
      bins: [{}, {}, {}],
      items: [{ type: 'area' }, { type: 'area' }, { type: 'shelf' }, { type: 'bin' }],
    });
    respond('/warehouse/locations/products', {
      items: [
        {
          productName: 'Figs',
          skuId: 5,
          locationPath: 'A / 1',
          batchNos: ['B1', '', 'B2'],
          secondCategoryName: 'Fruit',
        },
        { productName: 'Tea', skuId: 5, warehouseId: 1, locationPath: '', batchNos: [] },
      ],
      total: 45,
    });
    await openApp('/business/warehouse/shelves?page=2', everything);
    expect(asked().slice(1)).toEqual([
      '/warehouse/locations?warehouseId=2',
      '/warehouse/locations/products?page=2&pageSize=20&warehouseId=2',
    ]);
    for (const text of ['Mapped', 'Batch: B1、B2', 'Category: Fruit', 'Unmapped', 'Location: Unassigned', 'Batch: -']) {
      expect(screen.getByText(text)).toBeVisible();
    }
    expect(screen.getAllByText('Area/Shelf: 2 / 1')).toHaveLength(2);
    expect(screen.getAllByText('Warehouse: North')).toHaveLength(2);
    expect(screen.getByText('Page 2/3 · 45 items')).toBeVisible();
  });

  it('say that nothing lies there without a warehouse', async () => {
    respond('/warehouse/warehouses', []);
    await openApp('/business/warehouse/shelves', everything);
    expect(screen.getByText('No shelf product-location data')).toBeVisible();
    expect(asked()).toHaveLength(1);
  });
});

describe('the picking of the day', () => {
  const lists = { unfinished: 'Unfinished', shortage: 'Shortage', customers: 'By Customer', products: 'By Product' };
  beforeEach(() => {
    respond('/warehouse/picking', { items: [{ id: 3, pickingNo: 'PK-3', status: 'pending' }], total: 60 });
    respond('/warehouse/picking/progress', {
      completedRate: '87.5',
      packageStats: { unfinished: 0 },
      unfinishedItemCount: 7,
      shortageItemCount: 4,
    });
    for (const list of Object.keys(lists)) respond(`/warehouse/picking/${list}`, []);
  });

  it('has five sides, each from its first page, and one progress for all, which makes room for what is searched', async () => {
    await openApp('/operations?mode=warehouse&subMode=picking&page=2', everything);
    const asks = asked(/progress/).length;
    type('Search warehouse/SKU/task', 'figs');
    await pass(100);
    for (const tab of Object.values(lists)) await press(tab, { role: 'tab' });
    expect(asked()).toEqual([
      '/warehouse/picking?page=2&pageSize=20&status=pending',
      '/warehouse/picking?page=1&pageSize=20&keyword=figs&status=pending',
      ...Object.keys(lists).map((list) => `/warehouse/picking/${list}?page=1&pageSize=20&keyword=figs`),
    ]);
    expect(screen.getByText('No product picking summary.')).toBeVisible();
    expect(screen.queryByText('Today Picking Progress')).toBeNull();
    type('Search warehouse/SKU/task', '');
    await pass(100);
    expect(asked(/progress/)).toHaveLength(asks);
    expect(screen.getByText('88%')).toBeVisible();
    expect(screen.getByText('4')).toBeVisible();
    expect(screen.queryByText('7')).toBeNull();
  });

  it('is listed also where nobody knows how far it is', async () => {
    respond('/warehouse/picking/progress', refusal(1400, 'The day has not begun.'));
    respond('/warehouse/picking/customers', [
      { customerId: 5, customerName: 'Quince', plannedQuantity: 10, pickedQuantity: 12, status: 'unfinished' },
      { customerId: 5, customerName: 'Quince, second run', statusText: '' },
    ]);
    await openApp('/business/warehouse/picking?picking=customer', everything);
    await pass(5000);
    expect(screen.getByText('The day has not begun.')).toBeVisible();
    expect(screen.getByText('Quince, second run')).toBeVisible();
    respond('/warehouse/picking/progress', null);
    await press('Retry');
    expect(screen.getByText('Today Picking Progress')).toBeVisible();
  });

  it('shows a product whose customers come as a record', async () => {
    respond('/warehouse/picking/products', [{ productName: 'Figs', customerNames: { first: 'Quince' } }]);
    await openApp('/business/warehouse/picking?picking=product', everything);
    expect(screen.getByText('Figs')).toBeVisible();
  });

  it.each([
    [undefined, 0],
    ['half', 0],
    [135, 100],
    [-5, 0],
    ['87.5', 87.5],
  ])('counts a completion of %j as %d', (rate, percent) => {
    expect(completionOf(rate)).toBe(percent);
  });

  it.each<[PickingSummaryRecord, number]>([
    [{ plannedQuantity: 10, pickedQuantity: 12 }, 0],
    [{ plannedQuantity: '10', pickedQuantity: null, remainingQuantity: null }, 10],
    [{ plannedQuantity: 10, remainingQuantity: 0 }, 0],
    [{ plannedQuantity: 0.3, pickedQuantity: 0.1 }, 0.2],
  ])('has of %j %d left', (record, left) => {
    expect(remainingOf(record)).toBe(left);
  });
});

describe('a stock document', () => {
  const pending = { status: 'pending', items: [{ skuId: 5 }] };

  it.each([
    ['/business/stock-document/adjustment/5', ['*'], ['Stock Document', 'Cannot open page']],
    ['/business/stock-document/check/5', [Permissions.stockDocumentView], [/cannot view this stock document/]],
    ['/business/stock-document/check/0', ['*'], ['Stock Check Detail', 'Invalid business ID.']],
    ['/business/inventory/1/1.5', ['*'], ['Inventory Detail', 'Invalid business ID.']],
    ['/business/inventory/1/5', [Permissions.stockDocumentView], [/cannot view inventory detail/]],
  ])('%s with the rights %j asks for nothing', async (address, permissions, texts) => {
    await openApp(address, { permissions });
    for (const text of texts) expect(screen.getByText(text)).toBeVisible();
    expect(asked(/check|batches|skuId/)).toEqual([]);
  });

  const states = {
    open: { ...pending, warehouseId: '2' },
    // Without lines, and without a warehouse.
    empty: { status: 'pending', warehouseId: 0 },
    PENDING: { ...pending, status: 'PENDING', warehouseId: 2, outboundStatus: 'completed' },
    cancelled: { ...pending, status: 'cancelled', warehouseId: 2, isPrinted: 1 },
  };
  type Offers = Record<string, Offer<keyof typeof states>>;
  const onPaper = (right: string): Offers => ({
    'Mark Printed': [right, 'open', 'empty', 'PENDING'],
    Printed: [right, 'cancelled'],
  });
  const ofOtherKinds: Offers = {
    'Outbound & Create Delivery': ['erp:stock-shipments:outbound', 'never'],
    'Mark Printed': ['erp:stock-inbound:print', 'never'],
    Printed: ['erp:stock-inbound:print', 'never'],
    'Execute Stock Check': ['erp:stock-check:complete', 'never'],
    'Cancel Check': ['erp:stock-check:cancel', 'never'],
    'Complete Breakage': ['erp:stock-breakage:complete', 'never'],
    'Cancel Breakage': ['erp:stock-breakage:cancel', 'never'],
  };
  it.each<[StockDocumentKind, string, string, Offers]>([
    ['inbound', 'inbound', 'stock-inbound', onPaper('erp:stock-inbound:print')],
    ['outbound', 'outbound', 'stock-outbound', onPaper('erp:stock-outbound:print')],
    ['transfer', 'transfer', 'stock-transfer', onPaper('erp:stock-transfer:print')],
    [
      'shipment',
      'shipments',
      'stock-shipments',
      {
        'Outbound & Create Delivery': ['erp:stock-shipments:outbound', 'open'],
        ...onPaper('erp:stock-shipments:print'),
      },
    ],
    [
      'check',
      'check',
      'stock-check',
      {
        'Execute Stock Check': ['erp:stock-check:complete', 'open'],
        'Cancel Check': ['erp:stock-check:cancel', 'open', 'empty'],
      },
    ],
    [
      'breakage',
      'breakage',
      'stock-breakage',
      {
        'Complete Breakage': ['erp:stock-breakage:complete', 'open', 'empty'],
        'Cancel Breakage': ['erp:stock-breakage:cancel', 'open', 'empty'],
      },
    ],
    ['cost-adjustment', 'cost-adjustments', 'cost-adjustment', {}],
    ['document', 'documents', 'stock-document', {}],
  ])('of the kind "%s" offers what its state and the rights allow', async (kind, path, resource, offers) => {
    await expectOffers(
      {
        address: `/business/stock-document/${kind}/5`,
        view: `erp:${resource}:view`,
        call: `/warehouse/${path}/5`,
        states,
      },
      { ...ofOtherKinds, ...offers },
    );
  });

  it('is cancelled once somebody has confirmed it, and read again', async () => {
    respond('/warehouse/check/5', pending);
    respond('/warehouse/check/5/cancel', () => {
      respond('/warehouse/check/5', { status: 'cancelled', statusText: 'Cancelled' });
      return null;
    });
    await openApp('/business/stock-document/check/5', everything);
    await press('Cancel Check');
    await press('Cancel');
    expect(alerts()).toEqual([['Done', 'Stock check cancelled']]);
    expect(screen.getByText('Cancelled')).toBeVisible();
    expect(screen.queryByRole('button', { name: 'Cancel Check' })).toBeNull();
  });

  describe('that sends an order out', () => {
    let order = 'picking';
    beforeEach(() => {
      order = 'picking';
      respond('/order/5', () => ({ id: 5, orderNo: 'SO-5', statusText: order }));
      respond('/warehouse/shipments/5', () => ({ id: 5, warehouseId: '2', outboundStatus: order }));
      respond('/warehouse/outbound/57', { id: 57, documentNo: 'OUT-57' });
    });
    const sendOut = async (reply: unknown, remark?: string) => {
      respond('/warehouse/shipments/5/outbound', () => {
        order = 'completed';
        return reply;
      });
      await openApp('/business/stock-document/shipment/5', everything);
      await press('Outbound & Create Delivery');
      if (remark) type(/Outbound Remark/, remark);
      await press('Outbound');
    };

    it('leads on to its outbound document', async () => {
      await sendOut({ documentId: 57 }, ' Gate B ');
      expect(requests('/warehouse/shipments/5/outbound').map(({ body }: SentRequest) => body)).toEqual([
        { warehouseId: 2, remark: 'Gate B' },
      ]);
      await answer('View Outbound');
      expect(screen.getByText('OUT-57')).toBeVisible();
    });

    it('stays where the server names none', async () => {
      await sendOut(null, '  ');
      expect(requests('/warehouse/shipments/5/outbound')[0]?.body).toEqual({ warehouseId: 2 });
      await answer('OK');
      expect(screen.getAllByText('Shipment Detail')[0]).toBeVisible();
      expect(screen.queryByRole('button', { name: /^Outbound/ })).toBeNull();
    });
  });
});

describe('the stock of a product', () => {
  beforeEach(() => {
    respond('/warehouse/inventory', [{ skuName: 'Figs', secondCategoryName: 'Fruit', currentQuantity: 12 }]);
    respond('/warehouse/batches', { items: [{ batchNo: 'B1' }, { batchNo: 'B1' }], total: 45 });
    respond('/warehouse/stock-records/1/5/transactions', [{ documentNo: 'OUT-1', direction: 'IN', batchNo: '' }]);
  });

  it('has its batches and its history, each with pages of its own', async () => {
    await openApp('/business/inventory/1/5?batchPage=2&transactionPage=none', everything);
    await press('Next', { index: 0 });
    expect(asked()).toEqual([
      '/warehouse/batches?page=2&pageSize=20&skuId=5&warehouseId=1',
      '/warehouse/stock-records/1/5/transactions?page=1&pageSize=20',
      '/warehouse/batches?page=3&pageSize=20&skuId=5&warehouseId=1',
    ]);
    expect(asked(/inventory/).filter((call) => call.includes('skuId'))).toEqual([
      '/warehouse/inventory?page=1&pageSize=1&skuId=5&warehouseId=1',
    ]);
    for (const text of ['Fruit', '0 - 0', 'OUT-1', 'Outbound']) expect(screen.getByText(text)).toBeVisible();
  });

  it('keeps its history from those who may not see documents', async () => {
    await openApp('/business/inventory/1/5', { permissions: [Permissions.warehouseInventoryView] });
    expect(screen.getByText('This account cannot view stock transactions.')).toBeVisible();
    expect(asked()).toEqual(['/warehouse/batches?page=1&pageSize=20&skuId=5&warehouseId=1']);
  });

  it('says where there is none', async () => {
    respond('/warehouse/inventory', { items: [], total: 0 });
    await openApp('/business/inventory/1/5', everything);
    expect(screen.getByText('No inventory record was found for this warehouse SKU.')).toBeVisible();
    expect(screen.queryByText('Inventory Batches')).toBeNull();
  });
});

describe('a picking task', () => {
  const line = { productName: 'Figs', skuName: 'Loose' };
  const quantities = () => screen.getAllByLabelText('Picked Quantity').map(({ props }) => props.value);
  const submit = () => screen.getByRole('button', { name: 'Submit Picking Result' });

  it('offers what its state and the rights allow', async () => {
    const task = { items: [line] };
    const states = { ...inStatus(task, 'Pending', 'picking', 'completed'), empty: { status: 'pending', items: [] } };
    await expectOffers(
      { address: '/picking/6', view: 'erp:picking:view', call: '/warehouse/picking/6', states },
      { 'Start Picking': ['erp:picking:complete', 'Pending', 'picking'] },
    );
  });

  it('is picked in full unless somebody says otherwise, and never beyond its plan', async () => {
    respond('/warehouse/picking/6', {
      status: 'Picking',
      items: [
        { ...line, id: 1, quantity: '2.555' },
        { ...line, id: '2', quantity: 5, plannedQuantity: 8, pickedQuantity: 0 },
        { ...line, id: 3, plannedQuantity: 4 },
        { ...line, id: 0, quantity: 9 },
      ],
    });
    respond('/warehouse/picking/6/complete', null);
    const { getPathname } = await openApp('/picking/6', everything);
    expect(screen.getAllByText('Figs')).toHaveLength(4);
    await press('Start Picking');
    expect(quantities()).toEqual(['2.555', '0', '4']);
    // 2.56 would be refused.
    expect(screen.getByText('2.555')).toBeVisible();
    await userEvent.press(screen.getAllByRole('button', { name: 'Increase Quantity' })[0]!);
    await userEvent.press(screen.getAllByRole('button', { name: 'Decrease Quantity' })[2]!);
    expect(quantities()).toEqual(['2.555', '0', '3']);
    fireEvent.changeText(screen.getAllByLabelText('Picked Quantity')[1]!, '5.01');
    expect(submit()).toBeDisabled();
    expect(screen.getByText('Picked quantity for Figs must be between 0 and the planned quantity.')).toBeVisible();
    fireEvent.changeText(screen.getAllByLabelText('Picked Quantity')[1]!, '');
    await press('Submit Picking Result');
    await answer('Complete');
    expect(requests('/warehouse/picking/6/complete').map(({ body }) => body)).toEqual([
      {
        items: [
          { id: 1, pickedQuantity: 2.555 },
          { id: 2, pickedQuantity: 0 },
          { id: 3, pickedQuantity: 3 },
        ],
      },
    ]);
    await answer('Back to Task');
    expect(getPathname()).toBe('/picking/6');
  });

  it('that is done but waits for the network shows so when it is opened again, and takes no other quantities', async () => {
    respond('/warehouse/picking/6', { status: 'picking', items: [{ ...line, id: 1, plannedQuantity: 4 }] });
    respond('/warehouse/picking/6/complete', null);
    await openApp('/picking/6', everything);
    await reportNetwork({ isConnected: false });
    await press('Start Picking');
    await press('Submit Picking Result');
    await answer('Complete');
    await press('Back');
    await press('Start Picking');
    expect(screen.getByText(/^Will be sent once/)).toBeVisible();
    expect(screen.queryByLabelText('Picked Quantity')).toBeNull();
  });

  it.each([
    [{ status: 'completed', items: [{ ...line, id: 1 }] }, 'The current task status does not allow picking.'],
    [{ status: 'pending', items: [{ ...line, id: 1.5 }] }, 'This task has no executable details'],
  ])('of which nothing can be picked says so: %j', async (task, text) => {
    respond('/warehouse/picking/6', task);
    await openApp('/picking/6/execute', everything);
    expect(screen.getByText(text)).toBeVisible();
    expect(screen.queryByLabelText('Picked Quantity')).toBeNull();
  });

  it('is picked by nobody who may not complete it', async () => {
    respond('/warehouse/picking/6', { pickingNo: 'PK-6', status: 'pending', items: [{ ...line, id: 1 }] });
    await openApp('/picking/6/execute', { permissions: [Permissions.warehousePickingView] });
    expect(screen.getByText('This account cannot execute picking.')).toBeVisible();
    expect(screen.queryByRole('button', { name: /Picking/ })).toBeNull();
  });
});
