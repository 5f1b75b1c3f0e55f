import type { WarehouseOperationKind } from '@/frame/api/warehouse/stockDocuments';
import type { StockOperationProduct } from '@/frame/api/warehouse/stockOperations';
import { changeLine } from '@/frame/draftLines';
import { requests, respond } from '@/testing/server';
import { addItem, countOf, type Items, type WarehouseOperationDraftItem } from './operationLines';
import { emptyOperation, operationProblem, stockForms, type WarehouseOperationDraft } from './stockForms';

/** The last word of a text's key, and what is put into the text. */
const said = (key: string, params = {}) => [key.split('.').at(-1), ...Object.values(params)].join(' ');

type Typed = Partial<WarehouseOperationDraftItem>;

const itemsOf = (...rows: [StockOperationProduct, Typed?][]): Items =>
  rows.reduce<Items>((items, [row, typed = {}]) => changeLine(addItem(items, row), Number(row.skuId), typed), []);

const cheese = { skuId: 1, productName: 'Cheese', availableQuantity: 3, unitCost: '2.5' };
const eggs = { skuId: 2, productName: 'Eggs' };
const draftOf = (items: Items, more: Partial<WarehouseOperationDraft> = {}) => ({
  ...emptyOperation,
  warehouseId: 7,
  toWarehouseId: 8,
  items,
  ...more,
});

it.each<[string, WarehouseOperationKind, string | undefined, Partial<WarehouseOperationDraft>]>([
  ['no warehouse', 'inbound', 'warehouseRequired', { warehouseId: undefined }],
  ['no target', 'transfer', 'toWarehouseRequired', { toWarehouseId: undefined }],
  ['goods that go to where they are', 'transfer', 'sameWarehouse', { toWarehouseId: 7 }],
  ['no lines', 'outbound', 'skuRequired', { items: [] }],
])('tells of %s', (_, kind, problem, draft) => {
  expect(operationProblem(kind, draftOf(itemsOf([eggs]), draft), said)?.message).toBe(problem);
});

it.each<[WarehouseOperationKind, Typed, string | undefined]>([
  ['outbound', { quantityDraft: '3' }, undefined],
  ['outbound', { quantityDraft: '3.5' }, 'quantityExceeded Cheese'],
  ['outbound', { quantityDraft: '' }, 'invalidQuantity Cheese'],
  ['outbound', { quantityDraft: '2.5.1' }, 'invalidQuantity Cheese'],
  // Nobody sees the cost there.
  ['outbound', { unitCostDraft: 'n/a' }, undefined],
  ['inbound', { quantityDraft: '99' }, undefined],
  ['inbound', { unitCostDraft: '2.5.1' }, 'Cheese: numberUnreadable unitCost'],
  ['check', { actualQuantityDraft: '' }, undefined],
  ['check', { actualQuantityDraft: '-1' }, 'invalidQuantity Cheese'],
  ['check', { actualQuantityDraft: '12 5' }, 'invalidQuantity Cheese'],
  ['cost-adjustment', { latestUnitCostDraft: '0', quantityDraft: '' }, undefined],
  ['cost-adjustment', { latestUnitCostDraft: ' ' }, 'latestCostRequired Cheese'],
  ['cost-adjustment', { latestUnitCostDraft: '-1' }, 'latestCostRequired Cheese'],
  ['cost-adjustment', { latestUnitCostDraft: '12 5' }, 'latestCostRequired Cheese'],
])('a line of %s with %j: %s', (kind, typed, problem) => {
  expect(operationProblem(kind, draftOf(itemsOf([cheese, typed])), said)?.message).toBe(problem);
});

it('looks at all lines by one rule before the next, and at the stock only where goods leave', () => {
  const items = itemsOf([cheese, { quantityDraft: '5' }], [eggs, { quantityDraft: '0' }]);
  expect(operationProblem('outbound', draftOf(items), said)?.message).toBe('invalidQuantity Eggs');
  const tooMany = draftOf(itemsOf([cheese, { quantityDraft: '5' }]));
  expect(operationProblem('breakage', tooMany, said)?.message).toBe('quantityExceeded Cheese');
  expect(operationProblem('breakage', { ...tooMany, sourceType: 'adjust_profit' }, said)).toBeUndefined();
});

it('books no difference where nobody has counted, whatever the field shows', async () => {
  respond('/warehouse/check', null);
  const items = itemsOf([{ ...cheese, currentQuantity: 3.456 }], [{ ...eggs, currentQuantity: 12 }, {}]);
  expect(items.map((item) => countOf(item).text)).toEqual(['3.46', '12']);
  await stockForms.check.send(draftOf(items));
  await stockForms.check.send(draftOf(changeLine(items, 1, { actualQuantityDraft: '3.46' })));
  expect(requests('/warehouse/check').map(({ body }) => body)).toEqual(
    [3.456, 3.46].map((actualQuantity) => ({
      warehouseId: 7,
      items: [
        { skuId: 1, actualQuantity },
        { skuId: 2, actualQuantity: 12 },
      ],
    })),
  );
});
