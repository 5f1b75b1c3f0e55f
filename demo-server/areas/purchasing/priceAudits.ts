import { equal, mapPage, pageOf } from '../../collection';
import { priceAuditsOf } from '../../data/purchasing';
import { get } from '../../router';
import { skuOf } from '../../sales';
import { productRecord } from '../orders/records';

export const routes = [
  get('/purchase/price-audits', 'erp:supply-price-audit:view', ({ query, company }) =>
    mapPage(pageOf(priceAuditsOf(company), query, { status: equal((audit) => audit.status) }), (audit) => {
      const sku = skuOf(company, audit);
      return { ...productRecord(sku), ...audit, supplierName: sku.product.supplier.name };
    }),
  ),
];
