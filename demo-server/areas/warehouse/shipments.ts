// The orders whose goods still have to leave the warehouse.

import { contains, mapPage, pageOf } from '../../collection';
import type { Company } from '../../company';
import type { Order } from '../../data/orders';
import { ordersOf } from '../../data/sales';
import { warehousesOf } from '../../data/warehouses';
import { orderRecord, orderTexts } from '../../records/orders';
import { get, post, refuse } from '../../router';
import { sendOut } from '../../rules/outbound';
import { orderWith } from '../../rules/sales';
import { numberOf, optionalText } from '../../values';

function shipmentRecord(company: Company, order: Order) {
  const record = orderRecord(company, order);
  return { ...record, itemCount: record.items.length, totalQuantity: record.orderQuantity };
}

const isWaiting = ({ status, outboundStatus }: Order) =>
  (status === 'confirmed' || status === 'picking') && outboundStatus !== 'completed';

export const routes = [
  get('/warehouse/shipments', 'erp:stock-shipments:view', ({ query, company }) => {
    const orders = ordersOf(company).filter((order) => isWaiting(order) || order.outboundStatus !== 'pending');
    // What is being picked leaves first, and of that what is due first.
    const isPicked = ({ status }: Order) => Number(status === 'picking');
    const soonest = [...orders].sort(
      (a, b) => isPicked(b) - isPicked(a) || a.deliveryDate.localeCompare(b.deliveryDate) || a.id - b.id,
    );
    return mapPage(
      pageOf(soonest, query, {
        orderScope: (order, scope) => scope !== 'waiting_outbound' || isWaiting(order),
        keyword: contains((order) => orderTexts(company, order)),
      }),
      (order) => shipmentRecord(company, order),
    );
  }),
  get('/warehouse/shipments/:id', 'erp:stock-shipments:view', ({ params, company }) =>
    shipmentRecord(company, orderWith(company, params.id)),
  ),
  post('/warehouse/shipments/:id/outbound', 'erp:stock-shipments:outbound', ({ params, body, company, account }) => {
    const warehouse = warehousesOf(company).find(({ id }) => id === numberOf(body.warehouseId));
    return sendOut(company, orderWith(company, params.id), {
      warehouseId: warehouse?.id ?? refuse('Choose a warehouse.'),
      operatorName: account.nickname,
      remark: optionalText(body.remark),
    });
  }),
  post('/warehouse/shipments/:id/print', 'erp:stock-shipments:print', ({ params, company }) => {
    orderWith(company, params.id).printCount++;
  }),
];
