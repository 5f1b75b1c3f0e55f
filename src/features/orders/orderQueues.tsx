/*
 * Describes each sales order queue as data: the permission to view it, its texts, the request that
 * loads a page of rows, the key of a row and the card that draws it. A list hands the current
 * filter and paging to `request`, which turns the filter's choices into the parameters of one
 * `orderApi` call; the rows that come back go through `keyOf` and `card`. Four queues share the
 * order row, its key and the task texts, while the pricing and summary queues show products and
 * add a summary built from the rows. `permittedQueues` narrows the modes to those that an account
 * may view.
 */
import type { ReactNode } from 'react';
import { isPermitted } from '@/frame/access';
import { orderApi } from '@/frame/api/orders/calls';
import type { OrderPricingRow, OrderProductSummaryRow } from '@/frame/api/orders/orderedProducts';
import type { OrderQueueRow } from '@/frame/api/orders/orders';
import { datesOf, type DayRange } from '@/frame/dayRanges';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { Choices } from '@/ui/FilterPills';
import type { ListDefinition } from '@/ui/WorkList';
import { NewOrderButton } from './NewOrderButton';
import { OrderCard } from './OrderCard';
import { pricingDates, statuses, summaryRanges, type OrderFilter } from './orderFilter';
import { OrderPricingCard, OrderPricingSummaryBanner } from './OrderPricingCard';
import { OrderProductSummaryCard, OrderProductSummaryTotals } from './OrderProductSummaryCard';

/** The work queues of the sales orders, in the order of their tabs. */
const orderQueueModes = ['orders', 'pricing', 'summary', 'received', 'exception', 'returns'] as const;
/**
 * Derived from the array, so a mode added there also has to get an entry in `orderQueues` before
 * the code compiles.
 */
export type OrderQueueMode = (typeof orderQueueModes)[number];

type OrderQueue<Row extends object = object> = ListDefinition<Row, OrderFilter> & {
  tab: MessageKey;
  /** The titles of the list and of the queue's own page, where a filter changes them. */
  titles?: (filter: OrderFilter) => { list: MessageKey; page: MessageKey };
  placeholder: MessageKey;
  /** The button that enters a record. */
  newRecord?: ReactNode;
  /** The filter whose choices stand above the list. */
  pills?: { filter: 'status' | 'pricingDate' | 'summaryRange'; choices: Choices };
  /** The queue also has the filters in the sheet. */
  hasFilterSheet?: true;
};

/** The parameters for the days on which a list's orders are delivered. */
function deliveryDays(range: DayRange) {
  // Spread into a request, so the names of the two keys are the names of the parameters.
  const { from, to } = datesOf(range);
  return { deliveryDateFrom: from, deliveryDateTo: to };
}

/**
 * The filter's words differ from the names of the day ranges, and `week` differs between the two
 * lists: here it means the next seven days, in `summaryDays` the whole week.
 */
const deliveryRanges = { all: 'all', today: 'today', tomorrow: 'tomorrow', week: 'next7Days' } as const;
const summaryDays = { today: 'today', yesterday: 'yesterday', week: 'wholeWeek', month: 'wholeMonth' } as const;

/**
 * The choice `all` sets no condition, so its parameter is left undefined instead of being sent as
 * the word.
 */
const chosen = (value: string) => (value === 'all' ? undefined : value);

/**
 * Spread first in each queue that uses it, so a queue can still replace a text by naming it
 * afterwards.
 */
const taskTexts = {
  placeholder: 'orders.placeholder.searchOrderCustomerMobile',
  empty: 'orders.empty.tasks',
} as const;

/**
 * The rows of four queues name their identity differently, so the names are tried in this order,
 * with the record's id ahead of its numbers.
 */
const orderKeyOf = (row: OrderQueueRow) => firstPresent(row, 'id', 'orderId', 'returnNo', 'orderNo');
/**
 * The SKU goes first because several rows may belong to one product.
 */
const productKeyOf = (row: OrderProductSummaryRow | OrderPricingRow) =>
  firstPresent(row, 'skuId', 'productId', 'productName');

