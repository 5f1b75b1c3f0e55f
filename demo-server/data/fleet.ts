import { part } from '../company';
import { at } from '../values';
import { inAll, type Text } from '../words';
import { driverCategoryNames, regionNames } from './masterDataTexts';

type Resource = { id: number; status: string; remark?: string };

export type Driver = Resource & {
  code: string;
  name: string;
  account?: string;
  phone?: string;
  categoryName?: Text;
};
export type Vehicle = Resource & {
  plateNo: string;
  vehicleType?: Text;
  capacity?: number | null;
  volume?: number | null;
  updatedAt: string;
};
export type DeliveryRoute = Resource & {
  code: string;
  name: string;
  regionNames?: Text;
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
        categoryName: driverCategoryNames[0],
        status: 'active',
      },
      {
        id: 12,
        code: 'DR-12',
        name: '高梁',
        account: 'gaoliang',
        phone: '000-0000-0111',
        categoryName: driverCategoryNames[0],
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
        regionNames: regionNames.Harbour,
        regionCount: 1,
        customerCount: 9,
        status: 'active',
      },
      {
        id: 32,
        code: 'R-2',
        name: '北线早班',
        regionNames: regionNames.North,
        regionCount: 1,
        customerCount: 7,
        status: 'active',
      },
      {
        id: 33,
        code: 'R-3',
        name: 'Südtour',
        regionNames: regionNames.South,
        regionCount: 1,
        customerCount: 8,
        status: 'active',
      },
    ],
  }),
});

const types: [name: Text, capacity: number | null, volume: number][] = [
  [inAll('冷藏面包车', '冷藏廂型車', 'Refrigerated van', 'Van berpendingin', '冷蔵バン', 'Kühltransporter'), 1.2, 8],
  [inAll('冷藏货车', '冷藏貨車', 'Refrigerated lorry', 'Truk berpendingin', '冷蔵トラック', 'Kühl-Lkw'), 7.5, 38],
  // Nobody has weighed what it carries.
  [inAll('货运自行车', '貨運自行車', 'Cargo bike', 'Sepeda kargo', 'カーゴバイク', 'Lastenrad'), null, 0.8],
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
