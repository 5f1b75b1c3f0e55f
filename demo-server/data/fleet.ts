import { part } from '../company';

export type Driver = { id: number; name: string; account?: string; phone?: string; status: string };
export type Vehicle = { id: number; plateNo: string; vehicleType?: string; status: string };
export type DeliveryRoute = { id: number; code: string; name: string; regionNames?: string; status: string };

type Fleet = { drivers: Driver[]; vehicles: Vehicle[]; routes: DeliveryRoute[] };

export const fleetOf = part<Fleet>({
  empty: () => ({ drivers: [], vehicles: [], routes: [] }),
  filled: () => ({
    drivers: [
      { id: 11, name: 'Budi Hartanto', account: 'driver', phone: '000-0000-0105', status: 'active' },
      { id: 12, name: '高梁', account: 'gaoliang', phone: '000-0000-0111', status: 'active' },
      { id: 13, name: 'Fenja Harkenbrook', account: 'fenja', phone: '000-0000-0112', status: 'active' },
      { id: 14, name: '風間 つむぎ', account: 'kazama', phone: '000-0000-0113', status: 'inactive' },
    ],
    vehicles: [
      { id: 21, plateNo: 'DEMO 101', vehicleType: 'Refrigerated van', status: 'active' },
      { id: 22, plateNo: 'DEMO 102', vehicleType: 'Refrigerated lorry', status: 'active' },
      { id: 23, plateNo: 'DEMO 103', vehicleType: 'Cargo bike', status: 'active' },
    ],
    routes: [
      { id: 31, code: 'R-1', name: 'Harbour, morning', regionNames: 'Harbour', status: 'active' },
      { id: 32, code: 'R-2', name: '北线早班', regionNames: 'North', status: 'active' },
      { id: 33, code: 'R-3', name: 'Südtour', regionNames: 'South', status: 'active' },
    ],
  }),
});
