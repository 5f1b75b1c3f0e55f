/*
 * Maps the warehouse endpoints to typed calls of apiRequest, from stock documents and picking to
 * deliveries. A list usually takes params, a detail puts the id in the path and may give null, and
 * a change sends a body. The methods keep no state and chain nothing: completing, cancelling or
 * marking a document as printed is a separate call with its id, and the order of such steps is up
 * to the caller. The neighbouring modules supply types alone, which are gone at run time, so only
 * restClient is loaded.
 */
import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { DeliveryResourceRecord } from './deliveryResources';
import type { DeliveryActionRequest, DeliveryDispatchRequest, DeliveryTaskRecord } from './deliveryTasks';
import type {
  DeliveryLocationReport,
  DeliveryMapRecord,
  DeliveryProofRecord,
  DeliveryWaypointRecord,
} from './deliveryTrack';
import type { DeliveryWorkbenchSummary } from './deliveryWorkbench';
import type {
  BeginningInventoryRecord,
  InventoryBalanceRecord,
  InventoryBatchRecord,
  StockTransactionRecord,
} from './inventory';
import type { ProductLocationRecord, WarehouseLocations } from './locations';
import type { PickedLine, PickingProgress, PickingSummaryRecord, PickingTaskRecord } from './pickingTasks';
import type { ScanResolveResult } from './scan';
import type {
  CreatedStockDocument,
  OrderOutboundRequest,
  PurchaseInboundRequest,
  StockDocumentRecord,
} from './stockDocuments';
import type {
  CostAdjustmentRequest,
  CountedLine,
  StockBreakageRequest,
  StockCheckRequest,
  StockMovementRequest,
  StockTransferRequest,
} from './stockOperations';
import type { WarehouseRecord } from './warehouses';

/**
 * The paths are built from numbers without a check: an id of NaN would ask for
 * /warehouse/breakage/NaN, so the caller has to make sure of it first. A method with params cannot
 * itself be a queryFn, since React Query would pass its context as the params.
 */
