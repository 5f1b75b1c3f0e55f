/*
 * Turns delivery tasks into the records that are sent out, together with the actions open to the
 * driver. A task knows little by itself: customer, address, amounts and goods come from its order,
 * names from the fleet and the warehouses. Its status has to be read through `statusOf`, since the
 * order can overrule it; both the flags and the record do so.
 */
import type { Company } from '../company';
import { customerPoint, type DeliveryTask } from '../data/deliveryTasks';
import { fleetOf } from '../data/fleet';
import { totalAmount } from '../data/orders';
import { warehouseNameOf } from '../data/warehouses';
import { cashWithDriver } from '../rules/money';
import { customerOf, orderNoOf, orderWith, unpaidAmount } from '../rules/sales';
import { sum } from '../values';
import { appText } from '../words';
import { orderRecord } from './orders';

/**
 * Needs only the id: task 12 becomes DL-12.
 */
export const deliveryNoOf = ({ id }: Pick<DeliveryTask, 'id'>): string => `DL-${id}`;

export const orderOf = (company: Company, { orderId }: DeliveryTask) => orderWith(company, orderId);

/** An order that is called off takes its delivery along. */
export const statusOf = (company: Company, task: DeliveryTask) =>
  orderOf(company, task).status === 'cancelled' ? 'cancelled' : task.status;

/**
 * Needs a text for each status that `statusOf` can return, including the cancelled one that comes
 * from the order.
 */
const statusTexts = {
  pending: appText('operations.delivery.metric.toLoad'),
  delivering: appText('operations.delivery.metric.delivering'),
  completed: appText('orders.status.completed'),
  abnormal: appText('details.delivery.event.exceptionReported'),
  cancelled: appText('orders.status.canceled'),
};

/** What the driver may do now. Customers may pay after the delivery; the driver hands the cash in last. */
export function flagsOf(company: Company, task: DeliveryTask) {
  // With the task's own status, a delivery could still be loaded or signed for after its order was
  // called off. As it is, a cancelled one leaves at most `canSubmitReceipt`, which depends on the
  // cash alone.
  const status = statusOf(company, task);
  const order = orderOf(company, task);
  // A reported exception doesn't end the trip: the driver may still arrive, collect, and have the
  // goods signed for or rejected, but can't report another exception.
  const onTheWay = status === 'delivering' || status === 'abnormal';
  // A task without proofs counts as one where nothing has happened. Arrival and rejection are each
  // open only until their proof exists.
  const has = (eventType: string) => (task.proofs ?? []).some((proof) => proof.eventType === eventType);
  return {
    canLoad: status === 'pending',
    canArrive: onTheWay && !has('driver_arrived'),
    canSign: onTheWay,
    canPartialSign: onTheWay,
    canReject: onTheWay && !has('delivery_rejected'),
    canException: status === 'pending' || status === 'delivering',
    canCollectCod:
      (onTheWay || status === 'completed') && order.settlementMethod === 'cod' && unpaidAmount(company, order) > 0,
    canSubmitReceipt: cashWithDriver(company, order) > 0,
  };
}

/**
 * Derived from the returned object, so a flag that is added or renamed there changes this type
 * too.
 */
export type Flag = keyof ReturnType<typeof flagsOf>;

/**
 * Gives no place if the order has no customer point, rather than an address without coordinates.
 */
export function customerPlace(company: Company, task: DeliveryTask) {
  const order = orderOf(company, task);
  const point = customerPoint(order);
  return point && { ...point, address: order.deliveryAddress };
}

export function taskRecord(company: Company, task: DeliveryTask) {
  // Proofs and waypoints are kept out of the record, and `withoutFlags` only decides whether it
  // gets an `actionState`.
  const { proofs, waypoints, withoutFlags, ...facts } = task;
  const { drivers, vehicles, routes } = fleetOf(company);
  const order = orderOf(company, task);
  // Replaces the task's own status, which is among the spread facts.
  const status = statusOf(company, task);
  // For cash on delivery the amount follows the money. While the customer owes 80 it is 80; once
  // paid, the debt is 0 and `||` moves on to the 80 the driver holds; after they are handed in it
  // is 0. `??` would stop at the first 0.
  const isCod = order.settlementMethod === 'cod';
  return {
    ...facts,
    deliveryNo: deliveryNoOf(task),
    orderNo: orderNoOf(order),
    status,
    statusText: statusTexts[status],
    actionState: withoutFlags ? undefined : flagsOf(company, task),
    customerName: customerOf(company, order).name,
    deliveryAddress: order.deliveryAddress,
    customerPoint: customerPoint(order),
    deliveryDate: order.deliveryDate,
    warehouseName: warehouseNameOf(company, order.warehouseId),
    driverName: drivers.find(({ id }) => id === task.driverId)?.name,
    plateNo: vehicles.find(({ id }) => id === task.vehicleId)?.plateNo,
    routeName: routes.find(({ id }) => id === task.routeId)?.name,
    // What the customer owes, and afterwards what the driver has to hand in.
    codAmount: isCod ? unpaidAmount(company, order) || cashWithDriver(company, order) : 0,
    unpaidAmount: unpaidAmount(company, order),
    orderAmount: totalAmount(order),
    itemCount: order.items.length,
    totalQuantity: sum(order.items, ({ shippedQuantity }) => shippedQuantity),
    items: orderRecord(company, order).items,
  };
}