const orders: OrderQueue<OrderQueueRow> = {
  ...taskTexts,
  view: Permissions.orderView,
  tab: 'orders.queue.orders',
  title: 'orders.title.allOrders',
  // With the status `all` the list is titled as all orders while the page takes the filter's own
  // word; with any other status both read the same.
  titles: ({ status }) => ({
    list: status === 'all' ? 'orders.title.allOrders' : statuses[status],
    page: statuses[status],
  }),
  newRecord: <NewOrderButton />,
  pills: { filter: 'status', choices: statuses },
  hasFilterSheet: true,
  // The filter's values are translated here: a print choice of `unprinted` becomes 0, `printed`
  // becomes 1 and `all` stays undefined.
  request: (filter, paging) =>
    orderApi.list({
      ...paging,
      ...deliveryDays(deliveryRanges[filter.delivery]),
      keyword: filter.keyword.trim(),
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
  title: 'orders.title.pricing',
  placeholder: 'orders.placeholder.searchProductSkuCode',
  empty: 'orders.empty.pricingCandidates',
  pills: { filter: 'pricingDate', choices: pricingDates },
  // Prices are looked at for a single day, so the first day of the chosen range is enough.
  request: ({ keyword, pricingDate }, paging) =>
    orderApi.priceAdjustments({ ...paging, keyword: keyword.trim(), deliveryDate: datesOf(pricingDate).from }),
  keyOf: productKeyOf,
  // With no rows this gives `false`, which React draws as nothing, so no banner of zeros appears
  // above an empty list.
  summary: (rows) => rows.length > 0 && <OrderPricingSummaryBanner rows={rows} />,
  card: (row) => <OrderPricingCard record={row} />,
};

const summary: OrderQueue<OrderProductSummaryRow> = {
  view: Permissions.orderProductSummaryView,
  tab: 'orders.queue.summary',
  title: 'orders.title.productSummary',
  placeholder: 'orders.placeholder.searchProductSkuCode',
  empty: 'orders.empty.productSummary',
  pills: { filter: 'summaryRange', choices: summaryRanges },
  request: ({ keyword, summaryRange }, paging) =>
    orderApi.productSummary({
      ...paging,
      ...deliveryDays(summaryDays[summaryRange]),
      productKeyword: keyword.trim(),
    }),
  keyOf: productKeyOf,
  summary: (rows) => rows.length > 0 && <OrderProductSummaryTotals rows={rows} />,
  card: (row) => <OrderProductSummaryCard record={row} />,
};

const received: OrderQueue<OrderQueueRow> = {
  ...taskTexts,
  view: Permissions.orderReceivedConfirmView,
  tab: 'orders.queue.received',
  title: 'orders.title.receiptDifferences',
  // The status is fixed, so a receipt difference leaves this queue once it is no longer pending.
  request: ({ keyword }, paging) =>
    orderApi.receivedConfirms({ ...paging, keyword: keyword.trim(), receiveConfirmStatus: 'pending' }),
  keyOf: orderKeyOf,
  card: (row) => <OrderCard mode="received" record={row} />,
};

const exception: OrderQueue<OrderQueueRow> = {
  ...taskTexts,
  view: Permissions.orderExceptionView,
  tab: 'orders.queue.exception',
  title: 'orders.title.exception',
  request: ({ keyword }, paging) => orderApi.exceptions({ ...paging, keyword: keyword.trim() }),
  keyOf: orderKeyOf,
  card: (row) => <OrderCard mode="exception" record={row} />,
};

const returns: OrderQueue<OrderQueueRow> = {
  ...taskTexts,
  view: Permissions.orderReturnView,
  tab: 'orders.queue.returns',
  title: 'orders.title.returns',
  request: ({ keyword }, paging) => orderApi.returns({ ...paging, keyword: keyword.trim(), status: 'pending' }),
  keyOf: orderKeyOf,
  card: (row) => <OrderCard mode="returns" record={row} />,
};

export const orderQueues: Record<OrderQueueMode, OrderQueue> = {
  orders,
  pricing,
  summary,
  received,
  exception,
  returns,
};

/**
 * Filtering keeps the order of `orderQueueModes`, and so that of the tabs. An account without any
 * of the rights gets an empty list.
 */
export function permittedQueues(granted: readonly string[]): OrderQueueMode[] {
  return orderQueueModes.filter((mode) => isPermitted(granted, [orderQueues[mode].view]));
}
