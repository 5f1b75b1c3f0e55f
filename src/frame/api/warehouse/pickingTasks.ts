import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Id, Text } from '../fields';
import { warehouseApi } from './calls';

export type PickingTaskRecord = {
  id?: Id;
  pickingNo?: Text;
  warehouseName?: Text;
  status?: Text;
  statusText?: Text;
  stockStatus?: Text;
  stockStatusText?: Text;
  itemCount?: Amount;
  completedItemCount?: Amount;
  totalQuantity?: Amount;
  sourceType?: Text;
  items?: PagedResult<PickingLine>;
};

export type PickingLine = {
  id?: Id;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  quantity?: Amount;
  plannedQuantity?: Amount;
  pickedQuantity?: Amount;
  status?: Text;
  statusText?: Text;
};

/** How far the day's picking is. */
export type PickingProgress = {
  totalItemCount?: Amount;
  totalQuantity?: Amount;
  totalTaskCount?: Amount;
};

export const pickingTaskDetail = (id: number) =>
  queryOptions({ queryKey: ['warehouse', 'picking-detail', id], queryFn: () => warehouseApi.pickingDetail(id) });

export const isPickable = ({ status }: PickingTaskRecord) =>
  ['pending', 'picking'].includes(String(status).toLowerCase());

/** Picking carries its orders on. */
export const outdatedByPicking = keysOf('warehouse', 'orders', 'workbench', 'alarms');
