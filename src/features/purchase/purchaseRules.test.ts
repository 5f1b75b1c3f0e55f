import { translateApp } from '@/i18n/i18n';
import { inquiryBody, inquiryProblem, type InquiryDraft } from './inquiries/newInquiry';
import { figureText } from './overviewRules';
import { supplierBody, supplierDraft, supplierProblem } from './suppliers/supplierDraft';
import { fillItems, fillProblem, filledLines, isReady, type LineFill } from './tasks/taskFill';

describe('a line of a purchase task', () => {
  const task = { items: [{ id: 5, productName: 'Tea', plannedQuantity: 10, purchasedQuantity: 9.7, supplierId: 3 }] };
  const notANumber = 'Enter a valid non-negative number';

  // What is left is 0.3, which binary fractions make 0.30000000000000071.
  it.each<[Partial<LineFill>, ready: boolean, problem: string | undefined]>([
    [{ purchaseQuantity: '0.3', purchasePrice: '0' }, true, undefined],
    [{ purchaseQuantity: '0.3', purchasePrice: '' }, false, undefined],
    [{ purchaseQuantity: '0', purchasePrice: '4' }, false, undefined],
    [{ purchaseQuantity: '0.3', purchasePrice: '4', supplierId: undefined }, false, undefined],
    [
      { purchaseQuantity: '0.31', purchasePrice: '4' },
      false,
      'Current purchase quantity for Tea cannot exceed remaining quantity 0.30',
    ],
    [{ purchaseQuantity: 'two', purchasePrice: '4' }, false, notANumber],
    [{ purchaseQuantity: '0.3', purchasePrice: '-1' }, false, notANumber],
  ])('filled with %j: ready %s, problem %s', (edits, ready, problem) => {
    const lines = filledLines(task, { 5: edits });
    expect(lines.map(isReady)).toEqual([ready]);
    expect(fillProblem(lines, translateApp)?.title).toBe(problem);
  });

  it('is sent with null for whatever is empty, and not at all without an id', () => {
    const lines = filledLines({ items: [...task.items, { id: null, productName: 'Salt' }] }, { 5: { remark: '  ' } });
    expect(fillItems(lines)).toEqual([
      { id: 5, supplierId: 3, buyerId: null, purchaseQuantity: null, purchasePrice: null, remark: null },
    ]);
  });
});

it.each([
  [{ key: 'grandTotalOrders', value: 3 }, '¥\u00A03.00'],
  [{ key: 'x', valueUnit: 'CNY', value: '2' }, '¥\u00A02.00'],
  [{ key: 'x', unit: 'case', type: 'Currency', value: 2 }, '¥\u00A02.00'],
  [{ key: 'orders', unit: 'yuan-ish', value: 2.5 }, '2.50'],
])('the overview writes the figure %j as %s', (figure, text) => {
  expect(figureText(figure)).toBe(text);
});

describe('a new inquiry', () => {
  const draft: InquiryDraft = { source: 'supplier', sku: { skuId: '7' }, supplierId: 3, price: '8.456', remark: ' ' };

  it.each<[Partial<InquiryDraft>, complete: boolean]>([
    [{}, true],
    [{ price: '' }, true],
    [{ price: 'cheap' }, false],
    [{ price: '-1' }, false],
    [{ sku: { skuId: 0 } }, false],
    [{ supplierId: undefined }, false],
    [{ supplierId: undefined, source: 'market' }, true],
  ])('with %j is complete: %s', (facts, complete) => {
    expect(inquiryProblem({ ...draft, ...facts }, translateApp) === undefined).toBe(complete);
  });

  it('names its supplier only where one has quoted', () => {
    expect(inquiryBody(draft)).toEqual({ inquirySource: 'supplier', skuId: 7, supplierId: 3, price: 8.46 });
    expect(inquiryBody({ ...draft, source: 'market', price: '' })).toEqual({
      inquirySource: 'market',
      skuId: 7,
      price: 0,
    });
  });
});

describe('a supplier', () => {
  const filled = supplierDraft({
    name: 'Ombak',
    contactName: 'Sekar',
    phone: '1',
    status: 'INACTIVE',
    categoryId: '4',
  });

  it.each([
    ['', true],
    ['30', true],
    ['1.5', false],
    ['-1', false],
    ['soon', false],
  ])('may be paid after "%s" days: %s', (paymentCycleDays, valid) => {
    expect(supplierProblem({ ...filled, paymentCycleDays }, translateApp) === undefined).toBe(valid);
  });

  it('is sent without what is empty', () => {
    expect(supplierProblem({ ...filled, phone: ' ' }, translateApp)?.title).toBe('Required Fields');
    expect(supplierBody({ ...filled, address: ' ' })).toEqual({
      name: 'Ombak',
      contactName: 'Sekar',
      phone: '1',
      categoryId: 4,
      paymentCycleDays: 0,
      status: 'active',
    });
  });
});
