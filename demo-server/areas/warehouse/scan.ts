// What the code on a label stands for.

import { contains } from '../../collection';
import { skuTexts } from '../../data/products';
import { ordersOf } from '../../data/sales';
import { stockOf } from '../../data/stock';
import { deliveryNoOf, orderOf, taskRecord } from '../../records/deliveries';
import { orderRecord } from '../../records/orders';
import { get } from '../../router';
import { orderNoOf, skuOf } from '../../rules/sales';
import { mayCall } from '../../staff';
import { numberOf, textOf } from '../../values';
import { formsOf, type Text } from '../../words';
import { tasksFor } from '../delivery/tasks';
import { balanceRecord, balancesOf, batchRecord } from './stock';

type Codes = (Text | undefined)[];

export const routes = [
  get('/warehouse/scan/resolve', 'staff', ({ query, company, account }) => {
    const keyword = textOf(query.get('keyword'));
    const count = numberOf(query.get('pageSize')) || 10;
    /** A label has the whole code; people who type may leave some of it out. */
    const search = <Row>(who: `erp:${string}`[], rows: Row[], codesOf: (row: Row) => Codes): Row[] => {
      if (!keyword || !who.some((code) => mayCall(account, code))) return [];
      const isExact = (code: string) => code.toLowerCase() === keyword.toLowerCase();
      const exact = rows.filter((row) => codesOf(row).flatMap(formsOf).some(isExact));
      return (exact.length ? exact : rows.filter((row) => contains(codesOf)(row, keyword))).slice(0, count);
    };
    const stock = ['erp:inventory:view', 'erp:product:view'] as const;
    return {
      orders: search(['erp:order:view'], ordersOf(company), (order) => [orderNoOf(order)]).map((order) =>
        orderRecord(company, order),
      ),
      deliveryTasks: search(['erp:delivery:view'], tasksFor(company, account), (task) => [
        deliveryNoOf(task),
        orderNoOf(orderOf(company, task)),
      ]).map((task) => taskRecord(company, task)),
      inventoryBatches: search(
        [...stock],
        stockOf(company).batches.filter(({ quantity }) => quantity > 0),
        ({ batchNo }) => [batchNo],
      ).map((batch) => batchRecord(company, batch)),
      inventoryStocks: search([...stock], balancesOf(company), (row) => {
        const sku = skuOf(company, row);
        return [...skuTexts(sku), sku.barcode];
      }).map((row) => balanceRecord(company, row)),
    };
  }),
];
