import { part } from '../company';
import { fleetOf } from './fleet';
import { ordersOf } from './sales';

export type DeliveryTask = {
  id: number;
  orderId: number;
  status: 'pending' | 'delivering' | 'completed';
  driverId?: number;
  vehicleId?: number;
  routeId?: number;
};

export const deliveryTasksOf = part<DeliveryTask[]>({
  empty: () => [],
  filled: (company) => {
    const { drivers, vehicles, routes } = fleetOf(company);
    return ordersOf(company)
      .filter(({ outboundStatus }) => outboundStatus === 'completed')
      .map((order, index) => ({
        id: 30_001 + index,
        orderId: order.id,
        status: order.status === 'completed' ? 'completed' : 'delivering',
        driverId: drivers[index % 3]!.id,
        vehicleId: vehicles[index % 3]!.id,
        routeId: routes[index % 3]!.id,
      }));
  },
});
