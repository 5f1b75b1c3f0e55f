import { apiRequest, type RequestParams } from '../../restClient';
import type { PagedResult } from '../../values';
import type { CustomerBillDetailRecord, CustomerBillRecord } from './customerBills';
import type {
  CapitalAdjustment,
  CustomerCapitalRecord,
  CustomerCapitalTradeRecord,
  CustomerWalletReply,
} from './customerCapitals';
import type { InvoiceDetailReply, InvoiceOrderRecord, InvoiceRequestDraft, InvoiceRequestRecord } from './invoices';
import type { FinanceReceiptDraft, ReceiptOptions, ReceiptReply } from './receipts';
import type { ReportReply } from './reports';
import type { SalaryStatisticRecord, SalaryTransactionRecord, SalaryWalletRecord } from './salaries';
import type { SettlementItem, SettlementRecord } from './settlements';
import type { FinanceVoucherRecord, TradeFlowRecord } from './vouchers';

export const financeApi = {
  reportAbDifference: (params: RequestParams) => apiRequest<ReportReply>('/finance/ab-difference', { params }),
  accountPeriodBills: (params: RequestParams) =>
    apiRequest<PagedResult<SettlementRecord>>('/finance/account-period/bills', { params }),
  accountPeriodBillDetail: (id: number) => apiRequest<SettlementItem | null>(`/finance/account-period/bills/${id}`),
  payAccountPeriodBill: (id: number, body: FinanceReceiptDraft) =>
    apiRequest<ReceiptReply>(`/finance/account-period/bills/${id}/pay`, { body }),
  accountPeriodDebts: (params: RequestParams) =>
    apiRequest<PagedResult<SettlementRecord>>('/finance/account-period/debts', { params }),
  accountPeriodOptions: () => apiRequest<ReceiptOptions | null>('/finance/account-period/options'),
  balanceDebts: (params: RequestParams) =>
    apiRequest<PagedResult<SettlementItem>>('/finance/balance-debts', { params }),
  payBalanceDebt: (id: number, body: FinanceReceiptDraft) =>
    apiRequest<ReceiptReply>(`/finance/balance-debts/${id}/pay`, { body }),
  balanceDebtOptions: () => apiRequest<ReceiptOptions | null>('/finance/balance-debts/options'),
  codReceiptOptions: () => apiRequest<ReceiptOptions | null>('/finance/cod-receipts/options'),
  codReceiptOrders: (params: RequestParams) =>
    apiRequest<PagedResult<SettlementItem>>('/finance/cod-receipts/orders', { params }),
  payCodReceipt: (body: FinanceReceiptDraft) => apiRequest<ReceiptReply>('/finance/cod-receipts/pay', { body }),
  customerBills: (params: RequestParams) =>
    apiRequest<PagedResult<CustomerBillRecord>>('/finance/customer-bills', { params }),
  customerBillDetail: (customerId: number, params: RequestParams) =>
    apiRequest<CustomerBillDetailRecord | null>(`/finance/customer-bills/${customerId}`, { params }),
  customerCapitals: (params: RequestParams) =>
    apiRequest<PagedResult<CustomerCapitalRecord>>('/finance/customer-capitals', { params }),
  customerTradeRecords: (customerId: number, params: RequestParams) =>
    apiRequest<PagedResult<CustomerCapitalTradeRecord>>(`/finance/customer-capitals/${customerId}/trade-records`, {
      params,
    }),
  customerWallet: (customerId: number, params: RequestParams) =>
    apiRequest<CustomerWalletReply | null>(`/finance/customer-capitals/${customerId}/wallet`, { params }),
  customerWalletDeduct: (customerId: number, body: CapitalAdjustment) =>
    apiRequest(`/finance/customer-capitals/${customerId}/wallet/deduct`, { body }),
  customerWalletRecharge: (customerId: number, body: CapitalAdjustment) =>
    apiRequest(`/finance/customer-capitals/${customerId}/wallet/recharge`, { body }),
  reportCustomerStatistics: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/customer-statistics', { params }),
  reportDriverPerformance: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/driver-performance', { params }),
  driverReceiptOptions: () => apiRequest<ReceiptOptions | null>('/finance/driver-receipts/options'),
  driverReceiptOrders: (params: RequestParams) =>
    apiRequest<PagedResult<SettlementItem>>('/finance/driver-receipts/orders', { params }),
  payDriverReceipt: (body: FinanceReceiptDraft) => apiRequest<ReceiptReply>('/finance/driver-receipts/pay', { body }),
  driverSalaryStatistics: (params: RequestParams) =>
    apiRequest<PagedResult<SalaryStatisticRecord>>('/finance/driver-salaries/statistics', { params }),
  driverSalaryTransactions: (params: RequestParams) =>
    apiRequest<PagedResult<SalaryTransactionRecord>>('/finance/driver-salaries/transactions', { params }),
  driverSalaryWallets: (params: RequestParams) =>
    apiRequest<PagedResult<SalaryWalletRecord>>('/finance/driver-salaries/wallets', { params }),
  reportInventoryDetail: (params: RequestParams) => apiRequest<ReportReply>('/finance/inventory-detail', { params }),
  paymentVouchers: (params: RequestParams) =>
    apiRequest<PagedResult<FinanceVoucherRecord>>('/finance/payment-vouchers', { params }),
  reportProductLoss: (params: RequestParams) => apiRequest<ReportReply>('/finance/product-loss', { params }),
  reportProductSales: (params: RequestParams) => apiRequest<ReportReply>('/finance/product-sales', { params }),
  reportPurchaseDifference: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/purchase-report/difference', { params }),
  reportPurchaseSummary: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/purchase-report/summary', { params }),
  receiptVouchers: (params: RequestParams) =>
    apiRequest<PagedResult<FinanceVoucherRecord>>('/finance/receipt-vouchers', { params }),
  reportOrderStatistics: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/report-order-statistics', { params }),
  reportSalesProfitLoss: (params: RequestParams) => apiRequest<ReportReply>('/finance/sales-profit-loss', { params }),
  salesSalaryStatistics: (params: RequestParams) =>
    apiRequest<PagedResult<SalaryStatisticRecord>>('/finance/sales-salaries/statistics', { params }),
  salesSalaryTransactions: (params: RequestParams) =>
    apiRequest<PagedResult<SalaryTransactionRecord>>('/finance/sales-salaries/transactions', { params }),
  salesSalaryWallets: (params: RequestParams) =>
    apiRequest<PagedResult<SalaryWalletRecord>>('/finance/sales-salaries/wallets', { params }),
  reportSortingPerformance: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/sorting-performance', { params }),
  reportStaffOperationDetails: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/staff-operation/details', { params }),
  reportStaffPurchaseDetails: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/staff-purchase/details', { params }),
  reportStaffSalesDetails: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/staff-sales/details', { params }),
  supplierSettlementBills: (params: RequestParams) =>
    apiRequest<PagedResult<SettlementRecord>>('/finance/supplier-settlements/bills', { params }),
  supplierSettlementBillDetail: (id: number) =>
    apiRequest<SettlementItem | null>(`/finance/supplier-settlements/bills/${id}`),
  paySupplierSettlement: (id: number, body: FinanceReceiptDraft) =>
    apiRequest<ReceiptReply>(`/finance/supplier-settlements/bills/${id}/pay`, { body }),
  supplierSettlementOptions: () => apiRequest<ReceiptOptions | null>('/finance/supplier-settlements/options'),
  supplierSettlementPending: (params: RequestParams) =>
    apiRequest<PagedResult<SettlementRecord>>('/finance/supplier-settlements/pending', { params }),
  reportSupplyPriceAnalysis: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/supply-price-analysis', { params }),
  tradeRecords: (params: RequestParams) =>
    apiRequest<PagedResult<TradeFlowRecord>>('/finance/trade-records', { params }),
  reportTransportationOrderFees: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/transportation/order-fees', { params }),
  reportTransportationPurchaseFees: (params: RequestParams) =>
    apiRequest<ReportReply>('/finance/transportation/purchase-fees', { params }),
};

export const invoiceApi = {
  create: (body: InvoiceRequestDraft) => apiRequest<InvoiceDetailReply>('/invoice/requests', { body }),
  list: (params: RequestParams) => apiRequest<PagedResult<InvoiceRequestRecord>>('/invoice/requests', { params }),
  detail: (id: number) => apiRequest<InvoiceDetailReply>(`/invoice/requests/${id}`),
  issue: (id: number, body: object = {}) => apiRequest(`/invoice/requests/${id}/issue`, { body }),
  void: (id: number, body: object = {}) => apiRequest(`/invoice/requests/${id}/void`, { body }),
  eligibleOrders: (params: RequestParams) =>
    apiRequest<PagedResult<InvoiceOrderRecord>>('/invoice/requests/eligible-orders', { params }),
};
