// The day's picking: a task for every approved order, seen from several sides.

import { contains, mapPage, pageOf } from '../collection';
import type { Company } from '../company';
import { fleetOf } from '../data/fleet';
import type { Order, OrderLine } from '../data/orders';
import { pickingOf } from '../data/picking';
import { ordersOf } from '../data/sales';
import { stockQuantity } from '../data/stock';
import { warehouseNameOf } from '../data/warehouses';
import { productRecord } from '../records/products';
import { get, post, refuse } from '../router';
import { refuseChanged } from '../rules/refusals';
import { customerOf, orderNoOf, orderWith, skuOf } from '../rules/sales';
import { sentItems } from '../sent';
import { day, now, numberOf, round, sum } from '../values';
import { appText, sameText, withValues } from '../words';

/**
 * The keys also serve as the type of a task's state, so stateOf can return nothing that lacks a
 * text.
 */
const taskTexts = {
  pending: appText('operations.picking.status.pending'),
  picking: appText('details.order.status.picking'),
  completed: appText('operations.picking.status.completed'),
};

/**
 * The keys type a line's status in lineRecord, so a new status needs its text here first.
 */
const lineTexts = {
  completed: appText('operations.picking.status.completed'),
  unfinished: appText('operations.picking.status.unfinished'),
  shortage: appText('operations.picking.status.shortage'),
  pending: appText('operations.picking.status.pending'),
};

/** The orders that are open, and those that left for today's deliveries. */
const todaysOrders = (company: Company): Order[] =>
  ordersOf(company).filter(
    ({ status, deliveryDate }) =>
      status === 'confirmed' || status === 'picking' || (status === 'shipped' && deliveryDate === day(0)),
  );

/**
 * The state comes from the picking record, not from an order status of picking: without a record
 * the task is pending, with one it is picking until isDone is set. A shipped order counts as
 * completed even if it has no record.
 */
const stateOf = (company: Company, { id, status }: Order): keyof typeof taskTexts => {
  const picking = pickingOf(company).get(id);
  return status === 'shipped' || picking?.isDone ? 'completed' : picking ? 'picking' : 'pending';
};

/**
 * A task has no id of its own but uses the order's: order 17 is task 17 with the number PK-17.
 */
function taskRecord(company: Company, order: Order) {
  const status = stateOf(company, order);
  return {
    id: order.id,
    pickingNo: `PK-${order.id}`,
    sourceType: orderNoOf(order),
    warehouseName: warehouseNameOf(company, order.warehouseId),
    status,
    statusText: taskTexts[status],
    itemCount: order.items.length,
  };
}

/**
 * Derived from lineRecord, so a field added there is at once known to the groups, totals and
 * searches below.
 */
type Line = ReturnType<typeof lineRecord>;

/**
 * The one place where planned, picked, missing and short quantities are worked out; lists, groups
 * and progress figures all build on its result.
 */
function lineRecord(company: Company, order: Order, line: OrderLine) {
  // The order may have become smaller since.
  const picked = Math.min(line.quantity, pickingOf(company).get(order.id)?.picked.get(line.id) ?? 0);
  // Once the order has shipped, the quantity on its line counts and the picking record is no
  // longer asked.
  const pickedQuantity = order.status === 'shipped' ? line.shippedQuantity : picked;
  // Rounded because the tests below and isOpen compare with exactly 0, and a tiny floating-point
  // rest would keep a finished line open.
  const missing = round(line.quantity - pickedQuantity, 3);
  // What is missing from a finished task is short; before that, only what the warehouse doesn't have.
  const there = stateOf(company, order) === 'completed' ? 0 : stockQuantity(company, line.skuId, order.warehouseId);
  // With 10 planned, 4 picked and 2 in the warehouse, 6 are missing and 4 are short. When the task
  // is completed the stock no longer counts and all 6 are short.
  const shortageQuantity = Math.max(0, round(missing - there, 3));
  const customer = customerOf(company, order);
  // The order of the tests matters: a line that is partly picked and also short is reported as a
  // shortage, not as unfinished.
  const status: keyof typeof lineTexts = !missing
    ? 'completed'
    : shortageQuantity
      ? 'shortage'
      : pickedQuantity
        ? 'unfinished'
        : 'pending';
  // The id is set after the product's fields, so that it is the order line's whatever
  // productRecord brings along.
  return {
    ...productRecord(skuOf(company, line)),
    id: line.id,
    taskId: order.id,
    orderNo: orderNoOf(order),
    customerId: customer.id,
    customerName: customer.name,
    plannedQuantity: line.quantity,
    pickedQuantity,
    remainingQuantity: missing,
    shortageQuantity,
    status,
  };
}

