import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AccessibilityInfo } from 'react-native';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, pull, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const everything = { permissions: ['*'] };
const sent = (path: string) => requests(path).filter(({ method }) => method === 'POST');

const cheese = {
  id: 90,
  skuId: 11,
  productName: 'Cheese',
  availableQuantity: 3,
  unitCost: 2.5,
  expiryDate: '2026-05-01',
};

const counts = () =>
  sent('/warehouse/check').flatMap(({ body }) =>
    (body as { items: { actualQuantity: number }[] }).items.map(({ actualQuantity }) => actualQuantity),
  );

beforeEach(() => {
  respond('/warehouse/warehouses', [
    { id: 1, name: 'Harbour', code: 'A' },
    { id: 2, name: 'North', code: 'B' },
  ]);
  respond('/warehouse/inventory', [cheese, { productName: 'Nameless' }]);
});

it('has a screen reader say once that goods were added, and what a search has found', async () => {
  respond('/warehouse/inventory', [cheese, { ...cheese, batchNo: 'B-2' }]);
  await openApp('/business/warehouse/action/transfer', everything);
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  await press('Add', { index: 1 });
  respond('/warehouse/inventory', []);
  type(/^Search/, 'ham');
  await pass(1000);
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['Added', 'No matching selectable products.']);
});

it('moves goods between two warehouses that are never the same', async () => {
  respond('POST /warehouse/transfer', refusal(1400, 'Harbour has no cheese.'));
  await openApp('/business/warehouse/action/transfer', everything);
  expect(screen.getByRole('button', { name: /^Target Warehouse/ })).toHaveTextContent(/North/);

  await press('Add', { index: 1 });
  expect(alerts()).toEqual([['Cannot Select', 'This product record is incomplete and cannot be selected.']]);
  await answer('OK');
  await press('Add', { index: 0 });
  expect(screen.getByRole('button', { name: 'Added' })).toBeDisabled();

  // Who has only looked closes the list so.
  await press(/^Source Warehouse/);
  await press(/^Harbour/);
  expect(screen.getByRole('button', { name: 'Added' })).toBeDisabled();

  // The lines were of the other warehouse's stock.
  await press(/^Source Warehouse/);
  await press(/^North/, { index: 0 });
  expect(screen.getByRole('button', { name: /^Target Warehouse/ })).toHaveTextContent(/Harbour/);
  expect(screen.getByText('Select SKUs above before submitting.')).toBeVisible();
  expect(requests('/warehouse/inventory').at(-1)?.query).toContain('warehouseId=2');

  await press('Add', { index: 0 });
  // There are no more than three.
  for (let step = 0; step < 3; step++) await press('Increase Quantity');
  await press('Submit Transfer');
  expect(alerts()).toEqual([['Submit Stock Transfer', expect.any(String)]]);
  await answer('Submit');
  expect(sent('/warehouse/transfer').map(({ body }) => body)).toEqual([
    {
      fromWarehouseId: 2,
      toWarehouseId: 1,
      items: [{ skuId: 11, quantity: 3, unitCost: 2.5, latestUnitCost: 2.5, expiryDate: '2026-05-01' }],
    },
  ]);
  expect(screen.getByRole('alert')).toHaveTextContent('Harbour has no cheese.');
  await press('Back');
  expect(alerts()).toEqual([['Discard unsaved changes?', expect.any(String)]]);
  await answer('Keep Editing');

  respond('POST /warehouse/transfer', null);
  await press('Submit Transfer');
  await answer('Submit');
  expect(alerts()).toEqual([['Submitted', expect.stringMatching(/^Transfer document created/)]]);
  await answer('Back to Warehouse');
  expect(screen.queryByText('Stock Transfer')).toBeNull();
});

it('asks before a document without an answer goes out again, also where it was booked and the stock is less', async () => {
  const path = '/business/warehouse/action/transfer';
  await openApp(path, everything);
  await press('Add', { index: 0 });
  respond('POST /warehouse/transfer', () => Promise.reject(new TypeError('Network request failed')));
  respond('/warehouse/inventory', [{ ...cheese, availableQuantity: 2, unitCost: 2.4 }]);
  await press('Submit Transfer');
  await answer('Submit');
  expect(alerts()).toEqual([['Check First', expect.any(String)]]);
  await answer('Close');
  act(() => router.replace(path));
  await pass(100);
  await answer('Discard and Leave');

  await press('Add', { index: 0 });
  await press('Submit Transfer');
  await answer('Submit');
  expect(alerts()).toEqual([['Check First', expect.any(String)]]);
  expect(sent('/warehouse/transfer')).toHaveLength(1);
});

it('takes the goods where the person has seen that they go, whatever warehouses are opened meanwhile', async () => {
  await openApp('/business/warehouse/action/transfer', everything);
  await press('Add', { index: 0 });
  respond(
    '/warehouse/warehouses',
    ['South', 'Harbour', 'North'].map((name, index) => ({ id: [3, 1, 2][index], name })),
  );
  await pull();
  expect(screen.getByRole('button', { name: /^Source Warehouse/ })).toHaveTextContent(/Harbour/);
  expect(screen.getByRole('button', { name: /^Target Warehouse/ })).toHaveTextContent(/North/);

  // Nothing goes to a warehouse that has closed, and nothing leaves one, nor another one in its place.
  await press(/^Target Warehouse/);
  await press(/^South/);
  respond('/warehouse/warehouses', [
    { id: 1, name: 'Harbour' },
    { id: 2, name: 'North' },
  ]);
  await pull();
  await press('Submit Transfer');
  expect(alerts()).toEqual([['Cannot Submit', 'Choose a target warehouse.']]);
  await answer('OK');
  respond('/warehouse/warehouses', [{ id: 2, name: 'North' }]);
  await pull();
  await press('Submit Transfer');
  expect(alerts()).toEqual([['Cannot Submit', 'Choose an operation warehouse.']]);
});

