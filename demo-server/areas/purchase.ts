/*
 * Builds two read-only purchase routes around the company handed in, so each list of routes is
 * tied to one company. The handlers read its purchasing data at the time of the request.
 */
import { equal, mapPage, pageOf } from '../collection';
import type { Company } from '../company';
import { get, type Route } from '../router';
import { skuOf } from '../sales';
import { productRecord } from './orders/records';

export const purchaseRoutes = (company: Company): Route[] => [
  get('/purchase/tasks/summary', 'erp:purchase-task:view', () => {
    const { tasks } = company.purchasing;
    const pendingCount = tasks.filter(({ status }) => status === 'pending').length;
    return { totalCount: tasks.length, pendingCount, completedCount: tasks.length - pendingCount };
  }),
  get('/purchase/price-audits', 'erp:supply-price-audit:view', ({ query }) =>
    mapPage(pageOf(company.purchasing.priceAudits, query, { status: equal((audit) => audit.status) }), (audit) => {
      const sku = skuOf(company, audit);
      // The audit is spread after the product fields, so its value wins where both have a field of
      // the same name.
      return { ...productRecord(sku), ...audit, supplierName: sku.supplier.name };
    }),
  ),
];
