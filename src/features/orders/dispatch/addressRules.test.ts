import { translateApp } from '@/i18n/i18n';
import { addressBody, addressDraft, addressProblem } from './addressRules';

const stored = { deliveryAddress: 'Quay 4', deliveryDistance: 12.5 };
const draft = (typed: Partial<ReturnType<typeof addressDraft>>) => ({ ...addressDraft(stored), ...typed });

it('fills the form with what the order has', () => {
  expect(addressDraft({ ...stored, contactName: null })).toMatchObject({ contactName: '', deliveryDistance: '12.5' });
  expect(addressDraft({}).deliveryDistance).toBe('0');
});

it.each([
  [{ deliveryAddress: ' \n' }, 'Address Required'],
  [{ deliveryAddress: '', deliveryDistance: 'far' }, 'Address Required'],
  [{ deliveryDistance: '12,5' }, '“Distance/km” must be a valid number, such as 12.5'],
  [{ deliveryDistance: '12 km' }, '“Distance/km” must be a valid number, such as 12.5'],
  [{ deliveryDistance: '1e999' }, '“Distance/km” must be a valid number, such as 12.5'],
  [{ deliveryDistance: ' ' }, undefined],
  [{ deliveryDistance: '-3' }, undefined],
])('%j: %s', (typed, title) => {
  expect(addressProblem(draft(typed), translateApp)?.title).toBe(title);
});

it.each([
  [{}, { deliveryAddress: 'Quay 4', deliveryDistance: 12.5 }],
  [{ deliveryDistance: '' }, { deliveryAddress: 'Quay 4', deliveryDistance: 0 }],
  [
    { contactName: ' Ida ', contactPhone: ' ', deliveryAddress: ' Quay 5 ', deliveryDistance: ' 7 ' },
    { contactName: 'Ida', deliveryAddress: 'Quay 5', deliveryDistance: 7 },
  ],
])('sends %j as %j', (typed, body) => {
  expect(JSON.parse(JSON.stringify(addressBody(draft(typed))))).toEqual(body);
});
