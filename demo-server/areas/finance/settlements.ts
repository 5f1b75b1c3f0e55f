import { contains, equal, found, mapPage, pageOf, rowWith, withSummary } from '../../collection';
import type { Company } from '../../company';
import { customersOf, type Customer } from '../../data/customers';
import type { Order } from '../../data/orders';
import { payableAmount, purchaseNoOf, type PurchaseOrder } from '../../data/purchaseOrders';
import { ordersOf } from '../../data/sales';
import { suppliersOf } from '../../data/suppliers';
import { warehouseNameOf } from '../../data/warehouses';
import { get } from '../../router';
import {
  balanceOrders,
  cashWithDriver,
  customerBillsOf,
  paymentsForOrders,
  paymentsForPurchases,
  receivedAmount,
  supplierBillsOf,
  unbilledPurchases,
  uncollectedOrders,
  unsettledAmount,
  type CustomerBill,
  type SupplierBill,
} from '../../rules/money';
import { customerOf, dueAmount, unpaidAmount } from '../../rules/sales';
import { round, sum } from '../../values';
import { driverNameOf, orderFacts, orderLine, paymentRecord, settlementState } from './records';

/** The order and its customer have ids of their own beside that of the item. */
const orderItem = (company: Company, order: Order, amount: number, open: number) => ({
  id: 400_000 + order.id,
  orderId: order.id,
  ...orderFacts(company, order),
  driverName: driverNameOf(company, order),
  ...settlementState(amount, open),
  amount,
  paidAmount: round(amount - open),
  unpaidAmount: open,
  orders: [orderLine(company, order)],
  payments: paymentsForOrders(company, [order]).map(paymentRecord),
});

const customerName = <Row>(company: Company, customerIdOf: (row: Row) => { customerId: number }) =>
  contains((row: Row) => {
    const { name, code, phone } = customerOf(company, customerIdOf(row));
    return [name, code, phone];
  });

/** A list shows what is open; asked for by its id, an order comes also once it is settled. */
const openOr = (query: URLSearchParams, company: Company, open: Order[]) =>
  query.has('orderIds[]') ? ordersOf(company).filter(({ settlementMethod }) => settlementMethod === 'cod') : open;

const orderIds = equal(({ id }: Order) => id);

const customerBill = (company: Company, { customer, orders, unpaidAmount: open, ...bill }: CustomerBill) => ({
  ...bill,
  customerId: customer.id,
  customerCode: customer.code,
  customerName: customer.name,
  warehouseName: warehouseNameOf(company, orders[0]!.warehouseId),
  ...settlementState(bill.amount, open),
  paidAmount: round(bill.amount - open),
  unpaidAmount: open,
});

const supplierBill = (company: Company, { supplier, purchases, unsettledAmount: open, ...bill }: SupplierBill) => ({
  ...bill,
  supplierId: supplier.id,
  supplierCode: supplier.code,
  supplierName: supplier.name,
  warehouseName: warehouseNameOf(company, purchases[0]!.warehouseId),
  ...settlementState(bill.amount, open),
  paidAmount: round(bill.amount - open),
  unsettledAmount: open,
});

const purchaseLine = (company: Company, purchase: PurchaseOrder) => {
  const supplier = suppliersOf(company).find(({ id }) => id === purchase.supplierId);
  return {
    id: purchase.id,
    sourceKey: `purchase-${purchase.id}`,
    purchaseNo: purchaseNoOf(purchase),
    sourceNo: purchaseNoOf(purchase),
    supplierName: supplier?.name,
    supplierCode: supplier?.code,
    occurredAt: purchase.receivedAt,
    createdAt: purchase.createdAt,
    ...settlementState(payableAmount(purchase), unsettledAmount(company, purchase)),
    amount: payableAmount(purchase),
    unsettledAmount: unsettledAmount(company, purchase),
  };
};

/** Bills are pending until nothing is open any more. */
const isPending = (open: number, status: string) => (status === 'pending') === open > 0;

