// How the goods of an order leave the warehouse.

import { nextId } from '../collection';
import type { Company } from '../company';
import { deliveryTasksOf, type DeliveryTask } from '../data/deliveryTasks';
import type { Order } from '../data/orders';
import type { StockDocument } from '../data/stockDocuments';
import { now, round } from '../values';
import { addDocument } from './documents';
import { refuseChanged } from './refusals';
import { orderNoOf, refuseUnlessOpen, unshippedQuantity } from './sales';

type Facts = Pick<StockDocument, 'warehouseId' | 'operatorName' | 'remark'> &
  Pick<DeliveryTask, 'driverId' | 'vehicleId' | 'routeId'>;

/** Sends out whatever is left of an order, and makes its delivery. Gives the outbound document. */
export function sendOut(company: Company, order: Order, facts: Facts): StockDocument {
  const { warehouseId, operatorName, remark, driverId, vehicleId, routeId } = facts;
  refuseUnlessOpen(order);
  const open = order.items
    .map((line) => ({ line, quantity: unshippedQuantity(company, line) }))
    .filter(({ quantity }) => quantity > 0);
  if (!open.length) refuseChanged(orderNoOf(order));

  const document = addDocument(company, {
    kind: 'outbound',
    orderId: order.id,
    warehouseId,
    operatorName,
    remark,
    items: open.map(({ line, quantity }) => ({ skuId: line.skuId, quantity })),
  });
  for (const { line, quantity } of open) line.shippedQuantity = round(line.shippedQuantity + quantity, 3);
  order.warehouseId = warehouseId;
  order.status = 'shipped';
  order.outboundStatus = 'completed';
  order.updatedAt = now();
  deliveryTasksOf(company).push({
    id: nextId(deliveryTasksOf(company)),
    orderId: order.id,
    status: 'pending',
    driverId,
    vehicleId,
    routeId,
  });
  return document;
}
