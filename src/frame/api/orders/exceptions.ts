import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Text } from '../fields';
import { orderApi } from './calls';
import type { OrderRecord } from './orders';

/** An order that needs attention; its id is that of the order. */
export type OrderExceptionRecord = OrderRecord & {
  exceptionReasons?: PagedResult<string>;
  exceptionReason?: Text;
  customerGroupName?: Text;
  subtotalAmount?: Amount;
  returnAmount?: Amount;
};

export const orderExceptionDetail = (id: number) =>
  queryOptions({ queryKey: ['orders', 'order-exception-detail', id], queryFn: () => orderApi.exceptionDetail(id) });
