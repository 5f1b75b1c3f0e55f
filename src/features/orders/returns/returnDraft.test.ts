import {
  emptyReturn,
  isReturnBegun,
  returnableLines,
  returnRequest,
  validateDrafts,
  type ReturnDraft,
} from './returnDraft';

const lines = returnableLines({
  items: [
    { id: 1, quantity: 0.3, returnedQuantity: 0.1 },
    { id: 2, quantity: 2, returnedQuantity: 2 },
    { id: '3', quantity: '5', returnedQuantity: null },
    { quantity: 5 },
    // What is typed for a line that is listed twice comes back once.
    { id: 3, quantity: 5 },
  ],
});
const draft = (typed: ReturnDraft['lines'], others: Partial<ReturnDraft> = {}) => ({
  ...emptyReturn,
  ...others,
  lines: typed,
});

it('offers what has not come back yet', () => {
  expect(lines.map(({ id, available }) => [id, available])).toEqual([
    [1, 0.2],
    [3, 5],
  ]);
});

it.each<[why: string, typed: ReturnDraft['lines'], problem: string | undefined]>([
  ['all of what is left', { 1: { quantity: '0.2' } }, undefined],
  ['a little more than that', { 1: { quantity: '0.21' } }, 'quantityExceeded'],
  ['nothing', {}, 'requireItemQuantity'],
  ['zeros and blanks', { 1: { quantity: '0' }, 3: { quantity: ' ' } }, 'requireItemQuantity'],
  ['less than nothing', { 3: { quantity: '-1' } }, 'quantityNumber'],
  ['a comma where the device writes a point', { 3: { quantity: '1,5' } }, 'quantityNumber'],
  ['more than a number holds', { 3: { quantity: '1e999' } }, 'quantityNumber'],
  ['a wrong price on a line that stays', { 1: { costPrice: 'x' }, 3: { quantity: '1' } }, 'costNumber'],
  ['a negative price', { 3: { quantity: '1', costPrice: '-0.01' } }, 'costNumber'],
  ['two faults, the first line first', { 1: { costPrice: 'x' }, 3: { quantity: 'x' } }, 'costNumber'],
])('%s: %j gives %s', (_, typed, problem) => {
  expect(validateDrafts(lines, draft(typed))).toBe(problem && `details.returnCreate.validation.${problem}`);
});

it('sends the lines of which something comes back, each with a price', () => {
  const typed = draft(
    {
      3: { quantity: ' 2.5 ', costPrice: ' 1.2', remark: ' wet ' },
      1: { quantity: '0.2', remark: ' ' },
      // What is no longer returnable stays behind.
      2: { quantity: '1' },
    },
    { returnType: 'quality', reason: '  ', remark: ' Ring twice ' },
  );
  // As it goes out: what is undefined isn't there.
  expect(JSON.parse(JSON.stringify(returnRequest(9, lines, typed)))).toEqual({
    orderId: 9,
    returnType: 'quality',
    remark: 'Ring twice',
    items: [
      { orderItemId: 1, quantity: 0.2, costPrice: 0 },
      { orderItemId: 3, quantity: 2.5, costPrice: 1.2, remark: 'wet' },
    ],
  });
});

it.each<[Partial<ReturnDraft>, boolean]>([
  [{}, false],
  [{ reason: ' ' }, false],
  [{ reason: 'Wet' }, true],
  [{ returnType: 'quality' }, true],
  [{ lines: { 1: { quantity: '' } } }, true],
])('%j is worth a question before it goes: %s', (typed, begun) => {
  expect(isReturnBegun({ ...emptyReturn, ...typed })).toBe(begun);
});
