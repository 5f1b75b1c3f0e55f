import { contains, equal, pageOf } from '../../collection';
import { warehousesOf } from '../../data/warehouses';
import { get } from '../../router';

export const routes = [
  get('/warehouse/warehouses', 'erp:warehouse:view', ({ query, company }) =>
    pageOf(warehousesOf(company), query, {
      status: equal((warehouse) => warehouse.status),
      keyword: contains((warehouse) => [warehouse.name, warehouse.code]),
    }),
  ),
];
