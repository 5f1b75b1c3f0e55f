// What customers, drivers, suppliers and the company owe each other. All of it is reckoned from orders, returns,
// purchases and payments, so that lists, details and reports agree.

import type { Company } from '../company';
import { customersOf, type Customer } from '../data/customers';
import type { Order } from '../data/orders';
import { paymentsOf, type Payment } from '../data/payments';
import { payableAmount, purchaseOrdersOf, type PurchaseOrder } from '../data/purchaseOrders';
import { ordersOf } from '../data/sales';
import { suppliersOf, type Supplier } from '../data/suppliers';
import { day, round, sum } from '../values';
import { dueAmount, unpaidAmount } from './sales';

type Numbered = { id: number };

const settledBy = (payment: Payment, { id }: Numbered) =>
  sum(payment.settles, (part) => (part.id === id ? part.amount : 0)) * (payment.kind === 'refund' ? -1 : 1);

/** The payments for some orders, without refunds. */
export const paymentsForOrders = (company: Company, orders: Order[]): Payment[] =>
  paymentsOf(company).filter(
    (payment) =>
      (payment.kind === 'order' || payment.kind === 'driver') && orders.some((order) => settledBy(payment, order)),
  );

export const paymentsForPurchases = (company: Company, purchases: PurchaseOrder[]): Payment[] =>
  paymentsOf(company).filter(
    (payment) => payment.kind === 'supplier' && purchases.some((purchase) => settledBy(payment, purchase)),
  );

/** What the company has received for an order. */
export const receivedAmount = (company: Company, order: Order): number =>
  round(
    sum(
      paymentsOf(company).filter(({ kind }) => kind !== 'supplier'),
      (payment) => settledBy(payment, order),
    ),
  );

/** What the customer has paid to the driver, who hasn't handed it in yet. */
export const cashWithDriver = (company: Company, order: Order): number =>
  order.settlementMethod === 'cod' ? round(order.paidAmount - receivedAmount(company, order)) : 0;

/** The orders that have left the warehouse and are paid in this way. */
const deliveredOrders = (company: Company, settlementMethod: string): Order[] =>
  ordersOf(company).filter(
    (order) =>
      order.settlementMethod === settlementMethod &&
      order.outboundStatus === 'completed' &&
      order.status !== 'cancelled',
  );

export const uncollectedOrders = (company: Company): Order[] =>
  deliveredOrders(company, 'cod').filter((order) => unpaidAmount(company, order) > 0);

/** What a customer owes for the orders that its balance should have paid. */
export const balanceOrders = (company: Company, { id }: Numbered): Order[] =>
  deliveredOrders(company, 'balance').filter((order) => order.customerId === id && unpaidAmount(company, order) > 0);

export type CustomerBill = Numbered & {
  billNo: string;
  customer: Customer;
  orders: Order[];
  createdAt: string;
  amount: number;
  unpaidAmount: number;
};

/** What a customer took on account in one month is one bill. */
export const customerBillsOf = (company: Company): CustomerBill[] =>
  customersOf(company).flatMap((customer) => {
    const orders = deliveredOrders(company, 'account_period').filter(({ customerId }) => customerId === customer.id);
    return grouped(orders, ({ deliveryDate }) => deliveryDate.slice(2, 7).replace('-', '')).map(([month, own]) => {
      const id = Number(`${customer.id}${month}`);
      return {
        id,
        billNo: `AP-${id}`,
        customer,
        orders: own,
        createdAt: own.map((order) => order.createdAt).sort()[0]!,
        amount: round(sum(own, (order) => dueAmount(company, order))),
        unpaidAmount: round(sum(own, (order) => unpaidAmount(company, order))),
      };
    });
  });

export const unsettledAmount = (company: Company, purchase: PurchaseOrder): number =>
  round(
    payableAmount(purchase) - sum(paymentsForPurchases(company, [purchase]), (entry) => settledBy(entry, purchase)),
  );

const receivedPurchases = (company: Company): PurchaseOrder[] =>
  purchaseOrdersOf(company).filter((purchase) => payableAmount(purchase) > 0);

/** Goods are checked for two weeks before their purchase goes onto a bill. */
const isBilled = ({ receivedAt = day(0) }: PurchaseOrder) => receivedAt < day(-13);

export const unbilledPurchases = (company: Company): PurchaseOrder[] =>
  receivedPurchases(company).filter((purchase) => !isBilled(purchase));

export type SupplierBill = Numbered & {
  billNo: string;
  supplier: Supplier;
  settlementMonth: string;
  purchases: PurchaseOrder[];
  createdAt: string;
  amount: number;
  unsettledAmount: number;
};

/** Suppliers send two bills a month, for the goods up to the 15th and for the others. */
export const supplierBillsOf = (company: Company): SupplierBill[] =>
  suppliersOf(company).flatMap((supplier) => {
    const purchases = receivedPurchases(company).filter(
      (purchase) => purchase.supplierId === supplier.id && isBilled(purchase),
    );
    return grouped(
      purchases,
      ({ createdAt }) => `${createdAt.slice(0, 7)}${createdAt.slice(8, 10) > '15' ? 2 : 1}`,
    ).map(([half, own]) => {
      const id = Number(`${supplier.id}${half.slice(2).replace('-', '')}`);
      return {
        id,
        billNo: `SB-${id}`,
        supplier,
        settlementMonth: half.slice(0, 7),
        purchases: own,
        createdAt: own
          .map(({ receivedAt = '' }) => receivedAt)
          .sort()
          .at(-1)!,
        amount: round(sum(own, payableAmount)),
        unsettledAmount: round(sum(own, (purchase) => unsettledAmount(company, purchase))),
      };
    });
  });

function grouped<Row>(rows: Row[], keyOf: (row: Row) => string): [key: string, rows: Row[]][] {
  const groups = new Map<string, Row[]>();
  for (const row of rows) groups.set(keyOf(row), [...(groups.get(keyOf(row)) ?? []), row]);
  return [...groups].sort(([a], [b]) => b.localeCompare(a));
}
