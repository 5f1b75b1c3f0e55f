import type { Amount, Id, Text } from '../fields';

/** Completed orders of one customer that get one invoice. */
export type InvoiceRequestRecord = {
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
