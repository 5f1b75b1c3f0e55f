/*
 * Turns a row from one of four order queues into the texts of a card, the label of its status and
 * the id its detail opens by. The rows come with differing field names, so many texts take the
 * first field present from a list in order of preference. What differs by queue is kept in
 * orderCardQueues; the functions after it keep no state and get the translator handed in.
 */
import type { OrderQueueRow, OrderPreviewLine } from '@/frame/api/orders/orders';
import { entryOf } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { sumOf } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, formatDateTime, money, quantity } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';

/**
 * Keys are in lower case, since statusLabelOf lowers the status before looking it up. Both
 * spellings of cancelled share a label, as do shipped and delivering.
 */
const orderStatuses: Record<string, MessageKey> = {
  approved: 'orders.status.approved',
  canceled: 'orders.status.canceled',
  cancelled: 'orders.status.canceled',
  closed: 'orders.status.closed',
  completed: 'orders.status.completed',
  confirmed: 'orders.status.confirmed',
  delivering: 'orders.status.delivering',
  paid: 'orders.status.paid',
  pending: 'orders.status.pending',
  received: 'orders.status.received',
  rejected: 'orders.status.rejected',
  shipped: 'orders.status.delivering',
  unpaid: 'orders.status.unpaid',
};

type DetailPath =
  | '/(app)/order/[id]'
  | '/(app)/order-exception/[id]'
  | '/(app)/order-received-confirm/[id]'
  | '/(app)/order-return/[id]';

type CardQueue = {
  statuses: Record<string, MessageKey>;
  detail: DetailPath;
  detailLabel: MessageKey;
  /** The id by which the detail opens; some rows have none. */
  idOf: (record: OrderQueueRow) => number | undefined;
};

/**
 * The row's own id comes first, then orderId: an id of 0 with orderId '57' opens 57.
 */
const orderIdOf = (record: OrderQueueRow) => positiveId(record) ?? positiveId(record.orderId);

/**
 * Checked with satisfies rather than annotated, so the queue names survive for OrderCardQueue to
 * be derived from.
 */
export const orderCardQueues = {
  orders: {
    statuses: orderStatuses,
    detail: '/(app)/order/[id]',
    detailLabel: 'orders.action.orderDetail',
    idOf: orderIdOf,
  },
  exception: {
    statuses: orderStatuses,
    detail: '/(app)/order-exception/[id]',
    detailLabel: 'orders.action.exceptionDetail',
    idOf: orderIdOf,
  },
  received: {
    statuses: { ...orderStatuses, confirmed: 'orders.status.confirmedGeneric' },
    detail: '/(app)/order-received-confirm/[id]',
    detailLabel: 'orders.action.differenceDetail',
    idOf: orderIdOf,
  },
  returns: {
    statuses: { ...orderStatuses, pending: 'orders.status.pendingReview' },
    detail: '/(app)/order-return/[id]',
    detailLabel: 'orders.action.returnDetail',
    // The order's id would open another return, ready to be approved.
    idOf: positiveId,
  },
} satisfies Record<string, CardQueue>;

export type OrderCardQueue = keyof typeof orderCardQueues;

export function statusOf({ status, receiveConfirmStatus }: OrderQueueRow): string {
  // Falls back on null or undefined alone; an empty status stays empty.
  return display(status ?? receiveConfirmStatus, '');
}

/** The server's own words serve only where the app has none. */
export function statusLabelOf(queue: OrderCardQueue, record: OrderQueueRow, t: Translate): string {
  const statuses: Record<string, MessageKey> = orderCardQueues[queue].statuses;
  const status = statusOf(record);
  // Once trimmed and lowered, ' Completed ' finds the entry completed.
  const label = entryOf(statuses, status.trim().toLowerCase());
  // An empty statusText isn't null, so it is taken, and display then gives the status instead:
  // picking with '' reads picking.
  return label ? t(label) : display(record.statusText ?? record.receiveConfirmStatusText, display(status));
}

export function previewLinesOf({ itemPreview, items, orderItems, details }: OrderQueueRow): OrderPreviewLine[] {
  // An empty preview counts as given and hides the lines in items, so such a card counts 0 lines.
  return asArray<OrderPreviewLine>(itemPreview ?? items ?? orderItems ?? details);
}

export function previewLineTexts(line: OrderPreviewLine, t: Translate) {
  return {
    name: display(firstPresent(line, 'productName', 'skuName', 'name', 'title') ?? t('orders.label.product')),
    quantity: `×${quantity(lineQuantity(line))}`,
  };
}

/**
 * Shared by the preview and the sum on the card, so both read a line's quantity from the same
 * field.
 */
const lineQuantity = (line: OrderPreviewLine) =>
  firstPresent(line, 'quantity', 'orderQuantity', 'returnQuantity', 'receivedQuantity');

export function orderCardTexts(record: OrderQueueRow, t: Translate) {
  const lines = previewLinesOf(record);
  // With || a count of 0 or an unreadable one gives way to the number of lines.
  const skuCount = Number(firstPresent(record, 'skuSpeciesCount', 'itemCount')) || lines.length;
  // The lines are summed when the record brings no total of its own.
  const total = firstPresent(record, 'orderQuantity', 'quantity') ?? sumOf(lines, lineQuantity);
  const updated = firstPresent(record, 'updatedAt', 'createdAt', 'receivedAt', 'confirmedAt', 'orderDate');
  return {
    number: display(firstPresent(record, 'orderNo', 'returnNo', 'exceptionNo', 'id')),
    warehouse: display(record.warehouseName),
    party: display(
      record.customer?.name ??
        firstPresent(record, 'customerName', 'customerCode', 'supplierName', 'orderNo', 'returnNo'),
    ),
    phone: display(record.customer?.phone ?? firstPresent(record, 'phone', 'contactPhone'), ''),
    updated: t('orders.filter.chip', { label: t('orders.label.updated'), value: formatDateTime(updated) }),
    amount: money(firstPresent(record, 'totalAmount', 'receivableAmount', 'refundAmount', 'amount')),
    count: t('orders.message.itemCountSummary', { skuCount: quantity(skuCount), quantity: quantity(total) }),
  };
}
