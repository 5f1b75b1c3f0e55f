import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Flag, Id, Text } from '../fields';
import type { CustomerRecord } from '../customers/customers';
import { orderApi } from './calls';

/** What the filters of the order list and the order form offer. Each entry goes by one of several names. */
export type OrderOptions = {
  customers?: PagedResult<CustomerRecord>;
  /** The customer that a new order starts with. */
  currentCustomer?: CustomerRecord | null;
  productCategories?: PagedResult<{ id?: Id; value?: Amount; name?: Text; label?: Text }>;
  orderConfig?: { defaultSettlementMethod?: Text } | null;
  warehouses?: PagedResult<{
    id?: Id;
    value?: Amount;
    warehouseId?: Id;
    name?: Text;
    code?: Text;
    label?: Text;
    warehouseName?: Text;
    isDefault?: Flag;
  }>;
  /** A method with the status 0 is no longer offered. */
  paymentMethods?: PagedResult<{ code?: Text; value?: Text; name?: Text; label?: Text; status?: Amount }>;
};

export const orderOptions = queryOptions({
  queryKey: ['choices', 'order-options'],
  queryFn: orderApi.options,
});
