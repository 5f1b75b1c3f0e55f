/*
 * Holds one entry for each settlement mode, with all that the payment form must know about it:
 * texts, how to read the loosely named fields of an item, which inputs apply, and which calls look
 * up, upload and pay. The screen, the fields, the summary and the rules index this table by mode
 * and need few mode checks of their own. The four modes for money from customers share a base that
 * they spread first and then override; the supplier mode is written out in full. The optional
 * writeOff and partiesOf act as switches for whole groups of fields.
 */
import { financeApi } from '@/frame/api/finance/calls';
import type { FinanceReceiptDraft, ReceiptOptions, ReceiptReply } from '@/frame/api/finance/receipts';
import {
  settlementDetailIdOf,
  type SettlementItem,
  type SettlementLine,
  type SettlementMode,
} from '@/frame/api/finance/settlements';
import { uploadFinancePaymentAttachment, uploadFinanceReceiptAttachment } from '@/frame/api/uploads';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { asArray, formatDate, formatDateTime, type PagedResult } from '@/frame/values';
import type { MessageKey } from '@/i18n/messages';

/** The texts for money that comes in, or for money that goes out. */
type Direction = Record<
  'noRight' | 'enter' | 'info' | 'time' | 'channel' | 'lines' | 'confirm' | 'recorded',
  MessageKey
>;

/**
 * The title of the lines differs by direction as well: incoming money lists related orders,
 * outgoing money lists settlement details.
 */
const collection: Direction = {
  noRight: 'finance.receiptForm.permission.collection',
  enter: 'finance.receiptForm.action.enterCollection',
  info: 'finance.receiptForm.field.collectionInfo',
  time: 'finance.receiptForm.field.receiptTime',
  channel: 'finance.receiptForm.field.receiptChannel',
  lines: 'finance.receiptForm.field.relatedOrders',
  confirm: 'finance.receiptForm.confirm.collectionTitle',
  recorded: 'finance.receiptForm.message.collectionRecorded',
};

const payment: Direction = {
  noRight: 'finance.receiptForm.permission.payment',
  enter: 'finance.receiptForm.action.enterPayment',
  info: 'finance.receiptForm.field.paymentInfo',
  time: 'finance.receiptForm.field.paymentTime',
  channel: 'finance.receiptForm.field.paymentChannel',
  lines: 'finance.receiptForm.field.settlementDetails',
  confirm: 'finance.receiptForm.confirm.paymentTitle',
  recorded: 'finance.receiptForm.message.paymentRecorded',
};

type ReceiptForm = {
  title: MessageKey;
  /** The label of the item that is paid. */
  caption: MessageKey;
  texts: Direction;
  amount: MessageKey;
  pending: MessageKey;
  /**
   * The result is raw and may be missing or no number; pendingAmount turns it into a number before
   * anything is compared with it.
   */
  pendingOf: (item: SettlementItem) => unknown;
  nameOf: (item: SettlementItem) => unknown;
  /** Facts that tell the item from others of that name; missing ones are left out. */
  factsOf: (item: SettlementItem) => unknown[];
  /**
   * A paged reply or a plain array will do, as the screen runs it through asArray.
   */
  linesOf: (item: SettlementItem) => PagedResult<SettlementLine>;
  /** What of the open amount may be given up: the `rest` beside a payment, or `all` of it. */
  writeOff?: 'rest' | 'all';
  /** Who pays whom, as far as it is known. Without it the form records neither that, nor the time, nor any proof. */
  partiesOf?: (item: SettlementItem) => { payerName?: unknown; payeeName?: unknown };
  upload: typeof uploadFinanceReceiptAttachment;
  options: () => Promise<ReceiptOptions | null>;
  /** The channel that is chosen at first, if it is offered. */
  usualChannel: string;
  /**
   * Null means that the item can't be paid from here any more or was not found. A thrown error is
   * a failed reading instead.
   */
  lookUp: (id: number) => Promise<SettlementItem | null>;
  /**
   * `item` is the newest reading the screen has, for calls that need more than the id.
   */
  pay: (id: number, body: FinanceReceiptDraft, item: SettlementItem) => Promise<ReceiptReply>;
};

/** The row of a list that has this id. */
const rowWith = async (mode: SettlementMode, id: number, list: Promise<PagedResult<SettlementItem>>) =>
  asArray(await list).find((row) => settlementDetailIdOf(mode, row) === id) ?? null;

/**
 * The lists below are filtered by a single id, so one row is enough. rowWith still compares the id
 * of that row, so a reply with some other row gives null and not a form for the wrong item.
 */
const one = { page: 1, pageSize: 1 };

/**
 * Must be spread first in an entry, since later properties win. `satisfies` checks the shape but
 * keeps the exact keys, so TypeScript still reports an entry that lacks one of the required
 * properties.
 */
const fromCustomer = {
  texts: collection,
  amount: 'finance.receiptForm.field.amount.collection',
  pending: 'finance.receiptForm.field.pendingAmount.collection',
  // The unpaid part goes before the full amount: with amount 100 and unpaidAmount 40 the form
  // starts at 40. The full amount stands in where no unpaid part is given.
  pendingOf: (item: SettlementItem) => firstPresent(item, 'unpaidAmount', 'amount'),
  // Only the payer is known from the item, so the payee field starts empty.
  partiesOf: ({ customerName }: SettlementItem) => ({ payerName: customerName }),
  upload: uploadFinanceReceiptAttachment,
  usualChannel: 'cash',
} satisfies Partial<ReceiptForm>;

