export const warehouses = [
  { id: 1, code: 'WH-01', name: 'Harbour Cold Store', isDefault: 1, status: 'active' },
  { id: 2, code: 'WH-02', name: '北园仓', isDefault: 0, status: 'active' },
  { id: 3, code: 'WH-03', name: 'Kühllager Süd', isDefault: 0, status: 'active' },
];

export const suppliers = [
  { id: 1, code: 'SUP-001', name: '青禾合作社' },
  { id: 2, code: 'SUP-002', name: 'Moosbirkel Gemüsebau GmbH' },
  { id: 3, code: 'SUP-003', name: 'Thistle & Brine Fisheries' },
  { id: 4, code: 'SUP-004', name: 'みずあかり水産' },
  { id: 5, code: 'SUP-005', name: 'CV Ombak Rempah' },
];

export const drivers = [
  { id: 11, name: 'Budi Hartanto', account: 'driver', phone: '000-0000-0105', status: 'active' },
  { id: 12, name: '高梁', account: 'gaoliang', phone: '000-0000-0111', status: 'active' },
  { id: 13, name: 'Fenja Harkenbrook', account: 'fenja', phone: '000-0000-0112', status: 'active' },
  { id: 14, name: '風間 つむぎ', account: 'kazama', phone: '000-0000-0113', status: 'inactive' },
];

export const vehicles = [
  { id: 21, plateNo: 'DEMO 101', vehicleType: 'Refrigerated van', status: 'active' },
  { id: 22, plateNo: 'DEMO 102', vehicleType: 'Refrigerated lorry', status: 'active' },
  { id: 23, plateNo: 'DEMO 103', vehicleType: 'Cargo bike', status: 'active' },
];

export const routes = [
  { id: 31, code: 'R-1', name: 'Harbour, morning', regionNames: 'Harbour', status: 'active' },
  { id: 32, code: 'R-2', name: '北线早班', regionNames: 'North', status: 'active' },
  { id: 33, code: 'R-3', name: 'Südtour', regionNames: 'South', status: 'active' },
];
