import { part, type Company } from '../company';
import { fleetOf } from './fleet';
import { ordersOf } from './sales';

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

const shippedOrders = (company: Company) =>
  ordersOf(company).filter(({ outboundStatus }) => outboundStatus === 'completed');

export const stockDocumentsOf = part<StockDocument[]>({
  empty: () => [],
  filled: (company) =>
    shippedOrders(company).map((order, index) => ({
      id: 20_001 + index,
      kind: 'outbound',
      orderId: order.id,
      warehouseId: order.warehouseId,
      createdAt: order.updatedAt,
      items: order.items.map(({ skuId, shippedQuantity }) => ({ skuId, quantity: shippedQuantity })),
    })),
});

export const deliveryTasksOf = part<DeliveryTask[]>({
  empty: () => [],
  filled: (company) => {
    const { drivers, vehicles, routes } = fleetOf(company);
    return shippedOrders(company).map((order, index) => ({
      id: 30_001 + index,
      orderId: order.id,
      status: order.status === 'completed' ? 'completed' : 'delivering',
      driverId: drivers[index % 3]!.id,
      vehicleId: vehicles[index % 3]!.id,
      routeId: routes[index % 3]!.id,
    }));
  },
});
