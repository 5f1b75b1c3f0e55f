import { contains, equal, nextId, pageOf } from '../collection';
import { deliveryTasksOf } from '../data/deliveryTasks';
import { moveStock } from '../data/stock';
import { documentNoOf, outboundText, stockDocumentsOf } from '../data/stockDocuments';
import { warehousesOf } from '../data/warehouses';
import { get, post, refuse } from '../router';
import { orderNoOf, orderWith, refuseUnlessOpen, unshippedQuantity } from '../sales';
import { now, numberOf, round, textOf } from '../values';

export const routes = [
  get('/warehouse/warehouses', 'erp:warehouse:view', ({ query, company }) =>
    pageOf(warehousesOf(company), query, {
      status: equal((warehouse) => warehouse.status),
      keyword: contains((warehouse) => [warehouse.name, warehouse.code]),
    }),
  ),

  post('/warehouse/outbound/from-order', 'erp:stock-outbound:create', ({ body, company }) => {
    const order = orderWith(company, body.orderId);
    const warehouse =
      warehousesOf(company).find(({ id }) => id === numberOf(body.warehouseId)) ?? refuse('Choose a warehouse.');
    refuseUnlessOpen(order);
    const open = order.items
      .map((line) => ({ line, quantity: unshippedQuantity(company, line) }))
      .filter(({ quantity }) => quantity > 0);
    if (!open.length) refuse(`Nothing is left to ship of ${orderNoOf(order)}.`);

    const id = nextId(stockDocumentsOf(company));
    moveStock(company, {
      documentNo: documentNoOf({ id }),
      type: outboundText,
      lines: open.map(({ line, quantity }) => ({ skuId: line.skuId, warehouseId: warehouse.id, quantity: -quantity })),
    });
    for (const { line, quantity } of open) line.shippedQuantity = round(line.shippedQuantity + quantity, 3);
    order.warehouseId = warehouse.id;
    order.status = 'shipped';
    order.outboundStatus = 'completed';
    order.updatedAt = now();
    const document = {
      id,
      kind: 'outbound' as const,
      orderId: order.id,
      warehouseId: warehouse.id,
      createdAt: now(),
      remark: textOf(body.remark) || undefined,
      items: open.map(({ line, quantity }) => ({ skuId: line.skuId, quantity })),
    };
    stockDocumentsOf(company).push(document);
    deliveryTasksOf(company).push({
      id: nextId(deliveryTasksOf(company)),
      orderId: order.id,
      status: 'pending',
      driverId: numberOf(body.driverId) || undefined,
      vehicleId: numberOf(body.vehicleId) || undefined,
      routeId: numberOf(body.routeId) || undefined,
    });
    return document;
  }),
];
