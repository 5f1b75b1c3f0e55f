/*
 * Decides from an order's fields alone which actions its state permits. Each rule is a pure
 * function of the record, and OrderAction is derived from the keys, so a new rule adds a new
 * action name.
 */
import type { OrderRecord } from '@/frame/api/orders/orders';
import { asArray } from '@/frame/values';
import { availableReturnQuantity } from './orderRecord';

const statusIn = ({ status }: OrderRecord, ...statuses: string[]) =>
  statuses.includes(String(status ?? '').toLowerCase());

const isInWarehouse = (order: OrderRecord) =>
  statusIn(order, 'pending', 'confirmed', 'picking') && order.outboundStatus !== 'completed';

const isSettled = ({ payStatus }: OrderRecord) => payStatus === 'settled';

/** What the state of an order allows, whoever asks. An amount that can't be read allows nothing. */
export const orderActionRules = {
  approve: (order) => statusIn(order, 'pending'),
  // Excludes by name, so an unknown or missing status still permits this, whereas isInWarehouse
  // demands one of its three.
  outbound: (order) => order.outboundStatus !== 'completed' && !statusIn(order, 'cancelled', 'completed', 'shipped'),
  // A missing amount counts as 0, and an unreadable one becomes NaN, for which both this
  // comparison and the one in edit are false.
  settlement: (order) => !statusIn(order, 'cancelled') && !isSettled(order) && Number(order.unpaidAmount ?? 0) > 0,
  edit: (order) =>
    isInWarehouse(order) &&
    !isSettled(order) &&
    Number(order.paidAmount ?? 0) <= 0 &&
    order.receiveConfirmStatus !== 'pending',
  return: (order) =>
    !statusIn(order, 'cancelled') && asArray(order.items).some((line) => availableReturnQuantity(line) > 0),
  address: isInWarehouse,
  'sync-price': isInWarehouse,
  print: () => true,
  cancel: (order) => !statusIn(order, 'cancelled', 'completed') && !isSettled(order),
} satisfies Record<string, (order: OrderRecord) => boolean>;

export type OrderAction = keyof typeof orderActionRules;
