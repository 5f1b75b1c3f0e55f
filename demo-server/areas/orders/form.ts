import { contains, equal, mapPage, nextId, pageOf } from '../../collection';
import type { Company } from '../../company';
import { customersOf } from '../../data/customers';
import { masterDataOf } from '../../data/masterData';
import { openPayStatus, paymentMethods, totalAmount, type Order, type OrderLine } from '../../data/orders';
import { pickingOf } from '../../data/picking';
import { quoteOf } from '../../data/prices';
import { isOffered, skusOf, skuTexts } from '../../data/products';
import { ordersOf, returnsOf } from '../../data/sales';
import { stockQuantity } from '../../data/stock';
import { warehousesOf } from '../../data/warehouses';
import { customerRecord } from '../../records/customers';
import { productRecord } from '../../records/products';
import { get, post, refuse } from '../../router';
import { orderRefusals, refuseChanged } from '../../rules/refusals';
import { customerOf, orderNoOf, orderWith, refuseUnlessOpen, skuOf } from '../../rules/sales';
import { neededItems } from '../../sent';
import { now, numberOf, optionalText, textOf } from '../../values';
import { withValues } from '../../words';

type Body = Record<string, unknown>;

/** A text that is not sent is cleared. */
const deliveryFields = (body: Body) => ({
  contactName: optionalText(body.contactName),
  contactPhone: optionalText(body.contactPhone),
  deliveryAddress: optionalText(body.deliveryAddress) ?? refuse('The delivery address is missing.'),
  deliveryDistance: numberOf(body.deliveryDistance),
  deliveryTimeSlot: optionalText(body.deliveryTimeSlot),
  expectedReceiveTime: optionalText(body.expectedReceiveTime),
});

/** The lines of the form. A line that the order had before keeps its price, unless the customer is another. */
function linesOf(company: Company, body: Body, before: Pick<Order, 'id' | 'customerId' | 'items'>): OrderLine[] {
  const customer = customerOf(company, { customerId: numberOf(body.customerId) });
  const sent = neededItems(body);
  const firstNewId = nextId(before.items, before.id * 1000);
  return sent.map((item, index) => {
    const sku = skuOf(company, { skuId: numberOf(item.skuId) });
    const quantity = numberOf(item.quantity);
    if (quantity < sku.minOrderQuantity) {
      const { product, minOrderQuantity, unit } = sku;
      const values = { product: product.name, least: minOrderQuantity, unit: unit.name };
      refuse(withValues(orderRefusals.tooSmall, values));
    }
    // A product may stand in several lines.
    const earlier = sent.slice(0, index).filter(({ skuId }) => numberOf(skuId) === sku.id).length;
    const known = before.items.filter(({ skuId }) => skuId === sku.id)[earlier];
    return {
      id: known?.id ?? firstNewId + index,
      skuId: sku.id,
      quantity,
      shippedQuantity: known?.shippedQuantity ?? 0,
      unitPrice: known && before.customerId === customer.id ? known.unitPrice : quoteOf(company, sku, customer).price,
      remark: optionalText(item.remark),
    };
  });
}

function formFields(company: Company, body: Body, before: Pick<Order, 'id' | 'customerId' | 'items'>) {
  const settlementMethod = textOf(body.settlementMethod);
  const payStatus = openPayStatus[settlementMethod] ?? refuse('This settlement method is not offered.');
  const deliveryDate = textOf(body.deliveryDate);
  if (!/^\d{4}-\d{2}-\d{2}$/.test(deliveryDate)) refuse('The delivery date has to be written like 2026-03-09.');
  return {
    ...deliveryFields(body),
    items: linesOf(company, body, before),
    customerId: numberOf(body.customerId),
    warehouseId: numberOf(body.warehouseId) || (warehousesOf(company)[0]?.id ?? refuse('Open a warehouse first.')),
    settlementMethod,
    payStatus,
    deliveryDate,
    orderAttribute: optionalText(body.orderAttribute),
    remark: optionalText(body.remark),
    additionalFee: numberOf(body.additionalFee),
    discountAmount: numberOf(body.discountAmount),
    freightAmount: numberOf(body.freightAmount),
    packageAmount: numberOf(body.packageAmount),
    purchaseServiceFee: numberOf(body.purchaseServiceFee),
    updatedAt: now(),
  };
}

const refuseNegative = (order: Order) => totalAmount(order) < 0 && refuse(orderRefusals.discount);

export const routes = [
  get('/order/options', 'erp:order:view', ({ company }) => ({
    customers: customersOf(company).map((customer) => customerRecord(company, customer)),
    warehouses: warehousesOf(company),
    paymentMethods,
    productCategories: masterDataOf(company).productCategories,
    orderConfig: { defaultSettlementMethod: 'account_period' },
  })),
  get('/order/select-products', 'erp:order:create', ({ query, company }) => {
    const customer = customerOf(company, { customerId: numberOf(query.get('customerId')) });
    const warehouseId = numberOf(query.get('warehouseId'));
    return mapPage(
      pageOf(skusOf(company).filter(isOffered), query, {
        keyword: contains(skuTexts),
        categoryId: equal((sku) => sku.product.category.id),
      }),
      (sku) => ({
        ...productRecord(sku),
        salePrice: sku.price,
        effectivePrice: quoteOf(company, sku, customer).price,
        availableQuantity: sku.saleQuantity ?? stockQuantity(company, sku.id, warehouseId),
      }),
    );
  }),
  post('/order/create', 'erp:order:create', ({ body, company }) => {
    const id = nextId(ordersOf(company));
    const order: Order = {
      ...formFields(company, body, { id, customerId: 0, items: [] }),
      id,
      status: 'pending',
      orderSource: 'erp',
      outboundStatus: 'pending',
      printCount: 0,
      paidAmount: 0,
      createdAt: now(),
      priceChanges: [],
    };
    refuseNegative(order);
    ordersOf(company).push(order);
    return { id, orderNo: orderNoOf(order) };
  }),
  post('/order/:id/update', 'erp:order:update', ({ params, body, company }) => {
    const order = orderWith(company, params.id);
    refuseUnlessOpen(order);
    if (order.paidAmount > 0) refuseChanged(orderNoOf(order));
    if (returnsOf(company).some(({ orderId }) => orderId === order.id)) {
      refuse(withValues(orderRefusals.hasReturn, { no: orderNoOf(order) }));
    }
    const changed = { ...order, ...formFields(company, body, order) };
    refuseNegative(changed);
    Object.assign(order, changed);
    // What was picked has to be looked at again.
    const picking = pickingOf(company).get(order.id);
    if (picking) picking.isDone = false;
    return { id: order.id, orderNo: orderNoOf(order) };
  }),
  post('/order/:id/address', 'erp:order:update-address', ({ params, body, company }) => {
    const order = orderWith(company, params.id);
    refuseUnlessOpen(order);
    Object.assign(order, deliveryFields(body), { updatedAt: now() });
  }),
];
