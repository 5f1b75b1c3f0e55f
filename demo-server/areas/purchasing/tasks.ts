/*
 * Keeps the list of what has to be purchased and turns it into purchase orders. A task line holds
 * a planned and a purchased quantity besides what a buyer has filled in so far. Both saving that
 * fill and generating orders go through readFill, which checks the request; generating then makes
 * an order per supplier, raises the purchased quantities and closes the task when nothing is left.
 * After writes elsewhere, the hook at the end hands the same task list to the functions that look
 * for new needs.
 */
import { contains, equal, mapPage, newestFirst, nextId, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { buyersOf } from '../../data/buyers';
import { skuTexts } from '../../data/products';
import {
  purchaseForOrder,
  purchaseLowStock,
  purchaseTasksOf,
  taskNoOf,
  type PurchaseTask,
  type PurchaseTaskLine,
} from '../../data/purchaseTasks';
import { taskSources, purchaseRefusals } from '../../data/purchaseTexts';
import { suppliersOf } from '../../data/suppliers';
import { productRecord } from '../../records/products';
import { get, post, put, refuse } from '../../router';
import { addPurchaseOrder, buyerWith, supplierWith, warehouseFor } from '../../rules/purchases';
import { orderWith, skuOf } from '../../rules/sales';
import { neededItems, notNegative, quantityFrom, sentItems } from '../../sent';
import { now, numberOf, optionalText, round, sum } from '../../values';
import { appText, withValues } from '../../words';
import { onWrite } from '../../writes';
import { purchaseOrderRecord } from './orders';

/**
 * Keeps "not filled in" apart from a number: undefined and null both become undefined, so a price
 * of 0 can still be told from a missing one.
 */
const optionalNumber = (value: unknown) => (value === undefined || value === null ? undefined : numberOf(value));

const statusTexts = {
  pending: appText('operations.purchase.status.pendingPurchase'),
  completed: appText('orders.status.completed'),
};

const taskWith = (company: Company, id: unknown): PurchaseTask => rowWith(purchaseTasksOf(company), id);

/**
 * What is still to be purchased: 10 planned and 4.5 purchased leave 5.5. It stops at 0 when more
 * was purchased than planned, so such a line counts as done.
 */
const leftOf = ({ plannedQuantity, purchasedQuantity }: PurchaseTaskLine) =>
  Math.max(0, round(plannedQuantity - purchasedQuantity, 3));

function taskRecord(company: Company, task: PurchaseTask) {
  // Serves the task and its lines alike, as both carry the two ids. An id that matches nobody
  // gives an undefined name, so the record can still be shown.
  const namesOf = ({ supplierId, buyerId }: Pick<PurchaseTask, 'supplierId' | 'buyerId'>) => ({
    supplierName: suppliersOf(company).find(({ id }) => id === supplierId)?.name,
    buyerName: buyersOf(company).find(({ id }) => id === buyerId)?.name,
  });
  // The payable amount values the planned quantity at the SKU's purchase price, not at the price a
  // buyer has filled in: 10 planned at 3.20 show 32, whatever the line's purchasePrice is. Each
  // line is spread after its product, so its own fields win, the id above all, by which readFill
  // finds the line again.
  return {
    ...task,
    ...namesOf(task),
    taskNo: taskNoOf(task),
    sourceTypeText: taskSources[task.sourceType],
    statusText: statusTexts[task.status],
    plannedQuantity: sum(task.items, ({ plannedQuantity }) => plannedQuantity),
    purchasedQuantity: sum(task.items, ({ purchasedQuantity }) => purchasedQuantity),
    payableAmount: round(sum(task.items, (line) => line.plannedQuantity * skuOf(company, line).purchasePrice)),
    items: task.items.map((line) => ({ ...productRecord(skuOf(company, line)), ...line, ...namesOf(line) })),
  };
}

/** What a buyer has filled in for the lines of a task, or a refusal of all of it. */
function readFill(company: Company, task: PurchaseTask, items: Record<string, unknown>[]) {
  if (task.status !== 'pending') refuse(withValues(purchaseRefusals.taskClosed, { task: taskNoOf(task) }));
  // The whole list is read before a caller gets any of it, so a bad item refuses the request while
  // the task's lines are still unchanged.
  return items.map((item) => {
    const line = task.items.find(({ id }) => id === numberOf(item.id)) ?? refuse('The task has no such line.');
    const purchaseQuantity = optionalNumber(item.purchaseQuantity);
    const left = leftOf(line);
    // A missing quantity counts as 0, so a buyer can save a line without one. With 5.5 left, 5.5
    // passes and 6 is refused; the message tells what is left, as an order may have taken some
    // since the form was opened.
    if ((purchaseQuantity ?? 0) > left) {
      refuse(withValues(purchaseRefusals.taskChanged, { product: skuOf(company, line).product.name, left }));
    }
    // Each key is present even when its value is undefined. Saving relies on that: Object.assign
    // then clears what the buyer has emptied.
    const facts = {
      supplierId: item.supplierId ? supplierWith(company, item.supplierId).id : undefined,
      buyerId: item.buyerId ? buyerWith(company, item.buyerId).id : undefined,
      purchaseQuantity,
      purchasePrice: optionalNumber(item.purchasePrice),
      remark: optionalText(item.remark),
    };
    return { line, facts };
  });
}

export const routes = [
  get('/purchase/tasks', 'erp:purchase-task:view', ({ query, company }) => {
    // Searching needs just the stored tasks and the texts of their SKUs; the costlier records are
    // made afterwards by mapPage.
    const page = pageOf(newestFirst(purchaseTasksOf(company)), query, {
      status: equal((task) => task.status),
      keyword: contains((task) => [
        taskNoOf(task),
        suppliersOf(company).find(({ id }) => id === task.supplierId)?.name,
        ...task.items.flatMap((line) => skuTexts(skuOf(company, line))),
      ]),
    });
    return mapPage(page, (task) => taskRecord(company, task));
  }),
  get('/purchase/tasks/summary', 'erp:purchase-task:view', ({ company }) => {
    const tasks = purchaseTasksOf(company);
    const pendingCount = tasks.filter(({ status }) => status === 'pending').length;
    // A task is either pending or completed, so the rest of the total is the completed ones.
    return { totalCount: tasks.length, pendingCount, completedCount: tasks.length - pendingCount };
  }),
  get('/purchase/tasks/:id', 'erp:purchase-task:view', ({ params, company }) =>
    taskRecord(company, taskWith(company, params.id)),
  ),
  put('/purchase/tasks/:id/items', 'erp:purchase-task:create', ({ params, body, company }) => {
    // Saves what was filled in and nothing more: the purchased quantities and the task's status
    // stay as they are, and so do lines that weren't sent.
    for (const { line, facts } of readFill(company, taskWith(company, params.id), sentItems(body))) {
      Object.assign(line, facts);
    }
  }),
  post('/purchase/tasks/generate-purchase-order', 'erp:purchase-order:create', ({ body, company }) => {
    const task = taskWith(company, body.taskId);
    // What was optional while saving is required here. Values saved on the line earlier aren't
    // consulted, so the request has to carry supplier and price again.
    const lines = readFill(company, task, neededItems(body)).map(({ line, facts }) => ({
      ...facts,
      line,
      supplierId: facts.supplierId ?? refuse('Each line needs a supplier.'),
      purchaseQuantity: quantityFrom(facts.purchaseQuantity),
      purchasePrice: notNegative(facts.purchasePrice ?? refuse('Each line needs a price.')),
    }));

    // One order is made for each supplier, in order of first appearance: lines for suppliers 2, 5,
    // 2 give two orders, the first with the first and third line.
    const orders = [...new Set(lines.map(({ supplierId }) => supplierId))].map((supplierId) => {
      const own = lines.filter((line) => line.supplierId === supplierId);
      // An order has one buyer, so the first line that names one decides for all of them.
      // Otherwise the supplier's first buyer is taken, and if it has none, the name stays empty.
      const buyerId = own.find((line) => line.buyerId)?.buyerId ?? supplierWith(company, supplierId).buyerIds[0];
      return addPurchaseOrder(company, {
        supplierId,
        buyerName: buyerId ? buyerWith(company, buyerId).name : '',
        warehouseId: warehouseFor(company, task.warehouseId).id,
        sourceType: 'task',
        remark: taskNoOf(task),
        items: own.map(({ line, purchaseQuantity, purchasePrice, remark }) => ({
          skuId: line.skuId,
          taskItemId: line.id,
          quantity: purchaseQuantity,
          unitPrice: purchasePrice,
          remark,
        })),
      });
    });
    // Moves the ordered quantity to the purchased one and clears quantity and price for the next
    // round, while supplier and buyer stay on the line. With 10 planned, 4.5 purchased and 5.5
    // ordered now, the line reaches 10 and nothing is left.
    for (const { line, supplierId, buyerId, purchaseQuantity } of lines) {
      line.purchasedQuantity = round(line.purchasedQuantity + purchaseQuantity, 3);
      Object.assign(line, { supplierId, buyerId, purchaseQuantity: undefined, purchasePrice: undefined });
    }
    // Looks at all lines of the task, not just those sent, so a partly purchased task stays
    // pending and can be ordered from again.
    if (task.items.every((line) => leftOf(line) === 0)) task.status = 'completed';
    return { count: orders.length, orders: orders.map((order) => purchaseOrderRecord(company, order)) };
  }),
  post('/purchase/tasks/manual', 'erp:purchase-task:create', ({ body, company }) => {
    const tasks = purchaseTasksOf(company);
    const sent = neededItems(body);
    const id = nextId(tasks);
    const task: PurchaseTask = {
      id,
      sourceType: 'manual',
      status: 'pending',
      supplierId: numberOf(body.supplierId) || undefined,
      buyerId: numberOf(body.buyerId) || undefined,
      warehouseId: numberOf(body.warehouseId) || undefined,
      expectedDate: optionalText(body.expectedDate),
      remark: optionalText(body.remark),
      createdAt: now(),
      items: sent.map((item, index) => ({
        id: id * 100 + index + 1,
        skuId: skuOf(company, { skuId: numberOf(item.skuId) }).id,
        plannedQuantity: quantityFrom(item.plannedQuantity),
        purchasedQuantity: 0,
        supplierId: numberOf(item.supplierId) || undefined,
        buyerId: numberOf(item.buyerId) || undefined,
        purchaseQuantity: optionalNumber(item.purchaseQuantity),
        purchasePrice: optionalNumber(item.purchasePrice),
        remark: optionalText(item.remark),
      })),
    };
    // The task is added once it is complete, so a refusal while its lines are read leaves the list
    // as it was.
    tasks.push(task);
    return { id };
  }),
];

// What is sold has to be purchased, and what has run out, too.
onWrite(({ company, route, recordId, refusal }) => {
  if (refusal) return;
  const tasks = purchaseTasksOf(company);
  // The path is compared with the route's pattern, placeholder included, and recordId then names
  // the order. The order's needs are handled before the stock check, which gets the same list and
  // runs after each write that wasn't refused.
  if (route.path === '/order/:id/approve') purchaseForOrder(company, tasks, orderWith(company, recordId));
  purchaseLowStock(company, tasks);
});
