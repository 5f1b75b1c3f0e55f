/*
 * Covers the picking progress and what sending out an order needs from the warehouse.
 * outboundChoices asks for the first page of active warehouses, drivers, vehicles and routes; the
 * chosen ids go into an OrderOutboundRequest for outboundFromOrder. warehouse/calls.ts exports an
 * object also called warehouseApi, with more calls and its own types, so the import path decides
 * which one is meant.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiRequest, type RequestParams } from '../restClient';
import type { PagedResult } from '../values';

type Text = string | null;
type Id = number | string | null;

/**
 * The counts may come as strings, so convert before adding: "2" + 1 would be "21".
 */
export type PickingProgress = {
  totalItemCount?: number | string | null;
  totalQuantity?: number | string | null;
  totalTaskCount?: number | string | null;
};

export type WarehouseRecord = { id?: Id; name?: Text; code?: Text };

/** A driver, a vehicle or a route. */
export type DeliveryResourceRecord = {
  id?: Id;
  name?: Text;
  code?: Text;
  account?: Text;
  phone?: Text;
  plateNo?: Text;
  vehicleType?: Text;
  regionNames?: Text;
};

export type OrderOutboundRequest = {
  orderId: number;
  warehouseId: number;
  driverId?: number;
  vehicleId?: number;
  routeId?: number;
  remark?: string;
};

/** The new stock document, whose id goes by one of several names. */
export type OrderOutboundReply = { id?: Id; documentId?: Id; stockDocumentId?: Id } | null;

export const warehouseApi = {
  pickingProgress: () => apiRequest<PickingProgress | null>('/warehouse/picking/progress'),
  warehouses: (params: RequestParams) => apiRequest<PagedResult<WarehouseRecord>>('/warehouse/warehouses', { params }),
  deliveryDrivers: (params: RequestParams) =>
    apiRequest<PagedResult<DeliveryResourceRecord>>('/warehouse/delivery/drivers', { params }),
  deliveryVehicles: (params: RequestParams) =>
    apiRequest<PagedResult<DeliveryResourceRecord>>('/warehouse/delivery/vehicles', { params }),
  deliveryRoutes: (params: RequestParams) =>
    apiRequest<PagedResult<DeliveryResourceRecord>>('/warehouse/delivery/routes', { params }),
  outboundFromOrder: (body: OrderOutboundRequest) =>
    apiRequest<OrderOutboundReply>('/warehouse/outbound/from-order', { body }),
};

/**
 * Shared by the four queries below. None of these values is in their keys, so one that varied
 * would have to be added there, or different lists would share a cache entry.
 */
const firstActive = { page: 1, pageSize: 50, status: 'active' };

/** What an order can leave from and go with. */
export const outboundChoices = {
  warehouses: queryOptions({
    queryKey: ['order-outbound-warehouses'],
    // Wrapped in a function because React Query would otherwise pass its own context as the
    // params.
    queryFn: () => warehouseApi.warehouses(firstActive),
  }),
  drivers: queryOptions({
    queryKey: ['order-outbound-delivery-drivers'],
    queryFn: () => warehouseApi.deliveryDrivers(firstActive),
  }),
  vehicles: queryOptions({
    queryKey: ['order-outbound-delivery-vehicles'],
    queryFn: () => warehouseApi.deliveryVehicles(firstActive),
  }),
  routes: queryOptions({
    queryKey: ['order-outbound-delivery-routes'],
    queryFn: () => warehouseApi.deliveryRoutes(firstActive),
  }),
};
