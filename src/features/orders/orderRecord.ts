/*
 * Turns the raw codes and optional fields of an order into what the screens show: a translated
 * label, a tone for the pill, a name, a contact, a picture. Each kind of code has a table from
 * code to message key, and some have a second table from code to tone. Labels and tones are looked
 * up separately, so a code can have one without the other, and each function settles its own
 * fallback for a code that its table lacks. Nothing here keeps state; the translator comes in as
 * an argument.
 */
import type { OrderItemRecord, OrderRecord } from '@/frame/api/orders/orders';
import type { OrderReturnType } from '@/frame/api/orders/returns';
import { entryOf, isYes, labelOf } from '@/frame/codes';
import { openQuantity } from '@/frame/numbers';
import { display, quantity } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { PillTone } from '@/ui/Pill';

/**
 * Keys are plain strings, so the compiler doesn't notice a code that is misspelt or left out; such
 * a code takes the fallback tone of its function.
 */
type Tones = Record<string, PillTone>;

/**
 * Null and undefined become an empty text, not the words "null" and "undefined".
 */
const lowerCase = (value: unknown) => String(value ?? '').toLowerCase();

const orderStatuses: Record<string, MessageKey> = {
  pending: 'details.order.status.pending',
  confirmed: 'details.order.status.confirmed',
  picking: 'details.order.status.picking',
  shipped: 'details.order.status.shipped',
  completed: 'details.order.status.completed',
  cancelled: 'details.order.status.cancelled',
};

/**
 * `settled` and `rejected` have a tone here but no text in `orderStatuses`, so without a
 * `statusText` their label is the raw status.
 */
const orderStatusTones: Tones = {
  confirmed: 'accent',
  picking: 'accent',
  shipped: 'accent',
  completed: 'success',
  settled: 'success',
  cancelled: 'danger',
  rejected: 'danger',
};

/** The server's own words go first, an empty text included. */
export function orderStatusLabel({ status, statusText }: OrderRecord, t: Translate): string {
  // The code is looked up in lower case, so `Shipped` finds `shipped`. A code without an entry is
  // shown as it came, which keeps a new status of the server readable.
  const key = entryOf(orderStatuses, lowerCase(status));
  return display(statusText ?? (key ? t(key) : status));
}

/**
 * `pending` has no entry and gets its `warning` from this fallback, together with missing and
 * unknown statuses.
 */
export function orderStatusTone({ status }: OrderRecord): PillTone {
  return entryOf(orderStatusTones, lowerCase(status)) ?? 'warning';
}

const payStatuses: Record<string, MessageKey> = {
  unpaid: 'details.order.pay.unpaid',
  settled: 'details.order.pay.settled',
  account_period: 'details.order.pay.accountPeriod',
  balance_pending: 'details.order.pay.balancePending',
  cod_pending: 'details.order.pay.codPending',
  refunded: 'details.order.pay.refunded',
};

const payStatusTones: Tones = { settled: 'success', paid: 'success', account_period: 'muted', '': 'muted' };

export function payStatusLabel({ payStatus }: Pick<OrderRecord, 'payStatus'>, t: Translate): string {
  return labelOf(payStatuses, payStatus, t);
}

/**
 * `unpaid`, `balance_pending`, `cod_pending` and `refunded` have no tone of their own and end at
 * `warning`, as does an unknown code.
 */
export function payStatusTone({ payStatus }: OrderRecord): PillTone {
  return entryOf(payStatusTones, lowerCase(payStatus)) ?? 'warning';
}

const settlementMethods: Record<string, MessageKey> = {
  cash: 'details.order.method.cash',
  bank_transfer: 'details.order.method.bankTransfer',
  balance: 'details.order.method.balance',
  account_period: 'details.order.method.accountPeriod',
  cod: 'details.order.method.cod',
};

export function settlementMethodLabel(method: unknown, t: Translate): string {
  return labelOf(settlementMethods, method, t);
}

