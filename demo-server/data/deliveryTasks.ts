import { part, type Company } from '../company';
import { ago } from '../values';
import { fleetOf } from './fleet';
import type { Order } from './orders';
import { ordersOf } from './sales';

export type DeliveryEvent =
  | 'driver_loaded'
  | 'driver_arrived'
  | 'delivery_signed'
  | 'delivery_partial_signed'
  | 'delivery_rejected'
  | 'delivery_exception_reported'
  | 'cod_collected'
  | 'driver_receipt_submitted'
  | 'delivery_completed';

type DeliveryProof = {
  eventType: DeliveryEvent;
  createdAt: string;
  actorName?: string;
  latitude?: number;
  longitude?: number;
  proofImages?: string[];
  remark?: string;
  reason?: string;
  amount?: number;
  payChannel?: string;
};

type Waypoint = {
  latitude: number;
  longitude: number;
  accuracy?: number;
  speed?: number;
  reportedAt: string;
  remark?: string;
};

export type DeliveryTask = {
  id: number;
  orderId: number;
  status: 'pending' | 'delivering' | 'completed' | 'abnormal';
  driverId?: number;
  vehicleId?: number;
  routeId?: number;
  deliveryFee?: number;
  remark?: string;
  /** What has happened, the latest last. */
  proofs?: DeliveryProof[];
  waypoints?: Waypoint[];
  /** As an older server writes it: without a word on what the driver may do. */
  withoutFlags?: boolean;
};

export const deliveryTasksOf = part<DeliveryTask[]>({ empty: () => [], filled: createTasks });

/** Every order that has left the warehouse is delivered: by one of the first three drivers, in his vehicle. */
function createTasks(company: Company): DeliveryTask[] {
  const { drivers, vehicles, routes } = fleetOf(company);
  return ordersOf(company)
    .filter(({ outboundStatus }) => outboundStatus === 'completed')
    .map((order, index) => {
      const driver = drivers[index % 3]!;
      const status = order.status === 'completed' ? 'completed' : index % 4 === 1 ? 'pending' : 'delivering';
      const at = status === 'completed' ? `${order.deliveryDate} 07:` : undefined;
      const event = (eventType: DeliveryEvent, minute: number): DeliveryProof => ({
        eventType,
        createdAt: at ? `${at}${minute}:00` : ago(90 - minute),
        actorName: driver.name,
      });
      return {
        id: 30_001 + index,
        orderId: order.id,
        status,
        driverId: driver.id,
        vehicleId: vehicles[index % 3]!.id,
        routeId: routes[index % 3]!.id,
        deliveryFee: 6 + (index % 5) * 2,
        withoutFlags: index === 1,
        proofs: [
          ...(status === 'pending' ? [] : [event('driver_loaded', 10)]),
          ...(status === 'completed' ? [event('driver_arrived', 40), event('delivery_signed', 46)] : []),
        ],
        waypoints: status === 'delivering' ? wayTo(order, index % 3) : [],
      };
    });
}

/** Where a customer is, in a town that doesn't exist. Of some nobody has entered it. */
export const customerPoint = ({ customerId }: Pick<Order, 'customerId'>) =>
  customerId % 6 ? { latitude: 31.2 + (customerId % 7) / 100, longitude: 121.45 + (customerId % 11) / 100 } : undefined;

function wayTo(order: Order, points: number): Waypoint[] {
  const { latitude, longitude } = customerPoint(order) ?? { latitude: 31.2, longitude: 121.45 };
  return Array.from({ length: points }, (_, index) => ({
    latitude: latitude - 0.01 * (points - index),
    longitude: longitude - 0.01 * (points - index),
    accuracy: 12.5,
    speed: 32,
    reportedAt: ago(15 * (points - index)),
  }));
}
