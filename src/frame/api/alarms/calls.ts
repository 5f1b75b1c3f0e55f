import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { AlarmCountRow, AlarmRecord, AlarmStatus } from './alarms';

export const alarmApi = {
  saleCount: () => apiRequest<PagedResult<AlarmCountRow>>('/alarm/sale/count'),
  saleCustomerDetail: (params: RequestParams) => apiRequest<object | null>('/alarm/sale/customer-detail', { params }),
  saleDetail: (alarmMessageId: number) =>
    apiRequest<AlarmRecord | null>('/alarm/sale/detail', { params: { alarmMessageId } }),
  saleList: (params: RequestParams) => apiRequest<PagedResult<AlarmRecord>>('/alarm/sale/list', { params }),
  supplyCount: () => apiRequest<PagedResult<AlarmCountRow>>('/alarm/supply/count'),
  supplyDetail: (alarmMessageId: number) =>
    apiRequest<AlarmRecord | null>('/alarm/supply/detail', { params: { alarmMessageId } }),
  supplyList: (params: RequestParams) => apiRequest<PagedResult<AlarmRecord>>('/alarm/supply/list', { params }),
  updateSupplyStatus: (alarmMessageId: number, status: AlarmStatus) =>
    apiRequest('/alarm/supply/updateStatus', { body: { alarmMessageId, status } }),
  // The server's path for this kind has no "sale" in it.
  updateSaleStatus: (alarmMessageId: number, status: AlarmStatus) =>
    apiRequest('/alarm/updateStatus', { body: { alarmMessageId, status } }),
  warehouseCount: () => apiRequest<PagedResult<AlarmCountRow>>('/alarm/warehouse/count'),
  warehouseDetail: (alarmMessageId: number) =>
    apiRequest<AlarmRecord | null>('/alarm/warehouse/detail', { params: { alarmMessageId } }),
  warehouseList: (params: RequestParams) => apiRequest<PagedResult<AlarmRecord>>('/alarm/warehouse/list', { params }),
  updateWarehouseStatus: (alarmMessageId: number, status: AlarmStatus) =>
    apiRequest('/alarm/warehouse/updateStatus', { body: { alarmMessageId, status } }),
};