const todaysLines = (company: Company): Line[] =>
  todaysOrders(company).flatMap((order) => order.items.map((line) => lineRecord(company, order, line)));

const isOpen = ({ remainingQuantity }: Line) => remainingQuantity > 0;
const isShort = ({ shortageQuantity }: Line) => shortageQuantity > 0;

/**
 * Counts different values, so two lines of one order make one task. The values have to be ids or
 * texts, because a Set would count equal-looking objects separately.
 */
const countOf = (lines: Line[], valueOf: (line: Line) => unknown) => new Set(lines.map(valueOf)).size;

/** In percent of the planned quantity. */
function completedRate(lines: Line[]): number {
  // Weighted by quantity, not by line: 2 of 10 and 30 of 30 give 32 / 40, so 80 percent. When
  // nothing is planned the rate is 0 instead of a division by zero.
  const planned = sum(lines, ({ plannedQuantity }) => plannedQuantity);
  return planned ? round((sum(lines, ({ pickedQuantity }) => pickedQuantity) / planned) * 100, 1) : 0;
}

/**
 * The tuple type records that a group has at least one line, which lets callers take the first
 * without a check. A Map keeps the order of insertion, so groups come out in the order in which
 * their keys are first met.
 */
function groupsOf(lines: Line[], keyOf: (line: Line) => number): [Line, ...Line[]][] {
  const groups = new Map<number, [Line, ...Line[]]>();
  for (const line of lines) {
    const group = groups.get(keyOf(line));
    if (group) group.push(line);
    else groups.set(keyOf(line), [line]);
  }
  return [...groups.values()];
}

/**
 * One short line makes the whole group a shortage, and one open line without shortages makes it
 * unfinished. A group is therefore completed only when no line is short or open.
 */
const totalsOf = (lines: Line[]) => ({
  plannedQuantity: sum(lines, ({ plannedQuantity }) => plannedQuantity),
  pickedQuantity: sum(lines, ({ pickedQuantity }) => pickedQuantity),
  remainingQuantity: sum(lines, ({ remainingQuantity }) => remainingQuantity),
  shortageQuantity: sum(lines, ({ shortageQuantity }) => shortageQuantity),
  unfinishedItemCount: lines.filter(isOpen).length,
  completedRate: completedRate(lines),
  status: lines.some(isShort) ? 'shortage' : lines.some(isOpen) ? 'unfinished' : 'completed',
});

/** How many groups there are, and how many of them have nothing left to pick. */
function statsOf(lines: Line[], keyOf: (line: Line) => number) {
  // With three customers of whom one still has an open line, the total is 3 and completed is 2.
  const groups = groupsOf(lines, keyOf);
  return { total: groups.length, completed: groups.filter((group) => !group.some(isOpen)).length };
}

const search = { keyword: contains((line: Line) => [line.productName, line.skuCode, line.customerName, line.orderNo]) };

/**
 * Filters before paging, so the pages hold only lines that belong. The lines are worked out per
 * request, so one that gets picked drops out of the unfinished list by itself.
 */
const lineList = (path: `/${string}`, belongs: (line: Line) => boolean) =>
  get(path, 'erp:picking:view', ({ query, company }) => pageOf(todaysLines(company).filter(belongs), query, search));

/**
 * The status filter of the first route knows two sides: pending finds tasks that aren't completed,
 * and any other value finds the completed ones.
 */