export const routes = [
  get('/finance/cod-receipts/orders', 'erp:finance-cod:view', ({ query, company }) =>
    mapPage(
      pageOf(openOr(query, company, uncollectedOrders(company)), query, {
        'orderIds[]': orderIds,
        customerName: customerName(company, (order) => order),
      }),
      (order) => orderItem(company, order, dueAmount(company, order), unpaidAmount(company, order)),
    ),
  ),

  get('/finance/driver-receipts/orders', 'erp:finance-driver-receipt:view', ({ query, company }) => {
    const held = ordersOf(company).filter((order) => cashWithDriver(company, order) > 0);
    return mapPage(
      pageOf(openOr(query, company, held), query, {
        'orderIds[]': orderIds,
        'settlementStatuses[]': (order) => cashWithDriver(company, order) > 0,
        customerName: contains((order) => [customerOf(company, order).name, driverNameOf(company, order)]),
      }),
      (order) => {
        const open = cashWithDriver(company, order);
        return orderItem(company, order, round(receivedAmount(company, order) + open), open);
      },
    );
  }),

  get('/finance/balance-debts', 'erp:finance-balance-debt:view', ({ query, company }) => {
    const debtors = customersOf(company).filter(
      (customer) => query.has('customerIds[]') || balanceOrders(company, customer).length,
    );
    return mapPage(
      pageOf(debtors, query, {
        'customerIds[]': equal(({ id }) => id),
        customerName: customerName(company, ({ id }) => ({ customerId: id })),
      }),
      (customer) => {
        const orders = balanceOrders(company, customer);
        const balanceDebt = round(sum(orders, (order) => unpaidAmount(company, order)));
        const amount = round(sum(orders, (order) => dueAmount(company, order)));
        return {
          id: 500_000 + customer.id,
          customerId: customer.id,
          customerCode: customer.code,
          customerName: customer.name,
          customerGroupName: customer.group.name,
          warehouseId: customer.defaultWarehouseId,
          warehouseName: warehouseNameOf(company, customer.defaultWarehouseId),
          createdAt: orders.map(({ createdAt }) => createdAt).sort()[0],
          ...settlementState(balanceDebt, balanceDebt),
          balanceDebt,
          summary: { amount, paidAmount: round(amount - balanceDebt), balanceDebt },
          orders: orders.map((order) => orderLine(company, order)),
          payments: paymentsForOrders(company, orders).map(paymentRecord),
        };
      },
    );
  }),

  get('/finance/account-period/bills', 'erp:finance-account-period:view', ({ query, company }) =>
    mapPage(
      pageOf(customerBillsOf(company), query, {
        'billIds[]': equal(({ id }) => id),
        status: (bill, status) => isPending(bill.unpaidAmount, status),
        customerName: contains(({ customer }) => [customer.name, customer.code]),
      }),
      (bill) => ({ ...customerBill(company, bill), orders: bill.orders.map((order) => orderLine(company, order)) }),
    ),
  ),
  get('/finance/account-period/bills/:id', 'erp:finance-account-period:view', ({ params, company }) => {
    const bill = rowWith(customerBillsOf(company), params.id);
    return {
      ...customerBill(company, bill),
      orders: bill.orders.map((order) => orderLine(company, order)),
      payments: paymentsForOrders(company, bill.orders).map(paymentRecord),
    };
  }),
  get('/finance/account-period/debts', 'erp:finance-account-period:view', ({ query, company }) => {
    const open = customerBillsOf(company).filter((bill) => bill.unpaidAmount > 0);
    const billsOf = (customer: Customer) => open.filter((bill) => bill.customer === customer);
    const debtOf = (customer: Customer) => round(sum(billsOf(customer), (bill) => bill.unpaidAmount));
    const debtors = found(
      customersOf(company).filter((customer) => billsOf(customer).length),
      query,
      { customerName: contains(({ name, code, phone }) => [name, code, phone]) },
    ).sort((a, b) => debtOf(b) - debtOf(a));
    return withSummary(
      mapPage(pageOf(debtors, query), (customer) => ({
        customerId: customer.id,
        customerCode: customer.code,
        customerName: customer.name,
        billCount: billsOf(customer).length,
        debtAmount: debtOf(customer),
        ...settlementState(debtOf(customer), debtOf(customer)),
      })),
      {
        totalDebtAmount: round(sum(debtors, debtOf)),
        customerCount: debtors.length,
        billCount: sum(debtors, (customer) => billsOf(customer).length),
      },
    );
  }),

  get('/finance/supplier-settlements/bills', 'erp:finance-supplier-settlement:view', ({ query, company }) =>
    mapPage(
      pageOf(supplierBillsOf(company), query, {
        status: (bill, status) => isPending(bill.unsettledAmount, status),
        keyword: contains(({ billNo, supplier, purchases }) => [
          billNo,
          supplier.name,
          supplier.code,
          ...purchases.map(purchaseNoOf),
        ]),
      }),
      (bill) => supplierBill(company, bill),
    ),
  ),
  get('/finance/supplier-settlements/bills/:id', 'erp:finance-supplier-settlement:view', ({ params, company }) => {
    const bill = rowWith(supplierBillsOf(company), params.id);
    const { amount, paidAmount, unsettledAmount: open, ...facts } = supplierBill(company, bill);
    return {
      bill: { ...facts, amount, unsettledAmount: open },
      items: bill.purchases.map((purchase) => purchaseLine(company, purchase)),
      payments: paymentsForPurchases(company, bill.purchases).map(paymentRecord),
      summary: { amount, paidAmount, unsettledAmount: open },
    };
  }),
  get('/finance/supplier-settlements/pending', 'erp:finance-supplier-settlement:view', ({ query, company }) => {
    const rows = found(
      unbilledPurchases(company).map((purchase) => purchaseLine(company, purchase)),
      query,
      {
        keyword: contains(({ purchaseNo, supplierName, supplierCode }) => [purchaseNo, supplierName, supplierCode]),
      },
    );
    return withSummary(pageOf(rows, query), {
      pendingAmount: round(sum(rows, (row) => row.unsettledAmount)),
      recordCount: rows.length,
      supplierCount: new Set(rows.map(({ supplierCode }) => supplierCode)).size,
    });
  }),
];
