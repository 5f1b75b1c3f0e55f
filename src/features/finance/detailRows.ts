import type { CustomerBillOrder, CustomerBillPayment, CustomerBillReturn } from '@/frame/api/finance/customerBills';
import type { InvoiceOrderRecord } from '@/frame/api/finance/invoices';
import type { SettlementLine, SettlementPayment } from '@/frame/api/finance/settlements';
import { firstPresent } from '@/frame/firstPresent';
import { display, formatDate, formatDateTime, formatDateTimeDisplay, money } from '@/frame/values';

/** A row in the short lists of a detail page. */
export type DetailListRow = { title: string; subtitle: string; value: string };

const row = (title: unknown, [first, second]: [unknown, unknown], amount: unknown): DetailListRow => ({
  title: display(title),
  subtitle: `${display(first)} · ${display(second)}`,
  value: money(amount),
});

export const customerBillOrderRow = (order: CustomerBillOrder) =>
  row(
    order.orderNo,
    [formatDate(order.deliveryDate), order.warehouseName],
    firstPresent(order, 'debtAmount', 'unpaidAmount'),
  );

export const customerBillReceiptRow = (receipt: CustomerBillPayment) =>
  row(
    firstPresent(receipt, 'orderNo', 'tradeNo'),
    [receipt.payChannel, formatDateTimeDisplay(receipt.payTime)],
    receipt.amount,
  );

export const customerBillReturnRow = (entry: CustomerBillReturn) =>
  row(entry.returnNo, [entry.returnType, entry.status], firstPresent(entry, 'refundAmount', 'returnAmount'));

export const settlementLineRow = (line: SettlementLine) =>
  row(
    firstPresent(line, 'purchaseNo', 'orderNo', 'sourceNo', 'id'),
    [firstPresent(line, 'supplierName', 'customerName'), firstPresent(line, 'statusText', 'status')],
    firstPresent(line, 'amount', 'payableAmount', 'receivableAmount'),
  );

/** An order or a purchase with its open amount. */
export const openLineRow = (line: SettlementLine): DetailListRow => ({
  title: display(firstPresent(line, 'orderNo', 'sourceNo', 'purchaseNo', 'id')),
  subtitle:
    formatDateTime(firstPresent(line, 'receivedAt', 'occurredAt'), '') ||
    formatDate(line.deliveryDate, '') ||
    display(firstPresent(line, 'statusText', 'status')),
  value: money(firstPresent(line, 'unpaidAmount', 'unsettledAmount', 'amount', 'receivableAmount', 'sourceAmount')),
});

export const settlementPaymentRow = (payment: SettlementPayment) =>
  row(
    firstPresent(payment, 'paymentNo', 'tradeNo', 'id'),
    [
      firstPresent(payment, 'payChannel', 'payType'),
      formatDateTimeDisplay(firstPresent(payment, 'payTime', 'createdAt')),
    ],
    firstPresent(payment, 'amount', 'payAmount'),
  );

export const invoiceOrderRow = (order: InvoiceOrderRecord) =>
  row(
    order.orderNo,
    [order.customerName, formatDateTime(firstPresent(order, 'completedAt', 'createdAt'))],
    firstPresent(order, 'orderAmount', 'amount'),
  );
