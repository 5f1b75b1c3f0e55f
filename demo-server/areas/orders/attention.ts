import { contains, equal, mapPage, pageOf } from '../../collection';
import type { Company } from '../../company';
import type { Order } from '../../data/orders';
import { get, post, refuse, type Route } from '../../router';
import { balance, exceptionsOf, lineOf, orderNoOf, orderWith } from '../../sales';
import { now, round } from '../../values';
import { exceptionWords, inLanguage } from '../../words';
import { newestFirst, orderRecord, orderTexts } from './records';

/** Orders that need somebody's attention: exceptions, and deliveries that arrived with other quantities. */
export function attentionRoutes(company: Company): Route[] {
  const exceptionRecord = (order: Order, locale: string) => ({
    ...orderRecord(company, order, locale),
    exceptionReasons: exceptionsOf(company, order).map((reason) => inLanguage(exceptionWords[reason], locale)),
  });

  const differenceRecord = (order: Order, locale: string) => {
    // The queue shows the state of the difference, not that of the order.
    const { status, statusText, items, ...record } = orderRecord(company, order, locale);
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

  return [
    get('/order/exceptions', 'erp:order-exception:view', ({ query, locale }) =>
      mapPage(
        pageOf(newestFirst(company.orders.filter((order) => exceptionsOf(company, order).length)), query, {
          keyword: contains((order) => orderTexts(company, order)),
        }),
        (order) => exceptionRecord(order, locale),
      ),
    ),
    get('/order/exceptions/:id', 'erp:order-exception:view', ({ params, locale }) =>
      exceptionRecord(orderWith(company, params.id), locale),
    ),

    get('/order/received-confirms', 'erp:order-received-confirm:view', ({ query, locale }) =>
      mapPage(
        pageOf(newestFirst(company.orders.filter(({ receiveConfirmStatus }) => receiveConfirmStatus)), query, {
          keyword: contains((order) => orderTexts(company, order)),
          receiveConfirmStatus: equal((order) => order.receiveConfirmStatus),
        }),
        (order) => differenceRecord(order, locale),
      ),
    ),
    get('/order/received-confirms/:id', 'erp:order-received-confirm:view', ({ params, locale }) =>
      differenceRecord(orderWith(company, params.id), locale),
    ),
    post('/order/received-confirms/:id/confirm', 'erp:order-received-confirm:confirm', ({ params }) => {
      const order = orderWith(company, params.id);
      if (order.receiveConfirmStatus !== 'pending') refuse(`${orderNoOf(order)} has no difference to confirm.`);
      order.receiveConfirmStatus = 'confirmed';
      order.receiveConfirmedAt = order.updatedAt = now();
      balance(company, order);
    }),
  ];
}
