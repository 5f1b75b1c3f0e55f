import { positiveId } from './positiveId';
import {
  asArray,
  display,
  formatDate,
  formatDateTime,
  formatDateTimeDisplay,
  joinedTexts,
  money,
  pageTotalOf,
  quantity,
  totalOf,
  type PagedResult,
} from './values';

const [one, two] = [{ id: 1 }, { id: 2 }];
/** What a server may send, whatever was agreed with it. */
const odd = (reply: unknown) => reply as PagedResult<object>;

it.each<[PagedResult<object>, object[], number]>([
  [[one, two], [one, two], 2],
  [{ items: [one], total: '12' }, [one], 12],
  [{ resultList: [one], totalCount: 12, count: 9 }, [one], 12],
  [{ records: [one], total: 0, count: 9 }, [one], 0],
  [{ list: [one, two], total: null }, [one, two], 2],
  [odd({ items: 'none', records: [one] }), [one], 1],
  [odd({ items: [null, one], total: 2 }), [one], 2],
  [odd({ items: [one], total: 'many', totalItems: 'many' }), [one], 1],
  [{}, [], 0],
  [null, [], 0],
  [undefined, [], 0],
  [odd('nothing found'), [], 0],
])('the reply %j holds the rows %j of %d', (reply, rows, total) => {
  expect(asArray(reply)).toEqual(rows);
  expect(totalOf(reply)).toBe(total);
  expect(pageTotalOf(reply) ?? rows.length).toBe(total);
});

it('counts the rows of all pages where a reply tells them apart from those of one', () => {
  expect(pageTotalOf({ items: [one], totalItems: '120', total: 1 })).toBe(120);
  expect(pageTotalOf({ items: [one], totalItems: 0, total: 1 })).toBe(0);
});

it.each([
  [null, '0.00', '0'],
  ['', '0.00', '0'],
  ['a lot', '0.00', '0'],
  [Infinity, '0.00', '0'],
  [3, '3.00', '3'],
  [-2, '-2.00', '-2'],
  ['2.5', '2.50', '2.50'],
  [-12.5, '-12.50', '-12.50'],
  // Half a cent rounds up; the second is held as a hair less than that.
  [0.125, '0.13', '0.13'],
  [1.005, '1.00', '1.00'],
  // What binary fractions leave of 3 × 1.20 less 3.60.
  [-4e-16, '0.00', '0.00'],
])('%j shows as the amount %s and as the quantity %s', (value, amount, measure) => {
  expect(money(value)).toBe(`¥\u00A0${amount}`);
  expect(quantity(value)).toBe(measure);
});

it.each([
  [0, '0'],
  [false, 'false'],
  [' ', ' '],
  ['', '-'],
  [null, '-'],
  [{ name: 'Okra' }, '-'],
  [[{ name: 'Okra' }, { name: 'Kale' }], '-'],
])('%j reads "%s"', (value, text) => {
  expect(display(value)).toBe(text);
});

it('joins what there is to read', () => {
  expect(joinedTexts(' · ', 'Okra', '', null, { colour: 'green' }, 7)).toBe('Okra · 7');
});

it.each([
  [new Date(2027, 0, 5, 8, 5), '2027-01-05 08:05'],
  [new Date(2027, 0, 5, 23, 59).getTime(), '2027-01-05 23:59'],
  ['2027-01-05', '2027-01-05'],
  [' 2027-01-05 08:05:59 ', '2027-01-05 08:05'],
  ['2027-01-05T08:05:59.123', '2027-01-05 08:05'],
  ['2027-01-05 08:05Z', '2027-01-05 08:05'],
  ['2027-13-45T08:05Z', '2027-13-45 08:05'],
  ['next week', 'next week'],
  [' ', '-'],
  [null, '-'],
  [NaN, '-'],
  [new Date(NaN), '-'],
])('the time %j shows as %s', (value, text) => {
  expect(formatDateTime(value)).toBe(text);
  expect(formatDate(value)).toBe(text.replace(/ \d.*/, ''));
});

it.each([
  [new Date(2027, 0, 5, 8, 5, 9), '2027-01-05 08:05:09'],
  [' 2027-01-05 08:05:59 ', '2027-01-05 08:05:59'],
  ['2027-01-05T08:05', '2027-01-05 08:05:00'],
  ['2027-01-05', '2027-01-05'],
  ['next week', 'next week'],
  [' ', '-'],
])('the time %j shows to the second as %s', (value, text) => {
  expect(formatDateTimeDisplay(value)).toBe(text);
});

it('shows a time with a zone in that of the device', () => {
  const moment = Date.UTC(2027, 0, 5, 20, 35);
  for (const text of ['2027-01-05T20:35Z', '2027-01-06T02:05:00+05:30', '2027-01-05T16:35:00-0400']) {
    expect(formatDateTime(text)).toBe(formatDateTime(moment));
  }
});

it.each<[Parameters<typeof positiveId>[0], number | undefined]>([
  [{ id: ' 42 ' }, 42],
  [{ id: { id: 42 } }, undefined],
  [{ id: true }, undefined],
  [{}, undefined],
  [null, undefined],
  ['12', 12],
  [7, 7],
  ['3.0', 3],
  ['1.5', undefined],
  [0, undefined],
  ['-3', undefined],
  ['', undefined],
  ['new', undefined],
  [Infinity, undefined],
])('%j names the id %s', (value, id) => {
  expect(positiveId(value)).toBe(id);
});
