import { documentIdOf, driverTitle, optionsOf, routeTitle, vehicleTitle, warehouseOptions } from './outboundRules';

it('offers the rows that can be named in the order, each by the first name that it has', () => {
  const van = { code: 'V-1', vehicleType: 'Van' };
  expect(
    warehouseOptions({ items: [{ id: '2', code: 'WH-2' }, { id: 0 }, { name: 'Nowhere' }, { id: 3, name: '' }] }),
  ).toEqual([
    { value: 2, label: 'WH-2', description: 'WH-2' },
    { value: 3, label: '-', description: '' },
  ]);
  expect(optionsOf([{ id: 1, account: 'ida', phone: '555' }], driverTitle)).toEqual([
    { value: 1, label: 'ida', description: '555' },
  ]);
  expect(
    optionsOf(
      [
        { id: 1, ...van },
        { id: 2, ...van, plateNo: 'A 1' },
      ],
      vehicleTitle,
    ).map(({ label }) => label),
  ).toEqual(['V-1', 'A 1']);
  expect(optionsOf([{ id: 1, regionNames: 'North' }], routeTitle)).toEqual([
    { value: 1, label: 'North', description: 'North' },
  ]);
});

it.each([
  [{ id: '31', documentId: 5 }, 31],
  [{ id: null, documentId: 5, stockDocumentId: 6 }, 5],
  [{ stockDocumentId: 6 }, 6],
  [{ id: 0, documentId: 5 }, undefined],
  [{}, undefined],
  [null, undefined],
])('the reply %j names the document %s', (reply, id) => {
  expect(documentIdOf(reply)).toBe(id);
});
