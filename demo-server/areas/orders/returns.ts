/*
 * Takes returns against orders from filing to completion and shows them with the facts of their
 * order. Filing checks each item against what is left to return and stores a pending entry; from
 * then on the status changes only through move, which the audit and cancel routes share.
 * Completing is the step with consequences: move sets the restocked quantities, then books the
 * stock, then writes the refund. Reading goes through returnRecord, which joins entry, order,
 * delivery and product anew for each answer.
 */
import { contains, equal, mapPage, newestFirst, nextId, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { deliveryTasksOf } from '../../data/deliveryTasks';
import { fleetOf } from '../../data/fleet';
import { soldQuantity, totalAmount } from '../../data/orders';
import { restocked, returnAmount, returnNoOf, type OrderReturn } from '../../data/returns';
import { returnsOf } from '../../data/sales';
import { moveStock } from '../../data/stock';
import { warehouseNameOf } from '../../data/warehouses';
import { orderTexts } from '../../records/orders';
import { productRecord } from '../../records/products';
import { get, post, refuse } from '../../router';
import { refuseChanged, returnTooMuch } from '../../rules/refusals';
import {
  balance,
  customerOf,
  deliveredQuantity,
  lineOf,
  orderNoOf,
  orderWith,
  refundAmount,
  returnedQuantity,
  skuOf,
} from '../../rules/sales';
import { neededItems } from '../../sent';
import { now, numberOf, optionalText, round, textOf } from '../../values';
import { appText, withValues } from '../../words';

export const returnStatusTexts = {
  pending: appText('orders.status.pendingReview'),
  approved: appText('orders.status.approved'),
  rejected: appText('orders.status.rejected'),
  completed: appText('orders.status.completed'),
  cancelled: appText('orders.status.canceled'),
};

/** Which state may follow which: goods and money move only when an approved return is completed. */
const nextStates: Record<string, string[]> = {
  pending: ['approved', 'rejected', 'cancelled'],
  approved: ['completed', 'cancelled'],
};

const returnWith = (company: Company, id: unknown) => rowWith(returnsOf(company), id);

/**
 * The entry is spread first, so the refundAmount worked out here replaces the stored one in the
 * answer.
 */
const returnRecord = (company: Company, entry: OrderReturn) => {
  const { drivers, routes: roads } = fleetOf(company);
  const order = orderWith(company, entry.orderId);
  // An order may have no delivery task yet; driver and route names are then undefined, which is
  // why they are looked up with delivery?.
  const delivery = deliveryTasksOf(company).find(({ orderId }) => orderId === order.id);
  return {
    ...entry,
    returnNo: returnNoOf(entry),
    orderNo: orderNoOf(order),
    statusText: returnStatusTexts[entry.status],
    customerName: customerOf(company, order).name,
    warehouseName: warehouseNameOf(company, order.warehouseId),
    returnAmount: returnAmount(order, entry),
    refundAmount: refundAmount(company, order, entry),
    orderTotalAmount: totalAmount(order),
    orderPaidAmount: order.paidAmount,
    orderPayStatus: order.payStatus,
    settlementMethod: order.settlementMethod,
    deliveryDriverName: drivers.find(({ id }) => id === delivery?.driverId)?.name,
    deliveryRouteName: roads.find(({ id }) => id === delivery?.routeId)?.name,
    items: entry.items.map((item) => {
      const line = lineOf(order, item);
      // The item's own fields come after the product's, so where both have a field of the same
      // name the item's counts.
      return {
        ...productRecord(skuOf(company, line)),
        ...item,
        orderedQuantity: line.quantity,
        returnedBeforeQuantity: returnedQuantity(company, line, entry.id),
        unitPrice: line.unitPrice,
        amount: round(item.quantity * line.unitPrice),
      };
    }),
  };
};

function move(company: Company, entry: OrderReturn, status: string) {
  // A status without a row in nextStates, such as rejected or completed, gives undefined here, so
  // nothing can follow it. Going from pending straight to completed is refused too, because
  // approval has to come first.
  if (!nextStates[entry.status]?.includes(status)) refuseChanged(returnNoOf(entry));
  entry.status = status as OrderReturn['status'];
  entry.updatedAt = now();
  // Approving, rejecting and cancelling end here, with nothing but status and time changed.
  if (status !== 'completed') return;
  const order = orderWith(company, entry.orderId);
  for (const item of entry.items) {
    // Only goods that reached the customer can come back into stock: with 5 returned but 3
    // delivered, 3 are restocked.
    item.restockedQuantity = Math.min(item.quantity, deliveredQuantity(company, order, lineOf(order, item)));
  }
  // Comes after the loop, so that each item already carries its restockedQuantity.
  moveStock(company, restocked(order, entry));
  entry.refundAmount = balance(company, order);
}

export const routes = [
  get('/order/returns', 'erp:order-return:view', ({ query, company }) =>
    mapPage(
      pageOf(newestFirst(returnsOf(company)), query, {
        keyword: contains((entry) => [returnNoOf(entry), ...orderTexts(company, orderWith(company, entry.orderId))]),
        status: equal((entry) => entry.status),
      }),
      (entry) => returnRecord(company, entry),
    ),
  ),
  get('/order/returns/:id', 'erp:order-return:view', ({ params, company }) =>
    returnRecord(company, returnWith(company, params.id)),
  ),
  post('/order/returns', 'erp:order-return:create', ({ body, company }) => {
    const order = orderWith(company, body.orderId);
    if (order.status === 'cancelled') refuseChanged(orderNoOf(order));
    // Taken before the items are built, because their ids are made from it.
    const id = nextId(returnsOf(company));
    const items = neededItems(body).map((item, index) => {
      const line = lineOf(order, { orderItemId: numberOf(item.orderItemId) });
      const quantity = numberOf(item.quantity);
      // Rounded to three decimals because 0.3 - 0.1 gives slightly less than 0.2 in floating
      // point, and returning the full 0.2 would then be refused.
      const left = round(soldQuantity(order, line) - returnedQuantity(company, line), 3);
      if (quantity <= 0 || quantity > left) {
        refuse(withValues(returnTooMuch, { product: skuOf(company, line).product.name, left }));
      }
      // Item ids come from the return's id and the position: the second item of return 12 gets
      // 12002.
      return {
        id: id * 1000 + index + 1,
        orderItemId: line.id,
        quantity,
        costPrice: numberOf(item.costPrice),
        remark: optionalText(item.remark),
      };
    });
    // Stored only once each item has passed, so a refused item leaves no half-made return.
    returnsOf(company).push({
      id,
      orderId: order.id,
      status: 'pending',
      returnType: textOf(body.returnType) || 'after_sale',
      returnReason: optionalText(body.returnReason),
      remark: optionalText(body.remark),
      createdAt: now(),
      updatedAt: now(),
      items,
    });
    return { id };
  }),
  post('/order/returns/:id/audit', 'erp:order-return:audit', ({ params, body, company }) => {
    const entry = returnWith(company, params.id);
    // Completing arrives here as well: approving and completing are two calls to this route, and
    // move decides whether the step is allowed.
    move(company, entry, textOf(body.status));
    // An empty remark keeps the one written earlier.
    entry.remark = textOf(body.remark) || entry.remark;
  }),
  post('/order/returns/:id/cancel', 'erp:order-return:cancel', ({ params, company }) =>
    move(company, returnWith(company, params.id), 'cancelled'),
  ),
];
