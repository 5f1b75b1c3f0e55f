import type { OrderSelectProductRow } from '@/frame/api/orders/selectProducts';
import { addProduct, decrementItem, incrementItem, itemsOf, removeItem, updateItem } from './orderFormItems';

const product = { skuId: 1, productName: 'Tea' };
const fewPieces = { ...product, minOrderQuantity: 6, stepQuantity: 2 };

it.each<[string, OrderSelectProductRow, string[]]>([
  // The product; what is done to its line and what that makes of it.
  ['is a piece where nothing is said', product, ['1', '+2', '-1', '-1']],
  ['has half a piece as its least and its step', { ...product, minOrderQuantity: '0.5' }, ['0.5', '+1', '-0.5']],
  ['is one too where nothing is written as 0', { ...product, minOrderQuantity: 0 }, ['1', '+2', '=0.5', '+1.5']],
  ['has a least quantity that can’t be read', { ...product, minOrderQuantity: 'six' }, ['1', '+2']],
  ['steps from what was typed', fewPieces, ['6', '=7', '+9', '-7', '-6']],
  ['steps up to its least quantity', fewPieces, ['6', '=3', '-6']],
  ['steps from its least quantity where none can be read', fewPieces, ['6', '=', '+8', '=6,5', '+8']],
  ['steps without long fractions', { ...product, minOrderQuantity: 0.1 }, ['0.1', '=0.2', '+0.3', '+0.4', '-0.3']],
])('a product %s', (_, row, [first, ...steps]) => {
  let items = addProduct([], row);
  expect(items[0]?.quantityDraft).toBe(first);
  for (const step of steps) {
    const text = step.slice(1);
    if (step[0] === '=') items = updateItem(items, 0, { quantityDraft: text });
    else items = (step[0] === '+' ? incrementItem : decrementItem)(items, 0);
    expect(items[0]?.quantityDraft).toBe(text);
  }
});

it('adds a product once, and nothing that has no SKU', () => {
  const once = addProduct([], product);
  expect(addProduct(once, product)).toMatchObject([{ quantityDraft: '2' }]);
  expect(addProduct(once, { ...product, skuId: null })).toBe(once);
});

it('keeps the lines of one SKU apart, also after one of them is gone', () => {
  const line = { skuId: 1, quantity: '2.50', unitPrice: 3, effectivePrice: 4 };
  const loaded = itemsOf([{ ...line, remark: 'ripe' }, { productName: 'No SKU' }, { ...line, quantity: 'many' }]);
  expect(loaded).toMatchObject([
    { quantityDraft: '2.5', remarkDraft: 'ripe', effectivePrice: 3 },
    { quantityDraft: '0', remarkDraft: '', effectivePrice: 3 },
  ]);

  const [ripe, other] = loaded.map((item) => item.key) as [number, number];
  const changed = updateItem(loaded, other, { quantityDraft: '7' });
  expect(changed.map((item) => item.quantityDraft)).toEqual(['2.5', '7']);
  const grown = addProduct(removeItem(changed, ripe), { skuId: 2 });
  expect(new Set(grown.map((item) => item.key)).size).toBe(2);
});
