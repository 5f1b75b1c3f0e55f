import { queryOptions } from '@tanstack/react-query';
import { translateApp } from '@/i18n/i18n';
import { firstPresent } from '../../firstPresent';
import { numberOrZero } from '../../numbers';
import { positiveId } from '../../positiveId';
import { asArray, type PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { financeApi } from './calls';

/** What finance settles: cash orders, drivers' cash, debts on balances, customers' bills and suppliers' bills. */
export type SettlementMode = 'cod' | 'driver' | 'balanceDebt' | 'accountPeriod' | 'supplier';

/** An order or a purchase that a bill gathers. */
export type SettlementLine = {
  id?: Id;
  purchaseNo?: Text;
  orderNo?: Text;
  sourceNo?: Text;
  supplierName?: Text;
  customerName?: Text;
  status?: Text;
  statusText?: Text;
  /** When the customer or the warehouse took the goods. */
  receivedAt?: Text;
  occurredAt?: Text;
  deliveryDate?: Text;
  amount?: Amount;
  payableAmount?: Amount;
  receivableAmount?: Amount;
  sourceAmount?: Amount;
  unpaidAmount?: Amount;
  unsettledAmount?: Amount;
};

export type SettlementPayment = {
  id?: Id;
  paymentNo?: Text;
  tradeNo?: Text;
  payChannel?: Text;
  payType?: Text;
  payTime?: Text;
  createdAt?: Text;
  amount?: Amount;
  payAmount?: Amount;
};

/** What the server says of one item that somebody still has to pay. */
export type SettlementRecord = {
  /** The item's own id; those of the order and the customer have their own fields. */
  id?: Id;
  orderId?: Id;
  customerId?: Id;
  billId?: Id;
  sourceKey?: Id;
  orderNo?: Text;
  billNo?: Text;
  purchaseNo?: Text;
  sourceNo?: Text;
  customerCode?: Text;
  customerName?: Text;
  customerGroupName?: Text;
  supplierCode?: Text;
  supplierName?: Text;
  /** In whose name the supplier's bank account stands. */
  supplierAccountName?: Text;
  driverName?: Text;
  warehouseId?: Id;
  warehouseName?: Text;
  settlementMonth?: Text;
  deliveryDate?: Text;
  receivedAt?: Text;
  createdAt?: Text;
  status?: Text;
  statusText?: Text;
  settlementStatus?: Text;
  settlementStatusText?: Text;
  payStatus?: Text;
  amount?: Amount;
  payableAmount?: Amount;
  receivableAmount?: Amount;
  totalAmount?: Amount;
  paidAmount?: Amount;
  processedAmount?: Amount;
  unpaidAmount?: Amount;
  pendingAmount?: Amount;
  debtAmount?: Amount;
  balanceDebt?: Amount;
  unsettledAmount?: Amount;
};

/** A bill may come by itself, or as `bill` beside its lines and payments. */
export type SettlementItem = SettlementRecord & {
  bill?: SettlementRecord | null;
  /** The item's amounts, where they don't stand in the record itself. */
  summary?: object | null;
  orders?: PagedResult<SettlementLine>;
  items?: PagedResult<SettlementLine>;
  purchaseOrders?: PagedResult<SettlementLine>;
  payments?: PagedResult<SettlementPayment>;
  paymentRecords?: PagedResult<SettlementPayment>;
};

/** What is still open of an item. The first field that says anything counts, also where it can't be read. */
export const settlementAmountOf = (record: SettlementRecord): number =>
  numberOrZero(
    firstPresent(
      record,
      'unpaidAmount',
      'unsettledAmount',
      'pendingAmount',
      'amount',
      'receivableAmount',
      'payableAmount',
      'balanceDebt',
      'debtAmount',
      'totalAmount',
    ),
  );

const ids: Record<SettlementMode, (record: SettlementRecord) => Id | undefined> = {
  cod: (record) => firstPresent(record, 'orderId', 'id'),
  driver: (record) => firstPresent(record, 'orderId', 'id'),
  balanceDebt: (record) => record.customerId,
  accountPeriod: (record) => firstPresent(record, 'id', 'billId'),
  supplier: (record) => firstPresent(record, 'id', 'billId'),
};

/** The id by which an item is opened and paid: the order's, the customer's or the bill's. */
export const settlementDetailIdOf = (mode: SettlementMode, record: SettlementRecord) => positiveId(ids[mode](record));

/** The server has no call for one of these items: their list is asked, narrowed to the one. */
async function onlyRow(reply: Promise<PagedResult<SettlementItem>>): Promise<SettlementItem> {
  const [row] = asArray(await reply);
  if (!row) throw new Error(translateApp('finance.notice.businessDetailNotFound'));
  return row;
}

const one = { page: 1, pageSize: 1 };

const items: Record<SettlementMode, (id: number) => Promise<SettlementItem | null>> = {
  cod: (id) => onlyRow(financeApi.codReceiptOrders({ ...one, orderIds: [id] })),
  driver: (id) => onlyRow(financeApi.driverReceiptOrders({ ...one, orderIds: [id] })),
  balanceDebt: (id) => onlyRow(financeApi.balanceDebts({ ...one, customerIds: [id] })),
  accountPeriod: financeApi.accountPeriodBillDetail,
  supplier: financeApi.supplierSettlementBillDetail,
};

export const settlementItem = (mode: SettlementMode, id: number) =>
  queryOptions({ queryKey: ['finance', 'business-detail', mode, id], queryFn: () => items[mode](id) });
