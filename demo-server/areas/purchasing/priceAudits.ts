/*
 * Lists proposed purchase prices and lets them be approved or rejected. A decision is final: both
 * routes fetch the audit through `pendingAudit`, which refuses one that is already decided.
 * Approval also writes the new price to the SKU, where new purchase orders take their default
 * from.
 */
import { contains, equal, mapPage, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { purchaseTasksOf } from '../../data/purchaseTasks';
import { auditStatuses, purchaseRefusals } from '../../data/purchaseTexts';
import { priceAuditsOf, type PriceAudit } from '../../data/purchasing';
import { productRecord } from '../../records/products';
import { get, post, refuse } from '../../router';
import { skuOf } from '../../rules/sales';
import { sum, textOf } from '../../values';
import { withValues } from '../../words';

function pendingAudit(company: Company, id: string): PriceAudit {
  const audit = rowWith(priceAuditsOf(company), id);
  return audit.status === 'pending' ? audit : refuse(purchaseRefusals.decided);
}

export const routes = [
  get('/purchase/price-audits', 'erp:supply-price-audit:view', ({ query, company }) => {
    const page = pageOf(priceAuditsOf(company), query, {
      status: equal((audit) => audit.status),
      productName: contains((audit) => [skuOf(company, audit).product.name, skuOf(company, audit).skuCode]),
    });
    // Only open tasks matter here, and their lines are gathered once for the whole page rather
    // than for each audit.
    const planned = purchaseTasksOf(company).flatMap(({ status, items }) => (status === 'pending' ? items : []));
    return mapPage(page, (audit) => {
      const sku = skuOf(company, audit);
      const awaited = planned.filter(({ skuId }) => skuId === sku.id);
      // `plannedQuantity` is what is still to be bought at the price in question: 10 planned with
      // 4 purchased leaves 6.
      return {
        ...productRecord(sku),
        ...audit,
        supplierName: sku.product.supplier.name,
        buyerName: sku.product.buyerName,
        statusText: auditStatuses[audit.status],
        originalPrice: audit.oldPrice,
        pendingPrice: audit.newPrice,
        plannedQuantity: sum(awaited, (line) => line.plannedQuantity - line.purchasedQuantity),
      };
    });
  }),
  post('/purchase/price-audits/:id/approve', 'erp:supply-price-audit:approve', ({ params, company }) => {
    const audit = pendingAudit(company, params.id);
    // The new price may be at most a third above the old one: from 3.00, 4.00 passes and 4.01 is
    // refused. The check comes before any change, so a refused audit stays pending.
    if (audit.newPrice > (audit.oldPrice * 4) / 3) {
      refuse(withValues(purchaseRefusals.priceTooHigh, { price: audit.oldPrice.toFixed(2) }));
    }
    audit.status = 'approved';
    skuOf(company, audit).purchasePrice = audit.newPrice;
  }),
  post('/purchase/price-audits/:id/reject', 'erp:supply-price-audit:approve', ({ params, body, company }) => {
    const audit = pendingAudit(company, params.id);
    // The reason is settled before the status changes, so a request with an empty reason leaves
    // the audit pending.
    audit.rejectReason = textOf(body.rejectReason) || refuse('Say why the price is rejected.');
    audit.status = 'rejected';
  }),
];
