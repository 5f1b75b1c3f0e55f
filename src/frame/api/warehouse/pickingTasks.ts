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

type PickingLine = {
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

/** How much of a line lies in its box. */
export type PickedLine = { id: number; pickedQuantity: number };

/** How far the day's picking is. */
export type PickingProgress = {
  totalItemCount?: Amount;
  totalQuantity?: Amount;
  totalTaskCount?: Amount;
  warehouseName?: Text;
  deliveryDate?: Text | number;
  /** In percent. */
  completedRate?: Amount;
  taskCount?: Amount;
  orderCount?: Amount;
  customerStats?: { completed?: Amount; total?: Amount } | null;
  productStats?: { completed?: Amount; total?: Amount } | null;
  packageStats?: { unfinished?: Amount; shortage?: Amount } | null;
  unfinishedItemCount?: Amount;
  shortageItemCount?: Amount;
};

/** What is picked of a line, a product or for a customer. */
export type PickedQuantities = {
  plannedQuantity?: Amount;
  pickedQuantity?: Amount;
  remainingQuantity?: Amount;
  shortageQuantity?: Amount;
};

/** The day's picking as one of its lists sums it up: by customer, by product, or line by line. */
export type PickingSummaryRecord = PickedQuantities & {
  id?: Id;
  status?: Text;
  statusText?: Text;
  /** In percent. */
  completedRate?: Amount;
  customerId?: Id;
  customerName?: Text;
  customerCode?: Text;
  routeName?: Text;
  receiveTime?: Text;
  basketCount?: Amount;
  productCount?: Amount;
  productId?: Id;
  productName?: Text;
  skuId?: Id;
  skuName?: Text;
  skuCode?: Text;
  barcode?: Text;
  customerCount?: Amount;
  orderCount?: Amount;
  customerNames?: Text;
  unfinishedItemCount?: Amount;
  orderNo?: Text;
  taskId?: Id;
};

export const pickingTaskDetail = (id: number) =>
  queryOptions({ queryKey: ['warehouse', 'picking-detail', id], queryFn: () => warehouseApi.pickingDetail(id) });

export const pickingProgress = queryOptions({
  queryKey: ['warehouse', 'picking-progress'],
  queryFn: () => warehouseApi.pickingProgress(),
});

export const isPickable = ({ status }: PickingTaskRecord) =>
  ['pending', 'picking'].includes(String(status).toLowerCase());

/** Picking carries its orders on. */
export const outdatedByPicking = keysOf('warehouse', 'orders', 'workbench', 'alarms');
