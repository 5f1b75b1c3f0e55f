import type { PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Text } from '../fields';

/** A way in which money moves: cash, a bank transfer, the customer's balance. */
type PayChannel = { code?: Text; value?: Text; name?: Text; label?: Text };

export type ReceiptOptions = { payChannels?: PagedResult<PayChannel>; paymentMethods?: PagedResult<PayChannel> };

/** Money that a customer or a driver has handed over, or that went to a supplier. */
export type FinanceReceiptDraft = {
  amount: number;
  payChannel: string;
  remark?: string;
  writeOffAmount?: number;
  /** "YYYY-MM-DD HH:mm:ss", by the clock of the device. */
  payTime?: string;
  payeeName?: string;
  payerName?: string;
  attachments?: { mimeType?: string; name: string; objectKey: string; size?: number; url: string }[];
  orderIds?: number[];
  warehouseId?: number;
};

/** The number under which the server booked it, if it says so. */
export type ReceiptReply = { receiptNo?: Text; paymentNo?: Text; billNo?: Text } | null;

/** What changes when money comes in or goes out, or a customer's balance is corrected. The driver's day shows it, too. */
export const outdatedByPayment = keysOf('finance', 'orders', 'purchase', 'customers', 'warehouse', 'workbench');
