import { part } from '../company';
import { at } from '../values';

type Resource = { id: number; status: string; remark?: string };

export type Driver = Resource & {
  code: string;
  name: string;
  account?: string;
  phone?: string;
  categoryName?: string;
};
export type Vehicle = Resource & {
  plateNo: string;
  vehicleType?: string;
  capacity?: number | null;
  volume?: number | null;
  updatedAt: string;
};
export type DeliveryRoute = Resource & {
  code: string;
  name: string;
  regionNames?: string;
  regionCount?: number;
  customerCount?: number;
};

type Fleet = { drivers: Driver[]; vehicles: Vehicle[]; routes: DeliveryRoute[] };

export const fleetOf = part<Fleet>({
  empty: () => ({ drivers: [], vehicles: [], routes: [] }),
  filled: () => ({
    drivers: [
      {
        id: 11,
        code: 'DR-11',
        name: 'Budi Hartanto',
        account: 'driver',
        phone: '000-0000-0105',
        categoryName: 'City tours',
        status: 'active',
      },
      {
        id: 12,
        code: 'DR-12',
        name: '高梁',
        account: 'gaoliang',
        phone: '000-0000-0111',
        categoryName: 'City tours',
        status: 'active',
      },
      { id: 13, code: 'DR-13', name: 'Fenja Harkenbrook', account: 'fenja', phone: '000-0000-0112', status: 'active' },
      {
        id: 14,
        code: 'DR-14',
        name: '風間 つむぎ',
        account: 'kazama',
        phone: '000-0000-0113',
        status: 'inactive',
        remark: 'Back in spring',
      },
    ],
    vehicles: createVehicles(),
    routes: [
      {
        id: 31,
        code: 'R-1',
        name: 'Harbour, morning',
        regionNames: 'Harbour',
        regionCount: 1,
        customerCount: 9,
        status: 'active',
      },
      {
        id: 32,
        code: 'R-2',
        name: '北线早班',
        regionNames: 'North',
        regionCount: 1,
        customerCount: 7,
        status: 'active',
      },
      {
        id: 33,
        code: 'R-3',
        name: 'Südtour',
        regionNames: 'South',
        regionCount: 1,
        customerCount: 8,
        status: 'active',
      },
    ],
  }),
});

const types: [name: string, capacity: number | null, volume: number][] = [
  ['Refrigerated van', 1.2, 8],
  ['Refrigerated lorry', 7.5, 38],
  // Nobody has weighed what it carries.
  ['Cargo bike', null, 0.8],
];

/** More than fit on one page of a picker. */
const createVehicles = (): Vehicle[] =>
  Array.from({ length: 60 }, (_, index) => {
    const [vehicleType, capacity, volume] = types[index % 3]!;
    return {
      id: 21 + (index < 3 ? index : 100 + index),
      plateNo: `DEMO ${101 + index}`,
      vehicleType,
      capacity,
      volume,
      status: index % 20 === 19 ? 'inactive' : 'active',
      updatedAt: at(-(index % 30) - 1, 17, index),
    };
  });
