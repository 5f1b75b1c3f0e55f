import { part } from '../company';

export type Warehouse = { id: number; code: string; name: string; isDefault: number; status: string };

export const warehousesOf = part<Warehouse[]>({
  empty: () => [],
  filled: () => [
    { id: 1, code: 'WH-01', name: 'Harbour Cold Store', isDefault: 1, status: 'active' },
    { id: 2, code: 'WH-02', name: '北园仓', isDefault: 0, status: 'active' },
    { id: 3, code: 'WH-03', name: 'Kühllager Süd', isDefault: 0, status: 'active' },
  ],
});
