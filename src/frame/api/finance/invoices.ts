import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Id, Text } from '../fields';
import { invoiceApi } from './calls';

/** What stands on an invoice besides its orders. */
type InvoiceInformation<Value> = {
  invoiceTitle?: Value;
  taxNo?: Value;
  bankAccountName?: Value;
  bankAccountNo?: Value;
  remark?: Value;
};

/** Completed orders of one customer that get one invoice. */
export type InvoiceRequestRecord = InvoiceInformation<Text> & {
  id?: Id;
  invoiceNo?: Text;
  customerName?: Text;
  /** "processing", "issued" or "voided". */
  status?: Text;
  statusName?: Text;
  invoiceAmount?: Amount;
  orderCount?: Amount;
  createdAt?: Text;
};

/** An order that an invoice may take or has taken. */
export type InvoiceOrderRecord = {
  id?: Id;
  orderNo?: Text;
  customerId?: Id;
  customerName?: Text;
  completedAt?: Text;
  createdAt?: Text;
  /** What it adds to an invoice. */
  invoiceAmount?: Amount;
  orderAmount?: Amount;
  amount?: Amount;
};

export type InvoiceRequestDraft = InvoiceInformation<string> & { orderIds: number[] };

/** A request may come by itself, or as `request` beside its orders. */
export type InvoiceDetailReply =
  (InvoiceRequestRecord & { request?: InvoiceRequestRecord | null; orders?: PagedResult<InvoiceOrderRecord> }) | null;

export const invoiceRequestOf = (reply: InvoiceDetailReply): InvoiceRequestRecord => reply?.request ?? reply ?? {};

export const invoiceDetail = (id: number) =>
  queryOptions({
    queryKey: ['finance', 'invoice-detail', id],
    queryFn: async () => {
      const reply = await invoiceApi.detail(id);
      return { ...invoiceRequestOf(reply), orders: reply?.orders };
    },
  });

/** Requests take orders from those that may get an invoice, and a void gives them back. */
export const outdatedByInvoice = keysOf('finance');
