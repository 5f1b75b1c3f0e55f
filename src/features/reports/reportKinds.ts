import Boxes from 'lucide/dist/esm/icons/boxes.mjs';
import ChartColumn from 'lucide/dist/esm/icons/chart-column.mjs';
import ClipboardCheck from 'lucide/dist/esm/icons/clipboard-check.mjs';
import PackageSearch from 'lucide/dist/esm/icons/package-search.mjs';
import Receipt from 'lucide/dist/esm/icons/receipt.mjs';
import Truck from 'lucide/dist/esm/icons/truck.mjs';
import UsersRound from 'lucide/dist/esm/icons/users-round.mjs';
import { isPermitted } from '@/frame/access';
import { financeApi } from '@/frame/api/finance/calls';
import type { ReportRecord, ReportReply } from '@/frame/api/finance/reports';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { RequestParams } from '@/frame/restClient';
import { money } from '@/frame/values';
import type { MessageKey } from '@/i18n/messages';
import type { IconShape } from '@/ui/IconDrawing';
import {
  amount,
  amountOrSum,
  count,
  countOrRows,
  countOrSum,
  measure,
  rate,
  text,
  type Field,
  type Figure,
} from './reportFields';
import { fetchTransportation, isOrderFee, transportRowFeeTotal } from './transportation';

/** A labelled value, or one that says by itself what it is. */
export type Fact = Field | [label: MessageKey, value: Field];

type RowLines = {
  title: Field;
  subtitle: [Fact, Fact];
  detail: [Fact, Fact];
  amount: [caption: MessageKey, value: Field];
};

type Name =
  | 'orders'
  | 'products'
  | 'customerStatistics'
  | 'staffSales'
  | 'salesProfitLoss'
  | 'purchaseReport'
  | 'staffPurchase'
  | 'supplyPrice'
  | 'transportation'
  | 'abDifference'
  | 'inventory'
  | 'productLoss'
  | 'staffOperation'
  | 'sortingPerformance'
  | 'driverPerformance';

type ReportKindRow = {
  /** The report's name in the keys of its texts. */
  name: Name;
  view: PermissionCode;
  /** `common` holds the parameters for days and page. */
  request: (common: RequestParams, keyword: string) => Promise<ReportReply>;
  /** The placeholder of the search, for a report that can be searched. */
  search?: MessageKey;
  /** The reply may hold the figures of the last days. */
  hasTrend?: true;
  Icon: IconShape;
  hero: [label: MessageKey, value: Figure];
  /** A text in place of a value only says what the report is about. */
  figures: [label: MessageKey, value: Figure | MessageKey][];
  row: RowLines | ((row: ReportRecord) => RowLines);
};

const byOrderDay = { dateType: 'order_created_at' };

const transportAmount: RowLines['amount'] = ['reports.amount.totalFees', (row) => money(transportRowFeeTotal(row))];
const orderFeeRow: RowLines = {
  title: text('orderNo'),
  subtitle: [text('customerName'), text('statusText')],
  detail: [
    ['reports.row.freight', amount('freightAmount')],
    ['reports.row.package', amount('packageAmount')],
  ],
  amount: transportAmount,
};
const purchaseFeeRow: RowLines = {
  title: text('purchaseNo'),
  subtitle: [text('supplierName'), text('statusText')],
  detail: [
    ['reports.row.freight', amount('purchaseFreightFee')],
    ['reports.row.labor', amount('purchaseLaborFee')],
  ],
  amount: transportAmount,
};

