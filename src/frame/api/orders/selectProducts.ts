import { queryOptions } from '@tanstack/react-query';
import type { Amount, Id, Text } from '../fields';
import { orderApi } from './calls';

/** A product as an order can take it, at the customer's price. */
export type OrderSelectProductRow = {
  id?: Id;
  skuId?: Id;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  productImage?: Text;
  imageUrl?: Text;
  skuImage?: Text;
  effectivePrice?: Amount;
  unitPrice?: Amount;
  salePrice?: Amount;
  availableQuantity?: Amount;
  minOrderQuantity?: Amount;
  stepQuantity?: Amount;
};

type ProductSearch = { customerId?: number; warehouseId?: number; categoryId?: number; keyword: string };

export const orderSelectProducts = ({ customerId, warehouseId, categoryId, keyword }: ProductSearch) =>
  queryOptions({
    queryKey: ['orders', 'order-select-products', customerId, warehouseId, categoryId, keyword],
    queryFn: ({ signal }) => {
      const params = { customerId, warehouseId, categoryId, keyword: keyword.trim(), page: 1, pageSize: 20 };
      return orderApi.selectProducts(params, signal);
    },
  });