/** What the form for money needs to know of each thing that finance settles. */
export const receiptForms: Record<SettlementMode, ReceiptForm> = {
  cod: {
    ...fromCustomer,
    title: 'finance.receiptForm.action.enterCollection',
    caption: 'finance.receiptForm.summary.cod',
    nameOf: (item) => firstPresent(item, 'orderNo', 'customerName'),
    // The time of receipt is shown if there is one. Its fallback is '' and not a dash, because ''
    // is what lets `||` move on to the delivery date.
    factsOf: ({ customerName, warehouseName, receivedAt, deliveryDate }) => [
      customerName,
      warehouseName,
      formatDateTime(receivedAt, '') || formatDate(deliveryDate, ''),
    ],
    // The item is itself an order, so it is listed as its own single line.
    linesOf: (item) => [item],
    writeOff: 'rest',
    options: financeApi.codReceiptOptions,
    // The filter goes by order id, and rowWith compares settlementDetailIdOf of the row with the
    // same id. The route id therefore has to be the order id in this mode.
    lookUp: (id) => rowWith('cod', id, financeApi.codReceiptOrders({ ...one, orderIds: [id] })),
    pay: (id, body) => financeApi.payCodReceipt({ ...body, orderIds: [id] }),
  },
  driver: {
    ...fromCustomer,
    title: 'finance.receiptForm.title.driver',
    caption: 'finance.receiptForm.summary.driver',
    nameOf: (item) => firstPresent(item, 'orderNo', 'driverName'),
    factsOf: ({ driverName, customerName, deliveryDate }) => [driverName, customerName, formatDate(deliveryDate, '')],
    linesOf: (item) => [item],
    writeOff: 'rest',
    options: financeApi.driverReceiptOptions,
    lookUp: (id) => {
      // Orders are asked for in these two states alone, so one that has been settled in full is no
      // longer found and the lookup gives null.
      const open = { ...one, orderIds: [id], settlementStatuses: ['partial', 'unsettled'] };
      return rowWith('driver', id, financeApi.driverReceiptOrders(open));
    },
    pay: (id, body) => financeApi.payDriverReceipt({ ...body, orderIds: [id] }),
  },
  balanceDebt: {
    ...fromCustomer,
    title: 'finance.receiptForm.title.balanceDebt',
    caption: 'finance.receiptForm.summary.balanceDebt',
    amount: 'finance.receiptForm.field.amount.balanceDebt',
    pending: 'finance.receiptForm.field.pendingAmount.balanceDebt',
    // Overrides the unpaidAmount and amount pair of the base, because the debt of a customer
    // stands in a field of its own.
    pendingOf: ({ balanceDebt }) => balanceDebt,
    nameOf: ({ customerName }) => customerName,
    factsOf: ({ customerCode, customerGroupName, warehouseName }) => [customerCode, customerGroupName, warehouseName],
    // A debt belongs to a customer and not to an order, so there are no lines and the screen
    // leaves the list out.
    linesOf: () => [],
    usualChannel: 'balance',
    options: financeApi.balanceDebtOptions,
    lookUp: (id) => rowWith('balanceDebt', id, financeApi.balanceDebts({ ...one, customerIds: [id] })),
    // The id here is a customer, and the warehouse is sent with it from the row that was read.
    // This is the one entry whose pay uses its third argument.
    pay: (id, body, item) => financeApi.payBalanceDebt(id, { ...body, warehouseId: positiveId(item.warehouseId) }),
  },
  accountPeriod: {
    ...fromCustomer,
    title: 'finance.receiptForm.title.accountPeriod',
    caption: 'finance.receiptForm.summary.accountPeriod',
    nameOf: (item) => firstPresent(item, 'billNo', 'customerName'),
    factsOf: ({ customerName, warehouseName, createdAt }) => [
      customerName,
      warehouseName,
      formatDateTime(createdAt, ''),
    ],
    // The partiesOf below has to stand after the spread and be set to undefined. Leaving it out
    // would bring back the one from the base, and with it the payer, the time and the photos.
    linesOf: ({ orders }) => orders,
    partiesOf: undefined,
    usualChannel: 'account_period',
    options: financeApi.accountPeriodOptions,
    // The id is that of the bill, not of an order or a customer as in the entries above.
    lookUp: (id) => rowWith('accountPeriod', id, financeApi.accountPeriodBills({ ...one, billIds: [id] })),
    pay: financeApi.payAccountPeriodBill,
  },
  supplier: {
    title: 'finance.receiptForm.action.enterPayment',
    caption: 'finance.receiptForm.summary.supplier',
    texts: payment,
    amount: 'finance.receiptForm.field.amount.supplier',
    pending: 'finance.receiptForm.field.pendingAmount.supplier',
    pendingOf: ({ unsettledAmount }) => unsettledAmount,
    nameOf: (item) => firstPresent(item, 'billNo', 'supplierName'),
    factsOf: ({ supplierName, warehouseName, settlementMonth }) => [supplierName, warehouseName, settlementMonth],
    linesOf: ({ items }) => items,
    writeOff: 'all',
    // Money goes out here, so the payee is the known side. The account name is asked for first, as
    // it may differ from the supplier's name.
    partiesOf: (item) => ({ payeeName: firstPresent(item, 'supplierAccountName', 'supplierName') }),
    upload: uploadFinancePaymentAttachment,
    usualChannel: 'cash',
    options: financeApi.supplierSettlementOptions,
    // This mode reads one bill by its id and not a filtered list, so no row has to be matched.
    lookUp: async (id) => {
      const reply = await financeApi.supplierSettlementBillDetail(id);
      // The bill's fields may sit under `bill` or on the reply itself. The items are taken from
      // the reply in both cases and are set last, so they replace any items inside the bill. A
      // null reply is passed on as null.
      return reply && { ...(reply.bill ?? reply), items: reply.items };
    },
    pay: financeApi.paySupplierSettlement,
  },
};
