import type { InvoiceOrderRecord, InvoiceRequestDraft } from '@/frame/api/finance/invoices';
import { firstPresent } from '@/frame/firstPresent';
import { sumOf } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { optionalText } from '@/frame/values';

export const emptyInvoice = {
  /** The chosen orders by their ids, also those that the list no longer shows. */
  orders: new Map<number, InvoiceOrderRecord>(),
  invoiceTitle: '',
  taxNo: '',
  bankAccountName: '',
  bankAccountNo: '',
  remark: '',
};

type InvoiceValues = typeof emptyInvoice;

const ascending = (orders: InvoiceValues['orders']) => [...orders.keys()].sort((a, b) => a - b);

/** An invoice goes to one customer. An order that names none can't join others: it may be somebody else's. */
export function canJoin(orders: InvoiceValues['orders'], order: InvoiceOrderRecord): boolean {
  const [first] = ascending(orders);
  if (first === undefined) return true;
  const customerId = positiveId(order.customerId);
  return customerId !== undefined && customerId === positiveId(orders.get(first)?.customerId);
}

/** Takes an order out, or adds it to the others. */
export function toggled(orders: InvoiceValues['orders'], id: number, order: InvoiceOrderRecord) {
  const next = new Map(orders);
  if (!next.delete(id)) next.set(id, order);
  return next;
}

export const invoiceTotal = ({ orders }: InvoiceValues): number =>
  sumOf([...orders.values()], (order) => firstPresent(order, 'invoiceAmount', 'orderAmount', 'amount'));

export const isInvoiceBegun = ({ orders, ...texts }: InvoiceValues): boolean =>
  orders.size > 0 || Object.values(texts).some(Boolean);

export const invoiceRequest = ({ orders, ...texts }: InvoiceValues): InvoiceRequestDraft => ({
  orderIds: ascending(orders),
  invoiceTitle: optionalText(texts.invoiceTitle),
  taxNo: optionalText(texts.taxNo),
  bankAccountName: optionalText(texts.bankAccountName),
  bankAccountNo: optionalText(texts.bankAccountNo),
  remark: optionalText(texts.remark),
});
