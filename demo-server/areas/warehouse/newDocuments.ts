// Documents that people enter by hand, and those with which the goods of an order leave.

import type { Company } from '../../company';
import { purchaseNoOf } from '../../data/purchaseOrders';
import type { StockDocumentLine } from '../../data/stockDocuments';
import { warehousesOf } from '../../data/warehouses';
import { post, refuse, type Call } from '../../router';
import { addDocument, bookQuantity, type NewDocument } from '../../rules/documents';
import { sendOut } from '../../rules/outbound';
import { purchaseOrderWith } from '../../rules/purchases';
import { refuseChanged } from '../../rules/refusals';
import { orderWith, skuOf } from '../../rules/sales';
import { neededItems, notNegative, quantityFrom, sentItems } from '../../sent';
import { now, numberOf, optionalText, round } from '../../values';
import { appText, withValues } from '../../words';

type Body = Record<string, unknown>;
type Line = Omit<StockDocumentLine, 'id'>;

const warehouseWith = (company: Company, id: unknown) =>
  warehousesOf(company).find((warehouse) => warehouse.id === numberOf(id)) ?? refuse('Choose a warehouse.');

const linesOf = (company: Company, body: Body, read: (item: Body, line: Line) => Partial<Line>): Line[] =>
  neededItems(body).map((item) => {
    const line = {
      skuId: skuOf(company, { skuId: numberOf(item.skuId) }).id,
      quantity: 0,
      batchNo: optionalText(item.batchNo),
      locationId: numberOf(item.locationId) || undefined,
      remark: optionalText(item.remark),
    };
    return { ...line, ...read(item, line) };
  });

const movedLines = (company: Company, body: Body) =>
  linesOf(company, body, (item) => ({
    quantity: quantityFrom(item.quantity),
    unitCost: item.unitCost === undefined ? undefined : notNegative(item.unitCost),
    productionDate: optionalText(item.productionDate),
    expiryDate: optionalText(item.expiryDate),
  }));

type Facts = Pick<NewDocument, 'kind' | 'items'> & Partial<NewDocument>;

/** A document that somebody enters: its head is the same for all kinds. */
const enterDocument = ({ company, account, body }: Call<string, 'staff'>, facts: Facts) =>
  addDocument(company, {
    warehouseId: warehouseWith(company, body.warehouseId ?? body.fromWarehouseId).id,
    operatorName: account.nickname,
    completedAt: optionalText(body.completedAt),
    remark: optionalText(body.remark),
    ...facts,
  });

/** What arrives of a purchase: some of its goods now, the others later. */
function receive(call: Call<string, 'staff'>) {
  const { company, body } = call;
  const order = purchaseOrderWith(company, body.purchaseOrderId);
  if (order.status === 'cancelled') refuseChanged(purchaseNoOf(order));
  const sent = sentItems(body);
  if (!sent.length) refuse(appText('details.purchaseInbound.validation.keepPositiveItem'));
  const arrived = sent.map((item) => {
    const line = order.items.find(({ id }) => id === numberOf(item.purchaseOrderItemId));
    if (!line) return refuse(`${purchaseNoOf(order)} has no such line.`);
    const quantity = numberOf(item.quantity);
    if (quantity <= 0 || quantity > round(line.quantity - line.receivedQuantity, 3)) {
      const product = skuOf(company, line).product.name;
      refuse(withValues(appText('details.purchaseInbound.validation.invalidQuantity'), { product }));
    }
    return { line, item, quantity };
  });

  const document = enterDocument(call, {
    kind: 'inbound',
    purchaseOrderId: order.id,
    items: arrived.map(({ line, item, quantity }) => ({
      skuId: line.skuId,
      quantity,
      unitCost: line.unitPrice,
      batchNo: optionalText(item.batchNo) ?? purchaseNoOf(order),
      productionDate: optionalText(item.productionDate),
      expiryDate: optionalText(item.expiryDate),
    })),
  });
  for (const { line, quantity } of arrived) line.receivedQuantity = round(line.receivedQuantity + quantity, 3);
  if (order.items.every((line) => line.receivedQuantity >= line.quantity)) {
    order.status = 'received';
    order.receivedAt ??= now();
  }
  return document;
}

export const routes = [
  post('/warehouse/inbound/from-purchase-order', 'erp:stock-inbound:create', (call) => receive(call)),
  post('/warehouse/inbound/manual', 'erp:stock-inbound:create', (call) =>
    enterDocument(call, { kind: 'inbound', items: movedLines(call.company, call.body) }),
  ),
  post('/warehouse/outbound/manual', 'erp:stock-outbound:create', (call) =>
    enterDocument(call, { kind: 'outbound', items: movedLines(call.company, call.body) }),
  ),
  post('/warehouse/transfer', 'erp:stock-transfer:create', (call) => {
    const { company, body } = call;
    const toWarehouseId = warehouseWith(company, body.toWarehouseId).id;
    if (toWarehouseId === numberOf(body.fromWarehouseId)) refuse('The goods are in this warehouse already.');
    return enterDocument(call, { kind: 'transfer', toWarehouseId, items: movedLines(company, body) });
  }),
  post('/warehouse/check', 'erp:stock-check:create', (call) => {
    const { company, body } = call;
    const { id } = warehouseWith(company, body.warehouseId);
    const items = linesOf(company, body, (item, line) => {
      const beforeQuantity = bookQuantity(company, id, line);
      const actualQuantity = notNegative(item.actualQuantity);
      return { beforeQuantity, actualQuantity, quantity: round(actualQuantity - beforeQuantity, 3) };
    });
    return enterDocument(call, { kind: 'check', items });
  }),
  // Somebody has to look at the broken goods first.
  post('/warehouse/breakage', 'erp:stock-breakage:create', (call) =>
    enterDocument(call, {
      kind: 'breakage',
      status: 'pending',
      sourceType: call.body.sourceType === 'adjust_profit' ? 'adjust_profit' : 'adjust_loss',
      items: movedLines(call.company, call.body),
    }),
  ),
  post('/warehouse/cost-adjustments', 'erp:cost-adjustment:create', (call) =>
    enterDocument(call, {
      kind: 'cost-adjustment',
      items: linesOf(call.company, call.body, (item) => ({ unitCost: notNegative(item.latestUnitCost) })),
    }),
  ),

  post('/warehouse/outbound/from-order', 'erp:stock-outbound:create', ({ body, company, account }) =>
    sendOut(company, orderWith(company, body.orderId), {
      warehouseId: warehouseWith(company, body.warehouseId).id,
      operatorName: account.nickname,
      remark: optionalText(body.remark),
      driverId: numberOf(body.driverId) || undefined,
      vehicleId: numberOf(body.vehicleId) || undefined,
      routeId: numberOf(body.routeId) || undefined,
    }),
  ),
];
