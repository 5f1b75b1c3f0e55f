import { isOnShelf, isProductPending, type ProductRecord } from './products/products';
import { supplierBuyer, type SupplierRecord } from './purchase/suppliers';
import { isPurchaseTaskPending } from './purchase/tasks';

it.each<[ProductRecord, boolean]>([
  [{ auditStatus: 'PENDING' }, true],
  [{ auditStatus: 'approved', status: 'pending' }, false],
  [{ auditStatus: null, status: 'pending' }, true],
  [{ status: 1 }, false],
  [{}, false],
])('the product %j waits for approval: %s', (product, pending) => {
  expect(isProductPending(product)).toBe(pending);
});

it.each([
  [1, true],
  ['1', true],
  [undefined, true],
  [null, true],
  ['', true],
  [0, false],
  [2, false],
  ['off', false],
])('with the status %j something is on the shelf: %s', (status, onShelf) => {
  expect(isOnShelf({ status })).toBe(onShelf);
});

it.each([
  [undefined, true],
  [null, true],
  ['PENDING', true],
  ['', false],
  ['completed', false],
])('with the status %j a purchase task can be filled: %s', (status, pending) => {
  expect(isPurchaseTaskPending({ status })).toBe(pending);
});

it.each<[SupplierRecord, number | undefined]>([
  [{ buyerIds: [0, '12', 13] }, 12],
  // The first one has left the company.
  [{ buyerIds: [90, 13] }, 13],
  [{ buyerIds: null, purchaseBuyerIds: { items: [7] } }, 7],
  [{ buyerIds: [], purchaseBuyerIds: [7] }, undefined],
  [{}, undefined],
])('of the supplier %j purchases %s', (supplier, buyer) => {
  const buyers = [{ id: 7 }, { id: '12' }, { id: 13 }];
  expect(supplierBuyer(supplier, buyers)).toBe(buyer);
});
