import type { PurchaseProductRecord } from '@/frame/api/purchase/products';
import { changeLine } from '@/frame/draftLines';
import { addProduct, addReturnItem, type PurchaseOperationDraftItem } from './operationLines';
import {
  emptyOperation,
  operationProblem,
  type PurchaseOperationDraft,
  type PurchaseOperationKind,
} from './purchaseForms';

/** The last word of a text's key, and what is put into the text. */
const said = (key: string, params = {}) => [key.split('.').at(-1), ...Object.values(params)].join(' ');

const beans: PurchaseProductRecord = {
  skuId: '7',
  productName: 'Beans',
  defaultBuyerId: 5,
  supplierItems: [
    { supplierId: 1, supplierPrice: 4 },
    { supplierId: 2, supplierPrice: '3.14159', isDefaultSupplier: 1 },
    { supplierId: 3, lastSupplierPrice: 12.5 },
  ],
};

it.each([
  ['the chosen supplier', 3, { supplierId: 3, unitPriceDraft: '12.5' }],
  ['the default one, where the chosen one has none', 9, { supplierId: 9, unitPriceDraft: '3.14' }],
  ['the default one', undefined, { supplierId: 2, unitPriceDraft: '3.14' }],
])('a line takes the price of %s', (_, supplierId, line) => {
  const [item] = addProduct([], beans, { supplierId });
  expect(item).toMatchObject({ ...line, buyerId: 5, quantityDraft: '1' });
  expect(addProduct([item!], beans, { supplierId: 1 })).toEqual([item]);
});

const draftOf = (items: PurchaseOperationDraft['items'], more: Partial<PurchaseOperationDraft> = {}) => ({
  ...emptyOperation(),
  supplierId: 1,
  buyerId: 5,
  warehouseId: 8,
  purchaseOrderId: 6,
  items,
  ...more,
});

type Typed = Partial<PurchaseOperationDraftItem>;

it.each<[PurchaseOperationKind, 'manual' | 'temp', Typed, string | undefined]>([
  ['task', 'manual', { unitPriceDraft: '' }, undefined],
  ['order', 'manual', { unitPriceDraft: '' }, undefined],
  ['order', 'temp', { unitPriceDraft: '' }, 'invalidUnitPrice Beans'],
  ['order', 'temp', { unitPriceDraft: '0' }, undefined],
  ['order', 'manual', { unitPriceDraft: '1.2.3' }, 'invalidUnitPrice Beans'],
  ['order', 'temp', { unitPriceDraft: '1.2.3' }, 'invalidUnitPrice Beans'],
  ['task', 'manual', { unitPriceDraft: '-1' }, 'invalidUnitPrice Beans'],
  ['task', 'manual', { quantityDraft: '' }, 'invalidQuantity Beans'],
  ['order', 'manual', { quantityDraft: '1.2.3' }, 'invalidQuantity Beans'],
])('a line of a %s (%s) with %j: %s', (kind, sourceType, typed, problem) => {
  const items = changeLine(addProduct([], beans, {}), 7, typed);
  expect(operationProblem(kind, draftOf(items, { sourceType }), said)?.message).toBe(problem);
});

it.each([
  [9.9, '0.1', '0.11'],
  [8.76544, '1.23456', '1.235'],
])('sends back what is left of a line to the last gram, and no more: of 10 without %d', (returned, all, more) => {
  const items = addReturnItem([], {
    id: 61,
    skuId: 7,
    productName: 'Beans',
    receivedQuantity: 10,
    returnedQuantity: returned,
  });
  expect(items).toMatchObject([{ key: 61, quantityDraft: all }]);
  expect(operationProblem('return', draftOf(items), said)).toBeUndefined();
  const tooMany = changeLine(items, 61, { quantityDraft: more });
  expect(operationProblem('return', draftOf(tooMany), said)?.message).toBe('returnQuantityExceeded Beans');
});

it.each<[PurchaseOperationKind, Partial<PurchaseOperationDraft>, string]>([
  ['order', { supplierId: undefined, buyerId: undefined }, 'supplierRequired'],
  ['order', { buyerId: undefined }, 'buyerRequired'],
  ['return', { purchaseOrderId: undefined, warehouseId: undefined }, 'purchaseOrderRequired'],
  ['return', { warehouseId: undefined }, 'returnWarehouseRequired'],
  ['task', { supplierId: undefined, buyerId: undefined, warehouseId: undefined }, 'purchaseItemRequired'],
])('a %s with %j lacks: %s', (kind, draft, problem) => {
  expect(operationProblem(kind, draftOf([], draft), said)?.message).toBe(problem);
});
