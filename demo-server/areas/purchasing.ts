/*
 * Serves task totals and price audits for the company that comes with each request, so the route
 * list itself holds no company data. Audits are filtered and paged before they are joined with
 * product and supplier fields.
 */
import { equal, mapPage, pageOf } from '../collection';
import { priceAuditsOf, purchaseTasksOf } from '../data/purchasing';
import { get } from '../router';
import { skuOf } from '../sales';
import { productRecord } from './orders/records';

export const routes = [
  get('/purchase/tasks/summary', 'erp:purchase-task:view', ({ company }) => {
    const tasks = purchaseTasksOf(company);
    const pendingCount = tasks.filter(({ status }) => status === 'pending').length;
    // Any status other than pending counts as completed: 5 tasks with 2 pending give 3 completed.
    return { totalCount: tasks.length, pendingCount, completedCount: tasks.length - pendingCount };
  }),
  get('/purchase/price-audits', 'erp:supply-price-audit:view', ({ query, company }) =>
    mapPage(pageOf(priceAuditsOf(company), query, { status: equal((audit) => audit.status) }), (audit) => {
      const sku = skuOf(company, audit);
      return { ...productRecord(sku), ...audit, supplierName: sku.product.supplier.name };
    }),
  ),
];
