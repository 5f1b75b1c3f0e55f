/*
 * Lists the products a company can buy, each joined with the offers of its suppliers. Filters look
 * at the SKUs and their offers, and the full row with default buyer and supplier summary is put
 * together afterwards, through mapPage.
 */
import { contains, mapPage, pageOf } from '../../collection';
import { buyersOf } from '../../data/buyers';
import { skusOf, skuTexts, type Sku } from '../../data/products';
import { productRecord } from '../../records/products';
import { get } from '../../router';
import { supplierItemsOf } from '../../rules/purchases';

export const routes = [
  get('/purchase/products', 'erp:purchase-product:view', ({ query, company }) => {
    const itemsOf = (sku: Sku) => supplierItemsOf(company, sku);
    const page = pageOf(skusOf(company), query, {
      keyword: contains(skuTexts),
      supplierId: (sku, id) => itemsOf(sku).some(({ supplierId }) => String(supplierId) === id),
      // An offer that has no buyer matches whichever buyer is asked for.
      buyerId: (sku, id) => itemsOf(sku).some(({ buyerId }) => !buyerId || String(buyerId) === id),
    });
    return mapPage(page, (sku) => {
      const supplierItems = itemsOf(sku);
      // The first offer decides the default buyer; without offers both buyer fields stay
      // undefined.
      const buyer = buyersOf(company).find(({ id }) => id === supplierItems[0]?.buyerId);
      return {
        ...productRecord(sku),
        defaultBuyerId: buyer?.id,
        defaultBuyerName: buyer?.name,
        supplierCount: supplierItems.length,
        supplierSummary: supplierItems.map(({ supplierName }) => supplierName).join(' / '),
        supplierItems,
      };
    });
  }),
];
