import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Text } from '../fields';
import { orderApi } from './calls';
import type { OrderItemRecord, OrderRecord } from './orders';

/** An order of which the customer received other quantities than were shipped; its id is that of the order. */
export type ReceivedConfirmRecord = Omit<OrderRecord, 'items'> & {
  customerCode?: Text;
  customerReceivedAt?: Text;
  itemCount?: Amount;
  modifiedItemCount?: Amount;
  confirmedItemCount?: Amount;
  pendingItemCount?: Amount;
  receiveConfirmedAt?: Text;
  items?: PagedResult<ReceivedConfirmItemRecord>;
};

export type ReceivedConfirmItemRecord = OrderItemRecord & {
  receiveConfirmedAt?: Text;
  customerReceivedQuantity?: Amount;
  differenceQuantity?: Amount;
  differenceAmount?: Amount;
  receiveConfirmQuantity?: Amount;
};

export const receivedConfirmDetail = (id: number) =>
  queryOptions({
    queryKey: ['orders', 'order-received-confirm-detail', id],
    queryFn: () => orderApi.receivedConfirmDetail(id),
  });