/** The business reports in the order of their tabs, by their names in an address. */
export const reportKinds = {
  orders: {
    name: 'orders',
    view: Permissions.reportOrderStatisticsView,
    request: (common, customerName) =>
      financeApi.reportOrderStatistics({ ...common, customerName, ...byOrderDay, timeUnit: 'day' }),
    search: 'reports.placeholder.customer',
    hasTrend: true,
    Icon: Receipt,
    hero: ['reports.hero.orderSales', amountOrSum('orderAmount')],
    figures: [
      ['reports.metric.orders', countOrSum('orderCount')],
      ['reports.metric.customers', count('customerCount')],
      ['reports.metric.receivable', amount('receivableAmount')],
      ['reports.metric.paid', amount('paidAmount')],
    ],
    row: {
      title: text('date'),
      subtitle: [
        ['reports.row.orders', count('orderCount')],
        ['reports.row.customer', count('customerCount')],
      ],
      detail: [
        ['reports.row.receivableShort', amount('receivableAmount')],
        ['reports.metric.paid', amount('paidAmount')],
      ],
      amount: ['reports.amount.amount', amount('orderAmount')],
    },
  },
  products: {
    name: 'products',
    view: Permissions.reportProductSalesView,
    request: (common, keyword) => financeApi.reportProductSales({ ...common, ...byOrderDay, keyword, mode: 'product' }),
    search: 'reports.placeholder.productSku',
    Icon: PackageSearch,
    hero: ['reports.hero.productOrderAmount', amountOrSum('orderAmount')],
    figures: [
      ['reports.metric.orders', count('orderCount')],
      ['reports.metric.customers', count('customerCount')],
      ['reports.metric.quantity', measure('quantity')],
      ['reports.metric.shipped', amount('shippedAmount')],
    ],
    row: {
      title: text('productName', 'categoryName'),
      subtitle: [text('skuName', 'categoryName'), text('unitName')],
      detail: [
        ['reports.row.quantity', measure('quantity')],
        ['reports.row.orders', count('orderCount')],
      ],
      amount: ['reports.amount.ordered', amount('orderAmount')],
    },
  },
  'customer-statistics': {
    name: 'customerStatistics',
    view: Permissions.reportCustomerStatisticsView,
    request: (common) => financeApi.reportCustomerStatistics({ ...common, ...byOrderDay, mode: 'all' }),
    Icon: UsersRound,
    hero: ['reports.hero.customerOrderAmount', amountOrSum('orderAmount')],
    figures: [
      ['reports.metric.customers', countOrRows('customerCount')],
      ['reports.metric.orders', count('orderCount')],
      ['reports.metric.orderAmount', amount('orderAmount')],
      ['reports.metric.mode', 'reports.mode.customer'],
    ],
    row: {
      title: text('customerName', 'customerGroupName', 'customerRegionName'),
      subtitle: [text('customerCode'), text('customerGroupName', 'customerRegionName')],
      detail: [
        ['reports.row.orders', count('orderCount')],
        ['reports.row.amount', amount('orderAmount')],
      ],
      amount: ['reports.amount.orderAmount', amount('orderAmount')],
    },
  },
  'staff-sales': {
    name: 'staffSales',
    view: Permissions.reportStaffSalesView,
    request: (common) => financeApi.reportStaffSalesDetails(common),
    Icon: UsersRound,
    hero: ['reports.hero.staffSalesAmount', amountOrSum('salesAmount')],
    figures: [
      ['reports.metric.orders', count('orderCount')],
      ['reports.metric.activeCustomers', count('activeCustomerCount')],
      ['reports.metric.newCustomers', count('newCustomerCount')],
      ['reports.metric.aov', amount('averageOrderAmount')],
    ],
    row: {
      title: text('salesUserName'),
      subtitle: [
        ['reports.row.orders', count('orderCount')],
        ['reports.row.active', count('activeCustomerCount')],
      ],
      detail: [
        ['reports.row.new', count('newCustomerCount')],
        ['reports.metric.aov', amount('averageOrderAmount')],
      ],
      amount: ['reports.amount.sales', amount('salesAmount')],
    },
  },
  'sales-profit-loss': {
    name: 'salesProfitLoss',
    view: Permissions.reportSalesProfitLossView,
    request: (common, keyword) =>
      financeApi.reportSalesProfitLoss({ ...common, ...byOrderDay, keyword, mode: 'product' }),
    search: 'reports.placeholder.productSupplierCode',
    Icon: PackageSearch,
    hero: ['reports.hero.grossProfit', amountOrSum('grossProfitAmount')],
    figures: [
      ['reports.metric.sales', amount('salesAmount')],
      ['reports.metric.cost', amount('costAmount')],
      ['reports.metric.orders', count('orderCount')],
      ['reports.metric.gpRate', rate('grossProfitRate')],
    ],
    row: {
      title: text('productName', 'customerName'),
      subtitle: [text('skuName', 'customerGroupName'), text('unitName', 'customerRegionName')],
      detail: [
        ['reports.row.sales', amount('salesAmount')],
        ['reports.row.cost', amount('costAmount')],
      ],
      amount: ['reports.amount.grossProfit', amount('grossProfitAmount')],
    },
  },
  'purchase-report': {
    name: 'purchaseReport',
    view: Permissions.reportPurchaseView,
    request: (common, keyword) =>
      financeApi.reportPurchaseSummary({
        ...common,
        dateType: 'purchase_created_at',
        keyword,
        supplierName: keyword,
      }),
    search: 'reports.placeholder.productSupplierCode',
    Icon: ClipboardCheck,
    hero: ['reports.hero.actualPurchaseAmount', amountOrSum('actualPurchaseAmount')],
    figures: [
      ['reports.metric.suppliers', countOrRows('supplierCount')],
      ['reports.metric.purchaseOrders', count('purchaseOrderCount')],
      ['reports.metric.plannedPurchase', amount('plannedPurchaseAmount')],
      ['reports.metric.actualInbound', amount('actualInboundAmount')],
    ],
    row: {
      title: text('supplierName'),
      subtitle: [
        ['reports.row.purchaseOrders', count('purchaseOrderCount')],
        ['reports.row.product', count('productCount')],
      ],
      detail: [
        ['reports.row.planned', amount('plannedPurchaseAmount')],
        ['reports.row.inbound', amount('actualInboundAmount')],
      ],
      amount: ['reports.amount.actual', amount('actualPurchaseAmount')],
    },
  },
  'staff-purchase': {
    name: 'staffPurchase',
    view: Permissions.reportStaffPurchaseView,
    request: (common, keyword) => financeApi.reportStaffPurchaseDetails({ ...common, keyword, type: 'product' }),
    search: 'reports.placeholder.productSupplierCode',
    Icon: ClipboardCheck,
    hero: ['reports.hero.purchaseStaffSales', amountOrSum('salesAmount')],
    figures: [
      ['reports.metric.products', countOrRows('productCount')],
      ['reports.metric.cost', amount('costAmount')],
      ['reports.metric.grossProfit', amount('grossProfitAmount')],
      ['reports.metric.gpRate', rate('grossProfitRate')],
    ],
    row: {
      title: text('productName', 'categoryName', 'date'),
      subtitle: [text('categoryName'), ['reports.row.product', count('productCount')]],
      detail: [
        ['reports.row.cost', amount('costAmount')],
        ['reports.row.gp', rate('grossProfitRate')],
      ],
      amount: ['reports.amount.grossProfit', amount('grossProfitAmount')],
    },
  },
  'supply-price': {
    name: 'supplyPrice',
    view: Permissions.reportSupplyPriceAnalysisView,
    request: (common, keyword) => financeApi.reportSupplyPriceAnalysis({ ...common, keyword, mode: 'product' }),
    search: 'reports.placeholder.productSku',
    Icon: PackageSearch,
    // Averages of the page's rows would say nothing.
    hero: ['reports.hero.purchaseAveragePrice', amount('purchaseAveragePrice')],
    figures: [
      ['reports.metric.products', countOrRows('productCount')],
      ['reports.metric.supplierCount', count('supplierCount')],
      ['reports.metric.marketAvg', amount('marketAveragePrice')],
      ['reports.metric.abnormal', count('abnormalCount')],
    ],
    row: {
      title: text('productName', 'categoryName'),
      subtitle: [text('skuName', 'productCategoryName'), text('unitName')],
      detail: [
        ['reports.row.purchase', amount('purchaseAveragePrice')],
        ['reports.row.market', amount('marketInquiryAveragePrice', 'marketInquiryPrice')],
      ],
      amount: ['reports.amount.priceDiff', amount('purchaseCompareMarketAmount')],
    },
  },
  transportation: {
    name: 'transportation',
    view: Permissions.reportTransportationView,
    request: fetchTransportation,
    search: 'reports.placeholder.supplier',
    Icon: Truck,
    hero: ['reports.hero.totalTransportationFees', amount('totalFee')],
    figures: [
      ['reports.metric.purchaseFees', amount('purchaseFeeAmount')],
      ['reports.metric.orderFees', amount('orderFeeAmount')],
      ['reports.metric.purchaseOrders', count('purchaseOrderCount')],
      ['reports.metric.orders', count('orderCount')],
    ],
    row: (row) => (isOrderFee(row) ? orderFeeRow : purchaseFeeRow),
  },
  'ab-difference': {
    name: 'abDifference',
    view: Permissions.reportAbDifferenceView,
    request: (common, keyword) => financeApi.reportAbDifference({ ...common, ...byOrderDay, keyword, mode: 'order' }),
    search: 'reports.placeholder.productSku',
    Icon: ChartColumn,
    hero: ['reports.hero.abDifference', amountOrSum('abAmountDiff')],
    figures: [
      ['reports.metric.aOrderAmount', amount('orderAmount')],
      ['reports.metric.bShippedAmount', amount('shippedAmount')],
      ['reports.metric.orders', count('orderCount')],
      ['reports.metric.customers', count('customerCount')],
    ],
    row: {
      title: text('orderNo', 'customerName'),
      subtitle: [text('customerName'), text('warehouseName')],
      detail: [
        ['reports.row.aOrder', amount('orderAmount')],
        ['reports.row.bOrder', amount('shippedAmount')],
      ],
      amount: ['reports.amount.difference', amount('abAmountDiff')],
    },
  },
  inventory: {
    name: 'inventory',
    view: Permissions.reportInventoryDetailView,
    request: (common, keyword) => financeApi.reportInventoryDetail({ ...common, hideZeroMovement: 1, keyword }),
    search: 'reports.placeholder.productSku',
    Icon: Boxes,
    hero: ['reports.hero.endingInventoryAmount', amountOrSum('endingAmount')],
    figures: [
      ['reports.metric.products', countOrRows('productCount')],
      ['reports.metric.inboundAmount', amount('inboundAmount')],
      ['reports.metric.outboundAmount', amount('outboundAmount')],
      ['reports.metric.endingQty', measure('endingQuantity')],
    ],
    row: {
      title: text('productName', 'categoryName'),
      subtitle: [text('skuName', 'categoryName'), text('unitName')],
      detail: [
        ['reports.row.inbound', measure('inboundQuantity')],
        ['reports.row.outbound', measure('outboundQuantity')],
      ],
      amount: ['reports.amount.ending', amount('endingAmount')],
    },
  },
  'product-loss': {
    name: 'productLoss',
    view: Permissions.reportProductLossView,
    request: (common, keyword) =>
      financeApi.reportProductLoss({ ...common, keyword, mode: 'product', reportType: 'adjust_loss' }),
    search: 'reports.placeholder.productSupplierCode',
    Icon: PackageSearch,
    hero: ['reports.hero.lossAmount', amountOrSum('amount')],
    figures: [
      ['reports.metric.products', countOrRows('productCount')],
      ['reports.metric.lossAmount', amount('amount')],
      ['reports.metric.mode', 'reports.mode.product'],
      ['reports.metric.type', 'reports.mode.loss'],
    ],
    row: {
      title: text('productName', 'categoryName'),
      subtitle: [text('skuName', 'categoryName'), text('unitName')],
      detail: [
        ['reports.row.quantity', measure('quantity')],
        ['reports.row.unitCost', amount('unitCost')],
      ],
      amount: ['reports.amount.loss', amount('amount')],
    },
  },
  'staff-operation': {
    name: 'staffOperation',
    view: Permissions.reportStaffOperationView,
    request: (common, customerKeyword) => financeApi.reportStaffOperationDetails({ ...common, customerKeyword }),
    search: 'reports.placeholder.customerCode',
    Icon: UsersRound,
    hero: ['reports.hero.operationSales', amountOrSum('salesAmount')],
    figures: [
      ['reports.metric.customers', countOrRows('customerCount')],
      ['reports.metric.orders', count('orderCount')],
      ['reports.metric.orderDays', count('orderDayCount')],
      ['reports.metric.aov', amount('averageOrderAmount')],
    ],
    row: {
      title: text('customerName'),
      subtitle: [text('customerCode'), ['reports.row.orderDays', count('orderDayCount')]],
      detail: [
        ['reports.row.orders', count('orderCount')],
        ['reports.row.daily', amount('averageDailyOrderAmount')],
      ],
      amount: ['reports.amount.sales', amount('salesAmount')],
    },
  },
  'sorting-performance': {
    name: 'sortingPerformance',
    view: Permissions.reportSortingPerformanceView,
    request: (common) => financeApi.reportSortingPerformance({ ...common, dateType: 'completed_at', mode: 'employee' }),
    Icon: UsersRound,
    hero: ['reports.hero.pickingAmount', amountOrSum('pickingAmount')],
    figures: [
      ['reports.metric.pickers', countOrRows('pickerCount')],
      ['reports.metric.packages', count('packageCount')],
      ['reports.metric.skus', count('skuCount')],
      ['reports.metric.weight', measure('weighingWeight')],
    ],
    row: {
      title: text('pickerName', 'productName'),
      subtitle: [
        ['reports.row.packages', count('packageCount')],
        ['reports.row.customer', count('customerCount')],
      ],
      detail: [
        ['reports.row.quantity', measure('quantity')],
        ['reports.row.weight', measure('weighingWeight')],
      ],
      amount: ['reports.amount.picking', amount('pickingAmount')],
    },
  },
  'driver-performance': {
    name: 'driverPerformance',
    view: Permissions.reportDriverPerformanceView,
    request: (common) => financeApi.reportDriverPerformance({ ...common, dateType: 'delivery_date' }),
    Icon: Truck,
    hero: ['reports.hero.deliveryAmount', amountOrSum('deliveryAmount')],
    figures: [
      ['reports.metric.drivers', countOrRows('driverCount')],
      ['reports.metric.deliveryOrders', count('deliveryOrderCount')],
      ['reports.metric.customers', count('customerCount')],
      ['reports.metric.deliveryDistance', measure('deliveryDistance')],
    ],
    row: {
      title: text('driverName'),
      subtitle: [text('driverCategoryName'), ['reports.row.deliveries', count('deliveryOrderCount')]],
      detail: [
        ['reports.row.customer', count('customerCount')],
        ['reports.row.distance', measure('deliveryDistance')],
      ],
      amount: ['reports.amount.delivery', amount('deliveryAmount')],
    },
  },
} satisfies Record<string, ReportKindRow>;

export type ReportKind = keyof typeof reportKinds;

export const reportOf = (kind: ReportKind): ReportKindRow => reportKinds[kind];

export function permittedReports(granted: readonly string[]): ReportKind[] {
  return (Object.keys(reportKinds) as ReportKind[]).filter((kind) => isPermitted(granted, [reportKinds[kind].view]));
}
