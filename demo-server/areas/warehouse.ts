import { contains, equal, nextId, pageOf } from '../collection';
import type { Company } from '../company';
import { drivers, routes, vehicles, warehouses } from '../data/places';
import { get, post, refuse, type Route } from '../router';
import { addStock, orderNoOf, orderWith, refuseUnlessOpen, skuOf, unshippedQuantity } from '../sales';
import { now, numberOf, round, sum, textOf } from '../values';

const resources = (path: `/${string}`, right: `erp:${string}`, rows: { status: string; name?: string }[]): Route =>
  get(path, right, ({ query }) =>
    pageOf(rows, query, { status: equal((row) => row.status), keyword: contains((row) => [row.name]) }),
  );

export const warehouseRoutes = (company: Company): Route[] => [
  resources('/warehouse/warehouses', 'erp:warehouse:view', warehouses),
  resources('/warehouse/delivery/drivers', 'erp:delivery-resource:view', drivers),
  resources('/warehouse/delivery/vehicles', 'erp:delivery-resource:view', vehicles),
  resources('/warehouse/delivery/routes', 'erp:delivery-resource:view', routes),

  get('/warehouse/picking/progress', 'erp:picking:view', () => {
    const open = company.orders.filter(({ status }) => status === 'confirmed' || status === 'picking');
    const lines = open.flatMap(({ items }) => items);
    return {
      totalTaskCount: open.length,
      totalItemCount: lines.length,
      totalQuantity: sum(lines, ({ quantity }) => quantity),
    };
  }),

  post('/warehouse/outbound/from-order', 'erp:stock-outbound:create', ({ body }) => {
    const order = orderWith(company, body.orderId);
    const warehouse = warehouses.find(({ id }) => id === numberOf(body.warehouseId)) ?? refuse('Choose a warehouse.');
    refuseUnlessOpen(order);
    const open = order.items
      .map((line) => ({ line, quantity: unshippedQuantity(company, line) }))
      .filter(({ quantity }) => quantity > 0);
    if (!open.length) refuse(`Nothing is left to ship of ${orderNoOf(order)}.`);
    for (const { line } of open) {
      const { productName, unitName, stock } = skuOf(company, line);
      const left = stock[warehouse.id] ?? 0;
      const needed = sum(
        open.filter((other) => other.line.skuId === line.skuId),
        ({ quantity }) => quantity,
      );
      if (needed > left) {
        refuse(`${warehouse.name} has ${left} ${unitName} of ${productName}, and the order needs ${needed}.`);
      }
    }

    order.warehouseId = warehouse.id;
    for (const { line, quantity } of open) {
      addStock(company, order, line, -quantity);
      line.shippedQuantity = round(line.shippedQuantity + quantity, 3);
    }
    order.status = 'shipped';
    order.outboundStatus = 'completed';
    order.updatedAt = now();
    const document = {
      id: nextId(company.stockDocuments),
      kind: 'outbound' as const,
      orderId: order.id,
      warehouseId: warehouse.id,
      createdAt: now(),
      remark: textOf(body.remark) || undefined,
      items: open.map(({ line, quantity }) => ({ skuId: line.skuId, quantity })),
    };
    company.stockDocuments.push(document);
    company.deliveryTasks.push({
      id: nextId(company.deliveryTasks),
      orderId: order.id,
      status: 'pending',
      driverId: numberOf(body.driverId) || undefined,
      vehicleId: numberOf(body.vehicleId) || undefined,
      routeId: numberOf(body.routeId) || undefined,
    });
    return document;
  }),
];
