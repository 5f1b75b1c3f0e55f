import { equal, mapPage, pageOf } from '../collection';
import type { Company } from '../company';
import type { Order } from '../data/orders';
import { ordersOf } from '../data/sales';
import { get } from '../router';
import { newestFirst, orderRecord } from './orders/records';

/** Orders whose driver collects the money. */
export const codOrders = (company: Company): Order[] =>
  ordersOf(company).filter(
    ({ settlementMethod, outboundStatus }) => settlementMethod === 'cod' && outboundStatus === 'completed',
  );

export const routes = [
  get('/finance/cod-receipts/orders', 'erp:finance-cod:view', ({ query, company }) =>
    mapPage(
      pageOf(newestFirst(codOrders(company)), query, {
        status: equal((order) => (order.payStatus === 'cod_pending' ? 'pending' : 'completed')),
      }),
      (order) => orderRecord(company, order),
    ),
  ),
];
