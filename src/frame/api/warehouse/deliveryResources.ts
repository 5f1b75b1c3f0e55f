import { queryOptions } from '@tanstack/react-query';
import { allActive } from '../../allActive';
import { recordFromList } from '../../findPagedRecordById';
import { firstPresent } from '../../firstPresent';
import type { RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Id, Text } from '../fields';
import { warehouseApi } from './calls';

/** A driver, a vehicle or a route. */
export type DeliveryResourceRecord = {
  id?: Id;
  name?: Text;
  code?: Text;
  /** "active" ones can be chosen for a delivery, "inactive" ones can't. */
  status?: Text;
  statusText?: Text;
  remark?: Text;
  createdAt?: Text;
  updatedAt?: Text;

  // Of a driver
  account?: Text;
  phone?: Text;
  categoryName?: Text;
  roleName?: Text;
  identityName?: Text;

  // Of a vehicle
  plateNo?: Text;
  vehicleType?: Text;
  /** In tons. */
  capacity?: Amount;
  /** In cubic metres. */
  volume?: Amount;
  driverName?: Text;

  // Of a route
  /** Separated by commas. */
  regionNames?: Text;
  extra?: Text;
  regionCount?: Amount;
  customerCount?: Amount;
  defaultDriverName?: Text;
};

export type DeliveryResourceKind = 'driver' | 'vehicle' | 'route';

type ResourceKind = {
  list: (params: RequestParams) => Promise<PagedResult<DeliveryResourceRecord>>;
  /** The name of a record in a list to choose from. */
  label: (record: DeliveryResourceRecord) => Text | undefined;
  title: (record: DeliveryResourceRecord) => Text | undefined;
  code: (record: DeliveryResourceRecord) => Text | undefined;
};

export const deliveryResourceKinds: Record<DeliveryResourceKind, ResourceKind> = {
  driver: {
    list: warehouseApi.deliveryDrivers,
    label: (driver) => firstPresent(driver, 'name', 'account', 'phone'),
    title: (driver) => firstPresent(driver, 'name', 'account'),
    code: (driver) => driver.code,
  },
  vehicle: {
    list: warehouseApi.deliveryVehicles,
    label: (vehicle) => firstPresent(vehicle, 'plateNo', 'code', 'vehicleType', 'name'),
    title: (vehicle) => firstPresent(vehicle, 'vehicleType', 'name'),
    code: (vehicle) => firstPresent(vehicle, 'plateNo', 'code'),
  },
  route: {
    list: warehouseApi.deliveryRoutes,
    label: (route) => firstPresent(route, 'name', 'code', 'regionNames'),
    title: (route) => route.name,
    code: (route) => route.code,
  },
};

/** The server has no call for one of them. */
export const deliveryResourceDetail = (kind: DeliveryResourceKind, id: number) =>
  recordFromList(['warehouse', 'delivery-resource-detail', kind], deliveryResourceKinds[kind].list, id, 100);

/** Those that a delivery can be given to. */
export const activeDeliveryResources = (kind: DeliveryResourceKind) =>
  queryOptions({
    queryKey: ['choices', 'delivery-resources', kind],
    queryFn: ({ signal }) => allActive(deliveryResourceKinds[kind].list, signal),
  });

export const outdatedByDeliveryResource = keysOf('warehouse', 'choices');
