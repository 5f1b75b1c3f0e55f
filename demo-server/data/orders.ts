import { round, sum } from '../values';
import { appText } from '../words';

export type OrderStatus = 'pending' | 'confirmed' | 'picking' | 'shipped' | 'completed' | 'cancelled';
type PayStatus = 'unpaid' | 'settled' | 'account_period' | 'balance_pending' | 'cod_pending' | 'refunded';

export type OrderLine = {
  id: number;
  skuId: number;
  quantity: number;
  shippedQuantity: number;
  unitPrice: number;
  remark?: string;
  /** What has arrived, where the customer reports another quantity than was shipped. */
  receivedQuantity?: number;
};

type PriceChange = {
  id: number;
  orderItemId: number;
  skuId: number;
  createdAt: string;
  quantity: number;
  oldUnitPrice: number;
  newUnitPrice: number;
  remark?: string;
};

export type Order = {
  id: number;
  customerId: number;
  warehouseId: number;
  status: OrderStatus;
  payStatus: PayStatus;
  settlementMethod: string;
  orderSource: 'erp' | 'import' | 'shop';
  outboundStatus: 'pending' | 'partial' | 'completed';
  /** Set once the customer has reported a difference. */
  receiveConfirmStatus?: 'pending' | 'confirmed';
  customerReceivedAt?: string;
  receiveConfirmedAt?: string;
  printCount: number;
  paidAmount: number;
  discountAmount: number;
  freightAmount: number;
  packageAmount: number;
  additionalFee: number;
  purchaseServiceFee: number;
  contactName?: string;
  contactPhone?: string;
  deliveryAddress: string;
  deliveryDate: string;
  deliveryDistance: number;
  deliveryTimeSlot?: string;
  expectedReceiveTime?: string;
  orderAttribute?: string;
  remark?: string;
  createdAt: string;
  updatedAt: string;
  items: OrderLine[];
  priceChanges: PriceChange[];
};

/** How an order waits for its money, by its settlement method. */
export const openPayStatus: Record<string, PayStatus> = {
  cash: 'unpaid',
  bank_transfer: 'unpaid',
  balance: 'balance_pending',
  account_period: 'account_period',
  cod: 'cod_pending',
};

export const paymentMethods = [
  { code: 'account_period', name: appText('details.order.pay.accountPeriod'), status: 1 },
  { code: 'cod', name: appText('details.order.method.cod'), status: 1 },
  { code: 'bank_transfer', name: appText('details.order.method.bankTransfer'), status: 1 },
  { code: 'balance', name: appText('details.order.method.balance'), status: 1 },
  { code: 'cash', name: appText('details.order.method.cash'), status: 0 },
];

const isSettledDifference = ({ receiveConfirmStatus }: Order) => receiveConfirmStatus === 'confirmed';

/** Once a difference is confirmed, what arrived counts as shipped. */
export const arrivedQuantity = (order: Order, line: OrderLine): number =>
  isSettledDifference(order) ? (line.receivedQuantity ?? line.shippedQuantity) : line.shippedQuantity;

/** What the customer pays for and may send back. */
export const soldQuantity = (order: Order, line: OrderLine): number =>
  isSettledDifference(order) ? arrivedQuantity(order, line) : line.quantity;

export const lineAmount = (order: Order, line: OrderLine): number => round(soldQuantity(order, line) * line.unitPrice);

export const goodsAmount = (order: Order): number => round(sum(order.items, (line) => lineAmount(order, line)));

export const totalAmount = (order: Order): number =>
  round(
    goodsAmount(order) -
      order.discountAmount +
      order.freightAmount +
      order.packageAmount +
      order.additionalFee +
      order.purchaseServiceFee,
  );

/** What is paid beyond the due amount goes back to the customer. An order is settled once nothing is missing any more. */
export function payBack(order: Order, due: number): number {
  const refund = Math.max(0, round(order.paidAmount - due));
  order.paidAmount = round(order.paidAmount - refund);
  if (refund > 0 && due === 0) {
    order.payStatus = 'refunded';
  } else if (due > 0 && order.paidAmount === due) {
    order.payStatus = 'settled';
  } else if (order.paidAmount < due && order.payStatus === 'settled') {
    order.payStatus = openPayStatus[order.settlementMethod] ?? 'unpaid';
  }
  return refund;
}
