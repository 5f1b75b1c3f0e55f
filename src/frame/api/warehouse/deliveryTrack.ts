import { queryOptions } from '@tanstack/react-query';
import type { DevicePosition } from '@/platform/position';
import { positiveId } from '../../positiveId';
import { asArray, optionalText, type PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Id, Text } from '../fields';
import { warehouseApi } from './calls';
import { keptForTheDay, type DeliveryTaskRecord } from './deliveryTasks';

/** What a driver recorded on the way. */
export type DeliveryProofRecord = {
  id?: Id;
  eventType?: Text;
  /** The server's own name for it. */
  eventName?: Text;
  createdAt?: Text;
  actorName?: Text;
  actorType?: Text;
  amount?: Amount;
  payChannel?: Text;
  reason?: Text;
  remark?: Text;
  latitude?: Amount;
  longitude?: Amount;
  proofImages?: PagedResult<string>;
};

/** A place on the way of a task. */
export type DeliveryTrackPoint = {
  longitude?: Amount;
  lng?: Amount;
  latitude?: Amount;
  lat?: Amount;
  address?: Text;
  reportedAt?: Text;
  driverName?: Text;
  plateNo?: Text;
  vehicleNo?: Text;
  /** In metres. */
  accuracy?: Amount;
  /** In kilometres per hour. */
  speed?: Amount;
};

export type DeliveryMapRecord = {
  task?: DeliveryTaskRecord | null;
  customerPoint?: DeliveryTrackPoint | null;
  latestLocation?: DeliveryTrackPoint | null;
};

export type DeliveryWaypointRecord = {
  task?: { id?: Id } | null;
  waypoints?: PagedResult<DeliveryTrackPoint>;
};

export const deliveryProofs = (id: number) =>
  queryOptions({
    ...keptForTheDay,
    queryKey: ['warehouse', 'delivery-proofs', id],
    queryFn: () => warehouseApi.deliveryProofs(id),
  });

/** Where the task and its driver are on the map, if the server knows. */
export const deliveryMap = (id: number) =>
  queryOptions({
    queryKey: ['warehouse', 'delivery-map', id],
    queryFn: async () => rowOfTask(await warehouseApi.deliveryMap({ taskId: id }), id) ?? null,
  });

/** The way of the task's driver, the latest point last. */
export const deliveryWaypoints = (id: number) =>
  queryOptions({
    queryKey: ['warehouse', 'delivery-waypoints', id],
    queryFn: async () => asArray(rowOfTask(await warehouseApi.deliveryWaypoints({ taskId: id }), id)?.waypoints),
  });

/** The server may send other tasks along: their customers and drivers are nobody's business here. */
function rowOfTask<Row extends { task?: { id?: Id } | null }>(reply: PagedResult<Row>, id: number): Row | undefined {
  const rows = asArray(reply);
  return rows.find(({ task }) => positiveId(task) === id) ?? rows.find(({ task }) => !positiveId(task));
}

export type Coordinate = { longitude: number; latitude: number };

/** Where a point is. 0 is a place as any other; a blank is none. */
export function coordinateOf(point: DeliveryTrackPoint | null | undefined): Coordinate | undefined {
  const longitude = degrees(point?.longitude ?? point?.lng);
  const latitude = degrees(point?.latitude ?? point?.lat);
  return Number.isFinite(longitude) && Number.isFinite(latitude) ? { longitude, latitude } : undefined;
}

const degrees = (value: Amount | undefined) => (String(value ?? '').trim() ? Number(value) : NaN);

export type DeliveryLocationReport = {
  taskId: number;
  vehicleId?: number;
  latitude: number;
  longitude: number;
  /** In metres. */
  accuracy?: number;
  /** In kilometres per hour. */
  speed?: number;
  /** When the driver was there, which may be long before it is sent. */
  reportedAt: string;
  remark?: string;
};

/** What the server is told of a driver's position. */
export function deliveryLocationReport(
  taskId: number,
  task: DeliveryTaskRecord | null | undefined,
  { latitude, longitude, accuracy, speed, time }: DevicePosition,
  remark = '',
): DeliveryLocationReport {
  return {
    taskId,
    vehicleId: positiveId(task?.vehicleId),
    latitude,
    longitude,
    accuracy: accuracy === null ? undefined : toHundredths(accuracy),
    // Phones say -1 where they don't know it.
    speed: speed === null || speed < 0 ? undefined : toHundredths(speed * 3.6),
    reportedAt: new Date(time).toISOString(),
    remark: optionalText(remark),
  };
}

const toHundredths = (value: number) => Number(value.toFixed(2));

export const outdatedByDeliveryReport = keysOf('warehouse');
