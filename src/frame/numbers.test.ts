import {
  exceeds,
  numberText,
  openQuantity,
  readNumber,
  remainder,
  steppedQuantity,
  typedMoney,
  typedPrice,
} from './numbers';

describe('readNumber', () => {
  const deviceWrites = (text: string) => jest.spyOn(Number.prototype, 'toLocaleString').mockReturnValue(text);
  afterEach(() => jest.restoreAllMocks());

  it.each([
    ['', null],
    ['  ', null],
    [' 12.5 ', 12.5],
    ['-3', -3],
    ['.5', 0.5],
    ['1e3', 1000],
    ['1e999', NaN],
    ['12,5', NaN],
    ['1.234,5', NaN],
    ['0x10', NaN],
    ['12 kg', NaN],
    ['１２．５', 12.5],
  ])('reads "%s" where a point is the point', (text, number) => {
    deviceWrites('1.5');
    expect(readNumber(text)).toBe(number);
  });

  it.each([
    ['12,5', 12.5],
    ['12.5', 12.5],
    ['1.234,5', NaN],
    ['1,2,3', NaN],
  ])('reads "%s" where a comma is', (text, number) => {
    deviceWrites('1,5');
    expect(readNumber(text)).toBe(number);
  });

  it.each([
    ['1.500', NaN],
    ['12.000', NaN],
    ['0.125', 0.13],
    ['1500.5', 1500.5],
    ['1,5', 1.5],
  ])('books no sum of "%s" that its writer may not mean', (text, sum) => {
    deviceWrites('1,5');
    expect(typedMoney(text)).toBe(sum);
    expect(typedPrice('1.500')).toBe(1.5);
    deviceWrites('1.5');
    expect(typedMoney('1.500')).toBe(1.5);
  });
});

it('takes differences without the noise of binary fractions', () => {
  expect(remainder(0.3, 0.1)).toBe(0.2);
  expect([0.1 * 3, 0.31].map((value) => exceeds(value, 0.3))).toEqual([false, true]);
});

it('steps to the last bit of what there is, and never above it', () => {
  expect(steppedQuantity(0.5, 1, 0, 2 / 3)).toBe(2 / 3);
  expect(steppedQuantity(0.5, -1, 0, 2 / 3)).toBe(0);
});

it.each([
  ['2.5', 1, 1.5],
  [0.3, 0.1, 0.2],
  [5, '7', 0],
  [3, undefined, 3],
  [null, 2, 0],
  [5, 'two', 0],
])('of %s with %s done, %s is open', (total, done, open) => {
  expect(openQuantity(total, done)).toBe(open);
});

it.each([
  [12, '12'],
  ['12.50', '12.5'],
  [1.23456, '1.235'],
  [0, '0'],
  [-0.0001, '0'],
  [' ', ''],
  [null, ''],
  ['many', ''],
])('a field shows %j as "%s"', (value, text) => {
  expect(numberText(value, 3)).toBe(text);
});
