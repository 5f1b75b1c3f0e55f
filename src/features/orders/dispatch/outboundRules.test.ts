import { deliveryResourceKinds } from '@/frame/api/warehouse/deliveryResources';
import { warehouseOptions } from '@/ui/recordOptions';
import { optionsOf } from './outboundRules';

const { driver, vehicle, route } = deliveryResourceKinds;

it('offers the rows that can be named in the order, each by the first name that it has', () => {
  const van = { code: 'V-1', vehicleType: 'Van' };
  expect(
    warehouseOptions({ items: [{ id: '2', code: 'WH-2' }, { id: 0 }, { name: 'Nowhere' }, { id: 3, name: '' }] }),
  ).toEqual([
    { value: 2, label: 'WH-2', description: 'WH-2' },
    { value: 3, label: '-', description: '' },
  ]);
  expect(optionsOf([{ id: 1, account: 'ida', phone: '555' }], driver.label)).toEqual([
    { value: 1, label: 'ida', description: '555' },
  ]);
  expect(
    optionsOf(
      [
        { id: 1, ...van },
        { id: 2, ...van, plateNo: 'A 1' },
      ],
      vehicle.label,
    ).map(({ label }) => label),
  ).toEqual(['V-1', 'A 1']);
  expect(optionsOf([{ id: 1, regionNames: 'North' }], route.label)).toEqual([
    { value: 1, label: 'North', description: 'North' },
  ]);
});
