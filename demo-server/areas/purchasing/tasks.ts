import { nextId } from '../../collection';
import { purchaseTasksOf, type PurchaseTask } from '../../data/purchaseTasks';
import { get, post, refuse } from '../../router';
import { skuOf } from '../../sales';
import { now, numberOf, textOf } from '../../values';

const optionalNumber = (value: unknown) => (value === undefined ? undefined : numberOf(value));

export const routes = [
  get('/purchase/tasks/summary', 'erp:purchase-task:view', ({ company }) => {
    const tasks = purchaseTasksOf(company);
    const pendingCount = tasks.filter(({ status }) => status === 'pending').length;
    return { totalCount: tasks.length, pendingCount, completedCount: tasks.length - pendingCount };
  }),
  post('/purchase/tasks/manual', 'erp:purchase-task:create', ({ body, company }) => {
    const tasks = purchaseTasksOf(company);
    const sent = Array.isArray(body.items) ? (body.items as Record<string, unknown>[]) : [];
    if (!sent.length) refuse('A purchase task needs at least one product.');
    const id = nextId(tasks);
    const task: PurchaseTask = {
      id,
      sourceType: 'manual',
      status: 'pending',
      supplierId: numberOf(body.supplierId) || undefined,
      buyerId: numberOf(body.buyerId) || undefined,
      warehouseId: numberOf(body.warehouseId) || undefined,
      expectedDate: textOf(body.expectedDate) || undefined,
      remark: textOf(body.remark) || undefined,
      createdAt: now(),
      items: sent.map((item, place) => ({
        id: id * 100 + place + 1,
        skuId: skuOf(company, { skuId: numberOf(item.skuId) }).id,
        plannedQuantity: numberOf(item.plannedQuantity),
        purchasedQuantity: 0,
        supplierId: numberOf(item.supplierId) || undefined,
        buyerId: numberOf(item.buyerId) || undefined,
        purchaseQuantity: optionalNumber(item.purchaseQuantity),
        purchasePrice: optionalNumber(item.purchasePrice),
        remark: textOf(item.remark) || undefined,
      })),
    };
    tasks.push(task);
    return { id };
  }),
];
