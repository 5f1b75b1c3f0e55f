import { contains, equal, mapPage, nextId, pageOf } from '../../collection';
import type { Company } from '../../company';
import {
  payableAmount,
  purchaseAmount,
  purchaseNoOf,
  purchaseOrdersOf,
  type PurchaseOrder,
} from '../../data/purchaseOrders';
import { warehousesOf } from '../../data/warehouses';
import { buyerWith, purchaseOrderWith, supplierItemsOf, supplierWith } from '../../purchases';
import { get, post, refuse } from '../../router';
import { skuOf } from '../../sales';
import { now, numberOf, round, textOf } from '../../values';
import { appText } from '../../words';
import { newestFirst, productRecord } from '../orders/records';

const statusTexts = {
  confirmed: appText('operations.purchase.status.pendingInbound'),
  received: appText('operations.purchase.status.received'),
  cancelled: appText('details.order.status.cancelled'),
};

export function purchaseOrderRecord(company: Company, order: PurchaseOrder) {
  return {
    ...order,
    purchaseNo: purchaseNoOf(order),
    supplierName: supplierWith(company, order.supplierId).name,
    warehouseName: warehousesOf(company).find(({ id }) => id === order.warehouseId)?.name,
    statusText: statusTexts[order.status],
    totalAmount: purchaseAmount(order),
    payableAmount: order.status === 'received' ? payableAmount(order) : purchaseAmount(order),
    actualPurchaseAmount: payableAmount(order),
    purchaseDate: order.createdAt.slice(0, 10),
    items: order.items.map(({ quantity, ...line }) => ({
      ...productRecord(skuOf(company, line)),
      ...line,
      plannedQuantity: quantity,
      actualQuantity: quantity,
      amount: round(quantity * line.unitPrice),
    })),
  };
}

export const routes = [
  get('/purchase/orders', 'erp:purchase-order:view', ({ query, company }) =>
    mapPage(
      pageOf(newestFirst(purchaseOrdersOf(company)), query, {
        status: equal((order) => order.status),
        keyword: contains((order) => [
          purchaseNoOf(order),
          order.buyerName,
          supplierWith(company, order.supplierId).name,
        ]),
      }),
      (order) => purchaseOrderRecord(company, order),
    ),
  ),
  get('/purchase/orders/:id', 'erp:purchase-order:view', ({ params, company }) =>
    purchaseOrderRecord(company, purchaseOrderWith(company, params.id)),
  ),
  post('/purchase/orders', 'erp:purchase-order:create', ({ body, company }) => {
    const orders = purchaseOrdersOf(company);
    const sent = Array.isArray(body.items) ? (body.items as Record<string, unknown>[]) : [];
    if (!sent.length) refuse('A purchase order needs at least one product.');
    const supplier = supplierWith(company, body.supplierId);
    const warehouses = warehousesOf(company);
    const warehouse =
      warehouses.find(({ id }) => id === numberOf(body.warehouseId)) ??
      warehouses.find(({ isDefault }) => isDefault === 1) ??
      refuse('Choose a warehouse.');
    const id = nextId(orders);
    const order: PurchaseOrder = {
      id,
      supplierId: supplier.id,
      buyerName: buyerWith(company, body.buyerId).name,
      warehouseId: warehouse.id,
      sourceType: body.sourceType === 'temp' ? 'temp' : 'manual',
      status: 'confirmed',
      createdAt: now(),
      remark: textOf(body.remark) || undefined,
      items: sent.map((item, place) => {
        const sku = skuOf(company, { skuId: numberOf(item.skuId) });
        const terms = supplierItemsOf(company, sku).find(({ supplierId }) => supplierId === supplier.id);
        return {
          id: id * 100 + place + 1,
          skuId: sku.id,
          quantity: numberOf(item.actualQuantity),
          receivedQuantity: 0,
          returnedQuantity: 0,
          unitPrice:
            item.unitPrice === undefined ? (terms?.supplierPrice ?? sku.purchasePrice) : numberOf(item.unitPrice),
          remark: textOf(item.remark) || undefined,
        };
      }),
    };
    orders.push(order);
    return purchaseOrderRecord(company, order);
  }),
];
