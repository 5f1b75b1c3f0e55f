import type { Booking } from '../rules/booking';
import { day, round, sum } from '../values';
import { appText } from '../words';
import { totalAmount, type Order } from './orders';

type ReturnStatus = 'pending' | 'approved' | 'rejected' | 'completed' | 'cancelled';

type ReturnLine = {
  id: number;
  orderItemId: number;
  quantity: number;
  costPrice: number;
  remark?: string;
  /** What of it the warehouse has got back; goods that had never left it don't come in again. */
  restockedQuantity?: number;
};

export type OrderReturn = {
  id: number;
  orderId: number;
  status: ReturnStatus;
  returnType: string;
  returnReason?: string;
  remark?: string;
  /** What the customer has got back for it. */
  refundAmount?: number;
  createdAt: string;
  updatedAt: string;
  items: ReturnLine[];
};

export const returnNoOf = ({ id }: { id: number }): string => `RT-${id}`;

export const returnAmount = (order: Order, { items }: OrderReturn): number =>
  round(
    sum(items, ({ orderItemId, quantity }) => {
      const line = order.items.find(({ id }) => id === orderItemId);
      return quantity * (line?.unitPrice ?? 0);
    }),
  );

/** The goods of a completed return, as they come into the stock. */
export const restocked = (order: Order, entry: OrderReturn): Required<Booking> => ({
  documentNo: returnNoOf(entry),
  type: appText('details.order.action.shortReturn'),
  createdAt: entry.updatedAt,
  lines: entry.items.map(({ orderItemId, restockedQuantity = 0 }) => ({
    skuId: order.items.find(({ id }) => id === orderItemId)!.skuId,
    warehouseId: order.warehouseId,
    quantity: restockedQuantity,
  })),
});

export const amountReturned = (returns: OrderReturn[], order: Order): number =>
  round(
    sum(
      returns.filter(({ orderId, status }) => orderId === order.id && status === 'completed'),
      (entry) => returnAmount(order, entry),
    ),
  );

export const amountDue = (returns: OrderReturn[], order: Order): number =>
  order.status === 'cancelled' ? 0 : Math.max(0, round(totalAmount(order) - amountReturned(returns, order)));

const reasons = [
  'Bruised on arrival',
  '缺斤少两',
  'Falsche Sorte geliefert',
  '注文より多く届いた',
  'Cold chain broken',
];
const types = ['after_sale', 'quality', 'delivery_reject'];

const usual: [ReturnStatus, count: number][] = [
  ['pending', 23],
  ['approved', 5],
  ['completed', 6],
  ['rejected', 3],
  ['cancelled', 3],
];

/** Returns of delivered orders, one each, on the day of the delivery. */
export function createReturns(orders: Order[]): OrderReturn[] {
  // Paid and unpaid orders, recent and older ones, in turn.
  const delivered = orders
    .filter(
      (order) => order.outboundStatus === 'completed' && order.deliveryDate < day(0) && !order.receiveConfirmStatus,
    )
    .sort((a, b) => (a.id % 7) - (b.id % 7));
  let id = 700;
  const returnOf = (order: Order, status: ReturnStatus, quantity: number): OrderReturn => ({
    id: ++id,
    orderId: order.id,
    status,
    returnType: types[id % types.length]!,
    returnReason: reasons[id % reasons.length],
    createdAt: `${order.deliveryDate} ${10 + (id % 8)}:${10 + (id % 50)}:00`,
    updatedAt: `${order.deliveryDate} 19:${10 + (id % 50)}:00`,
    items: [
      {
        id: id * 1000 + 1,
        orderItemId: order.items[0]!.id,
        quantity,
        costPrice: 0,
        ...(status === 'completed' && { restockedQuantity: quantity }),
      },
    ],
  });

  const returns = usual.flatMap(([status, count]) =>
    delivered.splice(0, count).map((order) => returnOf(order, status, Math.min(1, order.items[0]!.quantity))),
  );
  return [
    ...returns,
    returnOf(
      orders.find((order) => order.id === 9004)!,
      'approved',
      0.1,
    ),
  ];
}
