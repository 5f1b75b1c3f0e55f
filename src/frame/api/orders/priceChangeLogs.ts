import { queryOptions } from '@tanstack/react-query';
import type { Amount, Id, Text } from '../fields';
import { orderApi } from './calls';

export type PriceChangeLogRecord = {
  id?: Id;
  orderItemId?: Id;
  productName?: Text;
  skuName?: Text;
  createdAt?: Text;
  oldUnitPrice?: Amount;
  newUnitPrice?: Amount;
  quantity?: Amount;
  oldAmount?: Amount;
  newAmount?: Amount;
  remark?: Text;
};

export const priceLogPageSize = 10;

export const priceChangeLogPage = (id: number, page: number) =>
  queryOptions({
    queryKey: ['orders', 'order-price-change-logs', id, page],
    queryFn: () => orderApi.priceChangeLogs(id, { page, pageSize: priceLogPageSize }),
  });
