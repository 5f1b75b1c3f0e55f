import { queryOptions } from '@tanstack/react-query';
import { timesOf, type DayRange } from '../../dayRanges';
import type { PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { financeApi } from './calls';

/** What a customer owes for the orders of some days. */
export type CustomerBillRecord = {
  customerId?: Id;
  customerName?: Text;
  customerCode?: Text;
  customerAccount?: Text;
  orderCount?: Amount;
  debtAmount?: Amount;
  receivableAmount?: Amount;
};

type BillRecord = { id?: Id };

export type CustomerBillOrder = BillRecord & {
  orderNo?: Text;
  deliveryDate?: Text;
  warehouseName?: Text;
  debtAmount?: Amount;
  unpaidAmount?: Amount;
};

export type CustomerBillPayment = BillRecord & {
  orderNo?: Text;
  tradeNo?: Text;
  payChannel?: Text;
  payTime?: Text;
  amount?: Amount;
};

export type CustomerBillReturn = BillRecord & {
  returnNo?: Text;
  returnType?: Text;
  status?: Text;
  refundAmount?: Amount;
  returnAmount?: Amount;
};

/** The figures stand below `summary`, which may hold another one, or beside the lists. */
export type CustomerBillDetailRecord = {
  summary?: object | null;
  orders?: PagedResult<CustomerBillOrder>;
  payments?: PagedResult<CustomerBillPayment>;
  returns?: PagedResult<CustomerBillReturn>;
};

/** Which days a bill covers: those on which its orders were written. */
export const billDays = (range: DayRange) => ({ ...timesOf(range), dateType: 'order_created_at' });

export const customerBillDetail = (customerId: number, range: DayRange) =>
  queryOptions({
    queryKey: ['finance', 'customer-bill-detail', customerId, range],
    queryFn: () => financeApi.customerBillDetail(customerId, { ...billDays(range), page: 1, pageSize: 20 }),
  });
