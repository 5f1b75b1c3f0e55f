import { screen, userEvent } from '@testing-library/react-native';
import type { PurchaseOrderLine } from '@/frame/api/purchase/orders';
import { namingZeros } from '@/frame/draftLines';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, pull, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { inboundItems, inboundLines, inboundProblem, emptyInbound, type TypedLine } from './purchaseInbound';

const everything = { permissions: ['*'] };
const sent = (path: string) => requests(path).map(({ body }) => body);

describe('what arrives of a purchase', () => {
  const order = (warehouseId?: number) => ({
    purchaseNo: 'PO-5',
    warehouseId,
    items: [
      { id: 51, productName: 'Saffron', actualQuantity: 0.3, receivedQuantity: '0.2', unitPrice: 900 },
      { id: 52, productName: 'Beans', actualQuantity: 10 },
      // Listed twice, and still to be booked once.
      { id: 52, productName: 'Beans', actualQuantity: 10 },
      { id: 53, productName: 'Tea', actualQuantity: 10, receivedQuantity: 12 },
      { id: 54, productName: 'Figs', actualQuantity: 8 },
    ],
  });
  const warehouses = [
    { id: 1, name: 'Harbour' },
    { id: 2, name: 'North' },
  ];
  const confirm = 'Confirm Purchase Inbound';

  beforeEach(() => {
    respond('/purchase/orders/5', order(2));
    respond('/warehouse/warehouses', warehouses);
  });

  it('is booked line by line, and a refusal leaves what was typed', async () => {
    const path = '/warehouse/inbound/from-purchase-order';
    respond(path, refusal(1400, 'The shelf is full.'));
    const { getPathname } = await openApp('/business/warehouse/purchase-inbound/5', everything);
    expect(screen.getAllByLabelText('Inbound Quantity').map(({ props }) => props.value)).toEqual(['0.1', '10', '8']);
    type('Inbound Quantity', '11', 1);
    expect(screen.getByText('Cannot exceed receivable quantity')).toBeVisible();
    await press(confirm);
    expect(alerts()).toEqual([['Cannot Inbound', 'Invalid inbound quantity for Beans.']]);
    await answer('OK');
    type('Inbound Quantity', '4', 1);
    type('Batch', ' B-7 ', 1);
    await userEvent.press(screen.getAllByRole('button', { name: 'Remove Product' })[2]!);
    // Somebody was called away after having emptied the field.
    type('Inbound Quantity', '');
    await press(confirm);
    expect(alerts()).toEqual([[confirm, expect.stringMatching(/\nSaffron: 0\.10 → 0$/)]]);
    await answer('Review');
    type('Inbound Quantity', '0.1');
    await press(confirm);
    await answer(confirm);
    expect(screen.getByRole('alert')).toHaveTextContent('The shelf is full.');

    respond(path, { documentId: 88 });
    await press(confirm);
    await answer(confirm);
    expect(sent(path)).toEqual(
      Array(2).fill({
        purchaseOrderId: 5,
        warehouseId: 2,
        items: [
          { purchaseOrderItemId: 51, quantity: 0.1 },
          { purchaseOrderItemId: 52, quantity: 4, batchNo: 'B-7' },
        ],
      }),
    );
    await answer('View Inbound');
    expect(getPathname()).toBe('/business/stock-document/inbound/88');
  });

  it.each([
    ['where the order said', 2],
    ['in the first warehouse where it said nothing', undefined],
  ])('stays %s, also when both are read again while somebody types', async (_, warehouseId) => {
    respond('/purchase/orders/5', order(warehouseId));
    respond('/warehouse/inbound/from-purchase-order', null);
    await openApp('/business/warehouse/purchase-inbound/5', everything);
    respond('/purchase/orders/5', order(3));
    respond('/warehouse/warehouses', [{ id: 3, name: 'South' }, ...warehouses]);
    await pull();
    await press(confirm);
    await answer(confirm);
    expect(sent('/warehouse/inbound/from-purchase-order')).toEqual([
      expect.objectContaining({ warehouseId: warehouseId ?? 1 }),
    ]);
  });

  it('never goes to a warehouse that has closed, nor to another one in its place', async () => {
    await openApp('/business/warehouse/purchase-inbound/5', everything);
    respond('/warehouse/warehouses', [{ id: 1, name: 'Harbour' }]);
    await pull();
    await press(confirm);
    expect(alerts()).toEqual([['Cannot Inbound', 'Choose an inbound warehouse.']]);
  });

  it('stays with the warehouse that was in sight while its lines were filled in', async () => {
    respond('/purchase/orders/5', order());
    await openApp('/business/warehouse/purchase-inbound/5', everything);
    type('Inbound Quantity', '4', 1);
    respond('/warehouse/warehouses', [{ id: 2, name: 'North' }]);
    await pull();
    await press(confirm);
    expect(alerts()).toEqual([['Cannot Inbound', 'Choose an inbound warehouse.']]);
  });

  it('can’t be booked as long as nothing of it is in sight', async () => {
    respond('/warehouse/warehouses', refusal(1400, 'Closed for the night.'));
    await openApp('/business/warehouse/purchase-inbound/5', everything);
    await pass(3000);
    expect(screen.getByRole('alert')).toHaveTextContent('Closed for the night.');
    expect(screen.queryByRole('button', { name: confirm })).toBeNull();

    respond('/warehouse/warehouses', warehouses);
    await press('Retry');
    expect(screen.getByRole('button', { name: confirm })).toBeEnabled();
  });

  it.each<[string, string[], string]>([
    ['5', ['erp:warehouse:view'], 'This account cannot view purchase orders.'],
    ['5', ['erp:purchase-order:view'], 'This account cannot create purchase inbound documents.'],
    ['5', ['erp:purchase-order:view', 'erp:stock-inbound:create'], 'This account cannot select warehouses.'],
    ['1.5', ['*'], 'Invalid purchase order ID.'],
  ])('of order %s with the rights %j: %s', async (id, permissions, text) => {
    await openApp(`/business/warehouse/purchase-inbound/${id}`, { permissions });
    expect(screen.getByText(text)).toBeVisible();
    expect(requests('/purchase/orders/5')).toEqual([]);
  });

  const third: PurchaseOrderLine = { id: 1, productName: 'Ham', actualQuantity: 1, receivedQuantity: 1 / 3 };

  it.each<[PurchaseOrderLine, TypedLine, string | undefined, number[]]>([
    [third, {}, undefined, [0.666667]],
    [third, { quantity: '0.667' }, 'invalidQuantity Ham', []],
    [third, { quantity: '' }, 'keepPositiveItem', []],
    [third, { quantity: '0.5 kg' }, 'invalidQuantity Ham', []],
    [third, { quantity: '-1' }, 'invalidQuantity Ham', []],
    [{ ...third, id: null }, {}, 'invalidQuantity Ham', []],
    [{ ...third, id: null }, { quantity: '0' }, 'keepPositiveItem', []],
  ])('%j with %j: %s', (line, typed, problem, quantities) => {
    const key = line.id ? 1 : -1;
    const lines = inboundLines({ items: [line] }, { ...emptyInbound, lines: { [key]: typed } });
    const said = (text: string, params = {}) => [text.split('.').at(-1), ...Object.values(params)].join(' ');
    expect(inboundProblem(2, lines, said)?.message).toBe(problem);
    if (!problem) expect(inboundItems(lines).map(({ quantity }) => quantity)).toEqual(quantities);
    expect(inboundProblem(undefined, lines, said)?.message).toBe('warehouseRequired');
  });
});

