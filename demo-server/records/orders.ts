/*
 * Turns an order into the record that is sent out, adding texts, names and amounts worked out from
 * its lines and returns. It also lists the texts an order can be found by. Delivery records take
 * their items from here, so a change to the lines shows there too.
 */
import type { Company } from '../company';
import { arrivedQuantity, goodsAmount, lineAmount, totalAmount, type Order } from '../data/orders';
import { warehouseNameOf } from '../data/warehouses';
import { customerOf, orderNoOf, returnedAmount, returnedQuantity, skuOf, unpaidAmount } from '../rules/sales';
import { sum } from '../values';
import { appText } from '../words';
import { productRecord } from './products';

export const orderStatusTexts = {
  pending: appText('orders.status.pending'),
  confirmed: appText('orders.status.confirmed'),
  picking: appText('details.order.status.picking'),
  shipped: appText('orders.status.delivering'),
  completed: appText('orders.status.completed'),
  cancelled: appText('orders.status.canceled'),
};

/**
 * What is set after a spread wins. In a line, the order's own fields replace those of the product
 * with the same name, and then `shippedQuantity` gives way to what `arrivedQuantity` works out.
 */
export function orderRecord(company: Company, order: Order) {
  // Only takes the price changes out, so that they don't become part of the record.
  const { priceChanges, ...facts } = order;
  const customer = customerOf(company, order);
  return {
    ...facts,
    orderNo: orderNoOf(order),
    statusText: orderStatusTexts[order.status],
    customerName: customer.name,
    customerCode: customer.code,
    customerGroupName: customer.group.name,
    customer: { id: customer.id, name: customer.name, phone: customer.phone },
    warehouseName: warehouseNameOf(company, order.warehouseId),
    isPrinted: Math.min(1, order.printCount),
    subtotalAmount: goodsAmount(order),
    totalAmount: totalAmount(order),
    returnAmount: returnedAmount(company, order),
    unpaidAmount: unpaidAmount(company, order),
    skuSpeciesCount: order.items.length,
    orderQuantity: sum(order.items, ({ quantity }) => quantity),
    items: order.items.map((line) => ({
      ...productRecord(skuOf(company, line)),
      ...line,
      shippedQuantity: arrivedQuantity(order, line),
      returnedQuantity: returnedQuantity(company, line),
      amount: lineAmount(order, line),
    })),
  };
}

/** The texts in which an order is searched for. */
export function orderTexts(company: Company, order: Order): (string | undefined)[] {
  // The number, name and code are worked out or looked up rather than stored in the order, hence
  // the need for the company.
  const customer = customerOf(company, order);
  // Entries may be undefined, so whoever searches has to skip those. The customer's own phone and
  // the contact of this order both count.
  return [orderNoOf(order), customer.name, customer.code, customer.phone, order.contactName, order.contactPhone];
}
