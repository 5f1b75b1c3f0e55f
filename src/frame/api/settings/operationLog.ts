import { queryOptions } from '@tanstack/react-query';
import { timesOf, type DayRange } from '../../dayRanges';
import type { PagedResult } from '../../values';
import type { Id, Text } from '../fields';
import { operationLogApi } from './calls';

/** What somebody did, and how it ended. */
export type OperationLogRecord = {
  id?: Id;
  description?: Text;
  category?: Text;
  action?: Text;
  actionText?: Text;
  /** "success"; so is an entry that says nothing. */
  result?: Text;
  resultText?: Text;
  createdAt?: Text | number;
  sourceIp?: Text;
  operatorName?: Text;
  businessType?: Text;
  businessId?: Id;
  errorMessage?: Text;
  /** Any JSON. */
  requestSummary?: unknown;
  responseSummary?: unknown;
};

/** What the log can be narrowed to by the server. */
export type OperationLogOptions = { categories?: PagedResult<unknown>; operators?: PagedResult<unknown> } | null;

/** A week is the last seven days here, whatever the weekday. */
const days = { today: 'today', week: 'last7Days', all: 'all' } satisfies Record<string, DayRange>;

export type OperationLogFilter = {
  range: keyof typeof days;
  result: 'all' | 'success' | 'fail';
  keyword: string;
  page: number;
};

export const operationLogPageSize = 20;

export const operationLogList = (filter: OperationLogFilter) =>
  queryOptions({
    queryKey: ['operation-logs', filter],
    queryFn: () =>
      operationLogApi.list({
        ...timesOf(days[filter.range]),
        keyword: filter.keyword.trim(),
        result: filter.result === 'all' ? undefined : filter.result,
        page: filter.page,
        pageSize: operationLogPageSize,
      }),
  });

export const operationLogOptions = queryOptions({
  queryKey: ['operation-logs', 'options'],
  queryFn: operationLogApi.options,
});

export const operationLogDetail = (id: number) =>
  queryOptions({ queryKey: ['operation-logs', 'detail', id], queryFn: () => operationLogApi.detail(id) });
