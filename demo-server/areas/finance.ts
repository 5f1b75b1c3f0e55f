import { equal, mapPage, pageOf } from '../collection';
import type { Company } from '../company';
import type { Order } from '../data/orders';
import { get, type Route } from '../router';
import { newestFirst, orderRecord } from './orders/records';

/** Orders whose driver collects the money. */
export const codOrders = ({ orders }: Company): Order[] =>
  orders.filter(({ settlementMethod, outboundStatus }) => settlementMethod === 'cod' && outboundStatus === 'completed');

export const financeRoutes = (company: Company): Route[] => [
  get('/finance/cod-receipts/orders', 'erp:finance-cod:view', ({ query, locale }) =>
    mapPage(
      pageOf(newestFirst(codOrders(company)), query, {
        status: equal((order) => (order.payStatus === 'cod_pending' ? 'pending' : 'completed')),
      }),
      (order) => orderRecord(company, order, locale),
    ),
  ),
];
