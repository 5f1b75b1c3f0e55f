import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { orderApi } from './calls';
import type { OrderItemRecord } from './orders';

/** How a return came about. */
export type OrderReturnType = 'after_sale' | 'before_delivery' | 'delivery_reject' | 'quality';

export type OrderReturnRequest = {
  orderId: number;
  returnType: OrderReturnType;
  returnReason?: string;
  remark?: string;
  items: { orderItemId: number; quantity: number; costPrice: number; remark?: string }[];
};

export type OrderReturnRecord = {
  returnNo?: Text;
  customerName?: Text;
  status?: Text;
  statusText?: Text;
  orderId?: Id;
  orderNo?: Text;
  warehouseName?: Text;
  returnType?: Text;
  returnReason?: Text;
  returnAmount?: Amount;
  refundAmount?: Amount;
  createdAt?: Text;
  remark?: Text;
  orderTotalAmount?: Amount;
  orderPaidAmount?: Amount;
  orderPayStatus?: Text;
  settlementMethod?: Text;
  deliveryDriverName?: Text;
  deliveryRouteName?: Text;
  items?: PagedResult<
    OrderItemRecord & {
      orderedQuantity?: Amount;
      /** By the returns before this one. */
      returnedBeforeQuantity?: Amount;
    }
  >;
};

export const orderReturnDetail = (id: number) =>
  queryOptions({ queryKey: ['orders', 'order-return-detail', id], queryFn: () => orderApi.returnDetail(id) });
