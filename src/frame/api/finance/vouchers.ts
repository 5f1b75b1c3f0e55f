import type { PagedResult } from '../../values';
import type { Amount, Id, Text } from '../fields';

/** Money received from a customer or paid to a supplier. */
export type FinanceVoucherRecord = {
  id?: Id;
  receiptNo?: Text;
  paymentNo?: Text;
  customerName?: Text;
  supplierName?: Text;
  receiptTypeText?: Text;
  buyerName?: Text;
  payChannelName?: Text;
  payTime?: Text;
  createdAt?: Text;
  attachments?: PagedResult<object>;
  amount?: Amount;
  operatorName?: Text;
};

/** One movement of money between the company and a customer. */
export type TradeFlowRecord = {
  id?: Id;
  /** "expense" is money that went out; all others came in. */
  tradeType?: Text;
  tradeTypeText?: Text;
  billNo?: Text;
  orderNo?: Text;
  customerName?: Text;
  purposeText?: Text;
  payChannelName?: Text;
  createdAt?: Text;
  amount?: Amount;
};
