import type { Order } from './orders';
import { drivers, routes, vehicles } from './places';

export type StockDocument = {
  id: number;
  kind: 'outbound';
  orderId: number;
  warehouseId: number;
  createdAt: string;
  remark?: string;
  items: { skuId: number; quantity: number }[];
};

export type DeliveryTask = {
  id: number;
  orderId: number;
  status: 'pending' | 'delivering' | 'completed';
  driverId?: number;
  vehicleId?: number;
  routeId?: number;
};

/** What the orders that have left the warehouse left behind. */
export function createShipments(orders: Order[]): { stockDocuments: StockDocument[]; deliveryTasks: DeliveryTask[] } {
  const shipped = orders.filter(({ outboundStatus }) => outboundStatus === 'completed');
  return {
    stockDocuments: shipped.map((order, index) => ({
      id: 20_001 + index,
      kind: 'outbound',
      orderId: order.id,
      warehouseId: order.warehouseId,
      createdAt: order.updatedAt,
      items: order.items.map(({ skuId, shippedQuantity }) => ({ skuId, quantity: shippedQuantity })),
    })),
    deliveryTasks: shipped.map((order, index) => ({
      id: 30_001 + index,
      orderId: order.id,
      status: order.status === 'completed' ? 'completed' : 'delivering',
      driverId: drivers[index % 3]!.id,
      vehicleId: vehicles[index % 3]!.id,
      routeId: routes[index % 3]!.id,
    })),
  };
}
