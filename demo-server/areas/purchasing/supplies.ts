/*
 * Derives three read-only lists of who supplies what: the offers for each product, the products
 * for each customer, and the state of each customer area. The rows are computed afresh on each
 * request from products, orders and master data. They are complete before pageOf sees them, so its
 * filters can match derived fields such as supplierName or regionName.
 */
import { contains, equal, pageOf } from '../../collection';
import { buyersOf } from '../../data/buyers';
import { customersOf } from '../../data/customers';
import { masterDataOf } from '../../data/masterData';
import { regionNames } from '../../data/masterDataTexts';
import { skusOf } from '../../data/products';
import { ordersOf } from '../../data/sales';
import { warehouseNameOf } from '../../data/warehouses';
import { productRecord } from '../../records/products';
import { get } from '../../router';
import { supplierItemsOf } from '../../rules/purchases';
import { skuOf } from '../../rules/sales';
import { marketPrice } from './inquiries';

export const routes = [
  get('/purchase/supplier-items', 'erp:supplier-item:view', ({ query, company }) => {
    const items = skusOf(company).flatMap((sku) => {
      // All offers for the product are needed at once, since the share of one depends on whether
      // there are others.
      const terms = supplierItemsOf(company, sku);
      // The offer is spread after the product, so it wins where both have a field of the same
      // name. A single offer gets 100 percent; of two, the default one gets 80 and the other 20.
      return terms.map((item) => ({
        ...productRecord(sku),
        ...item,
        buyerName: buyersOf(company).find(({ id }) => id === item.buyerId)?.name,
        // Where there is a dearer supplier besides, a fifth is bought there.
        purchasePercent: terms.length === 1 ? 100 : item.isDefaultSupplier ? 80 : 20,
        marketInquiryPrice: marketPrice(company, sku.id),
        isDefaultDirect: item.isDefaultSupplier && item.supplierId === 1 ? 1 : 0,
        directRegions: item.isDefaultSupplier ? '' : regionNames.Harbour,
        status: 'active',
      }));
    });
    return pageOf(items, query, {
      status: equal(({ status }) => status),
      supplierId: equal(({ supplierId }) => supplierId),
      keyword: contains(({ productName, skuCode, supplierName }) => [productName, skuCode, supplierName]),
    });
  }),
  // Customers are supplied with products that they have ordered before.
  get('/purchase/customer-supplies', 'erp:customer-supply:view', ({ query, company }) => {
    const supplies = customersOf(company).flatMap((customer) => {
      // Orders count here whatever their status is.
      const lines = ordersOf(company)
        .filter(({ customerId }) => customerId === customer.id)
        .flatMap(({ items }) => items);
      // A Set keeps the order of first appearance, so the SKU ids 3, 7, 3, 9 become 3, 7, 9, and
      // at most five are kept. A customer without orders gets no rows.
      const skuIds = [...new Set(lines.map(({ skuId }) => skuId))].slice(0, 5);
      return skuIds.map((skuId) => {
        const sku = skuOf(company, { skuId });
        // The id combines both keys: customer 12 and SKU 345 give 1200345, which is unique while
        // SKU ids stay below 100,000. The status is computed as well: SKU ids divisible by 11 are
        // inactive, so 22 is and 23 isn't.
        return {
          ...productRecord(sku),
          id: customer.id * 100_000 + skuId,
          customerId: customer.id,
          customerName: customer.name,
          customerCode: customer.code,
          customerRegion: customer.area.name,
          supplierId: sku.product.supplier.id,
          supplierName: sku.product.supplier.name,
          buyerName: sku.product.buyerName,
          status: skuId % 11 ? 'active' : 'inactive',
        };
      });
    });
    return pageOf(supplies, query, {
      keyword: contains(({ customerName, customerCode, supplierName, productName }) => [
        customerName,
        customerCode,
        supplierName,
        productName,
      ]),
    });
  }),
  get('/purchase/region-supplies/areas', 'erp:region-supply:view', ({ query, company }) => {
    const areas = masterDataOf(company).customerAreas.map((area) => {
      // Areas are compared as objects, so a customer has to hold the very object from
      // customerAreas; an equal copy wouldn't be counted.
      const customers = customersOf(company).filter((customer) => customer.area === area);
      // The first customer's default warehouse stands for the whole area. Without customers the id
      // is undefined.
      const warehouseId = customers[0]?.defaultWarehouseId;
      // An area with at least one customer counts all SKUs of the company as configured, one
      // without customers counts 0.
      return {
        id: area.id,
        regionName: area.name,
        warehouseName: warehouseNameOf(company, warehouseId),
        status: area.status ? 'active' : 'inactive',
        customerCount: customers.length,
        configuredItemCount: customers.length ? skusOf(company).length : 0,
        customerGroupNames: [...new Set(customers.map(({ group }) => group.name))],
      };
    });
    return pageOf(areas, query, { regionName: contains(({ regionName }) => [regionName]) });
  }),
];