it('sends nothing to another warehouse where the one that was proposed has closed', async () => {
  const south = { id: 3, name: 'South' };
  respond('/warehouse/warehouses', [{ id: 1, name: 'Harbour' }, { id: 2, name: 'North' }, south]);
  await openApp('/business/warehouse/action/transfer', everything);
  await press('Add', { index: 0 });
  respond('/warehouse/warehouses', [{ id: 1, name: 'Harbour' }, south]);
  await pull();
  await press('Submit Transfer');
  expect(alerts()).toEqual([['Cannot Submit', 'Choose a target warehouse.']]);
});

it('names what a new check counts as gone', async () => {
  respond('/warehouse/check/products', [{ skuId: 11, productName: 'Cheese', skuCode: 'C', currentQuantity: 3 }]);
  await openApp('/business/warehouse/action/check', everything);
  await press('Add', { index: 0 });
  await userEvent.clear(screen.getByLabelText('Actual Quantity'));
  await press('Submit Stock Check');
  expect(alerts()).toEqual([['Submit Stock Check', expect.stringMatching(/Cheese · C: 3 → 0$/)]]);
});

it('sends a new check of the stock as it is by then, and says what has left or come meanwhile', async () => {
  const row = { skuId: 11, productName: 'Cheese', skuCode: 'C', batchNo: 'B1' };
  const ham = { skuId: 12, productName: 'Ham', skuCode: 'H', currentQuantity: 5 };
  const salt = { skuId: 13, productName: 'Salt', skuCode: 'S', currentQuantity: 8 };
  respond('/warehouse/check/products', [{ ...row, currentQuantity: 249 }, ham, salt]);
  respond('POST /warehouse/check', null);
  await openApp('/business/warehouse/action/check', everything);
  await press('Add', { index: 0 });
  await press('Add', { index: 0 });
  await press('Add', { index: 0 });
  type('Actual Quantity', '8', 2);
  respond('/warehouse/check/products', [
    { ...row, batchNo: 'B2', currentQuantity: 7 },
    { ...row, currentQuantity: 219 },
  ]);
  await press('Submit Stock Check');
  await answer('Submit');
  expect(screen.getByRole('alert')).toHaveTextContent(
    /submit again:\s*Cheese · C: 249 → 219\s*Ham · H: 5 → -\s*Salt · S: 8 → -$/,
  );
  expect(sent('/warehouse/check')).toEqual([]);

  // Nothing becomes 0 by itself, nor by a tap on its field.
  fireEvent(screen.getAllByLabelText('Actual Quantity')[1]!, 'blur');
  await press('Submit Stock Check');
  expect(alerts()).toEqual([['Cannot Submit', 'Invalid operation quantity for Ham.']]);
  await answer('OK');
  type('Actual Quantity', '4', 1);
  await press('Submit Stock Check');
  await answer('Submit');
  expect(counts()).toEqual([219, 4, 8]);
});

describe('a count whose page somebody leaves while it is compared with the stock', () => {
  const stock = (currentQuantity: number) => [{ skuId: 11, productName: 'Cheese', skuCode: 'C', currentQuantity }];
  let compare: (rows: unknown) => void;
  beforeEach(async () => {
    respond('/warehouse/check/products', stock(3));
    respond('POST /warehouse/check', null);
    await openApp('/business/warehouse/action/check', everything);
    await press('Add', { index: 0 });
    respond('/warehouse/check/products', () => new Promise((resolve) => (compare = resolve)));
    await press('Submit Stock Check');
    await answer('Submit');
    await press('Back');
  });

  it('stays until a question is answered: it may come back to be corrected', () => {
    expect(alerts()).toEqual([['Discard unsaved changes?', expect.any(String)]]);
  });

  it.each(['before', 'after'])('is not booked where it is discarded %s the end of the comparison', async (when) => {
    if (when === 'after') compare(stock(3));
    await pass(1000);
    await answer('Discard and Leave');
    compare(stock(3));
    await pass(1000);
    expect(sent('/warehouse/check')).toEqual([]);
    expect(alerts()).toEqual([]);
  });

  it('is compared again where it is kept: the question may have stood open for long', async () => {
    compare(stock(3));
    await pass(1000);
    respond('/warehouse/check/products', stock(1));
    await answer('Keep Editing');
    expect(screen.getByRole('alert')).toHaveTextContent(/Cheese · C: 3 → 1$/);
    expect(sent('/warehouse/check')).toEqual([]);
  });
});

it.each([
  ['erp:stock-check:view', 'This account cannot create this warehouse operation.'],
  ['erp:stock-check:create', 'This account cannot select products for this operation.'],
])('asks for no products with the right to %s only', async (right, text) => {
  await openApp('/business/warehouse/action/check', { permissions: [right] });
  expect(screen.getByText(text)).toBeVisible();
  expect(requests('/warehouse/check/products')).toEqual([]);
});

it.each(['cost_adjustment', 'Inbound', 'constructor'])('knows no document of the kind %s', async (kind) => {
  await openApp(`/business/warehouse/action/${kind}`, everything);
  expect(screen.getByText('Warehouse Operation')).toBeVisible();
});