describe('a stock check', () => {
  const line = { productName: 'Beans', skuCode: 'B', beforeQuantity: 12 };
  const submit = () => screen.getByRole('button', { name: 'Submit Stock Check' });

  it('books what was counted, to its last decimal', async () => {
    respond('/warehouse/check/3', {
      status: 'PENDING',
      items: [
        { ...line, id: 1, skuId: 7, actualQuantity: 3.456, batchNo: 'L1', locationId: '4', remark: 'top ' },
        { ...line, id: 2, skuId: '8' },
        // Listed twice, and still to be counted once.
        { ...line, id: 2, skuId: '8' },
        // Nobody could book it.
        { ...line, id: 3, actualQuantity: -1 },
      ],
    });
    respond('/warehouse/check/3/complete', null);
    const { getPathname } = await openApp('/business/stock-check/3/execute', everything);
    expect(screen.getAllByLabelText('Actual Quantity').map(({ props }) => props.value)).toEqual(['3.46', '12', '-1']);
    type('Actual Quantity', '-2', 1);
    expect(submit()).toBeDisabled();
    expect(screen.getByText('Beans: Invalid Count')).toBeVisible();
    type('Actual Quantity', '7.125', 1);

    // A colleague sells something meanwhile, and the page is read again.
    respond('/warehouse/check/3', {
      status: 'pending',
      items: [
        { ...line, id: 1, skuId: 7, actualQuantity: 2.456, batchNo: 'L1', locationId: '4', remark: 'top ' },
        { ...line, id: 2, skuId: '8', beforeQuantity: 9 },
      ],
    });
    await pull();
    // One more and one less is what it was, though the field shows 2.46.
    for (const step of ['Increase Quantity', 'Decrease Quantity']) {
      await userEvent.press(screen.getAllByRole('button', { name: step })[0]!);
    }
    await press('Submit Stock Check');
    await answer('Complete');
    expect(sent('/warehouse/check/3/complete')).toEqual([
      {
        items: [
          { skuId: 7, actualQuantity: 2.456, batchNo: 'L1', locationId: 4, remark: 'top ' },
          { skuId: 8, actualQuantity: 7.125 },
        ],
      },
    ]);
    await answer('Back to Check');
    expect(getPathname()).toBe('/business/stock-document/check/3');
  });

  it('goes on counting in the same line when the lines come back in another order', async () => {
    const tea = { id: 2, skuId: 8, productName: 'Tea', beforeQuantity: 9 };
    const salt = { id: 1, skuId: 7, productName: 'Salt', beforeQuantity: 5 };
    respond('/warehouse/check/3', { status: 'pending', items: [salt, tea] });
    respond('/warehouse/check/3/complete', null);
    await openApp('/business/stock-check/3/execute', everything);
    const [saltField] = screen.getAllByLabelText('Actual Quantity');
    await userEvent.clear(saltField!);

    respond('/warehouse/check/3', { status: 'pending', items: [tea, salt] });
    await pull();
    await userEvent.type(saltField!, '1');
    await press('Submit Stock Check');
    await answer('Complete');
    expect(sent('/warehouse/check/3/complete')).toEqual([
      {
        items: [
          { skuId: 8, actualQuantity: 9 },
          { skuId: 7, actualQuantity: 1 },
        ],
      },
    ]);
  });

  it('writes nothing off unseen: an emptied field means 0, and says so before it is booked', async () => {
    respond('/warehouse/check/3', {
      status: 'pending',
      items: [
        { ...line, id: 1, skuId: 7, beforeQuantity: 187.5, batchNo: 'L1' },
        { ...line, id: 2, skuId: 8, beforeQuantity: 0 },
      ],
    });
    await openApp('/business/stock-check/3/execute', everything);
    const [field] = screen.getAllByLabelText('Actual Quantity');
    await userEvent.clear(field!);
    expect(field).toHaveDisplayValue('0');
    await press('Submit Stock Check');
    expect(alerts()).toEqual([['Complete Stock Check', expect.stringMatching(/\?\n\nBeans · B · L1: 187.50 → 0$/)]]);
  });

  it('that a colleague closes takes no more counts, and asks about none', async () => {
    const items = [{ ...line, skuId: 7 }];
    respond('/warehouse/check/3', { status: 'pending', items });
    await openApp('/business/stock-check/3/execute', everything);
    type('Actual Quantity', '5');
    respond('/warehouse/check/3', { status: 'completed', items });
    await pull();
    expect(screen.getByText('This stock check cannot be executed in its current state.')).toBeVisible();
    expect(screen.queryByLabelText('Actual Quantity')).toBeNull();
    await press('Back');
    expect(alerts()).toEqual([]);
  });

  it('needs both rights, even to be read', async () => {
    await openApp('/business/stock-check/3/execute', { permissions: ['erp:stock-check:view'] });
    expect(screen.getByText('This account cannot execute stock checks.')).toBeVisible();
    expect(requests('/warehouse/check/3')).toEqual([]);
  });
});

it('names ten of the products that are set to 0, and how many more there are', () => {
  const lines = Array.from({ length: 13 }, (_, index) => ({
    name: `Tea ${index}`,
    code: '',
    amount: { known: index, value: 0 },
  }));
  const named = lines.slice(1, 11).map(({ name, amount }) => `${name}: ${amount.known} → 0`);
  const said = (_: string, { count }: Record<string, unknown> = {}) => `${String(count)} more`;
  expect(namingZeros('Sure?', lines, said).split('\n')).toEqual(['Sure?', '', ...named, '2 more']);
});
