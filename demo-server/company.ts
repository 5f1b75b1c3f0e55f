import { createAlarms } from './data/alarms';
import { createCustomers, type Customer } from './data/customers';
import { createOrders } from './data/orderBook';
import type { Order } from './data/orders';
import { createSkus, type Sku } from './data/products';
import { createPurchasing } from './data/purchasing';
import { createReturns, type OrderReturn } from './data/returns';
import { createShipments, type DeliveryTask, type StockDocument } from './data/shipments';
import { balance } from './sales';

export type Company = {
  customers: Customer[];
  skus: Sku[];
  orders: Order[];
  returns: OrderReturn[];
  deliveryTasks: DeliveryTask[];
  stockDocuments: StockDocument[];
  alarms: ReturnType<typeof createAlarms>;
  purchasing: ReturnType<typeof createPurchasing>;
};

/** All that the demo company knows, as it stands when a server starts. The areas read and change it. */
export function openCompany(): Company {
  const customers = createCustomers();
  const skus = createSkus();
  const orders = createOrders(customers, skus);
  const company = {
    customers,
    skus,
    orders,
    returns: createReturns(orders),
    ...createShipments(orders),
    alarms: createAlarms(customers, skus),
    purchasing: createPurchasing(skus),
  };
  for (const order of orders) {
    const refundAmount = balance(company, order);
    const completed = company.returns.find(({ orderId, status }) => orderId === order.id && status === 'completed');
    if (completed) completed.refundAmount = refundAmount;
  }
  return company;
}
