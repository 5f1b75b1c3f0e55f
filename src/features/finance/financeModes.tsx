import type { Href } from 'expo-router';
import type { ComponentType } from 'react';
import { isPermitted } from '@/frame/access';
import type { SettlementMode } from '@/frame/api/finance/settlements';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { FinanceListDefinition } from './listDefinition';
import { InvoiceListContent } from './invoices/InvoiceListContent';
import { customerBills } from './lists/customerBills';
import { customerCapitals } from './lists/customerCapitals';
import { driverSalaries, salesSalaries } from './lists/salaries';
import { accountPeriodDebts, openSettlements, pendingSupplierSettlements } from './lists/settlements';
import { tradeRecords } from './lists/tradeRecords';
import { paymentVouchers, receiptVouchers } from './lists/vouchers';
import { settlementModes } from './settlementModes';

export type FinanceMode =
  | SettlementMode
  | 'driverSalary'
  | 'salesSalary'
  | 'customerCapital'
  | 'customerBill'
  | 'tradeRecord'
  | 'receiptVoucher'
  | 'paymentVoucher'
  | 'invoice';

type FinanceModeRow = {
  /** Any of these rights opens the mode. */
  view: PermissionCode[];
  tab: MessageKey;
  title: MessageKey;
  /** The mode's own page. */
  path: Href;
} & (
  | {
      /** The first list shows until another one is chosen. */
      lists: Record<string, FinanceListDefinition>;
      /** Shows the tabs of the lists below the search, which they share. */
      tabsBelowSearch?: true;
      hasQuickActions?: true;
    }
  | { Content: ComponentType }
);

/** What the finance tab can show, in the order of its tabs. */
export const financeModes: Record<FinanceMode, FinanceModeRow> = {
  cod: {
    view: [settlementModes.cod.view],
    tab: 'finance.title.cod',
    title: 'finance.title.cod',
    path: '/(app)/finance/cod',
    lists: { open: openSettlements.cod },
    hasQuickActions: true,
  },
  driver: {
    view: [settlementModes.driver.view],
    tab: 'finance.mode.driver',
    title: 'finance.title.driver',
    path: '/(app)/finance/driver',
    lists: { open: openSettlements.driver },
    hasQuickActions: true,
  },
  driverSalary: {
    view: [Permissions.financeDriverSalaryView],
    tab: 'finance.mode.driverSalary',
    title: 'finance.title.driverSalary',
    path: '/(app)/finance/driver-salary',
    lists: driverSalaries,
    tabsBelowSearch: true,
  },
  salesSalary: {
    view: [Permissions.financeSalesSalaryView],
    tab: 'finance.mode.salesSalary',
    title: 'finance.title.salesSalary',
    path: '/(app)/finance/sales-salary',
    lists: salesSalaries,
    tabsBelowSearch: true,
  },
  accountPeriod: {
    view: [settlementModes.accountPeriod.view],
    tab: 'finance.mode.accountPeriod',
    title: 'finance.title.accountPeriod',
    path: '/(app)/finance/account-period',
    lists: {
      debts: accountPeriodDebts,
      bills: { ...openSettlements.accountPeriod, tab: 'finance.account.tab.bills' },
    },
  },
  supplier: {
    view: [settlementModes.supplier.view],
    tab: 'finance.mode.supplier',
    title: 'finance.title.supplier',
    path: '/(app)/finance/supplier',
    lists: {
      pending: pendingSupplierSettlements,
      bills: { ...openSettlements.supplier, tab: 'finance.supplier.tab.bills' },
    },
  },
  balanceDebt: {
    view: [settlementModes.balanceDebt.view],
    tab: 'finance.mode.balanceDebt',
    title: 'finance.title.balanceDebt',
    path: '/(app)/finance/balance-debt',
    lists: { open: openSettlements.balanceDebt },
    hasQuickActions: true,
  },
  customerCapital: {
    view: [Permissions.financeCustomerCapitalView],
    tab: 'finance.mode.capital',
    title: 'finance.title.customerCapital',
    path: '/(app)/finance/customer-capitals',
    lists: { all: customerCapitals },
  },
  customerBill: {
    view: [Permissions.financeCustomerBillView],
    tab: 'finance.mode.customerBill',
    title: 'finance.title.customerBill',
    path: '/(app)/finance/customer-bill',
    lists: { all: customerBills },
  },
  tradeRecord: {
    view: [Permissions.financeTradeRecordView],
    tab: 'finance.mode.tradeRecord',
    title: 'finance.title.tradeRecord',
    path: '/(app)/finance/trade-record',
    lists: { all: tradeRecords },
  },
  receiptVoucher: {
    view: [Permissions.financeReceiptVoucherView],
    tab: 'finance.mode.receiptVoucher',
    title: 'finance.title.receiptVoucher',
    path: '/(app)/finance/receipt-voucher',
    lists: { all: receiptVouchers },
  },
  paymentVoucher: {
    view: [Permissions.financePaymentVoucherView],
    tab: 'finance.mode.paymentVoucher',
    title: 'finance.title.paymentVoucher',
    path: '/(app)/finance/payment-voucher',
    lists: { all: paymentVouchers },
  },
  invoice: {
    view: [Permissions.invoiceView, Permissions.invoiceCreate],
    tab: 'finance.mode.invoice',
    title: 'finance.invoice.title.list',
    path: '/(app)/finance/invoices',
    Content: () => <InvoiceListContent showCreateAction />,
  },
};

export const permittedModes = (granted: readonly string[]): FinanceMode[] =>
  (Object.keys(financeModes) as FinanceMode[]).filter((mode) => isPermitted(granted, financeModes[mode].view));