export const warehouseApi = {
  batches: (params: RequestParams) => apiRequest<PagedResult<InventoryBatchRecord>>('/warehouse/batches', { params }),
  beginningInventory: (params: RequestParams) =>
    apiRequest<PagedResult<BeginningInventoryRecord>>('/warehouse/beginning', { params }),
  breakage: (params: RequestParams) => apiRequest<PagedResult<StockDocumentRecord>>('/warehouse/breakage', { params }),
  // Listing and creating share this path; the body makes the difference, as it turns the request
  // into a POST.
  createBreakage: (body: StockBreakageRequest) => apiRequest<CreatedStockDocument>('/warehouse/breakage', { body }),
  breakageDetail: (id: number) => apiRequest<StockDocumentRecord | null>(`/warehouse/breakage/${id}`),
  // The empty body is not idle: it makes this a POST, where a call without one would go out as a
  // read.
  cancelBreakage: (id: number) => apiRequest(`/warehouse/breakage/${id}/cancel`, { body: {} }),
  completeBreakage: (id: number) => apiRequest(`/warehouse/breakage/${id}/complete`, { body: {} }),
  // Gives stock balances, not breakage documents, although the path sits under breakage.
  breakageProducts: (params: RequestParams) =>
    apiRequest<PagedResult<InventoryBalanceRecord>>('/warehouse/breakage/products', { params }),
  createStockCheck: (body: StockCheckRequest) => apiRequest<CreatedStockDocument>('/warehouse/check', { body }),
  stockCheck: (params: RequestParams) => apiRequest<PagedResult<StockDocumentRecord>>('/warehouse/check', { params }),
  stockCheckDetail: (id: number) => apiRequest<StockDocumentRecord | null>(`/warehouse/check/${id}`),
  cancelStockCheck: (id: number) => apiRequest(`/warehouse/check/${id}/cancel`, { body: {} }),
  // The caller passes the bare list and the server gets it under items, so it must not be wrapped
  // beforehand.
  completeStockCheck: (id: number, items: CountedLine[]) =>
    apiRequest(`/warehouse/check/${id}/complete`, { body: { items } }),
  stockCheckProducts: (params: RequestParams) =>
    apiRequest<PagedResult<InventoryBalanceRecord>>('/warehouse/check/products', { params }),
  // The body is any object and the reply is given no type here, so the compiler checks neither;
  // createStockCheck names both.
  createStockCheckTask: (body: object) => apiRequest('/warehouse/check/tasks', { body }),
  costAdjustments: (params: RequestParams) =>
    apiRequest<PagedResult<StockDocumentRecord>>('/warehouse/cost-adjustments', { params }),
  createCostAdjustment: (body: CostAdjustmentRequest) =>
    apiRequest<CreatedStockDocument>('/warehouse/cost-adjustments', { body }),
  costAdjustmentDetail: (id: number) => apiRequest<StockDocumentRecord | null>(`/warehouse/cost-adjustments/${id}`),
  costAdjustmentProducts: (params: RequestParams) =>
    apiRequest<PagedResult<InventoryBalanceRecord>>('/warehouse/cost-adjustments/products', { params }),
  deliveryAppInfo: () => apiRequest<object | null>('/warehouse/delivery/app'),
  // Drivers, vehicles and routes share one record type, so the compiler does not notice when one
  // list is used for another.
  deliveryDrivers: (params: RequestParams) =>
    apiRequest<PagedResult<DeliveryResourceRecord>>('/warehouse/delivery/drivers', { params }),
  // PUT must be named, since a body alone means POST. Any object is accepted, so a misspelt field
  // gets past the compiler.
  updateDeliveryDriver: (id: number, body: object) =>
    apiRequest(`/warehouse/delivery/drivers/${id}`, { method: 'PUT', body }),
  // Takes no task id of its own; whatever ties the position to a delivery has to be in the body.
  reportDeliveryLocation: (body: DeliveryLocationReport) => apiRequest('/warehouse/delivery/locations', { body }),
  deliveryMap: (params: RequestParams) =>
    apiRequest<PagedResult<DeliveryMapRecord>>('/warehouse/delivery/map', { params }),
  createDeliveryRoute: (body: object) => apiRequest('/warehouse/delivery/routes', { body }),
  deliveryRoutes: (params: RequestParams) =>
    apiRequest<PagedResult<DeliveryResourceRecord>>('/warehouse/delivery/routes', { params }),
  updateDeliveryRoute: (id: number, body: object) =>
    apiRequest(`/warehouse/delivery/routes/${id}`, { method: 'PUT', body }),
  deliveryTasks: (params: RequestParams) =>
    apiRequest<PagedResult<DeliveryTaskRecord>>('/warehouse/delivery/tasks', { params }),
  deliveryTaskDetail: (id: number) => apiRequest<DeliveryTaskRecord | null>(`/warehouse/delivery/tasks/${id}`),
  // This and the other task steps that take a DeliveryActionRequest differ only in the last part
  // of the path, so a call to the wrong one compiles. Task 7 is reported at
  // /warehouse/delivery/tasks/7/arrive.
  arriveDelivery: (id: number, body: DeliveryActionRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/arrive`, { body }),
  collectDeliveryCod: (id: number, body: DeliveryActionRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/collect-cod`, { body }),
  completeDelivery: (id: number, body: DeliveryActionRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/complete`, { body }),
  // Driver, fee, route and vehicle are set by PUT, each at its own path but with one shared body
  // type, so the compiler cannot tell a body meant for the fee from one meant for the route.
  assignDeliveryDriver: (id: number, body: DeliveryDispatchRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/driver`, { method: 'PUT', body }),
  reportDeliveryException: (id: number, body: DeliveryActionRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/exception`, { body }),
  updateDeliveryFee: (id: number, body: DeliveryDispatchRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/fee`, { method: 'PUT', body }),
  loadDelivery: (id: number, body: DeliveryActionRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/load`, { body }),
  partialSignDelivery: (id: number, body: DeliveryActionRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/partial-sign`, { body }),
  // Takes the task's id and no params, so no page or filter can be asked for.
  deliveryProofs: (id: number) =>
    apiRequest<PagedResult<DeliveryProofRecord>>(`/warehouse/delivery/tasks/${id}/proofs`),
  rejectDelivery: (id: number, body: DeliveryActionRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/reject`, { body }),
  changeDeliveryRoute: (id: number, body: DeliveryDispatchRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/route`, { method: 'PUT', body }),
  signDelivery: (id: number, body: DeliveryActionRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/sign`, { body }),
  submitDeliveryReceipt: (id: number, body: DeliveryActionRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/submit-receipt`, { body }),
  changeDeliveryVehicle: (id: number, body: DeliveryDispatchRequest) =>
    apiRequest(`/warehouse/delivery/tasks/${id}/vehicle`, { method: 'PUT', body }),
  createDeliveryVehicle: (body: object) => apiRequest('/warehouse/delivery/vehicles', { body }),
  deliveryVehicles: (params: RequestParams) =>
    apiRequest<PagedResult<DeliveryResourceRecord>>('/warehouse/delivery/vehicles', { params }),
  updateDeliveryVehicle: (id: number, body: object) =>
    apiRequest(`/warehouse/delivery/vehicles/${id}`, { method: 'PUT', body }),
  deliveryWaypoints: (params: RequestParams) =>
    apiRequest<PagedResult<DeliveryWaypointRecord>>('/warehouse/delivery/waypoints', { params }),
  deliveryWorkbench: () => apiRequest<DeliveryWorkbenchSummary | null>('/warehouse/delivery/workbench'),
  // Inbound, outbound, transfers, breakage, checks, cost adjustments and shipments have lists of
  // their own with the same record type. Take the detail from the same family as the list, because
  // an id is a plain number and does not say which family it came from.
  stockDocuments: (params: RequestParams) =>
    apiRequest<PagedResult<StockDocumentRecord>>('/warehouse/documents', { params }),
  stockDocumentDetail: (id: number) => apiRequest<StockDocumentRecord | null>(`/warehouse/documents/${id}`),
  inbound: (params: RequestParams) => apiRequest<PagedResult<StockDocumentRecord>>('/warehouse/inbound', { params }),
  inboundDetail: (id: number) => apiRequest<StockDocumentRecord | null>(`/warehouse/inbound/${id}`),
  markInboundPrinted: (id: number) => apiRequest(`/warehouse/inbound/${id}/print`, { body: {} }),
  // The request types keep the two ways in apart: this one takes a PurchaseInboundRequest,
  // manualInbound a StockMovementRequest, which manualOutbound takes too.
  inboundFromPurchaseOrder: (body: PurchaseInboundRequest) =>
    apiRequest<CreatedStockDocument>('/warehouse/inbound/from-purchase-order', { body }),
  manualInbound: (body: StockMovementRequest) =>
    apiRequest<CreatedStockDocument>('/warehouse/inbound/manual', { body }),
  inventory: (params: RequestParams) =>
    apiRequest<PagedResult<InventoryBalanceRecord>>('/warehouse/inventory', { params }),
  // Not a PagedResult like productLocations below: the reply has a type of its own.
  locations: (params: RequestParams) => apiRequest<WarehouseLocations>('/warehouse/locations', { params }),
  productLocations: (params: RequestParams) =>
    apiRequest<PagedResult<ProductLocationRecord>>('/warehouse/locations/products', { params }),
  outbound: (params: RequestParams) => apiRequest<PagedResult<StockDocumentRecord>>('/warehouse/outbound', { params }),
  outboundDetail: (id: number) => apiRequest<StockDocumentRecord | null>(`/warehouse/outbound/${id}`),
  markOutboundPrinted: (id: number) => apiRequest(`/warehouse/outbound/${id}/print`, { body: {} }),
  outboundFromOrder: (body: OrderOutboundRequest) =>
    apiRequest<CreatedStockDocument>('/warehouse/outbound/from-order', { body }),
  manualOutbound: (body: StockMovementRequest) =>
    apiRequest<CreatedStockDocument>('/warehouse/outbound/manual', { body }),
  pickingTasks: (params: RequestParams) => apiRequest<PagedResult<PickingTaskRecord>>('/warehouse/picking', { params }),
  pickingDetail: (id: number) => apiRequest<PickingTaskRecord | null>(`/warehouse/picking/${id}`),
  // As with completeStockCheck, the list goes in bare and is wrapped here.
  completePicking: (id: number, items: PickedLine[]) =>
    apiRequest(`/warehouse/picking/${id}/complete`, { body: { items } }),
  // Customers, products, shortage and unfinished are four views with one record type; the path
  // alone tells them apart.
  pickingCustomers: (params: RequestParams) =>
    apiRequest<PagedResult<PickingSummaryRecord>>('/warehouse/picking/customers', { params }),
  pickingProducts: (params: RequestParams) =>
    apiRequest<PagedResult<PickingSummaryRecord>>('/warehouse/picking/products', { params }),
  pickingProgress: () => apiRequest<PickingProgress | null>('/warehouse/picking/progress'),
  pickingShortage: (params: RequestParams) =>
    apiRequest<PagedResult<PickingSummaryRecord>>('/warehouse/picking/shortage', { params }),
  pickingUnfinished: (params: RequestParams) =>
    apiRequest<PagedResult<PickingSummaryRecord>>('/warehouse/picking/unfinished', { params }),
  // A lookup, so what was scanned goes into params rather than a body.
  scanResolve: (params: RequestParams) => apiRequest<ScanResolveResult>('/warehouse/scan/resolve', { params }),
  shipments: (params: RequestParams) =>
    apiRequest<PagedResult<StockDocumentRecord>>('/warehouse/shipments', { params }),
  shipmentDetail: (id: number) => apiRequest<StockDocumentRecord | null>(`/warehouse/shipments/${id}`),
  // The id passed in is the shipment's, while the reply is typed as a created stock document, so
  // the two ids are not to be mixed up.
  shipmentOutbound: (id: number, body: object) =>
    apiRequest<CreatedStockDocument>(`/warehouse/shipments/${id}/outbound`, { body }),
  markShipmentPrinted: (id: number) => apiRequest(`/warehouse/shipments/${id}/print`, { body: {} }),
  // The rows are bare objects, so their fields need narrowing; the transactions below are typed.
  stockRecords: (params: RequestParams) => apiRequest<PagedResult<object>>('/warehouse/stock-records', { params }),
  // Warehouse first, then SKU: 3 and 8 give /warehouse/stock-records/3/8/transactions. Both are
  // numbers, so swapping them compiles and asks about another pair.
  stockRecordTransactions: (warehouseId: number, skuId: number, params: RequestParams) =>
    apiRequest<PagedResult<StockTransactionRecord>>(`/warehouse/stock-records/${warehouseId}/${skuId}/transactions`, {
      params,
    }),
  // transfer creates one and transfers lists them, both at the same path; the body or the params
  // decide which.
  transfer: (body: StockTransferRequest) => apiRequest<CreatedStockDocument>('/warehouse/transfer', { body }),
  transfers: (params: RequestParams) => apiRequest<PagedResult<StockDocumentRecord>>('/warehouse/transfer', { params }),
  transferDetail: (id: number) => apiRequest<StockDocumentRecord | null>(`/warehouse/transfer/${id}`),
  markTransferPrinted: (id: number) => apiRequest(`/warehouse/transfer/${id}/print`, { body: {} }),
  warehouses: (params: RequestParams) => apiRequest<PagedResult<WarehouseRecord>>('/warehouse/warehouses', { params }),
};
