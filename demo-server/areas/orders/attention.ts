import { contains, equal, mapPage, newestFirst, pageOf } from '../../collection';
import type { Company } from '../../company';
import type { Order } from '../../data/orders';
import { ordersOf } from '../../data/sales';
import { orderRecord, orderTexts } from '../../records/orders';
import { get, post } from '../../router';
import { refuseChanged } from '../../rules/refusals';
import { balance, exceptionsOf, lineOf, orderNoOf, orderWith, type OrderException } from '../../rules/sales';
import { now, round } from '../../values';
import type { Words } from '../../words';

const exceptionTexts = {
  late: {
    'zh-CN': '已过配送日期仍未出库',
    'zh-TW': '已過配送日期仍未出庫',
    'en-US': 'Due, but not shipped',
    'id-ID': 'Jatuh tempo, belum dikirim',
    'ja-JP': '配送日を過ぎても未出庫',
    'de-DE': 'Fällig, aber nicht versendet',
  },
  noPhone: {
    'zh-CN': '缺少收货电话',
    'zh-TW': '缺少收貨電話',
    'en-US': 'No phone number for the delivery',
    'id-ID': 'Tanpa nomor telepon penerima',
    'ja-JP': '納品先の電話番号なし',
    'de-DE': 'Keine Telefonnummer für die Lieferung',
  },
  credit: {
    'zh-CN': '超出客户信用额度',
    'zh-TW': '超出客戶信用額度',
    'en-US': 'Above the credit limit',
    'id-ID': 'Melebihi batas kredit',
    'ja-JP': '与信限度額を超過',
    'de-DE': 'Über dem Kreditlimit',
  },
} satisfies Record<OrderException, Words>;

const exceptionRecord = (company: Company, order: Order) => ({
  ...orderRecord(company, order),
  exceptionReasons: exceptionsOf(company, order).map((reason) => exceptionTexts[reason]),
});

const differenceRecord = (company: Company, order: Order) => {
  // The queue shows the state of the difference, not that of the order.
  const { status, statusText, items, ...record } = orderRecord(company, order);
  const changed = items.filter(({ receivedQuantity }) => receivedQuantity !== undefined);
  const pending = order.receiveConfirmStatus === 'pending' ? changed.length : 0;
  return {
    ...record,
    itemCount: items.length,
    modifiedItemCount: changed.length,
    pendingItemCount: pending,
    confirmedItemCount: changed.length - pending,
    items: changed.map((line) => {
      const received = line.receivedQuantity ?? 0;
      const { shippedQuantity } = lineOf(order, { orderItemId: line.id });
      const differenceQuantity = round(received - shippedQuantity, 3);
      return {
        ...line,
        shippedQuantity,
        customerReceivedQuantity: received,
        differenceQuantity,
        differenceAmount: round(differenceQuantity * line.unitPrice),
        ...(pending ? {} : { receiveConfirmedAt: order.receiveConfirmedAt, receiveConfirmQuantity: received }),
      };
    }),
  };
};

/** Orders that need somebody's attention: exceptions, and deliveries that arrived with other quantities. */
export const routes = [
  get('/order/exceptions', 'erp:order-exception:view', ({ query, company }) =>
    mapPage(
      pageOf(newestFirst(ordersOf(company).filter((order) => exceptionsOf(company, order).length)), query, {
        keyword: contains((order) => orderTexts(company, order)),
      }),
      (order) => exceptionRecord(company, order),
    ),
  ),
  get('/order/exceptions/:id', 'erp:order-exception:view', ({ params, company }) =>
    exceptionRecord(company, orderWith(company, params.id)),
  ),

  get('/order/received-confirms', 'erp:order-received-confirm:view', ({ query, company }) =>
    mapPage(
      pageOf(newestFirst(ordersOf(company).filter(({ receiveConfirmStatus }) => receiveConfirmStatus)), query, {
        keyword: contains((order) => orderTexts(company, order)),
        receiveConfirmStatus: equal((order) => order.receiveConfirmStatus),
      }),
      (order) => differenceRecord(company, order),
    ),
  ),
  get('/order/received-confirms/:id', 'erp:order-received-confirm:view', ({ params, company }) =>
    differenceRecord(company, orderWith(company, params.id)),
  ),
  post('/order/received-confirms/:id/confirm', 'erp:order-received-confirm:confirm', ({ params, company }) => {
    const order = orderWith(company, params.id);
    if (order.receiveConfirmStatus !== 'pending') refuseChanged(orderNoOf(order));
    order.receiveConfirmStatus = 'confirmed';
    order.receiveConfirmedAt = order.updatedAt = now();
    balance(company, order);
  }),
];
