import { part, type Company } from '../company';
import { regularsOf } from './customers';
import { createOrders } from './orderBook';
import { payBack, type Order } from './orders';
import { skusOf } from './products';
import { amountDue, createReturns, restocked, type OrderReturn } from './returns';
import { addHistory } from './stock';

/** Orders and returns are made together, since a return changes what its order comes to. */
const salesOf = part<{ orders: Order[]; returns: OrderReturn[] }>({
  empty: () => ({ orders: [], returns: [] }),
  filled: (company) => {
    const orders = createOrders(regularsOf(company), skusOf(company));
    const returns = createReturns(orders);
    for (const order of orders) {
      const refundAmount = payBack(order, amountDue(returns, order));
      const completed = returns.find(({ orderId, status }) => orderId === order.id && status === 'completed');
      if (completed) completed.refundAmount = refundAmount;
    }
    return { orders, returns };
  },
});

export const ordersOf = (company: Company): Order[] => salesOf(company).orders;
export const returnsOf = (company: Company): OrderReturn[] => salesOf(company).returns;

addHistory((company) =>
  returnsOf(company)
    .filter(({ status }) => status === 'completed')
    .map((entry) =>
      restocked(
        ordersOf(company).find(({ id }) => id === entry.orderId)!,
        entry,
      ),
    ),
);
