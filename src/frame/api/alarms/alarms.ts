import { queryOptions } from '@tanstack/react-query';
import { keysOf } from '../areas';
import type { Amount } from '../fields';
import { alarmApi } from './calls';

type Value = string | number | boolean | null;

/** One alarm message. The three kinds share this record, and any field may be missing. */
export type AlarmRecord = Partial<
  Record<
    | 'alarmMessageId'
    | 'messageId'
    | 'id'
    | 'statusId'
    | 'handleStatus'
    | 'status'
    | 'statusText'
    | 'title'
    | 'alarmTitle'
    | 'messageTitle'
    | 'messageContent'
    | 'alarmTypeText'
    | 'typeText'
    | 'businessNo'
    | 'orderNo'
    | 'productName'
    | 'productCode'
    | 'skuName'
    | 'skuCode'
    | 'customerName'
    | 'customerCode'
    | 'supplierName'
    | 'warehouseName'
    | 'batchNo'
    | 'count'
    | 'quantity'
    | 'stockQuantity'
    | 'currentQuantity'
    | 'availableQuantity'
    | 'minQuantity'
    | 'maxQuantity'
    | 'days'
    | 'remainingDays'
    | 'total'
    | 'expiryDate'
    | 'purchaseAveragePrice'
    | 'marketInquiryAveragePrice'
    | 'supplierPrice'
    | 'marketInquiryPrice'
    | 'date'
    | 'createdAt'
    | 'creationTime'
    | 'updatedAt'
    | 'alarmTime'
    | 'triggeredAt'
    | 'handledAt'
    | 'remark'
    | 'message'
    | 'reason',
    Value
  >
>;

export type AlarmKind = 'sale' | 'supply' | 'warehouse';
export type AlarmStatus = 0 | 1;

/** How many alarms of one sort wait; the number comes under either name. */
export type AlarmCountRow = { count?: Amount; total?: Amount };

const calls = {
  sale: {
    count: alarmApi.saleCount,
    list: alarmApi.saleList,
    detail: alarmApi.saleDetail,
    updateStatus: alarmApi.updateSaleStatus,
  },
  supply: {
    count: alarmApi.supplyCount,
    list: alarmApi.supplyList,
    detail: alarmApi.supplyDetail,
    updateStatus: alarmApi.updateSupplyStatus,
  },
  warehouse: {
    count: alarmApi.warehouseCount,
    list: alarmApi.warehouseList,
    detail: alarmApi.warehouseDetail,
    updateStatus: alarmApi.updateWarehouseStatus,
  },
};

export type AlarmFilter = { status: 'pending' | 'processed' | 'all'; keyword: string; page: number };

const statusCodes = { pending: 0, processed: 1, all: undefined };

/** Only supply alarms can be searched, by their product. */
export const listAlarms = (kind: AlarmKind, { status, keyword, page }: AlarmFilter, pageSize: number) =>
  calls[kind].list({
    page,
    pageNum: page,
    pageSize,
    status: statusCodes[status],
    productName: kind === 'supply' ? keyword.trim() : undefined,
  });

export const alarmDetail = (kind: AlarmKind, id: number) =>
  queryOptions({ queryKey: ['alarms', kind, 'detail', id], queryFn: () => calls[kind].detail(id) });

export const updateAlarmStatus = (kind: AlarmKind, id: number, status: AlarmStatus) =>
  calls[kind].updateStatus(id, status);

export const countAlarms = (kind: AlarmKind) => calls[kind].count();

export const outdatedByAlarm = keysOf('alarms', 'workbench');
