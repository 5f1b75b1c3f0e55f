/*
 * Holds, for each settlement mode, the rights, labels and request that a list or detail needs, so
 * that those can look up a row instead of branching on the mode. A search and its paging go into
 * the row's `open`, which calls the finance API and gives back a page of records; `partyOf` then
 * picks the debtor out of each record. Four modes share the customer side, and the supplier mode
 * spells out its own.
 */
import { financeApi } from '@/frame/api/finance/calls';
import type { SettlementMode, SettlementRecord } from '@/frame/api/finance/settlements';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { RequestParams } from '@/frame/restClient';
import type { PagedResult } from '@/frame/values';
import type { MessageKey } from '@/i18n/messages';

type Settlement = {
  /**
   * Seeing the items and paying them are separate rights, so an account can hold one without the
   * other.
   */
  view: PermissionCode;
  pay: PermissionCode;
  detailTitle: MessageKey;
  /** Requests the open items that match the search. */
  open: (search: string, paging: RequestParams) => Promise<PagedResult<SettlementRecord>>;
  /** Who owes the money. */
  partyOf: (record: SettlementRecord) => unknown;
  party: MessageKey;
  /** The label of the total that the item adds to. */
  total: MessageKey;
  /** The title of the item's lines. */
  lines: MessageKey;
  /** The button that enters a payment. */
  enter: { label: MessageKey; tone: 'primary' | 'secondary' };
};

/**
 * `satisfies` checks the members yet keeps them known as present. Annotated as
 * `Partial<Settlement>`, they would count as optional, and the rows that spread them would no
 * longer be complete. In `partyOf` only null or undefined gives way: a record with a null customer
 * and the driver "A" yields "A", while an empty customer name stays.
 */
const fromCustomer = {
  partyOf: ({ customerName, driverName, orderNo }: SettlementRecord) => customerName ?? driverName ?? orderNo,
  party: 'finance.field.customer',
  total: 'finance.metric.receivables',
  lines: 'finance.title.billOrders',
  enter: { label: 'finance.action.enterCollection', tone: 'secondary' },
} satisfies Partial<Settlement>;

/** What lists and details need to know of each thing that finance settles. */
export const settlementModes: Record<SettlementMode, Settlement> = {
  cod: {
    ...fromCustomer,
    view: Permissions.financeCodView,
    pay: Permissions.financeCodPay,
    detailTitle: 'finance.title.codCollectionDetail',
    open: (customerName, paging) => financeApi.codReceiptOrders({ ...paging, customerName }),
  },
  driver: {
    ...fromCustomer,
    view: Permissions.financeDriverReceiptView,
    pay: Permissions.financeDriverReceiptPay,
    detailTitle: 'finance.title.driverReceiptDetail',
    open: (customerName, paging) => financeApi.driverReceiptOrders({ ...paging, customerName }),
  },
  balanceDebt: {
    ...fromCustomer,
    view: Permissions.financeBalanceDebtView,
    pay: Permissions.financeBalanceDebtPay,
    detailTitle: 'finance.title.balanceDebtDetail',
    open: (customerName, paging) => financeApi.balanceDebts({ ...paging, customerName }),
  },
  accountPeriod: {
    ...fromCustomer,
    view: Permissions.financeAccountPeriodView,
    pay: Permissions.financeAccountPeriodPay,
    detailTitle: 'finance.title.accountPeriodBillDetail',
    // The status comes after the spread, so nothing in `paging` can replace it.
    open: (customerName, paging) => financeApi.accountPeriodBills({ ...paging, customerName, status: 'pending' }),
  },
  supplier: {
    view: Permissions.financeSupplierSettlementView,
    pay: Permissions.financeSupplierSettlementPay,
    detailTitle: 'finance.title.supplierSettlementDetail',
    // Here the search text goes out as `keyword`, not as `customerName`.
    open: (keyword, paging) => financeApi.supplierSettlementBills({ ...paging, keyword, status: 'pending' }),
    partyOf: ({ supplierName }) => supplierName,
    party: 'finance.field.supplier',
    total: 'finance.metric.payables',
    lines: 'finance.title.purchaseDetails',
    enter: { label: 'finance.action.enterPayment', tone: 'primary' },
  },
};