const orderSources: Record<string, MessageKey> = {
  erp: 'details.order.source.erp',
  import: 'details.order.source.import',
  shop: 'details.order.source.shop',
};

export function orderSourceLabel(source: unknown, t: Translate): string {
  return labelOf(orderSources, source, t);
}

const outboundStatuses: Record<string, MessageKey> = {
  partial: 'details.order.outboundStatus.partial',
  completed: 'details.order.outboundStatus.completed',
};

const outboundTones: Tones = { partial: 'warning', completed: 'success' };

/** What isn't known to have left the warehouse is still in it. */
export function outboundStatusLabel({ outboundStatus }: OrderRecord, t: Translate): string {
  return t(entryOf(outboundStatuses, outboundStatus) ?? 'details.order.outboundStatus.pending');
}

/**
 * Whatever is neither partial nor completed gets `accent`, the tone that goes with the pending
 * text in `outboundStatusLabel`.
 */
export function outboundStatusTone({ outboundStatus }: OrderRecord): PillTone {
  return entryOf(outboundTones, lowerCase(outboundStatus)) ?? 'accent';
}

const receiveConfirmStatuses: Record<string, MessageKey> = {
  pending: 'details.receivedConfirm.status.pending',
  confirmed: 'details.receivedConfirm.status.confirmed',
};

/**
 * A missing or unknown status reads as having no confirmation, which is a different text from that
 * of `pending`.
 */
export function receiveConfirmStatusLabel(status: unknown, t: Translate): string {
  return t(entryOf(receiveConfirmStatuses, status) ?? 'details.receivedConfirm.status.noConfirmation');
}

/**
 * Typed by `OrderReturnType`, so a new type of return needs a text here to compile. The form for a
 * new return offers these keys as its options, in this order.
 */
export const returnTypes: Record<OrderReturnType, MessageKey> = {
  after_sale: 'details.returnCreate.returnType.afterSale',
  before_delivery: 'details.returnCreate.returnType.beforeDelivery',
  delivery_reject: 'details.returnCreate.returnType.deliveryReject',
  quality: 'details.returnCreate.returnType.quality',
};

export function returnTypeLabel(type: unknown, t: Translate): string {
  return labelOf(returnTypes, type, t);
}

/**
 * The count matters only for an order marked as printed; otherwise it is ignored, even if it is
 * set.
 */
export function printLabel(order: OrderRecord, t: Translate): string {
  return isYes(order.isPrinted)
    ? t('details.order.print.printedTimes', { count: quantity(order.printCount) })
    : t('details.order.print.notPrinted');
}

/** The customer as the order's own screens name them; an empty name counts as one. */
export function customerNameOf({ customerName, customer, orderNo }: OrderRecord): string {
  // The order number stands in when neither name is there, so the title still identifies the
  // order.
  return display(customerName ?? customer?.name ?? orderNo);
}

/** Whom the driver meets, and how to reach them. */
export function contactOf({ contactName, contactPhone }: OrderRecord): string {
  // The phone falls back to an empty text, and `trim` then removes the space left after the name.
  return `${display(contactName)} ${display(contactPhone, '')}`.trim();
}

/** How much of a line may still come back. */
export function availableReturnQuantity(line: OrderItemRecord): number {
  return openQuantity(line.quantity, line.returnedQuantity);
}

/** The line's picture, under whichever name it comes. */
export function pictureOf(line: OrderItemRecord): string | undefined {
  // The order of this list is the order of preference: the product's picture wins over the SKU's.
  // Empty texts are passed over, so an empty `productImage` doesn't hide a `skuImage` that is
  // filled.
  const { productImage, skuImage, image, imageUrl, coverUrl, thumbUrl } = line;
  return (
    [productImage, skuImage, image, imageUrl, coverUrl, thumbUrl].find((address) => display(address, '')) ?? undefined
  );
}
