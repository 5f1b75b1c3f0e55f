import { queryOptions } from '@tanstack/react-query';
import { allActive } from '../../allActive';
import { isYes } from '../../codes';
import { firstPresent } from '../../firstPresent';
import { display } from '../../values';
import type { Flag, Id, Text } from '../fields';
import { warehouseApi } from './calls';

export type WarehouseRecord = {
  id?: Id;
  name?: Text;
  code?: Text;
  status?: Text;
  isDefault?: Flag;
  contactName?: Text;
  contactPhone?: Text;
  address?: Text;
  remark?: Text;
  createdAt?: Text;
  updatedAt?: Text;
};

export const warehouseName = (warehouse: WarehouseRecord) => display(firstPresent(warehouse, 'name', 'code'));

/** Those that goods can be put into or taken from. */
export const activeWarehouses = queryOptions({
  queryKey: ['choices', 'warehouses'],
  queryFn: ({ signal }) => allActive(warehouseApi.warehouses, signal),
});

/** The company's default warehouse, else its first. */
export const defaultWarehouse = <Warehouse extends { isDefault?: Flag }>(warehouses: Warehouse[]) =>
  warehouses.find(({ isDefault }) => isYes(isDefault)) ?? warehouses[0];