export const routes = [
  get('/warehouse/picking', 'erp:picking:view', ({ query, company }) =>
    mapPage(
      pageOf(todaysOrders(company), query, {
        // A task that somebody has begun is still pending.
        status: (order, status) => (status === 'pending') === (stateOf(company, order) !== 'completed'),
        keyword: contains((order) => [orderNoOf(order), customerOf(company, order).name]),
      }),
      (order) => taskRecord(company, order),
    ),
  ),
  get('/warehouse/picking/:id', 'erp:picking:view', ({ params, company }) => {
    const order = orderWith(company, params.id);
    // Built from the order itself and not from todaysLines, so a task can still be opened after it
    // has left the day's list.
    const lines = order.items.map((line) => lineRecord(company, order, line));
    // Tells a line that was picked as 0 from one without an entry: the first shows 0, the second
    // undefined.
    const begun = pickingOf(company).get(order.id)?.picked;
    return {
      ...taskRecord(company, order),
      completedItemCount: lines.filter((line) => !isOpen(line)).length,
      items: lines.map(({ plannedQuantity, pickedQuantity, ...line }) => ({
        ...line,
        quantity: plannedQuantity,
        // As long as nobody has begun a line, the picker's form starts from the plan.
        pickedQuantity: pickedQuantity || begun?.has(line.id) ? pickedQuantity : undefined,
        statusText: lineTexts[line.status],
      })),
    };
  }),
  post('/warehouse/picking/:id/complete', 'erp:picking:complete', ({ params, body, company }) => {
    const order = orderWith(company, params.id);
    // Both tests are needed: completing leaves the order in status picking, so only stateOf
    // notices that the task was finished before.
    if (!['confirmed', 'picking'].includes(order.status) || stateOf(company, order) === 'completed') {
      refuseChanged(`PK-${order.id}`);
    }
    const sent = sentItems(body);
    const picked = order.items.map((line): [number, number] => {
      const quantity = numberOf(sent.find(({ id }) => numberOf(id) === line.id)?.pickedQuantity);
      // Both ends are allowed: 0 means nothing was found, and the line then counts as short in
      // full.
      if (quantity < 0 || quantity > line.quantity) {
        const product = skuOf(company, line).product.name;
        refuse(withValues(appText('details.picking.validation.pickedQuantityRange'), { product }));
      }
      // The pair of line id and quantity becomes an entry of the Map below, which lineRecord reads
      // by line id.
      return [line.id, quantity];
    });
    // Written only after each line has passed, so a refused quantity leaves the task as it was.
    // The new record replaces an earlier one as a whole.
    pickingOf(company).set(order.id, { isDone: true, picked: new Map(picked) });
    // The order stays in picking, which keeps it among todaysOrders; that the task is finished is
    // told by isDone alone.
    order.status = 'picking';
    order.updatedAt = now();
  }),
  lineList('/warehouse/picking/unfinished', isOpen),
  lineList('/warehouse/picking/shortage', isShort),

  get('/warehouse/picking/customers', 'erp:picking:view', ({ query, company }) => {
    // Grouped by id and not by name, so two customers of the same name stay apart.
    const groups = groupsOf(todaysLines(company), ({ customerId }) => customerId);
    const page = pageOf(groups, query, { keyword: contains(([{ customerName }]) => [customerName]) });
    return mapPage(page, (lines) => {
      // The first line speaks for the group, as its lines share one customer. Baskets are counted
      // by order: three lines from two orders make two baskets.
      const [{ customerId, customerName }] = lines;
      const { code, area, expectedReceiveTime } = customerOf(company, { customerId });
      return {
        ...totalsOf(lines),
        customerId,
        customerName,
        customerCode: code,
        routeName: fleetOf(company).routes.find(({ regionNames }) => sameText(regionNames, area.name))?.name,
        receiveTime: expectedReceiveTime,
        basketCount: countOf(lines, ({ taskId }) => taskId),
        productCount: countOf(lines, ({ productId }) => productId),
      };
    });
  }),

  get('/warehouse/picking/products', 'erp:picking:view', ({ query, company }) => {
    // Grouped by SKU, so two sizes of one product get a row each.
    const groups = groupsOf(todaysLines(company), ({ skuId }) => skuId);
    const page = pageOf(groups, query, { keyword: contains(([line]) => [line.productName, line.skuCode]) });
    return mapPage(page, (lines) => {
      const [{ productId, skuId, productName, skuName, skuCode }] = lines;
      return {
        ...totalsOf(lines),
        productId,
        skuId,
        productName,
        skuName,
        skuCode,
        customerCount: countOf(lines, ({ customerId }) => customerId),
        orderCount: countOf(lines, ({ taskId }) => taskId),
        customerNames: [...new Set(lines.map(({ customerName }) => customerName))].join(', '),
      };
    });
  }),

  get('/warehouse/picking/progress', 'erp:picking:view', ({ company }) => {
    const lines = todaysLines(company);
    // The totals further down count only what is left, while taskCount and orderCount include
    // finished work: of five tasks with two still open, taskCount is 5 and totalTaskCount 2.
    const open = lines.filter(isOpen);
    return {
      warehouseName: appText('orders.filter.allWarehouses'),
      deliveryDate: day(0),
      completedRate: completedRate(lines),
      taskCount: countOf(lines, ({ taskId }) => taskId),
      orderCount: countOf(lines, ({ orderNo }) => orderNo),
      customerStats: statsOf(lines, ({ customerId }) => customerId),
      productStats: statsOf(lines, ({ skuId }) => skuId),
      packageStats: { unfinished: open.length, shortage: lines.filter(isShort).length },
      totalTaskCount: countOf(open, ({ taskId }) => taskId),
      totalItemCount: open.length,
      totalQuantity: sum(open, ({ remainingQuantity }) => remainingQuantity),
    };
  }),
];
