import { queryOptions } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { isPermitted } from '@/frame/access';
import { orderApi, type OrderPricingRow, type OrderProductSummaryRow, type OrderQueueRow } from '@/frame/api/orders';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { PagedResult } from '@/frame/values';
import type { MessageKey } from '@/i18n/messages';
import { NewOrderButton } from './NewOrderButton';
import { OrderCard } from './OrderCard';
import {
  dayFrom,
  deliveryDays,
  pricingDates,
  statuses,
  summaryDays,
  summaryRanges,
  type Choices,
  type OrderFilter,
} from './orderFilter';
import { OrderPricingCard, OrderPricingSummaryBanner } from './OrderPricingCard';
import { OrderProductSummaryCard, OrderProductSummaryTotals } from './OrderProductSummaryCard';

/** The work queues of the sales orders, in the order of their tabs. */
const orderQueueModes = ['orders', 'pricing', 'summary', 'received', 'exception', 'returns'] as const;
export type OrderQueueMode = (typeof orderQueueModes)[number];

/** Written as methods where a row goes in: the screens hand back only rows that came from the same queue. */
type OrderQueue<Row extends object> = {
  view: PermissionCode;
  tab: MessageKey;
  title: (filter: OrderFilter) => MessageKey;
  /** The title of the queue's own page, where it isn't that of the list. */
  pageTitle?: (filter: OrderFilter) => MessageKey;
  placeholder: MessageKey;
  empty: MessageKey;
  /** The way to enter a record. */
  newRecord?: ReactNode;
  /** The choice that stands above the list. */
  pills?: { filter: 'status' | 'pricingDate' | 'summaryRange'; choices: Choices };
  /** The queue has the filters of the sheet too. */
  hasFilterSheet?: true;
  request: (filter: OrderFilter) => Promise<PagedResult<Row>>;
  keyOf(row: Row): unknown;
  summary?(rows: Row[]): ReactNode;
  card(row: Row): ReactNode;
};

const pageOf = ({ page, keyword }: OrderFilter) => ({ page, pageSize: 20, keyword: keyword.trim() });
const chosen = (value: string) => (value === 'all' ? undefined : value);

const taskTexts = {
  placeholder: 'orders.placeholder.searchOrderCustomerMobile',
  empty: 'orders.empty.tasks',
} as const;

const orderKeyOf = (row: OrderQueueRow) => firstPresent(row, 'id', 'orderId', 'returnNo', 'orderNo');
const productKeyOf = (row: OrderProductSummaryRow | OrderPricingRow) =>
  firstPresent(row, 'skuId', 'productId', 'productName');

const orders: OrderQueue<OrderQueueRow> = {
  ...taskTexts,
  view: Permissions.orderView,
  tab: 'orders.queue.orders',
  title: ({ status }) => (status === 'all' ? 'orders.title.allOrders' : statuses[status]),
  pageTitle: ({ status }) => statuses[status],
  newRecord: <NewOrderButton />,
  pills: { filter: 'status', choices: statuses },
  hasFilterSheet: true,
  request: (filter) =>
    orderApi.list({
      ...pageOf(filter),
      ...deliveryDays[filter.delivery](new Date()),
      isPrinted: { all: undefined, unprinted: 0, printed: 1 }[filter.print],
      settlementMethod: chosen(filter.payment),
      status: chosen(filter.status),
      warehouseId: chosen(filter.warehouseId),
    }),
  keyOf: orderKeyOf,
  card: (row) => <OrderCard mode="orders" record={row} />,
};

const pricing: OrderQueue<OrderPricingRow> = {
  view: Permissions.orderPricingView,
  tab: 'orders.queue.pricing',
  title: () => 'orders.title.pricing',
  placeholder: 'orders.placeholder.searchProductSkuCode',
  empty: 'orders.empty.pricingCandidates',
  pills: { filter: 'pricingDate', choices: pricingDates },
  request: (filter) => {
    const today = new Date();
    const deliveryDate = { today: dayFrom(today, 0), tomorrow: dayFrom(today, 1), all: undefined }[filter.pricingDate];
    return orderApi.priceAdjustments({ ...pageOf(filter), deliveryDate });
  },
  keyOf: productKeyOf,
  summary: (rows) => <OrderPricingSummaryBanner rows={rows} />,
  card: (row) => <OrderPricingCard record={row} />,
};

const summary: OrderQueue<OrderProductSummaryRow> = {
  view: Permissions.orderProductSummaryView,
  tab: 'orders.queue.summary',
  title: () => 'orders.title.productSummary',
  placeholder: 'orders.placeholder.searchProductSkuCode',
  empty: 'orders.empty.productSummary',
  pills: { filter: 'summaryRange', choices: summaryRanges },
  request: (filter) => {
    const { keyword, ...page } = pageOf(filter);
    return orderApi.productSummary({
      ...page,
      ...summaryDays[filter.summaryRange](new Date()),
      productKeyword: keyword,
    });
  },
  keyOf: productKeyOf,
  summary: (rows) => <OrderProductSummaryTotals rows={rows} />,
  card: (row) => <OrderProductSummaryCard record={row} />,
};

const received: OrderQueue<OrderQueueRow> = {
  ...taskTexts,
  view: Permissions.orderReceivedConfirmView,
  tab: 'orders.queue.received',
  title: () => 'orders.title.receiptDifferences',
  request: (filter) => orderApi.receivedConfirms({ ...pageOf(filter), receiveConfirmStatus: 'pending' }),
  keyOf: orderKeyOf,
  card: (row) => <OrderCard mode="received" record={row} />,
};

const exception: OrderQueue<OrderQueueRow> = {
  ...taskTexts,
  view: Permissions.orderExceptionView,
  tab: 'orders.queue.exception',
  title: () => 'orders.title.exception',
  request: (filter) => orderApi.exceptions(pageOf(filter)),
  keyOf: orderKeyOf,
  card: (row) => <OrderCard mode="exception" record={row} />,
};

const returns: OrderQueue<OrderQueueRow> = {
  ...taskTexts,
  view: Permissions.orderReturnView,
  tab: 'orders.queue.returns',
  title: () => 'orders.title.returns',
  request: (filter) => orderApi.returns({ ...pageOf(filter), status: 'pending' }),
  keyOf: orderKeyOf,
  card: (row) => <OrderCard mode="returns" record={row} />,
};

export const orderQueues: Record<OrderQueueMode, OrderQueue<object>> = {
  orders,
  pricing,
  summary,
  received,
  exception,
  returns,
};

/** The queue that an address names, if it names one. */
export function orderQueueOf(name: string | undefined): OrderQueueMode | undefined {
  return orderQueueModes.find((mode) => mode === name);
}

export function permittedQueues(granted: readonly string[]): OrderQueueMode[] {
  return orderQueueModes.filter((mode) => isPermitted(granted, [orderQueues[mode].view]));
}

/** The days that a filter stands for are worked out by each request anew: a list may stay open overnight. */
export const orderQueueList = (mode: OrderQueueMode, filter: OrderFilter) =>
  queryOptions({ queryKey: ['orders', mode, filter], queryFn: () => orderQueues[mode].request(filter) });
